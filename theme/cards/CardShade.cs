namespace Marrowick;

/// <summary>Looks of a face-up card, which tell whether it can be picked up.</summary>
public enum CardShade
{
    /// <summary>Can be picked up.</summary>
    Pickable,

    /// <summary>Older card of the ready row: all of it shows, yet it can't be picked.</summary>
    Under,

    /// <summary>Lies under another card: only its upper edge shows.</summary>
    Covered,

    /// <summary>Follows the finger, high above the table.</summary>
    PickedUp,
}
