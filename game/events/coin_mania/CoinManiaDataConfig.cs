namespace Marrowick;

public sealed class CoinManiaDataConfig : EventConfig
{
    /// <summary>Milestones in the order in which they are reached.</summary>
    public List<CoinManiaMilestoneConfig> Milestones = [];

    protected internal override string? Mistake() =>
        MistakeOn(Milestones, static row => row.requiredScore, static row => [new Reward(RewardType.Coin, row.coinReward)]);
}
