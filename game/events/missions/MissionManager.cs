namespace Marrowick;

/// <summary>
/// Five missions for each day, drawn when the player is first home on it, and a chest for whoever has done them all. Beside them runs a
/// chain of small gifts: the first comes again every few hours, the others follow one another.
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

    readonly MissionConfig m_Config = EventConfig.Read<MissionConfig>("missions.json");

    public MissionManager() =>
        Gift = new RepeatedGift(s_LastGift, s_Gifts, s_GiftDay, m_Config.freeTaskCooldownHours, m_Config.freeTaskMaxClaimsPerDay);

    public IReadOnlyList<Mission> Missions { get; } = [.. Enum.GetValues<MissionType>().Select(static type => new Mission(type))];

    public IReadOnlyList<TaskDataBase> Tasks => m_Config.Tasks;

    /// <summary>The first task.</summary>
    public RepeatedGift Gift { get; }

    /// <summary>Index of the only other task that can be taken; behind the last one when all are done.</summary>
    public int CurrentTaskIndex => Math.Max(1, s_NextTask.Value);

    public int ClaimedMissions => Missions.Count(static mission => mission.IsClaimed);
    public bool IsChestClaimed => s_IsChestClaimed.Value;
    public bool CanOpenChest => !IsChestClaimed && ClaimedMissions == Missions.Count;

    public bool HasPrize => CanOpenChest || Missions.Any(static mission => mission is { IsCompleted: true, IsClaimed: false });

    /// <summary>The player can meet their keeper. What is done before counts on that day, but nobody gets prizes that they can't know of.</summary>
    static bool IsOpen => LevelManager.Ins.Number >= GameSetting.Ins.LevelUnlockDailyReward;

    static DateTime Now => World.Current.Clock.Now;

    /// <summary>Until the next missions come. Over midnight those that are done are taken first: their day is over.</summary>
    public static TimeSpan UntilTomorrow => s_Day.IsOver(Now) ? TimeSpan.Zero : s_Day.UntilNext(Now);

    /// <summary>One that needs no film. Early in the night the first may still be on its way, while the chain has begun anew.</summary>
    public bool HasFreeGift => Tasks.Count > 0 && Gift.CanClaim || Tasks.ElementAtOrDefault(CurrentTaskIndex) is { isFirst: true };

    /// <summary>Something waits to be taken for nothing.</summary>
    public bool HasNotice => HasPrize || HasFreeGift;

    public override void Load() => RefreshIfNewDay();

    /// <summary>What was done on an earlier day and never claimed; home shows it on its way to the purse.</summary>
    public List<Reward> PaidLate { get; } = [];

    /// <summary>Whoever is home on a new day gets new missions and tasks, and what still waits in the old ones.</summary>
    /// <returns>True if it has begun now.</returns>
    public bool RefreshIfNewDay()
    {
        if (!s_Day.IsOver(Now)) return false;
        if (IsOpen)
        {
            foreach (var mission in Missions) PaidLate.AddRange(mission.Claim() ?? []);
            PaidLate.AddRange(ClaimMissionChest() ?? []);
        }
        foreach (var mission in Missions) mission.Begin(m_Config.Draw(mission.Type));
        foreach (var task in Tasks) Mission.Claimed[task.taskID].Value = false;
        s_IsChestClaimed.Value = false;
        s_NextTask.Value = 1;
        return s_Day.Begin(Now);
    }

    protected override void OnEnabled()
    {
        this.Listen<OnCompleteLevel>(CountWin);
        this.Listen<OnWatchAds>(CountFilm);
        this.Listen<OnUseBooster>(CountBooster);
        this.Listen<OnCompleteLuckSpin>(CountSpin);
    }

    void CountWin(OnCompleteLevel win)
    {
        Count(MissionType.CompleteLevel);
        Count(MissionType.CollectZelto, win.CustomerServedAmount);
    }

    void CountFilm(OnWatchAds film) => Count(MissionType.WatchAds);
    void CountBooster(OnUseBooster booster) => Count(MissionType.UseBoosters);
    void CountSpin(OnCompleteLuckSpin spin) => Count(MissionType.CompletedluckySpin);

    void Count(MissionType type, int amount = 1)
    {
        RefreshIfNewDay(); // a level that stayed open over night counts for the day that it is won on
        Missions[(int)type].Count(amount);
    }

    /// <summary>The chest for all five, once a day: a booster that chance picks, lives and coins. Null if there is none to open.</summary>
    public IReadOnlyList<Reward>? ClaimMissionChest()
    {
        if (!CanOpenChest) return null;
        s_IsChestClaimed.Value = true;
        return Rewards.Grant([new Reward(World.Current.Random.Of(s_Boosters), 1), .. m_Config.Chest], "mission", boosters: "mission");
    }

    /// <summary>Null if this task isn't in turn, or not any more. A film pays all the same: another device may have gone on meanwhile.</summary>
    public IReadOnlyList<Reward>? ClaimTask(int index, bool film = false)
    {
        var isInTurn = index == 0 ? Gift.CanClaim : index == CurrentTaskIndex;
        if (!isInTurn && !film) return null;
        var task = Tasks[index];
        if (index == 0) Gift.Take();
        else if (isInTurn)
        {
            Mission.Claimed[task.taskID].Value = true;
            s_NextTask.Value = index + 1;
        }
        AnalyticManager.LogEvent("daily_reward",
            ("milestone_id", task.taskID), ("claim_type", film ? "ads" : "free"), ("level", LevelManager.Ins.NumberText));
        return Rewards.Grant([task.Reward], "daily_reward");
    }
}
