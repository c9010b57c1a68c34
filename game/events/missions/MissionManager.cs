namespace Marrowick;

/// <summary>
/// Five missions for each day, drawn when the player is first at home on it, and a chest for doing them all. Beside them runs a chain of
/// small gifts: the first comes again every few hours, the others follow one another.
/// </summary>
public sealed class MissionManager : Singleton<MissionManager>
{
    static readonly Saved<string> s_Date = new("LastLoginDate");
    static readonly SavedDay s_Day = new(s_Date, "yyyy-MM-dd");
    static readonly Saved<bool> s_IsChestClaimed = new("IsClaimMissionChest");
    static readonly Saved<int> s_NextTask = new("CurrentTaskIndex");

    static readonly SavedMoment s_LastGift = new("FreeTask0LastClaimUtc", () => World.Current.Clock.UtcNow);
    static readonly Saved<int> s_Gifts = new("FreeTask0ClaimsToday");
    static readonly Saved<string> s_GiftDay = new("FreeTask0ClaimsDate");

    static readonly RewardType[] s_Boosters = [.. Enum.GetValues<RewardType>().Where(static type => type.Booster() != null)];

    public MissionConfig Config { get; } = EventConfig.Read<MissionConfig>("missions.json");

    public IReadOnlyList<Mission> Missions { get; } = [.. Enum.GetValues<MissionType>().Select(static type => new Mission(type))];

    public IReadOnlyList<TaskDataBase> Tasks => Config.Tasks;

    /// <summary>The first gift of the chain, which is free and comes again every few hours.</summary>
    public RepeatedGift Gift =>
        field ??= new RepeatedGift(s_LastGift, s_Gifts, s_GiftDay, Config.freeTaskCooldownHours, Config.freeTaskMaxClaimsPerDay);

    /// <summary>Index of the gift in the chain whose turn it is, from 1. Equals the number of gifts when all are taken.</summary>
    public int CurrentTaskIndex => Math.Max(1, s_NextTask.Value);

    public int ClaimedMissions => Missions.Count(static mission => mission.IsClaimed);
    public bool IsChestClaimed => s_IsChestClaimed.Value;
    public bool CanOpenChest => !IsChestClaimed && ClaimedMissions == Missions.Count;

    public bool HasPrize => CanOpenChest || Missions.Any(static mission => mission is { IsCompleted: true, IsClaimed: false });

    /// <summary>True once the player can see the missions. What is done before counts, but isn't paid by itself.</summary>
    static bool IsOpen => LevelManager.Ins.Number >= GameSetting.Ins.LevelUnlockDailyReward;

    static DateTime Now => World.Current.Clock.Now;

    /// <summary>Time until the next missions come. Zero after midnight, while missions of the old day can still be claimed.</summary>
    public static TimeSpan UntilTomorrow => s_Day.IsOver(Now) ? TimeSpan.Zero : s_Day.UntilNext(Now);

    /// <summary>
    /// True if a gift can be taken without a rewarded ad: the one that comes again every few hours, or the first of the others.
    /// </summary>
    public bool HasFreeGift => Tasks.Count > 0 && Gift.CanClaim || Tasks.ElementAtOrDefault(CurrentTaskIndex) is { isFirst: true };

    /// <summary>True if a prize or a free gift can be taken.</summary>
    public bool HasNotice => HasPrize || HasFreeGift;

    public override void Load() => RefreshIfNewDay();

    /// <summary>Rewards of an earlier day that were never claimed. They are booked, and wait for home to show them.</summary>
    public List<Reward> PaidLate { get; } = [];

    /// <summary>Begins a new day if the old one is over: pays what still waits in its missions, and draws new ones.</summary>
    /// <returns>True if a new day has begun now.</returns>
    public bool RefreshIfNewDay()
    {
        if (!s_Day.IsOver(Now)) return false;
        if (IsOpen)
        {
            foreach (var mission in Missions) PaidLate.AddRange(mission.Claim() ?? []);
            PaidLate.AddRange(ClaimMissionChest() ?? []);
        }
        foreach (var mission in Missions) mission.Begin(Config.Draw(mission.Type));
        foreach (var task in Tasks) Mission.Claimed[task.taskID].Value = false;
        s_IsChestClaimed.Value = false;
        s_NextTask.Value = 1;
        return s_Day.Begin(Now);
    }

    protected override void OnEnabled()
    {
        this.Listen<OnCompleteLevel>(CountWin);
        this.Listen<OnWatchAds>(CountAd);
        this.Listen<OnUseBooster>(CountBooster);
        this.Listen<OnCompleteLuckSpin>(CountSpin);
    }

    void CountWin(OnCompleteLevel win)
    {
        Count(MissionType.CompleteLevel);
        Count(MissionType.CollectZelto, win.CustomerServedAmount);
    }

    void CountAd(OnWatchAds ad) => Count(MissionType.WatchAds);
    void CountBooster(OnUseBooster booster) => Count(MissionType.UseBoosters);
    void CountSpin(OnCompleteLuckSpin spin) => Count(MissionType.CompletedluckySpin);

    void Count(MissionType type, int amount = 1)
    {
        RefreshIfNewDay(); // a level that stayed open over night counts for the day on which it is won
        Missions[(int)type].Count(amount);
    }

    /// <summary>Books the chest for all missions: a random booster, lives and coins. Returns null if it can't be opened.</summary>
    public IReadOnlyList<Reward>? ClaimMissionChest()
    {
        if (!CanOpenChest) return null;
        s_IsChestClaimed.Value = true;
        return Rewards.Grant([new Reward(World.Current.Random.Of(s_Boosters), 1), .. Config.Chest], "mission", boosters: "mission");
    }

    /// <summary>Books a gift of the chain. Returns null if it isn't its turn, unless a rewarded ad was watched for it.</summary>
    public IReadOnlyList<Reward>? ClaimTask(int index, bool byAd = false)
    {
        var isInTurn = index == 0 ? Gift.CanClaim : index == CurrentTaskIndex;
        if (!isInTurn && !byAd) return null;
        var task = Tasks[index];
        if (index == 0) Gift.Take();
        else if (isInTurn)
        {
            Mission.Claimed[task.taskID].Value = true;
            s_NextTask.Value = index + 1;
        }
        AnalyticManager.LogEvent("daily_reward",
            ("milestone_id", task.taskID), ("claim_type", byAd ? "ads" : "free"), ("level", LevelManager.Ins.NumberText));
        return Rewards.Grant([task.Reward], "daily_reward");
    }
}
