namespace Marrowick;

/// <summary>How a level ends: a win is booked at once, a loss only when the player wants no more moves.</summary>
public sealed partial class GamePlayManager
{
    /// <summary>Seconds until the player is told of a dead end again.</summary>
    const float c_UntilReminder = 8;

    /// <summary>Seconds by which undo waits longer than the check for the end, so that it never comes before it.</summary>
    const float c_UndoLater = .3f;

    Tween? m_DeadEnd;

    /// <summary>
    /// Checks for the end of the level some seconds after a move into a topic dock. If several such moves are under way, only the last to
    /// end checks. A draw or a move onto a column doesn't wait for them and checks by itself.
    /// </summary>
    public void WaitForEnd(float seconds)
    {
        CountLose++;
        BeginAnimCount(seconds + c_UndoLater);
        After(seconds, () =>
        {
            if (--CountLose == 0) CheckForEnd();
        });
    }

    /// <summary>Checks whether the moves have run out, or no card fits anywhere: in such a dead end the player is told ways out.</summary>
    public void CheckForEnd()
    {
        TableManager.Ins.LetLadybugGo();
        if (Counts.currentStep < 1) Lose();
        else if (Counts.NumberTopic > 0 && !DropRule.IsAnyMoveLeft()) TellOfDeadEnd();
    }

    /// <summary>Tells the player of a dead end and the ways out, and checks again after a while.</summary>
    void TellOfDeadEnd()
    {
        m_DeadEnd?.Kill();
        m_DeadEnd = After(c_UntilReminder, CheckForEnd);
        if (CurrenStateGamePlay != StateGamePlay.Play || UIManager.Ins.IsBlockRay || BoosterControler.Ins.BoosterRun) return;
        BoardNotice.Say(DropRule.NothingFits);
        Bar.PointAtWaysOut();
        TableManager.Ins.DockBonus.WaveIfItHelps();
    }

    /// <summary>Counts a completed topic. The last one wins the level: that is booked at once, and shown when its box has closed.</summary>
    public void CountTopic()
    {
        Counts.NumberTopic--;
        Boxes.Expect();
        if (Counts.NumberTopic > 0) return;
        TriggerWin = true;
        World.Current.Guard(WinLevelDataFirt); // a fault here must not make the hand drop its cards again
    }

    /// <summary>Spends one move. In the first level moves are unlimited.</summary>
    public void UseStep()
    {
        Counts.MoveUse++;
        if (LevelManager.Ins.IndexLevel > 0 && !TutorialRetry) Counts.currentStep--;
        Bar.ChangeStep(Counts.currentStep);
        TableManager.Ins.Triggerladybug();
    }

    /// <summary>Factor by which a level of this type pays more coins than an ordinary one. Home shows it, too.</summary>
    public static int PaysTimes(TypeLevel type) => (int)type + 1;

    /// <summary>Coins that a win pays, without those of its combo.</summary>
    public int WinCoins => GameSetting.Ins.WinCoin * PaysTimes(LevelManager.Ins.CurrenType);

    /// <summary>Coins that a win pays, with those of its combo.</summary>
    public int WinPrize => WinCoins + StreakManager.Ins.CoinStrick;

    /// <summary>Books the win before any of it is shown. A replayed tutorial isn't booked.</summary>
    public void WinLevelDataFirt()
    {
        Bar.ButtonSkipTutorial.Fade(false);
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
        var won = level.CurrenLevel!;
        EventManager.Trigger(new OnCompleteLevel(won.NumberTopic) { Level = BoardNumber, Type = won.Type, FirstTry = IsFirstTry });
        CloudSaveManager.Ins.SyncCloudImmediate();
    }

    /// <summary>Tells analytics and attribution of a win.</summary>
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
        var step = number switch { < 5 => 1, < 50 => 5, _ => 10 }; // later levels are reported less often, and none after level 100
        if (number <= 100 && number % step == 0) AppsflyerEvent.LogEventAf("pass_level_" + number);
    }

    /// <summary>Books a loss before any of it is shown: takes a heart, deletes the saved board, and tells whatever minds losses.</summary>
    /// <param name="type">Reason for the loss, for analytics.</param>
    /// <param name="placement">Where the heart was lost, for analytics.</param>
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

    /// <summary>Shows the prize when the last box has closed.</summary>
    public void WinLevel(Vector2? from = null)
    {
        Lessons.End();
        foreach (var card in Hand.CardSelect)
        {
            card.Dock?.ListCard.Remove(card);
            card.Return();
        }
        Hand.ClearSelection();
        ComboManager.Ins.EndCheer();
        UIManager.Ins.ClosePopups();
        Host.ShowWin(WinCoins, BoardNumber, from);
    }

    /// <summary>Called when the player has seen the whole win.</summary>
    public void EndWin() => TriggerWin = false;

    /// <summary>For testers: wins the level at once.</summary>
    public void WinCheat()
    {
        WinLevelDataFirt();
        WinLevel();
    }

    /// <summary>Called when no moves are left: the player may get more, or give up.</summary>
    public void Lose()
    {
        if (Counts.NumberTopic > 0 && CurrenStateGamePlay is StateGamePlay.Play or StateGamePlay.Pause) Host.OutOfMoves();
    }

    /// <summary>Books and shows the loss when the player wants no more moves.</summary>
    public void GiveUp()
    {
        var hearts = CurrencyManager.Ins.Heart;
        BookLoss("Out_of_move", "lose_out_of_move");
        LevelManager.CountRetry();
        Host.ShowLoss(hearts);
    }

    /// <param name="forCoins">True if the moves were bought for coins, which makes the next ones cost more.</param>
    public void PlusMoveStep(int numberMove, bool forCoins)
    {
        BuyMove |= forCoins;
        Counts.currentStep += numberMove;
        SaveSoon();
    }

    /// <summary>True if moves can still be added, because the level is neither won nor lost.</summary>
    public bool TakesMoves => Counts.NumberTopic > 0 && CurrenStateGamePlay is not (StateGamePlay.Win or StateGamePlay.Lose or StateGamePlay.Transition);

    /// <summary>Adds moves that were paid for, and saves them with the payment. Play goes on when the player has seen them.</summary>
    public void AddPaidMoves(int numberMove)
    {
        if (!TakesMoves) return; // the level has ended meanwhile
        Counts.currentStep += numberMove;
        BoardSave.Ins.SaveMove();
    }
}
