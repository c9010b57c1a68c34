namespace Marrowick;

/// <summary>How a level ends: won in the books at once, lost only if the player wants no more moves.</summary>
public sealed partial class GamePlayManager
{
    /// <summary>Seconds until the player hears of a dead end once more.</summary>
    const float c_UntilReminder = 8;

    Tween? m_DeadEnd;

    /// <summary>The last pending move into a topic dock tells whether the moves have run out.</summary>
    public void WaitForEnd(float seconds)
    {
        CountLose++;
        BeginAnimCount(seconds + .3f);
        After(seconds, () =>
        {
            if (--CountLose == 0) CheckForEnd();
        });
    }

    /// <summary>No moves left loses; no card that fits is a dead end, and the player hears of the ways out.</summary>
    public void CheckForEnd()
    {
        TableManager.Ins.LetLadybugGo();
        if (Counts.currentStep < 1) Lose();
        else if (Counts.NumberTopic > 0 && !DropRule.IsAnyMoveLeft()) TellOfDeadEnd();
    }

    /// <summary>Again and again, until the player has found one.</summary>
    void TellOfDeadEnd()
    {
        m_DeadEnd?.Kill();
        m_DeadEnd = After(c_UntilReminder, CheckForEnd);
        if (CurrenStateGamePlay != StateGamePlay.Play || UIManager.Ins.IsBlockRay || BoosterControler.Ins.BoosterRun) return;
        BoardNotice.Say(DropRule.NothingFits);
        Bar.PointAtWaysOut();
        TableManager.Ins.DockBonus.WaveIfItHelps();
    }

    /// <summary>One topic less to go. The last one wins, in the books at once, on the screen when its box is sealed.</summary>
    public void CountTopic()
    {
        Counts.NumberTopic--;
        Boxes.Expect();
        if (Counts.NumberTopic > 0) return;
        TriggerWin = true;
        World.Current.Guard(WinLevelDataFirt); // a fault here must not make the hand drop its cards again
    }

    /// <summary>Spends one move; the first level has them without end.</summary>
    public void UseStep()
    {
        Counts.MoveUse++;
        if (LevelManager.Ins.IndexLevel > 0 && !TutorialRetry) Counts.currentStep--;
        Bar.ChangeStep(Counts.currentStep);
        TableManager.Ins.Triggerladybug();
    }

    /// <summary>A level of this kind pays so many times as much as an ordinary one. Home promises it, too.</summary>
    public static int PaysTimes(TypeLevel type) => (int)type + 1;

    /// <summary>What a win pays, its combo not counted.</summary>
    public int WinCoins => GameSetting.Ins.WinCoin * PaysTimes(LevelManager.Ins.CurrenType);

    /// <summary>The same with its combo.</summary>
    public int WinPrize => WinCoins + StreakManager.Ins.CoinStrick;

    /// <summary>Books the win, before anything of it is shown. A replayed tutorial wins nothing.</summary>
    public void WinLevelDataFirt()
    {
        Bar.ButtonSkipTutorial.SetActive(false);
        if (TutorialRetry) return;
        AdsManager.Ins.HindBanner();
        var level = LevelManager.Ins;
        IswinTutorial = level.IndexLevel == 0;
        if (IswinTutorial) AnalyticManager.LogEvent("tutorial_end");
        if (level.IndexLevel < BoardNumber)
        {
            level.IndexLevel = BoardNumber;
            level.RealIndexLevel = LevelManager.RealIndex(BoardNumber, level.ListLevelBase.AllLevelData.Count);
            GameSave.Ins.SaveIndexLevel();
        }
        BoardSave.Ins.DeleteStateGame();
        Host.BookWin(WinPrize);
        ReportWin(BoardNumber);
        CloudSaveManager.Ins.SyncCloudImmediate();
    }

