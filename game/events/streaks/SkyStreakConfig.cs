namespace Marrowick;

public sealed class SkyStreakConfig : EventConfig
{
    /// <summary>Chests, from the lowest to the highest.</summary>
    public List<SkyStreakMilestoneConfig> MilestoneConfigs = [new()];

    protected internal override string? Mistake() => MistakeOn(MilestoneConfigs, static row => row.streakValue, static row => row.rewards);
}
