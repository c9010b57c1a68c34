namespace Marrowick;

/// <summary>
/// Five jigsaws, one after another, in a season of four days. Each mission brings a piece, and a whole picture opens its chest. All stages
/// count the same four things, so nothing is done in vain. After the four days the player can still take what was earned. When they have
/// seen the end, the event rests.
/// </summary>
public sealed class MissionStageManager() : EventBase<MissionStageManager, MissionStageDataConfig>("mission-stage.json")
{
    static readonly SavedMoment s_Start = new("MissionStage_EventStartTime", () => Now) { ComesBack = true };
    static readonly Saved<DateTime> s_LastDay = new("MissionStage_LastDay");

    /// <summary>Day on which the last season began.</summary>
    static readonly SavedDay s_Day = new(s_LastDay);

    static readonly Saved<string> s_RestEnd = new("MissionStage_OffEndTime");
    static readonly Saved<int> s_Phase = new("MissionStage_Phase");
    static readonly Saved<int> s_Unlocked = new("MissionStage_HighestUnlockedStage");
    static readonly Saved<bool> s_KnowsRules = new("MissionStage_HasSeenTutorial");

    // Saved for each kind of mission, each kind in each stage, and each stage
    static readonly SavedFamily<int> s_Progress = new("MissionStage_Progress_*");
    static readonly SavedFamily<bool> s_Claimed = new("MissionStage_Claimed_*"), s_ChestClaimed = new("MissionStage_ChestClaimed_*");

    static readonly MissionStageMissionSlot[] s_Slots = Enum.GetValues<MissionStageMissionSlot>();

    SavedMoment RestEnd =>
        field ??= new SavedMoment(s_RestEnd.Key, () => Now, ahead: TimeSpan.FromDays(Config.OffDays)) { ComesBack = true };

    /// <summary>True if home still has to explain the event.</summary>
    public bool NeedShowTutorial => IsEventVisible() && !s_KnowsRules.Value;

    public MissionStageEventPhase CurrentPhase
    {
        get => s_Phase.Value == (int)MissionStageEventPhase.Active && s_Start.IsSet && Left == TimeSpan.Zero
            ? MissionStageEventPhase.WaitingForFinish : (MissionStageEventPhase)s_Phase.Value;
        private set => s_Phase.Value = (int)value;
    }

    /// <summary>Number of the last stage whose pieces can be placed.</summary>
    public int HighestUnlockedStage
    {
        get => Math.Clamp(s_Unlocked.Value, 1, MissionStageDataConfig.StageCount);
        private set => s_Unlocked.Value = value;
    }

    static IEnumerable<int> Stages => Enumerable.Range(1, MissionStageDataConfig.StageCount);

    protected override void OnEnabled()
    {
        this.Listen<OnCoinAdd>(CountCoins);
        this.Listen<OnCardStreakPoints>(CountPoints);
        this.Listen<OnCompleteZeltoRushStage>(CountRush);
        this.Listen<OnCompleteLevel>(OnWin);
    }

    // Days

    public override void Load() => RefreshEventIfExpired();

    /// <summary>True while progress counts.</summary>
    public bool IsEventActive() => IsFeatureUnlocked() && GetRemainingTime() > TimeSpan.Zero;

    /// <summary>True if the event can be entered and pieces can be taken.</summary>
    public bool IsEventVisible() => IsFeatureUnlocked() && CurrentPhase != MissionStageEventPhase.Completed && s_Start.IsSet;

    public TimeSpan GetRemainingTime() => CurrentPhase == MissionStageEventPhase.Active ? Left : TimeSpan.Zero;

    TimeSpan Left => s_Start.Left(TimeSpan.FromDays(Config.Days));

    /// <summary>Begins the next season after the rest. Called at the start, every second at home, and after each win.</summary>
    public void RefreshEventIfExpired()
    {
        if (!IsFeatureUnlocked()) return;
        var isRestOver = CurrentPhase == MissionStageEventPhase.Completed && !(RestEnd.Value > Now) && s_Day.IsOver(Now);
        if (isRestOver ? PendingChestStageIndex == 0 : !s_Start.IsSet) StartNewSeason();
    }

    /// <summary>Called when the player has seen the end of a season. Places all pieces that are left, so that no chest is lost.</summary>
    public void OnPressFinishedSeason()
    {
        if (CurrentPhase != MissionStageEventPhase.WaitingForFinish) return;
        foreach (var stage in Stages)
            foreach (var slot in s_Slots) ClaimMission(stage, slot);
        Rest();
    }

