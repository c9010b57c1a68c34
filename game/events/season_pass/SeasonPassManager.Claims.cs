namespace Marrowick;

public sealed partial class SeasonPassManager
{
    /// <summary>Marks of the claimed prizes, by track.</summary>
    readonly ClaimMarks[] m_Claimed;

    public bool IsClaimed(int tier, SeasonPassType track) => m_Claimed[(int)track][tier];

    public bool CanClaimReward(int tier, SeasonPassType track) =>
        IsReached(tier) && !IsClaimed(tier, track) && (track == SeasonPassType.Free || HasPremiumPass);

    /// <summary>Books the prizes of one step and track. Returns null if they can't be claimed, or have been before.</summary>
    public IReadOnlyList<Reward>? ClaimReward(int tier, SeasonPassType track)
    {
        if (!CanClaimReward(tier, track)) return null;
        var given = Rewards.Grant(Tiers[tier][track], "season_pass");
        m_Claimed[(int)track].Take(tier);
        return given;
    }

    IEnumerable<(int Tier, SeasonPassType Track)> Claimable =>
        from tier in Enumerable.Range(0, Tiers.Count)
        from track in Enum.GetValues<SeasonPassType>()
        where CanClaimReward(tier, track)
        select (tier, track);

    /// <summary>Returns the number of steps with something to claim.</summary>
    public int GetRewardWaitingCount() => IsFeatureUnlocked() ? Claimable.DistinctBy(static prize => prize.Tier).Count() : 0;

    /// <summary>Returns all prizes that wait, added up by kind, with the coins of the bonus box.</summary>
    public IReadOnlyList<Reward> GetAggregatedUnclaimedRewards() =>
        Rewards.Now([.. Claimable.SelectMany(prize => Tiers[prize.Tier][prize.Track]), new Reward(RewardType.Coin, BonusBoxCoin)]);

    IReadOnlyList<Reward> ClaimAllUnclaimedRewards()
    {
        var given = Rewards.Grant(GetAggregatedUnclaimedRewards(), "season_pass");
        foreach (var (tier, track) in Claimable.ToList()) m_Claimed[(int)track].Take(tier);
        return given;
    }
}
