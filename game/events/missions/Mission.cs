namespace Marrowick;

/// <summary>A mission of the day. All of it stands in the saved game alone, so what another device saved shows at once.</summary>
public sealed class Mission(MissionType type)
{
    static CloudSaveManager Save => CloudSaveManager.Ins;

    public MissionType Type => type;

    public int Amount => Save.LoadData<int>(Key("currentAmount"));
    public int Target => Math.Max(1, Save.LoadData<int>(Key("targetAmount")));
    public bool IsCompleted => Save.LoadData<bool>(Key("isCompleted"));
    public bool IsClaimed => Save.LoadData<bool>(Key("isClaimed"));

    public Reward Reward => Save.LoadData<int>(Key("coinRewardAmount")) is > 0 and var coins ? new Reward(RewardType.Coin, coins)
        : new Reward(RewardType.UnlimitedLives, Save.LoadData<int>(Key("unlimitLifeTime")));

    string Key(string suffix) => type + suffix;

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
        Save.SaveData(Key("_usedToday"), true);
        Save.SaveData(Key("currentAmount"), 0);
        Save.SaveData(Key("isCompleted"), false);
        Save.SaveData(Key("isClaimed"), false);
        Save.SaveData(Key("boosterReward"), nameof(BoosterType.None));
        Save.SaveData(Key("targetAmount"), target);
        Save.SaveData(Key("coinRewardAmount"), coins);
        Save.SaveData(Key("boosterRewardAmount"), 0);
        Save.SaveData(Key("unlimitLifeTime"), seconds);
    }

    public void Count(int amount)
    {
        if (IsCompleted) return;
        Save.SaveData(Key("currentAmount"), Math.Min(Amount + amount, Target));
        if (Amount == Target) Save.SaveData(Key("isCompleted"), true);
    }

    /// <summary>Null if there is nothing to take, or not any more.</summary>
    public IReadOnlyList<Reward>? Claim()
    {
        if (!IsCompleted || IsClaimed) return null;
        using var together = World.Current.Prefs.Batch();
        Save.SaveData(Key("isClaimed"), true);
        return Rewards.Grant([Reward], "mission");
    }
}
