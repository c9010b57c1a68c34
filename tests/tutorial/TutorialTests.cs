namespace Marrowick.Tests;

/// <summary>Levels that bring something new, from the play button on.</summary>
public class TutorialTests
{
    readonly World m_World = TestBoard.Headless(World.Headless());
    readonly GamePlayManager m_Play = GamePlayManager.Ins;

    static GameplayUI Bar => UIManager.Ins.GetUI<GameplayUI>();

    /// <summary>The keeper speaks, and boosters are put away for him.</summary>
    static bool IsTaught => Bar.Keeper.ActiveSelf;

    static string Said => Bar.Keeper.Find<Label>()!.Text;

    void Open(int number)
    {
        CloudSaveManager.Ins.SaveData("CardStreakUnlock", true);
        BoosterManager.Ins.Boosters.ForEach(booster => booster.Unlock = true);
        LevelManager.Ins.IndexLevel = LevelManager.Ins.RealIndexLevel = number - 1;
        m_Play.EventStartGame();
        m_World.Run(4);
    }

    void Start(int number)
    {
        Open(number);
        Assert.False(m_Play.Hand.DrawCard(), "the board takes moves behind the introduction");
        m_World.Tap(m_World.Find<ModeIntrol>()!.Find<TextButton>()!);
        m_World.Run(8);
        Assert.True(IsTaught && !Bar.RectBoosterP.ActiveSelf);
    }

    void AssertPlainLevel()
    {
        Assert.False(m_World.FindAll<ModeIntrol>().Any(intro => intro.Active), "introduced");
        Assert.False(IsTaught, "still taught");
        Assert.True(Bar.RectBoosterP.ActiveSelf, "no boosters");
        Assert.False(m_Play.BlockUndo, "blocked");
        Assert.False(TutorialControl.Ins.Find<Image>()!.Active, "the hand still points");
    }

    [Theory]
    [InlineData(16, "draw RT1 2D0 0T1")]
    [InlineData(27, "3D1 draw RD1 1T2")]
    [InlineData(81, "3D1 1T1")]
    public void WhoFollowsTheHandHasLearnedIt(int number, string moves)
    {
        Start(number);
        var said = new HashSet<string>();
        foreach (var move in moves.Split(' '))
        {
            Assert.True(IsTaught);
            Assert.True(said.Add(Said), $"before {move} the keeper repeats himself");
            LessonTests.Make(move);
            m_World.Run(4);
        }
        m_World.Run(3);
        AssertPlainLevel();

        m_Play.LoadLevel(number - 1, false);
        m_Play.SequenceOpenLevel();
        m_World.Run(8);
        AssertPlainLevel();
    }

    [Theory]
    [InlineData(16, 2, 9)]
    [InlineData(27, 2, 9)]
    [InlineData(81, 2, 9)]
    [InlineData(16, .4f, 16)] // the board never comes to rest
    public void WhoGoesTheirOwnWayIsSoonLeftAlone(int number, float pause, int moves)
    {
        Start(number);
        for (var i = 0; i < moves; i++)
        {
            Assert.True(m_Play.Hand.DrawCard());
            m_World.Run(pause);
        }
        Assert.False(IsTaught);
        m_World.Run(3);
        AssertPlainLevel();
    }

    /// <summary>A designer's level may have any shape.</summary>
    [Theory]
    [InlineData(16)]
    [InlineData(27)]
    public void ALessonLeavesOutWhatItsLevelDoesNotHave(int number)
    {
        m_World.OnFault = fault => Assert.Fail($"{fault}");
        var levels = LevelManager.Ins.ListLevelBase.AllLevelData;
        levels[number - 1] = LevelDataJsonUtility.CloneLevel(levels[1]);
        levels[number - 1].numberDockNomarl = levels[number - 1].numberDockTopic = 1;
        Open(number);
        m_World.Run(4);
        Assert.True(m_Play.Hand.DrawCard());
        m_World.Run(4);
        AssertPlainLevel();
    }

    [Fact]
    public void ALessonEndsWithItsLevel()
    {
        CloudSaveManager.Ins.SaveData("ODER_UNLOCK", true);
        Start(27);
        BoardSave.Ins.SaveStateGame(true, false);
        MarketManager.Ins.SaveGameBackToHome();
        m_World.Run(3);
        Assert.False(IsTaught);
        m_Play.EventStartGame();
        m_World.Run(9);
        AssertPlainLevel();

        Start(81);
        m_Play.WinCheat();
        Assert.False(IsTaught);
        m_Play.NextLevel();
        m_World.Run(9);
        AssertPlainLevel();
    }

    [Fact]
    public void TheFirstLessonGoesAlongForSixteenMovesAndThenLeavesThePlayerAlone()
    {
        m_Play.EventStartGame();
        m_World.Run(8);
        var said = new List<string>();
        for (var i = 0; i < 16; i++)
        {
            Assert.True(IsTaught, $"alone after {i} moves");
            said.Add(Said);
            Follow(MoveSuggestion.Find()!);
            m_World.Run(3);
        }
        for (var i = 1; i <= 8; i++) Assert.Contains(Texts.Get($"Tutorial_State{i}"), said);
        m_World.Run(4);
        Assert.False(IsTaught);
    }

    [Fact]
    public void ACardThatGoesBackIsNotPraised()
    {
        m_Play.EventStartGame();
        m_World.Run(8);
        var title = TableManager.Ins.ListDockUnlock.First(dock => dock.TopCard == MoveSuggestion.Find()!.Source[^1]);
        Assert.True(m_Play.Hand.PickFromDock(title));
        m_Play.Hand.DropOn(TableManager.Ins.ListDockUnlock.First(dock => dock != title));
        m_World.Run(3);
        Assert.Equal(Texts.Get("Tutorial_State1"), Said);
    }

