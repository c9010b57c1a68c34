namespace Marrowick;

/// <summary>One thing that home may have to show when the player arrives.</summary>
/// <param name="IsDue">Returns true if the step must be shown. It may be called more than once, so it changes nothing.</param>
/// <param name="Show">Opens the screen at once, and sees to it that the step isn't due any more.</param>
public sealed record HomeStep(string Name, Func<bool> IsDue, Action Show)
{
    /// <summary>True if the step sells something. Each time at home, only one such step comes.</summary>
    public bool IsOffer { get; init; }

    /// <summary>True if a win leads home for this step even in the first levels, which otherwise follow one another.</summary>
    public bool CallsHome { get; init; }

    /// <summary>Most other screens that may come before this one. If more have come, the step waits for the next time at home.</summary>
    public int MostBefore { get; init; } = int.MaxValue;

    /// <summary>Returns how many screens will follow this step's own. They count as if they came before it.</summary>
    public Func<int> Followed { get; init; } = static () => 0;

    /// <summary>Seconds for a look at home before the step's screen opens, unless the player taps PLAY.</summary>
    public float Pause { get; init; }

    /// <summary>True if the step opens no screen but plays on home itself, beside others like it. The player may go on meanwhile.</summary>
    public bool PlaysHere { get; init; }
}
