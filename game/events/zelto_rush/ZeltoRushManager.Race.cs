namespace Marrowick;

public sealed partial class ZeltoRushManager
{
    /// <summary>Minutes after which the simulated racers start even if the player hasn't won a level.</summary>
    const double BotGateWaitMinutes = 20;

    /// <summary>Longest time that a race can take. By then a simulated racer has won, whatever the player does.</summary>
    public TimeSpan LongestRace => TimeSpan.FromMinutes(BotGateWaitMinutes) + TimeSpan.FromSeconds(State.TargetTimePlay);

    protected override void OnEnabled()
    {
        this.Listen<OnCompleteLevel>(PlayerAddScore);
        this.EverySecond(RefreshEventIfExpired);
    }

    /// <summary>Updates the rush: how far the simulated racers are, whether one of them has won, whether the rush is over.</summary>
    public void RefreshEventIfExpired()
    {
        if (!Data.EventStart || Data.EventEnd) return;
        if (IsRacing) MoveRacers();
        if (GetRemainingTime() > TimeSpan.Zero) return;
        if (!IsRacing && !HasResult)
        {
            ResetDayData();
            return;
        }
        if (IsRacing) Lose(0);
        Data.EventEnd = true;
        SaveData();
    }

    void MoveRacers()
    {
        var start = At(ref Data.TimeStartStateTicks);
        var latestStart = start.AddMinutes(BotGateWaitMinutes);
        var end = At(ref Data.TimeStartEventTicks).Date.AddDays(Config.Days);
        var now = Now < end ? Now : end;
        if (!Data.BotGateInitialized) Unlock(start); // in earlier versions the racers started at once
        if (!Data.BotRaceUnlocked && now >= latestStart) Unlock(latestStart);
        if (!Data.BotRaceUnlocked || !UpdateScores(now)) return;
        if (Racers.Find(racer => racer.CurrenScore >= State.Step) is { } winner)
        {
            Lose(winner.IndexPlayer);
            AnalyticManager.LogEvent("zelto_rush_lose", ("stage", Data.EventStage), ("duration_end_stage", State.TargetTimePlay));
        }
        SaveData();
    }

    /// <summary>Gives the simulated racers the wins that they have by now. Returns false if there are no new ones.</summary>
    bool UpdateScores(DateTime now)
    {
        var seconds = (now - At(ref Data.BotRaceStartTicks)).TotalSeconds;
        var hasMoved = false;
        for (var i = 0; i < Racers.Count; i++)
        {
            var racer = Racers[i];
            var score = RushRacers.ScoreAt(seconds, racer.MaxScore, State.TargetTimePlay, Data.TimeStartStateTicks.GetHashCode() + 997 * i);
            if (score <= racer.CurrenScore) continue; // racers keep their wins when the clock is turned back
            racer.CurrenScore = score;
            hasMoved = true;
        }
        return hasMoved;
    }

    void Unlock(DateTime start)
    {
        Data.BotGateInitialized = Data.BotRaceUnlocked = true;
        Data.BotRaceStartTicks = start.Ticks;
        SaveData();
    }

    /// <param name="lane">Lane of the winner, or 0 if the rush has ended before anybody won.</param>
    void Lose(int lane)
    {
        Data.StartStage = Data.ShowGoHome = false;
        Data.EndState = Data.PlayerLose = Data.ShowLoseHome = true;
        Data.IndexAIWin = lane;
    }

    public void PlayerAddScore(OnCompleteLevel win)
    {
        RefreshEventIfExpired();
        if (!IsRacing) return;
        if (!Data.BotRaceUnlocked) Unlock(Now);
        Player.CurrenScore++;
        Data.ShowGoHome = true;
        if (Player.CurrenScore >= State.Step) Win();
        SaveData();
    }

    void Win()
    {
        var (stage, retries) = (Data.EventStage, State.NumberRetryState);
        Data.StartStage = Data.ShowGoHome = false;
        Data.EndState = Data.PlayerWin = Data.WaitClaimReward = Data.ShowWinHome = true;
        if (stage == LastStage)
        {
            State.NumberRetryState = 0;
            State.NumberWinStage3++;
        }
        AnalyticManager.LogEvent("zelto_rush_complete", ("stage", stage), ("stage_retry", retries),
            ("duration_end_stage", (int)(Now - At(ref Data.TimeStartStateTicks)).TotalSeconds),
            ("number_win_stage3", $"{Data.DataConfigState3.NumberWinStage3}"));
        EventManager.Trigger(new OnCompleteZeltoRushStage(stage));
    }
}