    [Fact]
    public void WhatThePlayerHasDoneAloneIsNotTaughtAnyMore()
    {
        m_Play.EventStartGame();
        m_World.Run(8);
        foreach (var move in (string[])["1T1", "1T1", "2T2"])
        {
            LessonTests.Make(move);
            m_World.Run(3);
            Assert.NotEqual(Texts.Get("Tutorial_State3"), Said);
        }
    }

    [Fact]
    public void TheFirstLevelCanBePausedButNotLeft()
    {
        m_Play.EventStartGame();
        m_World.Run(8);
        m_World.Keys.PressBack();
        m_World.Run(1);
        var ways = UIManager.Ins.GetUI<PauseUI>().Find<PopupFrame>()!.All<TextButton>().ToList();
        Assert.Equal((true, 1), (UIManager.Ins.IsOpened<PauseUI>(), ways.Count(button => button.IsInteractable)));
        m_World.Keys.PressBack();
        m_World.Run(2);
        Assert.Equal((false, Texts.Get("Tutorial_State1")), (UIManager.Ins.IsOpened<PauseUI>(), Said));
        Assert.NotNull(TutorialControl.Ins.PointsAt);
    }

    [Fact]
    public void AJokerThatLiesInTheWayCanBeMovedOn()
    {
        Open(3);
        BoosterManager.Ins.GetBooster(BoosterType.Joker)!.Amount = 1;
        m_Play.OpenWithLesson(BoosterType.Joker);
        m_World.Run(5);
        m_World.Tap(Bar.ButtonOf(BoosterType.Joker));
        m_World.Run(4);
        Assert.Equal((true, Texts.Get("Lesson_Joker")), (IsTaught, Said));
        var docks = TableManager.Ins.ListDockUnlock;
        var landed = docks.FindIndex(dock => dock.TopCard!.StateCard == StateCard.Joker);
        Assert.True(m_Play.Hand.PickFromDock(docks[landed]));
        m_Play.Hand.DropOn(docks[(landed + 1) % docks.Count]);
        m_World.Run(5);
        AssertPlainLevel();
    }

    void Follow(MoveSuggestion move)
    {
        if (move.What == MoveSuggestion.Kind.Draw) Assert.True(m_Play.Hand.DrawCard());
        else
        {
            Assert.True(DockPackManager.Ins.CardsInRow().Contains(move.Source[^1]) ? m_Play.Hand.PickFromRow((CardControler)move.Source[^1])
                : m_Play.Hand.PickFromDock(TableManager.Ins.ListDockUnlock.First(dock => dock.TopCard == move.Source[^1])));
            if (move.Target[^1] is DockTopicControler topic) m_Play.Hand.DropOn(topic);
            else m_Play.Hand.DropOn(TableManager.Ins.ListDockUnlock.First(dock => dock == move.Target[^1] || dock.TopCard == move.Target[^1]));
        }
    }

    [Fact]
    public void TheFirstLessonCanBeSkippedForItsCoinsButNotByAHastyTap()
    {
        m_Play.EventStartGame();
        m_World.Run(8);
        m_World.Tap(Bar.ButtonSkipTutorial);
        m_World.Run(1);
        var question = UIManager.Ins.GetUI<SkipTutorialUI>();
        var skip = question.All<TextButton>().First();
        m_World.Tap(skip);
        m_World.Run(1);
        Assert.True(question.Active && LevelManager.Ins.IndexLevel == 0);
        m_World.Run(2);
        m_World.Tap(skip);
        m_World.Tap(skip);
        m_World.Run(1);
        Assert.Equal((1, false, false, true), (LevelManager.Ins.IndexLevel, question.Active, IsTaught, UIManager.Ins.IsOpened<WinUI>()));
        Assert.False(Bar.RectBoosterP.Active);

        m_World.Run(2);
        var coins = CurrencyManager.Ins.Coin;
        m_World.Tap(UIManager.Ins.GetUI<WinUI>().All<TextButton>().Last());
        Assert.Equal($"{coins - GameSetting.Ins.WinCoin}", HighCanvas.Ins.CoinDisplay.Label.Text);
        m_World.Run(2);
        Assert.Equal($"{coins}", HighCanvas.Ins.CoinDisplay.Label.Text);
    }

    [Fact]
    public void TheFirstLessonCanBePlayedAgainFromAPausedLevel()
    {
        Start(27);
        m_Play.Counts.MoveUse = 8;
        var pause = UIManager.Ins.OpenUI<PauseUI>();
        m_World.Run(1);
        m_World.Tap(pause.Find<TextButton>()!);
        m_World.Run(1);
        m_World.Tap(UIManager.Ins.GetUI<TutorialAgainUI>().Find<TextButton>()!);
        m_World.Run(9);
        Assert.True(IsTaught && Bar.ButtonSkipTutorial.Active);
        Assert.Equal(Texts.Get("Tutorial_State1"), Said);
        LessonTests.Make("2T2");
        m_World.Run(2);
        m_World.Pause();
        Assert.True(m_World.Prefs.GetFloat("Timer_Main_Elapsed") > 5, "the paused level forgot how long it was played");
        m_World.Tap(Bar.ButtonSkipTutorial);
        m_World.Run(1);
        Assert.True(UIManager.Ins.IsOpened<WinUI>() && LevelManager.Ins.IndexLevel == 26);
        Assert.Equal((true, 8), (BoardSave.Ins.CheckLocalDataGameSave(), BoardSave.Ins.NewStategame.Counts.MoveUse));
    }
}
