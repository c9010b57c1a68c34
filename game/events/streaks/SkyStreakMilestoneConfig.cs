namespace Marrowick;

/// <summary>A chest on the ladder of the sky streak.</summary>
public sealed class SkyStreakMilestoneConfig
{
    /// <summary>So many wins in a row lead there.</summary>
    public int streakValue = 1;

    /// <summary>Once it is reached, no loss leads below it.</summary>
    public bool isCheckpoint;

    public List<Reward> rewards = [];
}
