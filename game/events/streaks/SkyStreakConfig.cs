namespace Marrowick;

public sealed class SkyStreakConfig : EventConfig
{
    /// <summary>From the lowest to the highest.</summary>
    public List<SkyStreakMilestoneConfig> MilestoneConfigs = [new()];

    protected internal override string? Mistake()
    {
        if (MilestoneConfigs.Count == 0) return "MilestoneConfigs is empty";
        for (var i = 0; i < MilestoneConfigs.Count; i++)
        {
            var row = MilestoneConfigs[i];
            var isHigher = row.streakValue > (i == 0 ? 0 : MilestoneConfigs[i - 1].streakValue);
            if (!isHigher) return $"MilestoneConfigs, row {i + 1}: each streakValue must be higher than the one before";
            var hasRewards = row.rewards.Count > 0 && row.rewards.TrueForAll(reward => reward.Amount > 0);
            if (!hasRewards) return $"MilestoneConfigs, row {i + 1}: needs rewards, each with an Amount above 0";
        }
        return null;
    }
}
