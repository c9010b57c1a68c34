namespace Marrowick;

/// <summary>What the bar with coins and hearts shows over a screen.</summary>
public enum TopBar
{
    Hidden,

    /// <summary>Both counters with their plus buttons, between the player's picture and the settings.</summary>
    Usual,

    /// <summary>The same without the buttons, where they would lead away.</summary>
    Plain,

    /// <summary>Coins alone, in the middle, over what costs some on the board.</summary>
    Coins,
}
