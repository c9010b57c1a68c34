namespace Marrowick;

/// <summary>A mission of the day. Its whole state is read from what is saved, so progress from another device shows at once.</summary>
public sealed class Mission(MissionType type)
{
    // Saved for each type of mission
    static readonly SavedFamily<int> s_Amount = new("*currentAmount"), s_Target = new("*targetAmount");
    static readonly SavedFamily<int> s_Coins = new("*coinRewardAmount"), s_Seconds = new("*unlimitLifeTime");
    static readonly SavedFamily<bool> s_IsCompleted = new("*isCompleted");

    /// <summary>True for each claimed mission, by its type. Gifts of the chain are saved here as well, by their own names.</summary>
    public static readonly SavedFamily<bool> Claimed = new("*isClaimed");

    // Only saved for earlier versions, which read them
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

    /// <summary>Resets the mission for a new day.</summary>
    public void Begin(MissionGoal goal)
    {
        s_IsUsed[type].Value = true;
        s_Amount[type].Value = 0;
        s_IsCompleted[type].Value = false;
        Claimed[type].Value = false;
        s_Booster[type].Value = nameof(BoosterType.None);
        s_Target[type].Value = goal.Target;
        s_Coins[type].Value = goal.Reward.Type == RewardType.Coin ? goal.Reward.Amount : 0;
        s_BoosterAmount[type].Value = 0;
        s_Seconds[type].Value = goal.Reward.Type == RewardType.UnlimitedLives ? goal.Reward.Amount : 0;
    }

    public void Count(int amount)
    {
        if (IsCompleted) return;
        s_Amount[type].Value = Math.Min(Amount + amount, Target);
        if (Amount == Target) s_IsCompleted[type].Value = true;
    }

    /// <summary>Books the reward. Returns null if the mission isn't done yet, or was claimed before.</summary>
    public IReadOnlyList<Reward>? Claim()
    {
        if (!IsCompleted || IsClaimed) return null;
        Claimed[type].Value = true;
        return Rewards.Grant([Reward], "mission");
    }
}
