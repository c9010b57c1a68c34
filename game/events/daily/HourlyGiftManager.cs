namespace Marrowick;

/// <summary>Some coins for nothing every few hours, so many times a day.</summary>
public static class HourlyGiftManager
{
    static GameSetting Tuning => GameSetting.Ins;

    public static RepeatedGift Gift => new("HourlyGift_LastClaimUtc", "HourlyGift_ClaimsToday", "HourlyGift_ClaimsDate",
        Tuning.HourlyGiftCooldownHours, Tuning.HourlyGiftsPerDay);

    /// <summary>Null while there is none to take.</summary>
    public static IReadOnlyList<Reward>? Claim()
    {
        if (!Gift.CanClaim) return null;
        using var together = World.Current.Prefs.Batch();
        Gift.Take();
        AnalyticManager.LogEvent("hourly_gift_claim", ("claim_type", "free"), ("value", Tuning.HourlyGiftCoins), ("level", LevelManager.Ins.NumberText));
        return Rewards.Grant([new Reward(RewardType.Coin, Tuning.HourlyGiftCoins)], "hourly_gift");
    }
}