    void StartNewSeason()
    {
        RestEnd.Value = null;
        s_Start.Value = Now;
        s_Day.Begin(Now);
        CurrentPhase = MissionStageEventPhase.Active;
        HighestUnlockedStage = 1;
        foreach (var slot in s_Slots) s_Progress[slot].Value = 0;
        foreach (var stage in Stages)
        {
            foreach (var slot in s_Slots) Claimed(stage, slot).Value = false;
            s_ChestClaimed[stage].Value = false;
        }
    }

    void Rest()
    {
        CurrentPhase = MissionStageEventPhase.Completed;
        RestEnd.Value = Now.AddDays(Config.OffDays);
    }

    static DateTime Now => World.Current.Clock.Now;

    // Missions

    public int GetTarget(int stage, MissionStageMissionSlot slot) => Config.Stages[stage - 1].Targets[(int)slot];

    /// <summary>Returns the progress since the start of the season, which all stages share.</summary>
    public int GetSharedProgress(MissionStageMissionSlot slot) => s_Progress[slot].Value;

    public bool IsMissionComplete(int stage, MissionStageMissionSlot slot) => GetSharedProgress(slot) >= GetTarget(stage, slot);

    public bool IsStageUnlocked(int stage) => stage <= HighestUnlockedStage;

    public bool IsMissionClaimed(int stage, MissionStageMissionSlot slot) => Claimed(stage, slot).Value;

    public bool CanClaimMission(int stage, MissionStageMissionSlot slot) =>
        IsEventVisible() && IsStageUnlocked(stage) && IsMissionComplete(stage, slot) && !IsMissionClaimed(stage, slot);

    /// <summary>Returns the number of pieces that can be taken now.</summary>
    public int GetClaimableCount() => Stages.Sum(stage => s_Slots.Count(slot => CanClaimMission(stage, slot)));

    public bool IsJigsawComplete(int stage) => Array.TrueForAll(s_Slots, slot => IsMissionClaimed(stage, slot));

    /// <summary>Adds to the progress that all stages share. Returns false if it doesn't count now.</summary>
    public bool TryAddProgress(MissionStageMissionSlot slot, int amount)
    {
        if (amount < 1 || !IsEventActive()) return false;
        var before = GetSharedProgress(slot);
        var now = (int)Math.Min((long)before + amount, int.MaxValue);
        s_Progress[slot].Value = now;
        foreach (var stage in Stages.Where(stage => GetTarget(stage, slot) > before && GetTarget(stage, slot) <= now))
            EventManager.Trigger(new OnMissionStageMissionCompleteNotice(stage, slot));
        return true;
    }

    /// <summary>Places one piece. The last one of a picture opens the next stage, the last one of all ends the season.</summary>
    public bool ClaimMission(int stage, MissionStageMissionSlot slot)
    {
        if (!CanClaimMission(stage, slot)) return false;
        Claimed(stage, slot).Value = true;
        AnalyticManager.LogEvent("mission_stage", ("mission_name", $"{slot}"), ("stage", $"{stage}"));
        if (!IsJigsawComplete(stage)) return true;
        if (stage == MissionStageDataConfig.StageCount) Rest();
        else HighestUnlockedStage = Math.Max(HighestUnlockedStage, stage + 1);
        return true;
    }

    static Saved<bool> Claimed(int stage, MissionStageMissionSlot slot) => s_Claimed[$"{stage}_{(int)slot}"];

    void CountCoins(OnCoinAdd coins) => TryAddProgress(MissionStageMissionSlot.M1, coins.CoinAmount);

    void CountPoints(OnCardStreakPoints streak) => TryAddProgress(MissionStageMissionSlot.M2, streak.Points);

    void CountRush(OnCompleteZeltoRushStage rush) => TryAddProgress(MissionStageMissionSlot.M3, 1);

    void OnWin(OnCompleteLevel win)
    {
        if (win.Type == TypeLevel.SupperHard) TryAddProgress(MissionStageMissionSlot.M4, 1);
        RefreshEventIfExpired();
    }

    // Chests

    /// <summary>Number of the first stage with a whole picture and a closed chest, or 0. A chest waits as long as it takes.</summary>
    public int PendingChestStageIndex => Stages.FirstOrDefault(stage => IsJigsawComplete(stage) && !IsChestClaimed(stage));

    public bool IsChestClaimed(int stage) => s_ChestClaimed[stage].Value;

    /// <summary>Books the rewards in a stage's chest. Returns null if it can't be opened, or has been before.</summary>
    public IReadOnlyList<Reward>? GrantChest(int stage)
    {
        if (!IsJigsawComplete(stage) || IsChestClaimed(stage)) return null;
        var given = Rewards.Grant(Config.Stages[stage - 1].rewards, "mission_stage");
        s_ChestClaimed[stage].Value = true;
        return given;
    }

    /// <summary>Returns true if the player hasn't seen the rules yet. Further calls return false.</summary>
    public bool IsFirstLook() => IsEventVisible() && s_KnowsRules.Change(true);
}
