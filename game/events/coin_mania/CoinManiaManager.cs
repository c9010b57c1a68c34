using System.Globalization;

namespace Marrowick;

/// <summary>
/// Coin mania, from each Friday to Monday by the device's calendar. Won levels lead to milestones, and players with the pass get their
/// coins. A player's first round may also begin between Tuesday and Thursday.
/// </summary>
public sealed class CoinManiaManager : EventBase<CoinManiaManager, CoinManiaDataConfig>
{
    public const string Product = "marrowick.coinmania";

    /// <summary>First day of the player's round.</summary>
    static readonly SavedMoment s_Start = new("CoinMania_EventStart", () => Now, ahead: TimeSpan.FromDays(1));

    static readonly Saved<int> s_Score = new("CoinMania_Score");
    static readonly Saved<bool> s_HasPass = new("CoinMania_HasPurchased"), s_HasPlayed = new("CoinMania_HasCompletedIntroCycle");
    static readonly SavedFamily<bool> s_Claimed = new("CoinMania_Claimed_*");

    /// <summary>Levels won in each round that ended with a pass, by its first day. A clock that was wrong may lead back there.</summary>
    static readonly SavedFamily<int> s_Left = new("CoinMania_Left_*");

    readonly ClaimMarks m_Claimed;

    public CoinManiaManager() : base("coin-mania.json") => m_Claimed = new ClaimMarks(s_Claimed, Milestones.Count);

    public List<CoinManiaMilestoneConfig> Milestones => Config.Milestones;

    /// <summary>Number of levels won in this round.</summary>
    public int Score => s_Score.Value;

    /// <summary>Score that the player has seen last.</summary>
    public int CacheScore { get; set; }

    /// <summary>True if the player has the pass for this round, or for the next one while none runs.</summary>
    public bool HasPurchasedPass => s_HasPass.Value;

    /// <summary>True if the round is over and the player can still claim coins in it.</summary>
    public bool WaitingForRecycle => s_Start.IsSet && !IsEventActive() && GetClaimableCount() > 0;

    static DateTime Now => World.Current.Clock.Now;

    static bool IsRestDay => Now.DayOfWeek is DayOfWeek.Tuesday or DayOfWeek.Wednesday or DayOfWeek.Thursday;

    /// <summary>Returns the Tuesday after this day, on which the round ends.</summary>
    static DateTime EndOf(DateTime start) => start.AddDays(7 - ((int)start.DayOfWeek + 5) % 7);

    protected override void OnCreated() => IAPManager.Ins.Effects[Product] = ActivatePass;

    protected override void OnEnabled() => this.Listen<OnCompleteLevel>(OnWin);

    public override void Load()
    {
        m_Claimed.Load();
        s_HasPass.LoadOrWrite(false);
        CacheScore = Score;
        TakePaidPass();
        RefreshEventIfExpired();
    }

    /// <summary>Activates the pass if it was paid for in this round, maybe on another device.</summary>
    void TakePaidPass()
    {
        if (s_Start.Day is { } start && PaidOrders.Between(start, EndOf(start)).Contains(Product)) s_HasPass.Value = true;
    }

    /// <summary>End of the round that runs, or that ran last. Null until another one begins.</summary>
    public DateTime? End => s_Start.Day is { } start ? EndOf(start) : null;

    public TimeSpan GetRemainingTime() => End is { } end && end > Now ? end - Now : TimeSpan.Zero;

    public bool IsEventActive() => GetRemainingTime() > TimeSpan.Zero;

    public bool IsReached(int index) => Score >= Milestones[index].requiredScore;

    public bool IsClaimed(int index) => m_Claimed[index];

    public bool CanClaimMilestone(int index) => HasPurchasedPass && IsReached(index) && !m_Claimed[index];

    public int GetClaimableCount() => Enumerable.Range(0, Milestones.Count).Count(CanClaimMilestone);

    /// <summary>Returns the index of the first milestone that isn't reached yet, or else of the first that isn't claimed.</summary>
    public int GetCurrentTargetMilestoneIndex() =>
        Milestones.FindIndex(row => row.requiredScore > Score) is >= 0 and var next ? next : Math.Min(m_Claimed.Next, Milestones.Count - 1);

    /// <summary>True while the player pays for the pass, with a milestone reached. The round doesn't end before that is decided.</summary>
    bool IsSelling => IsReached(0) && IAPManager.Ins.IsSelling(Product);

    /// <summary>Ends a round that is over, unless coins still wait in it, and begins the one that runs now.</summary>
    public void RefreshEventIfExpired()
    {
        if (!IsFeatureUnlocked() || WaitingForRecycle || IsEventActive() || IsSelling) return;
        if (s_Start.Day != null || HasPurchasedPass && s_Start.IsSet) Finish();
        Begin();
    }

    public void OnWin(OnCompleteLevel win)
    {
        RefreshEventIfExpired();
        if (IsFeatureUnlocked() && IsEventActive()) s_Score.Value++;
    }

    /// <summary>Books the coins of a milestone. Returns null if the player can't claim them.</summary>
    public IReadOnlyList<Reward>? TryClaimMilestone(int index)
    {
        if (!CanClaimMilestone(index)) return null;
        var given = Rewards.Grant([new Reward(RewardType.Coin, Milestones[index].coinReward)], "coin_mania");
        m_Claimed.Take(index);
        AnalyticManager.LogEvent("coin_frenzy", ("milestone_id", $"{index}"), ("level", LevelManager.Ins.NumberText));
        return given;
    }

    /// <summary>Books and returns all coins that still waited, and goes on to the next round.</summary>
    public IReadOnlyList<Reward> OnContinueNextEvent()
    {
        var given = Enumerable.Range(0, Milestones.Count).SelectMany(index => TryClaimMilestone(index) ?? []).ToList();
        Finish();
        Begin();
        return Rewards.Now(given);
    }

    /// <summary>Called when the pass is paid for. After a round it counts for the next one. A second pass pays all coins at once.</summary>
    void ActivatePass()
    {
        RefreshEventIfExpired();
        if (HasPurchasedPass) Rewards.Grant([new Reward(RewardType.Coin, Milestones.Sum(row => row.coinReward))], "coin_mania");
        s_HasPass.Value = true;
    }

    void Begin()
    {
        if (!IsRestDay) s_Start.Value = Now.Date.AddDays(-((int)Now.DayOfWeek + 2) % 7);
        else if (!s_HasPlayed.Value) s_Start.Value = Now.Date;
        if (IsEventActive())
            Log.Info((IsRestDay ? "[CoinMania] Intro cycle started at: " : "[CoinMania] New cycle started at: ") + s_Start.Text);
        if (!HasPurchasedPass && Left.Exists) GoOn();
        TakePaidPass();
    }

    static Saved<int> Left => s_Left[SavedMoment.DayOf(s_Start.Text)?.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture) ?? ""];

    /// <summary>Brings back a round with a pass that only a wrong clock had ended. Its reached milestones were paid then.</summary>
    void GoOn()
    {
        s_HasPass.Value = true;
        s_Score.Value = CacheScore = Left.Value;
        for (var index = 0; index < Milestones.Count; index++)
            if (IsReached(index)) m_Claimed.Take(index);
    }

    void Finish()
    {
        if (HasPurchasedPass) Left.Value = Score;
        s_Start.Value = null;
        m_Claimed.Clear();
        CacheScore = 0;
        s_Score.Value = 0;
        s_HasPass.Value = false;
        s_HasPlayed.Value = true;
    }
}
