namespace Marrowick;

/// <summary>One jigsaw: what its four pieces ask for, and what its chest holds.</summary>
public sealed class MissionStageRow
{
    /// <summary>Targets, one for each <see cref="MissionStageMissionSlot"/>, counted from the start of the season.</summary>
    public int[] Targets = [];

    public List<Reward> rewards = [];
}
