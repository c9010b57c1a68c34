using Marrowick;

namespace Marrowick.Soak;

/// <summary>A card as the player sees it.</summary>
sealed class Card
{
    public required string Topic;
    public required StateCard Kind;
    public int Needed;

    /// <summary>Place in an ordered topic; 0 for its title card, -1 for all others.</summary>
    public int Order = -1;

    public bool Hidden;
    public TypeMode Mode;
    public TypeModeLockKey Color;
    public int Keys;

    public bool IsIcon => Kind == StateCard.Icon;
    public bool IsOrdered => Order >= 0;
}
