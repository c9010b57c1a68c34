namespace Marrowick;

/// <summary>Kind of a card.</summary>
public enum StateCard
{
    None = 0,

    /// <summary>The title card of a topic: it opens a topic dock and says how many cards follow.</summary>
    Icon = 1,

    Nomarl = 2,
    Joker = 3,
}