    void ReportWin(int number)
    {
        var seconds = TimmerGamePlay.Ins.GetTimerInSeconds();
        var retries = LevelManager.Retries(number);
        LevelManager.ForgetRetries(number);
        AnalyticManager.LogEvent("level_complete",
            ("level", number.ToString()), ("duration_complete", seconds), ("move_used", Counts.MoveUse), ("booster_spend", Counts.BoosterSpend));
        AnalyticManager.LogEvent("checkpoint_level", ("level", number.ToString()), ("retry_level", retries), ("duration", seconds),
            ("booster_spend", Counts.BoosterSpend), ("coin_spend", Counts.CoinSpend), ("ads_count", Counts.AdsCount));
        AppsflyerEvent.LogEventAf("af_level_achieved", new Dictionary<string, string> { ["level"] = number.ToString() });
        if (number < 5 || number < 50 && number % 5 == 0 || number <= 100 && number % 10 == 0) AppsflyerEvent.LogEventAf("pass_level_" + number);
        var level = LevelManager.Ins.CurrenLevel!;
        EventManager.Trigger(new OnCompleteLevel(level.NumberTopic) { Level = number, Type = level.Type, FirstTry = IsFirstTry });
    }

    /// <summary>Books a loss, before anything of it is shown: a heart, the saved board, and what falls with it.</summary>
    /// <param name="type">For the reports, as is the placement of the heart.</param>
    public void BookLoss(string type, string placement)
    {
        AdsManager.Ins.HindBanner();
        ChangeState(StateGamePlay.Lose);
        Host.BookLoss(placement);
        var number = LevelManager.Ins.Number;
        AnalyticManager.LogEvent("level_fail", ("level", number.ToString()), ("retry", LevelManager.Retries(number)),
            ("duration_fail", TimmerGamePlay.Ins.GetTimerInSeconds()), ("move_used", Counts.MoveUse), ("lose_type", type));
        BoardSave.Ins.DeleteStateGame();
        EventManager.Trigger(new OnLoseLevel());
    }

    /// <summary>The last box is sealed: the prize.</summary>
    public void WinLevel(Vector2? from = null)
    {
        Lessons.End();
        foreach (var card in Hand.CardSelect)
        {
            card.Dock?.ListCard.Remove(card);
            card.Return();
        }
        Hand.ClearSelection();
        UIManager.Ins.ClosePopups();
        Host.ShowWin(WinCoins, BoardNumber, from);
    }

    /// <summary>The player has seen it all.</summary>
    public void EndWin() => TriggerWin = false;

    /// <summary>For those who test.</summary>
    public void WinCheat()
    {
        WinLevelDataFirt();
        WinLevel();
    }

    /// <summary>No moves left: the player may get more, or give up.</summary>
    public void Lose()
    {
        if (Counts.NumberTopic > 0 && CurrenStateGamePlay is StateGamePlay.Play or StateGamePlay.Pause) Host.OutOfMoves();
    }

    /// <summary>The player wants no more moves.</summary>
    public void GiveUp()
    {
        var hearts = CurrencyManager.Ins.Heart;
        BookLoss("Out_of_move", "lose_out_of_move");
        LevelManager.CountRetry();
        Host.ShowLoss(hearts);
    }

    /// <param name="forCoins">The next ones will cost more.</param>
    public void PlusMoveStep(int numberMove, bool forCoins)
    {
        BuyMove |= forCoins;
        Counts.currentStep += numberMove;
        SaveSoon();
    }

    /// <summary>The level is neither won nor lost.</summary>
    public bool TakesMoves => Counts.NumberTopic > 0 && CurrenStateGamePlay is not (StateGamePlay.Win or StateGamePlay.Lose or StateGamePlay.Transition);

    /// <summary>Moves that were paid for are saved with the payment. The game goes on when the player has seen them.</summary>
    public void AddPaidMoves(int numberMove)
    {
        if (!TakesMoves) return; // they came too late
        Counts.currentStep += numberMove;
        BoardSave.Ins.SaveMove();
    }
}
