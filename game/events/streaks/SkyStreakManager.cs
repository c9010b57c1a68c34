namespace Marrowick;

/// <summary>
/// The sky streak, a ladder that lasts seven days: each win in a row leads one rung up, a loss back to the last checkpoint. A chest can be
/// claimed once it has been reached, even after a loss. After the seven days everything stays as it is until the player goes on to the next
/// round.
/// </summary>
public sealed class SkyStreakManager : LocalEvent<SkyStreakManager, SkyStreakConfig>
{
    const string c_Placement = "propeller_streak";

    static readonly Saved<string> s_Start = new("SkyStreak_EventStartTime");

    /// <summary>Written by earlier versions while a finished round waited. The saved start already belonged to the next one.</summary>
    static readonly Saved<bool> s_IsWaiting = new("SkyStreak_WaitingForRecycle");

    static readonly Saved<int> s_Current = new("SkyStreak_CurrentStreak"), s_Highest = new("SkyStreak_HighestStreak");
    static readonly Saved<int> s_Checkpoint = new("SkyStreak_CheckpointStreak");
    static readonly SavedFamily<bool> s_Claimed = new("SkyStreak_Claimed_*");

    // Only saved for earlier versions, which read them
    static readonly Saved<bool> s_InSession = new("SkyStreak_InSession"), s_IsDone = new("SkyStreak_CycleDone");

    readonly ClaimMarks m_Claimed;

    public SkyStreakManager() : base("sky-streak.json", s_Start) => m_Claimed = new ClaimMarks(s_Claimed, Milestones.Count);

    public List<SkyStreakMilestoneConfig> Milestones => Config.MilestoneConfigs;

    /// <summary>Rung on which the player stands. If another version had a longer ladder, that is the top of this one.</summary>
    public int CurrentStreak { get => Math.Clamp(s_Current.Value, 0, Top); private set => s_Current.Value = value; }

    /// <summary>Highest rung reached in this round. All chests up to it can be claimed.</summary>
    public int HighestStreak { get => Math.Max(CurrentStreak, s_Highest.Value); private set => s_Highest.Value = value; }

    /// <summary>Rung to which a loss leads back. 0 is the ground.</summary>
    public int CheckpointStreak { get => Math.Clamp(s_Checkpoint.Value, 0, CurrentStreak); private set => s_Checkpoint.Value = value; }

    /// <summary>True if the last chest has been reached. Wins and losses no longer count then.</summary>
    public bool IsCycleDone => HighestStreak >= Top;

    /// <summary>Rung of the last chest, which brings a frame.</summary>
    int Top => Milestones[^1].streakValue;

    public bool HasReachedTop => IsFeatureUnlocked() && IsCycleDone;

    /// <summary>True if the round is over and the player hasn't gone on to the next one yet.</summary>
    public bool WaitingForRecycle => Window.IsOver && HoldsOn;

    protected override bool IsRunning => base.IsRunning && !IsCycleDone;

    /// <summary>True after a first win: a finished round then waits for the player. Without a win the next one begins by itself.</summary>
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

    /// <summary>Moves the player from the old round into the one that runs now. Books and returns what its chests still held.</summary>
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

    /// <summary>True if a loss would cost progress.</summary>
    public bool CanShowLoseSectionOnPopup() => IsRunning && CurrentStreak > CheckpointStreak;

    protected override void CountLoss()
    {
        Log.Info($"[SkyStreak] Lose → streak:{CurrentStreak} → reset to checkpoint:{CheckpointStreak}");
        CurrentStreak = CheckpointStreak;
    }

    // Chests

    public bool IsClaimed(int index) => m_Claimed[index];

    public bool CanClaim(int index) => !m_Claimed[index] && HighestStreak >= Milestones[index].streakValue;

    /// <summary>Returns the index of the chest on the player's own rung, or -1 if there is none to claim.</summary>
    public int GetHitMilestone()
    {
        var index = Milestones.FindIndex(row => row.streakValue == CurrentStreak);
        return index >= 0 && CanClaim(index) ? index : -1;
    }

    /// <summary>True if the last win has led to a chest. Home then shows how it opens.</summary>
    public bool HasArrived => IsEventActive() && GetHitMilestone() >= 0;

    public int GetRewardWaitingCount() => IsFeatureUnlocked() ? Enumerable.Range(0, Milestones.Count).Count(CanClaim) : 0;

    /// <summary>Returns the index of the chest to which the player climbs, or at which they stand.</summary>
    public int GetCurrentTargetIndex() => Math.Max(0, Milestones.FindIndex(row => row.streakValue >= CurrentStreak));

    /// <summary>Books the rewards of a chest. Returns null if it can't be claimed, or has been before.</summary>
    public IReadOnlyList<Reward>? ClaimMilestoneLogic(int index)
    {
        if (!CanClaim(index)) return null;
        var given = Rewards.Grant(Milestones[index].rewards, c_Placement);
        m_Claimed.Take(index);
        AnalyticManager.LogEvent(c_Placement, ("milestone_id", $"{index}"), ("level", LevelManager.Ins.NumberText));
        return given;
    }
}
