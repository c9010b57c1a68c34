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

    /// <summary>What it takes at least from the foot to the top.</summary>
    static readonly TimeSpan s_Ascent = TimeSpan.FromMinutes(30);

    /// <summary>A win has led up a step, or a loss down to the foot, and the player hasn't seen it yet.</summary>
    bool m_HasWinAnimation, m_HasLoseAnimation;

    /// <summary>The player was asked to climb since the game started.</summary>
    bool m_IsInvited;

    /// <summary>So many levels have to be won before it opens.</summary>
    public int FeatureUnlockLevel => Config.LevelUnlock;

    public bool HasJoined => ClimbRecord.HasJoined;

    /// <summary>Levels won in a row.</summary>
    public int CurrentStep => ClimbRecord.Step;

    public bool IsChampion => HasJoined && CurrentStep == Top;

    /// <summary>The team has fallen and hasn't begun again.</summary>
    public bool PendingLose => ClimbRecord.IsLost;

    /// <summary>
    /// The round ended on the way up or in a rest, or is too short for anybody to get up again after a fall, and the player hasn't seen it yet.
    /// </summary>
    public bool IsWaitingForRecycle => HasJoined && !IsChampion
        && ClimbRecord.Start.Left(Round) <= (PendingLose && Rest == TimeSpan.Zero && IsNextDue ? s_Ascent : TimeSpan.Zero);

    /// <summary>Wins and losses count.</summary>
    public bool CanCountLevelWin => IsFeatureUnlocked() && HasJoined && !PendingLose && !IsChampion && GetRemainingTime() > TimeSpan.Zero;

    /// <summary>The player can join, or begin again after a loss.</summary>
    public bool CanStart =>
        IsFeatureUnlocked() && !IsWaitingForRecycle
        && (HasJoined ? PendingLose && GetRematchCooldownRemainingTime() == TimeSpan.Zero : IsNextDue);

    /// <summary>Once in each start of the game, and who has said no isn't asked again on that day.</summary>
    public bool IsInvitationDue => !m_IsInvited && CanStart && (HasJoined || ClimbRecord.Invitation.IsOver(SeverTime.Now));

    public void MarkInvited()
    {
        m_IsInvited = true;
        if (!HasJoined) ClimbRecord.Invitation.Begin(SeverTime.Now);
    }

    /// <summary>Each day has one race, unless designers make them shorter.</summary>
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

    /// <summary>Joins the race, or goes back to its foot after a rest. The round goes on meanwhile.</summary>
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

    /// <summary>Who won can join the next round at once.</summary>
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

    /// <summary>Until the player may climb again after a loss; zero when nothing stands in the way.</summary>
    public TimeSpan GetRematchCooldownRemainingTime() => PendingLose && !IsWaitingForRecycle ? Rest : TimeSpan.Zero;

    TimeSpan Rest => ClimbRecord.LostAt.Left(TimeSpan.FromMinutes(Config.RematchCooldownMinutes));

    /// <summary>For a clock on show: of the rest after a fall, else of the round, which begins when the player joins.</summary>
    public TimeSpan GetDisplayTime() => GetRematchCooldownRemainingTime() is var rest && rest > TimeSpan.Zero ? rest
        : HasJoined ? GetRemainingTime() : Round;

    /// <summary>When half of the running round is over, by the device's clock.</summary>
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

    /// <summary>Once in each race.</summary>
    void PayShare()
    {
        if (ClimbRecord.IsPaid) return;
        Rewards.Grant([new Reward(RewardType.Coin, GetStageRewardShareCoin())], c_Placement);
        ClimbRecord.IsPaid = true;
        Log.Info($"[RaceStreak] Claimed step {Top} (logic), pool share: {GetStageRewardShareCoin()}");
        UserProfileManager.Ins.PlusClimbingWins();
        AnalyticManager.LogEvent("climbing_quest_complete", ("level", LevelManager.Ins.NumberText), ("coin_value", GetStageRewardShareCoin()));
    }

    /// <summary>A loss would cost the climb.</summary>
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

    /// <summary>Of all that chance decides in this race: the same on every device.</summary>
    public int Seed => BotSeed.Of($"{Config.EventSeed}|{ClimbRecord.Run}");

    /// <summary>Teams that reach the top of this race, the player's among them.</summary>
    public int GetSurvivorCount() => new Xorshift(BotSeed.Spread(Seed)).Int(Config.SurvivorMin, Config.SurvivorMax + 1);

    /// <summary>What each of them wins.</summary>
    public int GetStageRewardShareCoin() => Config.PoolCoin / GetSurvivorCount();

    /// <summary>Teams that are still there at a step. Drawn once in each race, and never more than at the step below.</summary>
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
