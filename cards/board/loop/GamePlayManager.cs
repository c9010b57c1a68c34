namespace Marrowick;

/// <summary>The level being played: its counters and flags, and the way from one level to the next.</summary>
public sealed partial class GamePlayManager : Singleton<GamePlayManager>
{
    int m_Load;

    public GamePlayManager()
    {
        Stretch();
        Suggestion = Add(new MoveSuggestion());
        Boxes = Add(new TopicBoxes());
        Hand = Add(new Hand());
        Ground = Add(new BoardGround());
        Add(new TableManager());
        HoverOutLine = Add(new HoverOutLineControler());
        Add(new EffectControler());
        Add(new Openning());
        Add(new CommadBoosterUndo());
        Add(new CommadGoBack());
        Add(new TimmerGamePlay());
        Add(new BoardSave());
        AdBreaks = Add(new AdBreaks());
        Lessons = Add(new Lessons());
    }

    public BoardGround Ground { get; }
    public Hand Hand { get; }
    public TopicBoxes Boxes { get; }
    public HoverOutLineControler HoverOutLine { get; }
    public AdBreaks AdBreaks { get; }
    public Lessons Lessons { get; }
    public MoveSuggestion Suggestion { get; }

    /// <summary>What the card game runs in: the market, or a stand-in when it runs alone.</summary>
    public static IHost Host => GameManager.Ins as IHost ?? NoHost.One;

    /// <summary>The bars over and under the board.</summary>
    internal static GameplayUI Bar => UIManager.Ins.GetUI<GameplayUI>();

    protected override void OnEnabled()
    {
        World.Current.Resumed += ContinueTimer;
        this.Listen<OnCoinSpent>(spent => Counts.CoinSpend += spent.Amount);
    }

    protected override void OnDisabled() => World.Current.Resumed -= ContinueTimer;

    void ContinueTimer()
    {
        if (CurrenStateGamePlay == StateGamePlay.Play) TimmerGamePlay.Ins.ContinueTimer();
    }

    /// <summary>Number of the level on the board, from 1. Progress from another device may have moved past it meanwhile.</summary>
    public int BoardNumber { get; private set; }

    /// <summary>True if this is the player's first try at the level.</summary>
    public bool IsFirstTry { get; private set; }

    public LevelCounts Counts { get; private set; } = new();

    /// <summary>Number of waits for the end of the level that still run. Only the last of them checks for it.</summary>
    int CountLose { get; set; }

    // State of the level

    public StateGamePlay CurrenStateGamePlay { get; private set; }

    /// <summary>True from the last complete topic until the player has seen the win.</summary>
    public bool TriggerWin { get; private set; }

    public bool UndoRunning => CommadGoBack.Ins.IsRunning;

    /// <summary>True while the settings button is blocked.</summary>
    public bool BlockPauseUI { get; private set; }

    /// <summary>True if moves were bought for coins in this level, which makes the next ones cost more.</summary>
    public bool BuyMove { get; private set; }

    /// <summary>True until the loaded level is dealt.</summary>
    bool OpenLevel { get; set; }

    /// <summary>True if the level was dealt anew, false if it was restored from its save.</summary>
    public bool newLoadLevel { get; private set; }

    /// <summary>True while the first level is replayed as a tutorial: nothing in it counts or is saved.</summary>
    public bool TutorialRetry { get; private set; }

    public bool IswinTutorial { get; private set; }

    /// <summary>True if the pile and the ready row take taps.</summary>
    public bool CanClickPackCard => !PackCardControl.Ins.IsShuffling;

    /// <summary>Changes the state of the level. Its timer runs only while it is played.</summary>
    public void ChangeState(StateGamePlay State)
    {
        CurrenStateGamePlay = State;
        if (State == StateGamePlay.Play) TimmerGamePlay.Ins.ContinueTimer();
        else TimmerGamePlay.Ins.PauseTimer();
    }

    // From the home screen and from level to level

    /// <summary>Brings the player's level onto the board: the one in progress, if it can be continued.</summary>
    public void EventStartGame()
    {
        AudioControler.Ins.SwitchMusicMode(MusicMode.Game);
        if (LevelManager.Ins.IndexLevel == 0)
        {
            EnterBoard(() => LoadLevel(0, true));
            OpenFirstLevel();
            return;
        }
        Change(() => EnterBoard(() => LoadLevel(LevelManager.Ins.RealIndexLevel, true)));
    }

    /// <summary>For the level editor: deals this level anew, from whatever screen is open.</summary>
    public void OpenLevelAt(int index)
    {
        LevelManager.Ins.IndexLevel = LevelManager.Ins.RealIndexLevel = index;
        GameSave.Ins.SaveIndexLevel();
        AudioControler.Ins.SwitchMusicMode(MusicMode.Game);
        Change(() => EnterBoard(() => LoadLevel(index, false)));
    }

    void EnterBoard(Action load)
    {
        Host.ClosePages();
        SetActive(true);
        load();
    }

    /// <summary>Loads a level and closes popups behind the cover between screens, then opens the level.</summary>
    void Change(Action load, Action? open = null) => HighCanvas.Ins.GameTransitionEvent(() =>
    {
        UIManager.Ins.ClosePopups();
        load();
        Openning.Ins.CloseAllCard();
    }, open ?? SequenceOpenLevel);

