namespace Marrowick;

public partial class MarketManager
{
    // Whether a level was left after its first move, and when. The game only writes these values
    static readonly Saved<bool> s_LeftLevel = new("PAUSE_TIME") { StaysHere = true };
    static readonly Saved<long> s_LeftAt = new("PAUSE_TIME_TICKS") { StaysHere = true };

    protected override void OnEnabled()
    {
        World.Current.Paused += SaveBeforeLeaving;
        World.Current.Quitting += SaveBeforeLeaving;
        World.Current.Resumed += OnResumed;
        this.Listen<OnCloudNews>(LeaveFirstLevel);
    }

    protected override void OnDisabled()
    {
        World.Current.Paused -= SaveBeforeLeaving;
        World.Current.Quitting -= SaveBeforeLeaving;
        World.Current.Resumed -= OnResumed;
    }

    /// <summary>Leaves the first level when progress came from another device: such a player needs no first lesson.</summary>
    void LeaveFirstLevel(OnCloudNews news)
    {
        var board = GamePlayManager.Ins;
        if (CurrenGameState != GameState.Play || LevelManager.Ins.IndexLevel == 0 || board.CurrenStateGamePlay == StateGamePlay.Transition
            || board is not { BoardNumber: 1, TutorialRetry: false, TriggerWin: false }) return;
        board.ChangeState(StateGamePlay.Transition);
        LeadHome(() =>
        {
            GoHome();
            UIManager.Ins.GetUI<HomeUI>().StartGameFlowHomeUISequence();
        });
    }

    /// <summary>Leads home from a level that isn't won.</summary>
    public void LeaveLevel() => LeadHome(SaveGameBackToHome);

    /// <summary>Closes all popups and leads home, behind the cover between screens.</summary>
    static void LeadHome(Action home) => HighCanvas.Ins.GameTransitionEvent(() =>
    {
        UIManager.Ins.ClosePopups();
        home();
    });

    /// <summary>Saves the level when the game is paused or closed, because the player may never come back to it.</summary>
    void SaveBeforeLeaving()
    {
        NoteTheTime();
        var isOver = UIManager.Ins.IsOpened<WinUI>() || UIManager.Ins.IsOpened<LoseUI>()
            || GamePlayManager.Ins is { TriggerWin: true } or { CurrenStateGamePlay: StateGamePlay.Lose or StateGamePlay.Transition };
        if (CurrenGameState != GameState.Play || isOver) return;
        GamePlayManager.Ins.Hand.CancelSelectionForSave();
        BoardSave.Ins.SaveStateGame(SaveHome: false, SaveQuit: true);
    }

    void NoteTheTime()
    {
        if (CurrenGameState == GameState.Home || UIManager.Ins.IsOpened<LoseUI>())
        {
            s_LeftLevel.Value = false;
            return;
        }
        if (LevelManager.Ins.IndexLevel == 0 || GamePlayManager.Ins.Counts.MoveUse == 0) return;
        s_LeftLevel.Value = true;
        s_LeftAt.Value = World.Current.Clock.UtcNow.Ticks;
    }

    /// <summary>Asks for the time again when the game goes on, because the device's clock may have been turned meanwhile.</summary>
    static void OnResumed() => NetworkTime.GetNetworkTimeAsync(time =>
    {
        SeverTime.SetServerTime(time);
        DailyLoginManger.Ins.RefreshIfNewDay();
    }, () => SeverTime.Initialized = false);
}
