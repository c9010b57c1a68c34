namespace Marrowick;

/// <summary>
/// A ladder of seven days: each win in a row is one rung up, a loss leads back to the last checkpoint. A chest can be taken from the
/// moment it was first reached. After the seven days it all stays as it is until the player goes on to the next ones.
/// </summary>
public sealed class SkyStreakManager : LocalEvent<SkyStreakManager, SkyStreakConfig>
{
    const string c_Placement = "propeller_streak";

    static readonly Saved<string> s_Start = new("SkyStreak_EventStartTime");

    /// <summary>In earlier versions the next days had begun by then.</summary>
    static readonly Saved<bool> s_IsWaiting = new("SkyStreak_WaitingForRecycle");

    static readonly Saved<int> s_Current = new("SkyStreak_CurrentStreak"), s_Highest = new("SkyStreak_HighestStreak");
    static readonly Saved<int> s_Checkpoint = new("SkyStreak_CheckpointStreak");
    static readonly SavedFamily<bool> s_Claimed = new("SkyStreak_Claimed_*");

    // Earlier versions look for them
    static readonly Saved<bool> s_InSession = new("SkyStreak_InSession"), s_IsDone = new("SkyStreak_CycleDone");

    readonly ClaimMarks m_Claimed;

    public SkyStreakManager() : base("sky-streak.json", s_Start) => m_Claimed = new ClaimMarks(s_Claimed, Milestones.Count);

    public List<SkyStreakMilestoneConfig> Milestones => Config.MilestoneConfigs;

    /// <summary>The rung on which the player stands. A version with a shorter ladder leaves them at its top.</summary>
    public int CurrentStreak { get => Math.Clamp(s_Current.Value, 0, Top); private set => s_Current.Value = value; }

    /// <summary>Of these days. What lies below it can be claimed.</summary>
    public int HighestStreak { get => Math.Max(CurrentStreak, s_Highest.Value); private set => s_Highest.Value = value; }

    /// <summary>Where a loss leads back to; 0 is the ground.</summary>
    public int CheckpointStreak { get => Math.Clamp(s_Checkpoint.Value, 0, CurrentStreak); private set => s_Checkpoint.Value = value; }

    /// <summary>The last chest was reached; the ladder is climbed, unless a later version adds to it.</summary>
    public bool IsCycleDone => HighestStreak >= Top;

    /// <summary>Rung of the last chest, which brings a frame.</summary>
    int Top => Milestones[^1].streakValue;

    public bool HasReachedTop => IsFeatureUnlocked() && IsCycleDone;

    /// <summary>The days are over, and the player hasn't gone on yet.</summary>
    public bool WaitingForRecycle => Window.IsOver && HoldsOn;

    protected override bool IsRunning => base.IsRunning && !IsCycleDone;

    /// <summary>Days without a win hold up nobody's next ones.</summary>
    protected override bool HoldsOn => HighestStreak > 0;

    protected override void Read()
    {
        m_Claimed.Load();
        s_InSession.LoadOrWrite(false);
        if (s_IsWaiting.Value) s_Start.Value = SavedMoment.Write(SavedMoment.DayOf(s_Start.Value)?.AddDays(-Config.Days));
        s_IsWaiting.Forget();
    }

    protected override void StartOver()
    {
        m_Claimed.Clear();
        CurrentStreak = HighestStreak = CheckpointStreak = 0;
        s_IsDone.Value = false;
        Log.Info($"[SkyStreak] New event started: {Window.Own}  waitingForRecycle:{WaitingForRecycle}");
    }

    /// <summary>Leaves the old days for those that run now. Chests that were still waiting are taken along: gives what they held.</summary>
    public IReadOnlyList<Reward> OnContinueNextEvent()
    {
        var waiting = Enumerable.Range(0, Milestones.Count).Where(CanClaim).ToList();
        var given = Rewards.Grant(waiting.SelectMany(index => Milestones[index].rewards), c_Placement);
        Begin();
        Log.Info("[SkyStreak] Continue → new cycle started.");
        return given;
    }

    // Wins and losses

    protected override void CountWin(OnCompleteLevel win)
    {
        CurrentStreak++;
        HighestStreak = Math.Max(HighestStreak, CurrentStreak);
        CheckpointStreak = Milestones.FindLast(row => row.isCheckpoint && row.streakValue <= CurrentStreak)?.streakValue ?? 0;
        s_IsDone.Value = IsCycleDone;
        UserProfileManager.Ins.PlusPropellerMaxStreak(HighestStreak);
        if (IsCycleDone) UserProfileManager.Ins.EarnFrame("Frame7");
        Log.Info($"[SkyStreak] Win → streak:{CurrentStreak}  checkpoint:{CheckpointStreak}  cycleDone:{IsCycleDone}  "
            + $"hitMilestone:{Milestones.ElementAtOrDefault(GetHitMilestone())?.streakValue}");
    }

    /// <summary>A loss would cost progress.</summary>
    public bool CanShowLoseSectionOnPopup() => IsRunning && CurrentStreak > CheckpointStreak;

    protected override void CountLoss()
    {
        Log.Info($"[SkyStreak] Lose → streak:{CurrentStreak} → reset to checkpoint:{CheckpointStreak}");
        CurrentStreak = CheckpointStreak;
    }

    // Chests

    public bool IsClaimed(int index) => m_Claimed[index];

    public bool CanClaim(int index) => !m_Claimed[index] && HighestStreak >= Milestones[index].streakValue;

    /// <summary>Index of the chest at the very rung where the player stands, if it can still be taken; else below 0.</summary>
    public int GetHitMilestone()
    {
        var index = Milestones.FindIndex(row => row.streakValue == CurrentStreak);
        return index >= 0 && CanClaim(index) ? index : -1;
    }

    /// <summary>The last win has led to a chest, which opens by itself.</summary>
    public bool HasArrived => IsEventActive() && GetHitMilestone() >= 0;

    public int GetRewardWaitingCount() => IsFeatureUnlocked() ? Enumerable.Range(0, Milestones.Count).Count(CanClaim) : 0;

    /// <summary>Index of the chest to which the player climbs, or at which they stand.</summary>
    public int GetCurrentTargetIndex() => Math.Max(0, Milestones.FindIndex(row => row.streakValue >= CurrentStreak));

    /// <summary>Books what a chest holds. Null if it can't be taken, or was before.</summary>
    public IReadOnlyList<Reward>? ClaimMilestoneLogic(int index)
    {
        if (!CanClaim(index)) return null;
        var given = Rewards.Grant(Milestones[index].rewards, c_Placement);
        m_Claimed.Take(index);
        AnalyticManager.LogEvent(c_Placement, ("milestone_id", $"{index}"), ("level", LevelManager.Ins.NumberText));
        return given;
    }
}
