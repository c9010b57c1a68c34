namespace Marrowick;

public sealed class CoinManiaDataConfig : EventConfig
{
    /// <summary>From the first to the last.</summary>
    public List<CoinManiaMilestoneConfig> Milestones = [];

    protected internal override string? Mistake()
    {
        for (var i = 0; i < Milestones.Count; i++)
        {
            if (Milestones[i].requiredScore <= (i == 0 ? 0 : Milestones[i - 1].requiredScore))
                return $"Milestones, row {i + 1}: each requiredScore must be higher than the one before";
            if (Milestones[i].coinReward < 1) return $"Milestones, row {i + 1}: coinReward must be at least 1";
        }
        return Milestones.Count > 0 ? null : "Milestones is empty";
    }
}
