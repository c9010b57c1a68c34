namespace Marrowick;

/// <summary>A chest on the ladder of the sky streak.</summary>
public sealed class SkyStreakMilestoneConfig
{
    /// <summary>Number of wins in a row that lead to the chest.</summary>
    public int streakValue = 1;

    /// <summary>True if no loss leads below this chest once it has been reached.</summary>
    public bool isCheckpoint;

    public List<Reward> rewards = [];
}
