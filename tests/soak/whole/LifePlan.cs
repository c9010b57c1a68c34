namespace Marrowick.Soak;

/// <summary>What a <see cref="Life"/> should be like. A new option of the simulated player begins here.</summary>
/// <param name="First">Level to begin with. Level 1 begins on a new device.</param>
sealed record LifePlan(int First, int Last)
{
    /// <summary>Number of days with one sitting each and nothing that breaks the rhythm, or 0 for a restless life without end.</summary>
    public int Days { get; init; }

    /// <summary>Folder for a picture of any trouble, and for the saved game of a life with days, to go on with. Null for none.</summary>
    public string? Folder { get; init; }

    /// <summary>The first day, or null for any.</summary>
    public DateTime? From { get; init; }
}