    /// <summary>Deals the next level after a win.</summary>
    public void NextLevel() => Change(DealAnew);

    /// <summary>Deals the level again, after a loss or when the player wants to start over.</summary>
    public void PlayAgain() => Change(DealAnew);

    void DealAnew() => LoadLevel(LevelManager.Ins.RealIndexLevel, false);

    /// <summary>For testers: opens the next level without a win.</summary>
    public void NextLevelImmediate()
    {
        var level = LevelManager.Ins;
        level.IndexLevel++;
        var count = level.ListLevelBase.AllLevelData.Count;
        level.RealIndexLevel = level.IndexLevel < count ? level.IndexLevel : World.Current.Random.Int(Math.Min(10, count - 1), count);
        OpenAtOnce();
    }

    public void PreLevelImmediate()
    {
        var level = LevelManager.Ins;
        if (level.IndexLevel == 0) return;
        level.RealIndexLevel = --level.IndexLevel;
        OpenAtOnce();
    }

    void OpenAtOnce()
    {
        DealAnew();
        Openning.Ins.CloseAllCard();
        OpeningEvent(null);
    }

    // Loading

    /// <summary>Puts a level on the board: restored from its save if that is asked for and possible, otherwise dealt anew.</summary>
    /// <param name="NumberLevel">Index in the list of levels. Behind the end of the list, earlier levels come again.</param>
    public void LoadLevel(int NumberLevel, bool CheckLastState)
    {
        TutorialRetry = false;
        BoardNumber = LevelManager.Ins.Number;
        IsFirstTry = LevelManager.Retries(BoardNumber) == 0;
        var index = LevelManager.RealIndex(NumberLevel, LevelManager.Ins.ListLevelBase.AllLevelData.Count);
        ClearBoard();
        if (CheckLastState) BoardSave.Ins.loadStateGame();
        newLoadLevel = !CheckLastState || !BoardSave.Ins.ValidateDataGameSave(index);
        if (newLoadLevel) DealLevel(index);
        else RestoreLevel(index);
        OpenLevel = true;
        if (CheckModeLockIce()) Ground.LetFall();
        ShowBar(LevelManager.Ins.IndexLevel);
        if (newLoadLevel) EventManager.Trigger(new OnStarLevel());
    }

    /// <summary>Starts the counts of a new level with this many topics and moves.</summary>
    public void BeginCounts(int topics, int moves) => Counts = new LevelCounts { NumberTopic = topics, maxStep = moves, currentStep = moves };

    /// <summary>For tests and tools: moves are unlimited, and nothing counts or is saved, until another level is loaded.</summary>
    public void PlayWithoutEnd() => TutorialRetry = true;

    /// <summary>Removes everything from the board, and ends all that belonged to its level.</summary>
    public void ClearBoard()
    {
        m_Load++;
        Lessons.End();
        Openning.Ins.Stop();
        foreach (var card in Hand.CardSelect)
            if (!card.CardInDockReady) card.Return();
        Hand.ClearSelection();
        TableManager.Ins.Clear();
        Ground.StopFall();
        VisualGamePlayManager.Ins.DressBoard();
        Boxes.Forget();
        ComboManager.Ins.ResetCombo();
        EffectControler.Ins.ForgetMoves();
        CommadGoBack.Ins.StopRoutines();
        CommadBoosterUndo.Ins.ClearHistory();
        BoosterControler.Ins.ResetBoosterState();
        AdBreaks.StopStatePanelCountDown();
        BuyMove = TriggerWin = BlockPauseUI = false;
        CountAnimRunning = CountLose = 0;
    }

    void DealLevel(int index)
    {
        LevelManager.Ins.ExportDataLevel(index, false);
        TimmerGamePlay.Ins.ResetTimer();
        StreakManager.Ins.CheckOpenStreak(index + 1);
        var level = LevelManager.Ins.Number;
        Log.Info($"[Level] {level} begins");
        if (level == 1) AnalyticManager.LogEvent("tutorial_start");
        AnalyticManager.LogEvent("level_start",
            ("level", level.ToString()), ("remaining_coins", CurrencyManager.Ins.Coin), ("retry", LevelManager.Retries(level)));
        After(3, TimmerGamePlay.Ins.StartTimer);
        AdBreaks.ResetCountDownAds();
    }

    /// <summary>Shows the bars around the board. The first level has no count of moves, no settings and no boosters.</summary>
    void ShowBar(int index)
    {
        var bar = UIManager.Ins.OpenUI<GameplayUI>();
        var isFirst = index == 0;
        bar.Moves.ShowInfinite(isFirst);
        bar.SettingButton.SetActive(!isFirst || LevelManager.Ins.Draft != null);
        bar.ChangeStepDontAnimate(Counts.currentStep);
        bar.SetNameLevel(index + 1);
        bar.Configure(LevelManager.Ins.CurrenLevel!.Type);
    }

    // Callbacks that are dropped when another level is loaded

    internal Tween After(float seconds, Action action) => Tween.Call(seconds, InThisLevel(action));

    public Action InThisLevel(Action action)
    {
        var load = m_Load;
        return () =>
        {
            if (load == m_Load) action();
        };
    }
}
