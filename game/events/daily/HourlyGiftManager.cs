using System.Globalization;

namespace Marrowick;

/// <summary>Some coins for nothing every few hours, so many times a day by the device's calendar.</summary>
public static class HourlyGiftManager
{
    const string c_Last = "HourlyGift_LastClaimUtc", c_Count = "HourlyGift_ClaimsToday", c_Date = "HourlyGift_ClaimsDate";

    static CloudSaveManager Save => CloudSaveManager.Ins;
    static GameSetting Tuning => GameSetting.Ins;

    static string Today => World.Current.Clock.Now.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    static int ClaimsToday => Save.LoadData<string>(c_Date) == Today ? Save.LoadData<int>(c_Count) : 0;

    public static bool IsMaxClaimsReached => ClaimsToday >= Tuning.HourlyGiftsPerDay;

    public static bool CanClaim => !IsMaxClaimsReached && CooldownRemaining == TimeSpan.Zero;

    /// <summary>A gift that was taken while the clock was ahead keeps nobody waiting.</summary>
    public static TimeSpan CooldownRemaining
    {
        get
        {
            var isKnown = DateTime.TryParse(Save.LoadData<string>(c_Last), CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out var last);
            var passed = World.Current.Clock.UtcNow - last;
            var cooldown = TimeSpan.FromHours(Tuning.HourlyGiftCooldownHours);
            return isKnown && passed >= TimeSpan.Zero && passed < cooldown ? cooldown - passed : TimeSpan.Zero;
        }
    }

    /// <summary>Null while there is none to take.</summary>
    public static IReadOnlyList<Reward>? Claim()
    {
        if (!CanClaim) return null;
        using var together = World.Current.Prefs.Batch();
        Save.SaveData(c_Count, ClaimsToday + 1);
        Save.SaveData(c_Date, Today);
        Save.SaveData(c_Last, World.Current.Clock.UtcNow.ToString("o", CultureInfo.InvariantCulture));
        AnalyticManager.LogEvent("hourly_gift_claim", ("claim_type", "free"), ("value", Tuning.HourlyGiftCoins), ("level", LevelManager.Ins.NumberText));
        return Rewards.Grant([new Reward(RewardType.Coin, Tuning.HourlyGiftCoins)], "hourly_gift");
    }
}
