namespace Marrowick;

/// <summary>Gives free coins every few hours, a limited number of times a day.</summary>
public static class HourlyGiftManager
{
    static readonly SavedMoment s_Last = new("HourlyGift_LastClaimUtc", () => World.Current.Clock.UtcNow);
    static readonly Saved<int> s_Count = new("HourlyGift_ClaimsToday");
    static readonly Saved<string> s_Day = new("HourlyGift_ClaimsDate");

    static GameSetting Tuning => GameSetting.Ins;

    public static RepeatedGift Gift => new(s_Last, s_Count, s_Day, Tuning.HourlyGiftCooldownHours, Tuning.HourlyGiftsPerDay);

    /// <summary>Books the gift. Returns null if there is none to take now.</summary>
    public static IReadOnlyList<Reward>? Claim()
    {
        if (!Gift.CanClaim) return null;
        Gift.Take();
        AnalyticManager.LogEvent("hourly_gift_claim", ("claim_type", "free"), ("value", Tuning.HourlyGiftCoins), ("level", LevelManager.Ins.NumberText));
        return Rewards.Grant([new Reward(RewardType.Coin, Tuning.HourlyGiftCoins)], "hourly_gift");
    }
}
