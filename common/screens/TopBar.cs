namespace Marrowick;

/// <summary>What the bar with coins and hearts shows over a screen.</summary>
public enum TopBar
{
    Hidden,

    /// <summary>Both counters with their plus buttons, between the player's picture and the settings.</summary>
    Usual,

    /// <summary>Both counters without the plus buttons, where those would lead away.</summary>
    Plain,

    /// <summary>Coins alone, in the middle, over what costs some on the board.</summary>
    Coins,
}
