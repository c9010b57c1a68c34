namespace Marrowick.Soak;

/// <summary>What a <see cref="Life"/> shall be like: a new option of the player begins here.</summary>
/// <param name="First">The level that it begins with; at the first one on a new device.</param>
sealed record LifePlan(int First, int Last)
{
    /// <summary>So many days with one sitting each, and nothing that breaks the rhythm; 0 for a restless life without end.</summary>
    public int Days { get; init; }

    /// <summary>Keeps the saved game of a life with days, to go on with in the window, and a picture of any trouble; null for none.</summary>
    public string? Folder { get; init; }

    /// <summary>The first day; null for any.</summary>
    public DateTime? From { get; init; }
}
