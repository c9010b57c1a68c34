namespace Marrowick;

/// <summary>One thing that home may have to show when the player arrives.</summary>
/// <param name="IsDue">Only looks: it may be asked more than once.</param>
/// <param name="Show">Opens the screen at once, and sees to it that the step isn't due any more.</param>
public sealed record HomeStep(string Name, Func<bool> IsDue, Action Show)
{
    /// <summary>It sells something. One of them comes each time at most.</summary>
    public bool IsOffer { get; init; }

    /// <summary>A win leads home for it even in the first levels, which otherwise follow one another.</summary>
    public bool CallsHome { get; init; }

    /// <summary>So many other screens may come before it. After more it comes the next time: it stays due until then.</summary>
    public int MostBefore { get; init; } = int.MaxValue;

    /// <summary>So many screens come out of its own, and count as if they came before it.</summary>
    public Func<int> Followed { get; init; } = static () => 0;

    /// <summary>Seconds for a look at home before it opens, unless the player taps PLAY.</summary>
    public float Pause { get; init; }

    /// <summary>It opens no screen but plays on home itself, together with others like it. The player may go on meanwhile.</summary>
    public bool PlaysHere { get; init; }
}
