namespace Marrowick;

/// <summary>A mission of the day. All of it stands in the saved game alone, so what another device saved shows at once.</summary>
public sealed class Mission(MissionType type)
{
    // By the type
    static readonly SavedFamily<int> s_Amount = new("*currentAmount"), s_Target = new("*targetAmount");
    static readonly SavedFamily<int> s_Coins = new("*coinRewardAmount"), s_Seconds = new("*unlimitLifeTime");
    static readonly SavedFamily<bool> s_IsCompleted = new("*isCompleted");

    /// <summary>Daily tasks save theirs here, too.</summary>
    public static readonly SavedFamily<bool> Claimed = new("*isClaimed");

    // Earlier versions look for them
    static readonly SavedFamily<bool> s_IsUsed = new("*_usedToday");
    static readonly SavedFamily<string> s_Booster = new("*boosterReward");
    static readonly SavedFamily<int> s_BoosterAmount = new("*boosterRewardAmount");

    public MissionType Type => type;

    public int Amount => s_Amount[type].Value;
    public int Target => Math.Max(1, s_Target[type].Value);
    public bool IsCompleted => s_IsCompleted[type].Value;
    public bool IsClaimed => Claimed[type].Value;

    public Reward Reward => s_Coins[type].Value is > 0 and var coins ? new Reward(RewardType.Coin, coins)
        : new Reward(RewardType.UnlimitedLives, s_Seconds[type].Value);

    /// <summary>Begins anew, with a target and a reward for the day.</summary>
    public void Draw()
    {
        var (target, coins, seconds) = type switch
        {
            MissionType.CompleteLevel => World.Current.Random.Of([(3, 50, 0), (4, 100, 0), (5, 110, 0)]),
            MissionType.WatchAds => World.Current.Random.Of([(3, 100, 0), (4, 200, 0)]),
            MissionType.UseBoosters => (3, 0, 900),
            MissionType.CollectZelto => (50, 100, 0),
            _ => (2, 60, 0),
        };
        s_IsUsed[type].Value = true;
        s_Amount[type].Value = 0;
        s_IsCompleted[type].Value = false;
        Claimed[type].Value = false;
        s_Booster[type].Value = nameof(BoosterType.None);
        s_Target[type].Value = target;
        s_Coins[type].Value = coins;
        s_BoosterAmount[type].Value = 0;
        s_Seconds[type].Value = seconds;
    }

    public void Count(int amount)
    {
        if (IsCompleted) return;
        s_Amount[type].Value = Math.Min(Amount + amount, Target);
        if (Amount == Target) s_IsCompleted[type].Value = true;
    }

    /// <summary>Null if there is nothing to take, or not any more.</summary>
    public IReadOnlyList<Reward>? Claim()
    {
        if (!IsCompleted || IsClaimed) return null;
        using var together = World.Current.Prefs.Batch();
        Claimed[type].Value = true;
        return Rewards.Grant([Reward], "mission");
    }
}
