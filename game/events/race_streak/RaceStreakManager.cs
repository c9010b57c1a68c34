using System.Collections;

namespace Marrowick;

/// <summary>
/// The climb: seven levels won in a row lead to the top, where all teams that get there share a prize. A loss costs every step and some
/// rest. When a round is over, the next one begins as soon as the player has seen how theirs ended.
/// </summary>
public sealed class RaceStreakManager() : EventBase<RaceStreakManager, RaceStreakDataConfig>("climb.json")
{
    public const int Top = 7;

    const string c_Placement = "ClimbingQuest";

    /// <summary>Shortest time that it takes from the foot to the top.</summary>
    static readonly TimeSpan s_Ascent = TimeSpan.FromMinutes(30);

    /// <summary>True if the player hasn't yet seen the last step up, or the last fall.</summary>
    bool m_HasWinAnimation, m_HasLoseAnimation;

    /// <summary>True if the player has been invited since the game started.</summary>
    bool m_IsInvited;

    /// <summary>Number of levels that must be won before the climb opens.</summary>
    public int FeatureUnlockLevel => Config.LevelUnlock;

    public bool HasJoined => ClimbRecord.HasJoined;

    /// <summary>Number of levels won in a row.</summary>
    public int CurrentStep => ClimbRecord.Step;

    public bool IsChampion => HasJoined && CurrentStep == Top;

    /// <summary>True if the team has fallen and hasn't begun again.</summary>
    public bool PendingLose => ClimbRecord.IsLost;

    /// <summary>
    /// True if the round is over for a player below the top, who hasn't seen that yet. After a fall it is also over if too little time is
    /// left to reach the top.
    /// </summary>
    public bool IsWaitingForRecycle
    {
        get
        {
            if (!HasJoined || IsChampion) return false;
            var couldClimbAgain = PendingLose && Rest == TimeSpan.Zero && IsNextDue;
            return ClimbRecord.Start.Left(Round) <= (couldClimbAgain ? s_Ascent : TimeSpan.Zero);
        }
    }

    /// <summary>True while wins and losses count.</summary>
    public bool CanCountLevelWin => IsFeatureUnlocked() && HasJoined && !PendingLose && !IsChampion && GetRemainingTime() > TimeSpan.Zero;

    /// <summary>True if the player can join, or begin again after a loss.</summary>
    public bool CanStart =>
        IsFeatureUnlocked() && !IsWaitingForRecycle
        && (HasJoined ? PendingLose && GetRematchCooldownRemainingTime() == TimeSpan.Zero : IsNextDue);

    /// <summary>True if home should invite the player: once after each start of the game, and not on a day on which they said no.</summary>
    public bool IsInvitationDue => !m_IsInvited && CanStart && (HasJoined || ClimbRecord.Invitation.IsOver(SeverTime.Now));

    public void MarkInvited()
    {
        m_IsInvited = true;
        if (!HasJoined) ClimbRecord.Invitation.Begin(SeverTime.Now);
    }

    /// <summary>True if the next race may begin. There is one each day, unless designers make rounds shorter.</summary>
    bool IsNextDue => Round < TimeSpan.FromDays(1) || ClimbRecord.Day.IsOver(SeverTime.Now);

    public override void Load()
    {
        ClimbRecord.Heal();
        if (IsChampion) PayShare();
        RefreshEventIfExpired();
    }

    protected override void OnEnabled()
    {
        this.Listen<OnCompleteLevel>(OnWin);
        this.Listen<OnLoseLevel>(OnLose);
        RefreshAtHome(RefreshEventIfExpired);
    }

    // The round

    TimeSpan Round => TimeSpan.FromHours(Config.RoundDurationHours);

    /// <summary>Joins the race, or begins again after a rest, in the same round. Returns false if neither is possible.</summary>
    public bool TryStart()
    {
        if (!CanStart) return false;
        if (!HasJoined)
        {
            ClimbRecord.Begin();
            ClimbRecord.Start.Value = SeverTime.Now;
            ClimbRecord.HasJoined = true;
        }
        else Log.Info("[RaceStreak] Penalty served → resumed round 1 at step 0 (timer unchanged).");
        ClimbRecord.Step = 0;
        ClimbRecord.IsLost = false;
        ClimbRecord.LostAt.Value = null;
        AnalyticManager.LogEvent("climbing_quest_start", ("level", LevelManager.Ins.NumberText));
        return true;
    }

    /// <summary>Leaves a round that is over and was won, so that the player can join the next one at once.</summary>
    public void RefreshEventIfExpired()
    {
        if (IsChampion && GetRemainingTime() == TimeSpan.Zero) OnContinueNextEvent();
    }

    /// <summary>Leaves the race that is over.</summary>
    public void OnContinueNextEvent()
    {
        ClimbRecord.HasJoined = ClimbRecord.IsLost = false;
        ClimbRecord.Step = 0;
        ClimbRecord.Start.Value = ClimbRecord.LostAt.Value = null;
        Log.Info("[RaceStreak] Continue → new event run started.");
    }

    public TimeSpan GetRemainingTime() => IsWaitingForRecycle ? TimeSpan.Zero : ClimbRecord.Start.Left(Round);

