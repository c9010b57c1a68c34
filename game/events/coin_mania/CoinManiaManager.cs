using System.Globalization;

namespace Marrowick;

/// <summary>
/// Coin mania, from each Friday to Monday by the player's own calendar: won levels lead to milestones, and whoever buys the pass takes
/// their coins. Whoever meets it first between Tuesday and Thursday may begin at once.
/// </summary>
public sealed class CoinManiaManager : EventBase<CoinManiaManager, CoinManiaDataConfig>
{
    public const string Product = "marrowick.coinmania";

    /// <summary>The first of the days.</summary>
    static readonly SavedMoment s_Start = new("CoinMania_EventStart", () => Now, ahead: TimeSpan.FromDays(1));

    static readonly Saved<int> s_Score = new("CoinMania_Score");
    static readonly Saved<bool> s_HasPass = new("CoinMania_HasPurchased"), s_HasPlayed = new("CoinMania_HasCompletedIntroCycle");
    static readonly SavedFamily<bool> s_Claimed = new("CoinMania_Claimed_*");

    /// <summary>Levels won in days with a pass, by the first of them: a turned clock may lead back there.</summary>
    static readonly SavedFamily<int> s_Left = new("CoinMania_Left_*");

    readonly ClaimMarks m_Claimed;

    public CoinManiaManager() : base("coin-mania.json") => m_Claimed = new ClaimMarks(s_Claimed, Milestones.Count);

    public List<CoinManiaMilestoneConfig> Milestones => Config.Milestones;

    /// <summary>Levels won in these days.</summary>
    public int Score => s_Score.Value;

    /// <summary>What the player saw of it last.</summary>
    public int CacheScore { get; set; }

    /// <summary>For these days, or the next ones if there are none now.</summary>
    public bool HasPurchasedPass => s_HasPass.Value;

    /// <summary>The days are over, but coins that the player may have still lie there.</summary>
    public bool WaitingForRecycle => s_Start.IsSet && !IsEventActive() && GetClaimableCount() > 0;

    static DateTime Now => World.Current.Clock.Now;

    static bool IsRestDay => Now.DayOfWeek is DayOfWeek.Tuesday or DayOfWeek.Wednesday or DayOfWeek.Thursday;

    /// <summary>The Tuesday behind that day.</summary>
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

    /// <summary>Another device may have bought it for these days.</summary>
    void TakePaidPass()
    {
        if (s_Start.Day is { } start && PaidOrders.Between(start, EndOf(start)).Contains(Product)) s_HasPass.Value = true;
    }

    /// <summary>Of the present days, or the last ones. Null before the next ones begin.</summary>
    public DateTime? End => s_Start.Day is { } start ? EndOf(start) : null;

    public TimeSpan GetRemainingTime() => End is { } end && end > Now ? end - Now : TimeSpan.Zero;

    public bool IsEventActive() => GetRemainingTime() > TimeSpan.Zero;

    public bool IsReached(int index) => Score >= Milestones[index].requiredScore;

    public bool IsClaimed(int index) => m_Claimed[index];

    public bool CanClaimMilestone(int index) => HasPurchasedPass && IsReached(index) && !m_Claimed[index];

    public int GetClaimableCount() => Enumerable.Range(0, Milestones.Count).Count(CanClaimMilestone);

    /// <summary>The first that is still to be reached, or else to be claimed.</summary>
    public int GetCurrentTargetMilestoneIndex() =>
        Milestones.FindIndex(row => row.requiredScore > Score) is >= 0 and var next ? next : Math.Min(m_Claimed.Next, Milestones.Count - 1);

    /// <summary>What was reached is being paid for: so long its days don't end.</summary>
    bool IsSelling => IsReached(0) && IAPManager.Ins.IsSelling(Product);

    /// <summary>Ends days that are over, unless coins still wait there, and begins those that run now.</summary>
    public void RefreshEventIfExpired()
    {
        if (!IsFeatureUnlocked() || WaitingForRecycle || IsEventActive() || IsSelling) return;
        if (s_Start.Day != null || HasPurchasedPass && s_Start.IsSet) Finish();
        Begin();
    }

    /// <summary>Each won level counts one.</summary>
    public void OnWin(OnCompleteLevel win)
    {
        RefreshEventIfExpired();
        if (IsFeatureUnlocked() && IsEventActive()) s_Score.Value++;
    }

    /// <summary>Null unless the player may have it.</summary>
    public IReadOnlyList<Reward>? TryClaimMilestone(int index)
    {
        if (!CanClaimMilestone(index)) return null;
        var given = Rewards.Grant([new Reward(RewardType.Coin, Milestones[index].coinReward)], "coin_mania");
        m_Claimed.Take(index);
        AnalyticManager.LogEvent("coin_frenzy", ("milestone_id", $"{index}"), ("level", LevelManager.Ins.NumberText));
        return given;
    }

    /// <summary>All that still lay there, and on to the next days.</summary>
    public IReadOnlyList<Reward> OnContinueNextEvent()
    {
        var given = Enumerable.Range(0, Milestones.Count).SelectMany(index => TryClaimMilestone(index) ?? []).ToList();
        Finish();
        Begin();
        return Rewards.Now(given);
    }

    /// <summary>Paid for when the days are over, it is for the next ones. Whoever pays twice gets all its coins at once.</summary>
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

    /// <summary>Only a wrong clock had ended these days. What was reached in them is paid.</summary>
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
