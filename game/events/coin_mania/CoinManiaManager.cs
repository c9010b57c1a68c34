namespace Marrowick;

/// <summary>
/// Coin mania, from each Friday to Monday by the player's own calendar: won levels lead to milestones, and whoever buys the pass takes
/// their coins. Whoever meets it first between Tuesday and Thursday may begin at once.
/// </summary>
public sealed class CoinManiaManager : EventBase<CoinManiaManager, CoinManiaDataConfig>
{
    public const string Product = "marrowick.coinmania";

    const string c_Start = "CoinMania_EventStart", c_Score = "CoinMania_Score", c_HasPass = "CoinMania_HasPurchased";
    const string c_IsWaiting = "CoinMania_WaitingForRecycle", c_HasPlayed = "CoinMania_HasCompletedIntroCycle";

    /// <summary>The first of the days.</summary>
    readonly SavedMoment m_Start = new(c_Start, () => Now, ahead: TimeSpan.FromDays(1));

    readonly ClaimMarks m_Claimed;

    public CoinManiaManager() : base("coin-mania.json") => m_Claimed = new ClaimMarks("CoinMania_Claimed_", Milestones.Count);

    public List<CoinManiaMilestoneConfig> Milestones => Config.Milestones;

    /// <summary>Levels won in these days.</summary>
    public int Score => Save.LoadData<int>(c_Score);

    /// <summary>What the player saw of it last.</summary>
    public int CacheScore { get; set; }

    /// <summary>For these days, or the next ones if there are none now.</summary>
    public bool HasPurchasedPass => Save.LoadData<bool>(c_HasPass);

    /// <summary>The days are over, but coins that the player may have still lie there.</summary>
    public bool WaitingForRecycle => Save.LoadData<bool>(c_IsWaiting) && GetClaimableCount() > 0;

    static CloudSaveManager Save => CloudSaveManager.Ins;

    static DateTime Now => World.Current.Clock.Now;

    static bool IsRestDay => Now.DayOfWeek is DayOfWeek.Tuesday or DayOfWeek.Wednesday or DayOfWeek.Thursday;

    /// <summary>The Tuesday behind that day.</summary>
    static DateTime EndOf(DateTime start) => start.AddDays(7 - ((int)start.DayOfWeek + 5) % 7);

    protected override void OnCreated() => IAPManager.Ins.Effects[Product] = ActivatePass;

    protected override void OnEnabled() => this.Listen<OnCompleteLevel>(OnWin);

    /// <summary>At the start, and after progress came from another device.</summary>
    public void Initialized()
    {
        m_Claimed.Load();
        CacheScore = Score;
        TakePaidPass();
        RefreshEventIfExpired();
    }

    /// <summary>Another device may have bought it for these days.</summary>
    void TakePaidPass()
    {
        if (m_Start.Day is { } start && PaidOrders.Between(start, EndOf(start)).Contains(Product)) Save.SaveData(c_HasPass, true);
    }

    public TimeSpan GetRemainingTime() =>
        !WaitingForRecycle && m_Start.Day is { } start && EndOf(start) > Now ? EndOf(start) - Now : TimeSpan.Zero;

    public bool IsEventActive() => GetRemainingTime() > TimeSpan.Zero;

    public bool IsReached(int index) => Score >= Milestones[index].requiredScore;

    public bool IsClaimed(int index) => m_Claimed[index];

    public bool CanClaimMilestone(int index) => HasPurchasedPass && IsReached(index) && !m_Claimed[index];

    public int GetClaimableCount() => Enumerable.Range(0, Milestones.Count).Count(CanClaimMilestone);

    /// <summary>The first that is still to be reached, or else to be claimed.</summary>
    public int GetCurrentTargetMilestoneIndex() =>
        Milestones.FindIndex(row => row.requiredScore > Score) is >= 0 and var next ? next : Math.Min(m_Claimed.Next, Milestones.Count - 1);

    /// <summary>Ends days that are over, unless coins still wait there, and begins those that run now.</summary>
    public void RefreshEventIfExpired()
    {
        if (!IsFeatureUnlocked() || WaitingForRecycle || IsEventActive()) return;
        using var together = World.Current.Prefs.Batch();
        if (m_Start.Day != null && GetClaimableCount() > 0)
        {
            Save.SaveData(c_IsWaiting, true);
            return;
        }
        if (m_Start.Day != null) End();
        Begin();
    }

    /// <summary>Each won level counts one.</summary>
    public void OnWin(OnCompleteLevel win)
    {
        RefreshEventIfExpired();
        if (IsFeatureUnlocked() && IsEventActive()) Save.SaveData(c_Score, Score + 1);
    }

    /// <summary>Null unless the player may have it.</summary>
    public IReadOnlyList<Reward>? TryClaimMilestone(int index)
    {
        if (!CanClaimMilestone(index)) return null;
        using var together = World.Current.Prefs.Batch();
        var given = Rewards.Grant([new Reward(RewardType.Coin, Milestones[index].coinReward)], "coin_mania");
        m_Claimed.Take(index);
        AnalyticManager.LogEvent("coin_frenzy", ("milestone_id", $"{index}"), ("level", LevelManager.Ins.NumberText));
        return given;
    }

    /// <summary>All that still lay there, and on to the next days.</summary>
    public IReadOnlyList<Reward> OnContinueNextEvent()
    {
        using var together = World.Current.Prefs.Batch();
        var given = Enumerable.Range(0, Milestones.Count).SelectMany(index => TryClaimMilestone(index) ?? []).ToList();
        End();
        Begin();
        return Rewards.Now(given);
    }

    /// <summary>Paid for when the days are over, it is for the next ones. Whoever pays twice gets all its coins at once.</summary>
    void ActivatePass()
    {
        RefreshEventIfExpired();
        if (HasPurchasedPass) Rewards.Grant([new Reward(RewardType.Coin, Milestones.Sum(row => row.coinReward))], "coin_mania");
        Save.SaveData(c_HasPass, true);
    }

    void Begin()
    {
        if (!IsRestDay) m_Start.Value = Now.Date.AddDays(-((int)Now.DayOfWeek + 2) % 7);
        else if (!Save.LoadData<bool>(c_HasPlayed)) m_Start.Value = Now.Date;
        TakePaidPass();
    }

    void End()
    {
        m_Start.Value = null;
        m_Claimed.Clear();
        CacheScore = 0;
        Save.SaveData(c_Score, 0);
        Save.SaveData(c_HasPass, false);
        Save.SaveData(c_IsWaiting, false);
        Save.SaveData(c_HasPlayed, true);
    }
}