    /// <summary>Returns the time until the player may climb again after a loss. Zero if nothing stands in the way.</summary>
    public TimeSpan GetRematchCooldownRemainingTime() => PendingLose && !IsWaitingForRecycle ? Rest : TimeSpan.Zero;

    TimeSpan Rest => ClimbRecord.LostAt.Left(TimeSpan.FromMinutes(Config.RematchCooldownMinutes));

    /// <summary>
    /// Returns the time that clocks show: what is left of the rest after a fall, otherwise of the round. Before the player joins, that is a
    /// whole round.
    /// </summary>
    public TimeSpan GetDisplayTime() => GetRematchCooldownRemainingTime() is var rest && rest > TimeSpan.Zero ? rest
        : HasJoined ? GetRemainingTime() : Round;

    /// <summary>Tells when half of the round is over, by the device's clock. Returns false if there is nothing to remind of.</summary>
    public bool TryGetRoundHalfTimeNotificationTarget(out DateTime fireAt)
    {
        var half = GetRemainingTime() - Round / 2;
        fireAt = World.Current.Clock.Now + half;
        return CanCountLevelWin && half > TimeSpan.Zero;
    }

    // Steps

    public void OnWin(OnCompleteLevel win)
    {
        if (!CanCountLevelWin) return;
        ClimbRecord.Step++;
        m_HasWinAnimation = true;
        Log.Info($"[RaceStreak] Win committed: step {CurrentStep - 1} → {CurrentStep} (animation pending).");
        if (IsChampion) PayShare();
    }

    /// <summary>Books the player's share of the prize, once in each race.</summary>
    void PayShare()
    {
        if (ClimbRecord.IsPaid) return;
        Rewards.Grant([new Reward(RewardType.Coin, GetStageRewardShareCoin())], c_Placement);
        ClimbRecord.IsPaid = true;
        Log.Info($"[RaceStreak] Claimed step {Top} (logic), pool share: {GetStageRewardShareCoin()}");
        UserProfileManager.Ins.PlusClimbingWins();
        AnalyticManager.LogEvent("climbing_quest_complete", ("level", LevelManager.Ins.NumberText), ("coin_value", GetStageRewardShareCoin()));
    }

    /// <summary>True if a loss would cost the climb.</summary>
    public bool CanShowLoseSectionOnPopup() => CanCountLevelWin;

    /// <summary>Shows the step up that the last win has brought, if there is one.</summary>
    public IEnumerator PlayWinPresentation()
    {
        if (!m_HasWinAnimation || CurrentStep == 0) yield break;
        m_HasWinAnimation = false;
        World.Current.Guard(() => UIManager.Ins.OpenUI<RaceStreakStageUI>().StepUp(CurrentStep));
        yield return new Wait.Until(static () => !UIManager.Ins.IsOpened<RaceStreakStageUI>() && !UIManager.Ins.IsOpened<RaceStreakRewardUI>());
    }

    /// <summary>Shows the fall that the last loss has brought, if there is one. The action runs when that is over.</summary>
    public void PlayLosePresentation(Action onComplete)
    {
        if (m_HasLoseAnimation) World.Current.Guard(() => UIManager.Ins.OpenUI<RaceStreakStageUI>().Fall(CurrentStep));
        m_HasLoseAnimation = false;
        if (UIManager.Ins.IsOpened<RaceStreakStageUI>()) UIManager.Ins.GetUI<RaceStreakStageUI>().Closed += onComplete;
        else onComplete();
    }

    public void OnLose(OnLoseLevel loss)
    {
        if (!CanCountLevelWin) return;
        m_HasLoseAnimation = true;
        ClimbRecord.IsLost = true;
        ClimbRecord.LostAt.Value = SeverTime.Now;
        AnalyticManager.LogEvent("climbing_quest_fail", ("level", LevelManager.Ins.NumberText), ("step_failed", CurrentStep + 1));
    }

    // The other teams

    /// <summary>Seed for all that chance decides in this race. It is the same on every device.</summary>
    public int Seed => BotSeed.Of($"{Config.EventSeed}|{ClimbRecord.Run}");

    /// <summary>Returns the number of teams that reach the top of this race, including the player's.</summary>
    public int GetSurvivorCount() => new Xorshift(BotSeed.Spread(Seed)).Int(Config.SurvivorMin, Config.SurvivorMax + 1);

    /// <summary>Returns the number of coins that each team at the top wins.</summary>
    public int GetStageRewardShareCoin() => Config.PoolCoin / GetSurvivorCount();

    /// <summary>Returns the number of teams left at a step. Drawn once in each race, and never higher than at the step below.</summary>
    public int GetDisplaySurvivalCountForStep(int step)
    {
        if (step == Top) return GetSurvivorCount();
        if (ClimbRecord.TeamsAt(step) is > 0 and var known) return known;
        var most = step == 0 ? Config.MostTeams[0] : Math.Min(Config.MostTeams[step], GetDisplaySurvivalCountForStep(step - 1));
        var teams = World.Current.Random.Int(Math.Min(Config.FewestTeams[step], most), most + 1);
        ClimbRecord.SetTeamsAt(step, teams);
        return teams;
    }
}
