/*
 * Plays the game in a headless world and checks what its introductions, the keeper's lessons and
 * the pointing hand let a player do and see. Open starts a level, Start also gets past the level's
 * introduction, and AssertPlainLevel describes the board once all teaching is over. In between,
 * the tests hand short move strings to LessonTests.Make and let time pass with Run or Step, since
 * words, hand and boosters come and go over seconds. The game is reached through the Ins
 * singletons, so the world must be built first, and waits are part of what is tested: shortening
 * one can change the result.
 */
namespace Marrowick.Tests;

/// <summary>Tests levels that bring something new, from the play button on.</summary>
public class TutorialTests
{
    /// <summary>
    /// Initialisers run in the order written, so the world exists before the next field reads
    /// GamePlayManager.Ins.
    /// </summary>
    readonly World m_World = TestBoard.Headless(World.Headless());
    readonly GamePlayManager m_Play = GamePlayManager.Ins;

    /// <summary>
    /// Looked up anew on each use, so it follows whatever UIManager holds at that moment.
    /// </summary>
    static GameplayUI Bar => UIManager.Ins.GetUI<GameplayUI>();

    /// <summary>True while the keeper speaks. The boosters are hidden then.</summary>
    static bool IsTaught => Bar.Keeper.ActiveSelf;

    static string Said => Bar.Keeper.Find<Label>()!.Text;

    /// <summary>
    /// Takes the level's number as players count it, while the manager's indices start at 0:
    /// Open(16) sets both to 15. The default four seconds are enough for an introduction to stand
    /// open, but don't close it.
    /// </summary>
    void Open(int number, float seconds = 4)
    {
        // Unlocked before the level starts, so that no test hangs on how far a new player's
        // boosters have come.
        BoosterManager.Ins.Boosters.ForEach(booster => booster.Unlock = true);
        LevelManager.Ins.IndexLevel = LevelManager.Ins.RealIndexLevel = number - 1;
        m_Play.EventStartGame();
        m_World.Run(seconds);
    }

    /// <summary>
    /// Opens a level that has both an introduction and a lesson, closes the first and waits until
    /// the keeper speaks. It fails on level 1, which has no introduction to hold the board.
    /// </summary>
    void Start(int number)
    {
        Open(number);
        Assert.False(m_Play.Hand.DrawCard(), "the board takes moves behind the introduction");
        // The back key dismisses the introduction. The eight seconds after it leave time for the
        // deal and the keeper's first words.
        m_World.Keys.PressBack();
        m_World.Run(8);
        Assert.True(IsTaught && !Bar.RectBoosterP.ActiveSelf);
    }

    /// <summary>
    /// Expects that nothing of the teaching is left: no introduction, no keeper, no hand, undo free
    /// and the boosters back. Callers must first run the world long enough for the last words to
    /// go.
    /// </summary>
    void AssertPlainLevel()
    {
        Assert.False(m_World.FindAll<ModeIntrol>().Any(intro => intro.Active), "introduced");
        Assert.False(IsTaught, "still taught");
        // Being active isn't enough, because a bar that is faded out or lets taps through would be
        // of no use to the player.
        Assert.True(Bar.RectBoosterP is { ActiveSelf: true, BlocksInput: true, Alpha: > 0 }, "no boosters");
        Assert.False(m_Play.BlockUndo, "blocked");
        Assert.False(TutorialControl.Ins.Find<Image>()!.Active, "the hand still points");
    }

    /// <summary>
    /// A move names the dock it starts from and its target, both counted from 0: 3D1 goes from dock
    /// 3 to dock 1, and 1T2 from dock 1 to topic place 2.
    /// </summary>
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
            // Add returns false for a text that is already in the set, so each move needs words of
            // its own.
            Assert.True(said.Add(Said), $"before {move} the keeper repeats himself");
            LessonTests.Make(move);
            // A single short step: the hand must let go at once after the move, long before the
            // next one is shown.
            m_World.Step(.1f);
            Assert.Null(TutorialControl.Ins.PointsAt);
            m_World.Run(4);
        }
        m_World.Run(3);
        AssertPlainLevel();

        // Opens the same level a second time, by its index. No back key is pressed here, so an
        // introduction that came again would still be open and fail the check.
        m_Play.LoadLevel(number - 1, false);
        m_Play.SequenceOpenLevel();
        m_World.Run(8);
        AssertPlainLevel();
    }

    /// <summary>The player tries all other moves, the pile, the settings and the extra place: none may do anything, and only the keeper speaks.</summary>
    [Theory]
    [InlineData(1, "2T2")]
    [InlineData(16, "draw")]
    [InlineData(27, "3D1")]
    public void NothingButTheShownMoveCounts(int number, string move)
    {
        // Level 1 can't go through Start: its board isn't held by an introduction, and the back
        // key would open the pause there.
        if (number == 1) Open(1);
        else Start(number);
        m_World.Run(4);
        var (said, table) = (Said, TableManager.Ins);
        // Board and words are kept now and compared after all the attempts, so any move that
        // slipped through shows.
        var board = TestBoard.SavedNow();
        var notices = new List<string>();
        EventManager.AddListener<OnBoardNotice>(notice => notices.Add(notice.Content));
        // Taps each dock's top card twice, but leaves out the dock whose shown move goes to a
        // topic, as the tap could make that very move. For 2T2 that is dock 2; for 3D1 and draw no
        // dock is left out.
        foreach (var (i, from) in table.ListDockUnlock.Index())
            for (var tap = 0; tap < 2 && !move.StartsWith($"{i}T"); tap++) m_World.Tap(from.TopCard!.WorldPosition);
        // Drags from each dock to each topic place and dock except along the shown move. FindIndex
        // gives -1 for a target of the other kind, so for 3D1 the pair reads 3T-1 and 3D1, and
        // only the second matches. A dock that holds cards is aimed at by its top card.
        foreach (var from in table.ListDockUnlock)
            foreach (Node to in table.ListDockTopicUnlock.Concat<Node>(table.ListDockUnlock))
                if ($"{table.ListDockUnlock.IndexOf(from)}T{table.ListDockTopicUnlock.FindIndex(dock => dock == to)}" != move
                    && $"{table.ListDockUnlock.IndexOf(from)}D{table.ListDockUnlock.FindIndex(dock => dock == to)}" != move)
                    m_World.Drag(from.TopCard!.WorldPosition, (to is DockControler { TopCard: { } top } ? top : to).WorldPosition);
        if (move != "draw") m_World.Tap(PackCardControl.Ins.Pile.Top);
        m_World.Tap(table.DockBonus.WorldPosition);
        // Left out on level 1, which may be paused during its lesson.
        if (number > 1) m_World.Tap(Bar.SettingButton);
        for (var i = 0; i < 200; i++) m_World.Step(.25f); // nor may another move be suggested to a player who thinks for long
        Assert.False(BoosterControler.Ins.Stage.IsOn);
        Assert.Equal((board, said), (TestBoard.SavedNow(), Said));
        Assert.Empty(notices);
        Assert.NotNull(TutorialControl.Ins.PointsAt);
        Assert.False(UIManager.Ins.IsOpened<PauseUI>());
        // The shown move must still work after all that, and bring new words.
        LessonTests.Make(move);
        m_World.Run(3);
        Assert.NotEqual(said, Said);
    }

    /// <summary>The lesson must go on with its next move, and free the board in the end.</summary>
    [Fact]
    public void ALessonThatWasLeftGoesOnWhereItWas()
    {
        Start(27);
        LessonTests.Make("3D1");
        m_World.Run(3);
        m_World.Pause();
        MarketManager.Ins.SaveGameBackToHome();
        m_World.Run(3);
        Assert.False(IsTaught);
        m_Play.EventStartGame();
        m_World.Run(8);
        Assert.Equal((false, Texts.Get("Lesson_Ice2")), (m_Play.newLoadLevel, Said));
        foreach (var move in (string[])["draw", "RD1", "1T2"])
        {
            LessonTests.Make(move);
            m_World.Run(4);
        }
        m_World.Run(3);
        AssertPlainLevel();
    }

    /// <summary>
    /// The first badge must stand left of the middle in German and right of it in Arabic: the signs
    /// are -1, 0, 1 and 1, 0, -1. Sign gives 0 for exactly zero only, so the second badge has to be
    /// centred.
    /// </summary>
    [Theory]
    [InlineData("de", -1)]
    [InlineData("ar", 1)]
    public void TheCardsOfAnOrderStandAsTheyAreRead(string language, int sideOfFirst)
    {
        LocalizationManager.Ins.ChangeLocale(Texts.IndexOf(language));
        Open(16, seconds: 1);
        var sides = UIManager.Ins.GetUI<ModeOderIntrol>().All<CountBadge>().Select(static step => MathF.Sign(step.WorldPosition.X));
        Assert.Equal([sideOfFirst, 0, -sideOfFirst], sides);
    }

    [Theory]
    [InlineData(4)]
    [InlineData(27)]
    [InlineData(81)]
    public void AnIntroductionInWhichTheGameWasClosedComesAgain(int number)
    {
        Open(number);
        m_World.Quit();
        // A second instance stands for the next launch. It builds a new world and takes over
        // nothing but the stored preferences.
        var next = new TutorialTests();
        next.m_World.Prefs = m_World.Prefs;
        next.Open(number);
        Assert.True(UIManager.Ins.GetTopUI() is IntrolUI);
        // Only now is the introduction dismissed by the player, so opening the level once more
        // must not show it.
        next.m_World.Keys.PressBack();
        next.m_World.Run(2);
        next.Open(number);
        Assert.False(UIManager.Ins.GetTopUI() is IntrolUI);
    }

    /// <summary>
    /// The first round starts the level and leaves as soon as the words appear, so they are due
    /// again. The second resumes the saved board and stays eight seconds longer, which counts as
    /// read. The third must be silent.
    /// </summary>
    [Fact]
    public void AWordThatWasLeftBeforeItCouldBeReadIsSaidAgain()
    {
        foreach (var isTold in (bool[])[true, true, false])
        {
            Open(22);
            Assert.Equal(isTold, IsTaught);
            if (isTold) Assert.Equal(Texts.Get("Lesson_Pile"), Said);
            Assert.Equal(isTold, TutorialControl.Ins.PointsAt != null);
            if (m_Play.newLoadLevel) m_World.Pause();
            else m_World.Run(8);
            MarketManager.Ins.SaveGameBackToHome();
            m_World.Run(3);
        }
    }

    /// <summary>A quick player's board never comes to rest. The lesson must follow, even if the deal isn't over yet.</summary>
    [Fact]
    public void WhoKnowsTheWayNeedNotWaitForTheHand()
    {
        m_Play.EventStartGame();
        m_World.Run(3);
        // Sixteen moves at .3 seconds each take under five seconds, so each comes long before the
        // board has settled.
        foreach (var move in c_FirstLevel.Split(' '))
        {
            LessonTests.Make(move);
            m_World.Run(.3f);
        }
        m_World.Run(6);
        Assert.False(IsTaught);
    }

    /// <summary>A designer's level may have any shape.</summary>
    [Theory]
    [InlineData(16)]
    [InlineData(27)]
    public void ALessonLeavesOutWhatItsLevelDoesNotHave(int number)
    {
        // Turns a fault inside the game into a failed test, such as a lesson reaching for a dock
        // that isn't there.
        m_World.OnFault = fault => Assert.Fail($"{fault}");
        var levels = LevelManager.Ins.ListLevelBase.AllLevelData;
        // Cloned, because the next line changes the dock counts and would otherwise change level 2
        // as well. One dock and one topic place leave the lessons' usual moves, such as 3D1,
        // without a target.
        levels[number - 1] = LevelDataJsonUtility.CloneLevel(levels[1]);
        levels[number - 1].numberDockNomarl = levels[number - 1].numberDockTopic = 1;
        Open(number);
        m_World.Run(4);
        // Succeeds only if neither an introduction nor a lesson holds the board, as nothing was
        // dismissed before.
        Assert.True(m_Play.Hand.DrawCard());
        m_World.Run(4);
        AssertPlainLevel();
    }

    [Fact]
    public void ALessonEndsWithItsLevel()
    {
        // Wins in the middle of the lesson. The keeper must be gone within .3 seconds, and the
        // following level must open without leftovers of his lesson.
        Start(81);
        m_Play.WinCheat();
        m_World.Run(.3f);
        Assert.False(IsTaught);
        m_Play.NextLevel();
        m_World.Run(9);
        AssertPlainLevel();
    }

    /// <summary>
    /// Moves of the first lesson in the order in which the hand shows them. They don't finish the
    /// level: a card can still be drawn afterwards.
    /// </summary>
    const string c_FirstLevel = "2T2 1T1 1T1 2T1 2T2 1T2 0D1 0D1 1D0 draw RT0 draw RT2 0T0 0T0 2D0";

    [Fact]
    public void TheFirstLessonExplainsItsSixteenMovesAndThenLeavesThePlayerAlone()
    {
        m_Play.EventStartGame();
        m_World.Run(8);
        var said = new List<string>();
        foreach (var move in c_FirstLevel.Split(' '))
        {
            Assert.True(IsTaught && TutorialControl.Ins.PointsAt != null, $"alone before {move}");
            // Several moves share one text, so each text is noted once, in order: sixteen moves
            // give Tutorial_State1 to Tutorial_State8 and then Tip_3.
            if (!said.Contains(Said)) said.Add(Said);
            LessonTests.Make(move);
            m_World.Run(3);
        }
        Assert.Equal(Enumerable.Range(1, 8).Select(i => Texts.Get($"Tutorial_State{i}")).Append(Texts.Get("Tip_3")), said);
        Assert.Equal(m_Play.Counts.maxStep, m_Play.Counts.currentStep);
        m_World.Run(4);
        Assert.False(IsTaught);
        Assert.True(m_Play.Hand.DrawCard());
    }

    [Fact]
    public void MovesAreCountedAndAnExtraPlaceIsSoldFromTheSecondLevelOn()
    {
        // Returning to level 1 after level 2 proves that the counter and the extra place are
        // hidden again, not just absent at first.
        foreach (var number in (int[])[1, 2, 1])
        {
            Open(number);
            Assert.Equal((number > 1, number > 1),
                (Bar.Moves.All<Label>().Any(static label => label.Active && label.Text == $"{GamePlayManager.Ins.Counts.currentStep}"), TableManager.Ins.DockBonus.Active));
        }
    }

    [Fact]
    public void TheFirstLevelCanBePausedButNotLeft()
    {
        m_Play.EventStartGame();
        m_World.Run(8);
        m_World.Keys.PressBack();
        m_World.Run(1);
        // Of the pause's buttons just one may react, and the back key must lead back to the same
        // words and the pointing hand.
        var ways = UIManager.Ins.GetUI<PauseUI>().Find<PopupFrame>()!.All<TextButton>().ToList();
        Assert.Equal((true, 1), (UIManager.Ins.IsOpened<PauseUI>(), ways.Count(button => button.IsInteractable)));
        m_World.Keys.PressBack();
        m_World.Run(2);
        Assert.Equal((false, Texts.Get("Tutorial_State1")), (UIManager.Ins.IsOpened<PauseUI>(), Said));
        Assert.NotNull(TutorialControl.Ins.PointsAt);
    }

    /// <summary>The player may also leave the joker there. The keeper's words must go once there was time to read them.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AJokerThatLiesInTheWayCanBeMovedOn(bool isInTheWay)
    {
        Open(3);
        BoosterManager.Ins.GetBooster(BoosterType.Joker)!.Amount = 1;
        m_Play.OpenWithLesson(BoosterType.Joker);
        m_World.Run(5);
        m_World.Tap(Bar.ButtonOf(BoosterType.Joker));
        // Waits up to four seconds but stops at the keeper's first word, because the next check
        // needs the moment in which the boosters are still fading.
        for (var i = 0; i < 40 && !IsTaught; i++) m_World.Run(.1f);
        Assert.IsNotType<BoosterContainer>(m_World.TouchedAt(Bar.boosterContainers[0].WorldMiddle)); // the boosters still fade
        m_Play.Hand.DrawCard();
        m_World.Run(1.5f);
        Assert.Equal((true, Texts.Get("Lesson_Joker")), (IsTaught, Said)); // players who go on at once must be able to read it, too
        var docks = TableManager.Ins.ListDockUnlock;
        var landed = docks.FindIndex(dock => dock.TopCard!.StateCard == StateCard.Joker);
        // If the joker isn't in the way, nothing is picked up and the drop below finds an empty
        // hand. The remainder wraps the target: with four docks, a joker on 3 goes to 0.
        Assert.True(!isInTheWay || m_Play.Hand.PickFromDock(docks[landed]));
        m_Play.Hand.DropOn(docks[(landed + 1) % docks.Count]);
        m_World.Run(5);
        AssertPlainLevel();
    }

    /// <summary>The level may be left before there is a move to take back, or before the booster's button was tapped.</summary>
    [Fact]
    public void ANewBoosterIsTriedForFreeOnceHoweverOftenItsLevelIsLeftBefore()
    {
        Open(3);
        var undo = BoosterManager.Ins.GetBooster(BoosterType.Undo)!;
        undo.Amount = 2;
        m_Play.OpenWithLesson(BoosterType.Undo);
        m_World.Run(5);
        // Round one leaves before any move, so there is nothing to take back and no spotlight. The
        // other two draw a card, get the spotlight and leave without tapping the button. None of
        // them may use up the free try.
        foreach (var draws in (bool[])[false, true, true])
        {
            Assert.Equal((true, Texts.Get("Lesson_Undo")), (IsTaught, Said));
            if (draws) m_Play.Hand.DrawCard();
            m_World.Run(3);
            Assert.Equal(draws, UIManager.Ins.IsOpened<SpotlightUI>());
            Again();
        }
        m_Play.Hand.DrawCard();
        m_World.Run(3);
        m_World.Tap(Bar.ButtonOf(BoosterType.Undo));
        m_World.Run(4);
        // The undo took the draw back, so no move counts, and the stock of 2 is untouched.
        Assert.Equal((0, 2), (m_Play.Counts.MoveUse, undo.Amount));
        AssertPlainLevel();
        Again();
        AssertPlainLevel();

        void Again()
        {
            m_Play.LoadLevel(2, false);
            m_Play.SequenceOpenLevel();
            m_World.Run(8);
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
        // One second after the question opened the tap must be ignored; two seconds later it
        // counts.
        m_World.Tap(skip);
        m_World.Run(1);
        Assert.True(question.Active && LevelManager.Ins.IndexLevel == 0);
        m_World.Run(2);
        m_World.Tap(skip);
        // A double tap must skip one level only, so the index ends at 1.
        m_World.Tap(skip);
        m_World.Run(1);
        Assert.Equal((1, false, false, true), (LevelManager.Ins.IndexLevel, question.Active, IsTaught, UIManager.Ins.IsOpened<WinUI>()));
        Assert.False(Bar.RectBoosterP.Active);

        m_World.Run(2);
        var coins = CurrencyManager.Ins.Coin;
        m_World.Tap(UIManager.Ins.GetUI<WinUI>().All<TextButton>().Single(static button => button.Active));
        // The win is already in the purse while the display still shows the amount without it, and
        // catches up within two seconds.
        Assert.Equal($"{coins - GameSetting.Ins.WinCoin}", HighCanvas.Ins.CoinDisplay.Label.Text);
        m_World.Run(2);
        Assert.Equal($"{coins}", HighCanvas.Ins.CoinDisplay.Label.Text);
    }

    [Fact]
    public void NoEffectIsHeardWhileTheSkipIsAskedForButAllAreAsSoonAsThatLeaves()
    {
        var heard = 0;
        m_World.Get<SoundBoard>().Played += (name, _) => heard += name == AudioControler.Click ? 1 : 0;
        m_Play.EventStartGame();
        m_World.Run(8);
        // Each round plays one click under the open question, which must not be heard, and one
        // right after Close, which must be. With .25 seconds the question is still leaving at that
        // moment.
        foreach (var (seconds, expected) in ((float, int)[])[(.25f, 1), (0, 2)])
        {
            var question = UIManager.Ins.OpenUI<SkipTutorialUI>();
            m_World.Run(1);
            AudioControler.Ins.PlayAudio(AudioControler.Click);
            Assert.Equal(expected - 1, heard);
            question.Close(seconds);
            AudioControler.Ins.PlayAudio(AudioControler.Click);
            Assert.Equal(expected, heard);
        }
    }

    [Fact]
    public void TheFirstLessonCanBePlayedAgainFromAPausedLevel()
    {
        Start(27);
        // Marks the paused board, so that the end of the test can tell it from a fresh one.
        m_Play.Counts.MoveUse = 8;
        var pause = UIManager.Ins.OpenUI<PauseUI>();
        m_World.Run(1);
        m_World.Tap(pause.Find<TextButton>()!);
        m_World.Run(1);
        m_World.Tap(UIManager.Ins.GetUI<TutorialAgainUI>().Find<TextButton>()!);
        m_World.Run(9);
        Assert.Equal((true, true, false), (IsTaught, Bar.ButtonSkipTutorial.Active, TableManager.Ins.DockBonus.Active));
        Assert.Equal(Texts.Get("Tutorial_State1"), Said);
        LessonTests.Make("2T2");
        m_World.Run(2);
        m_World.Pause();
        Assert.True(m_World.Prefs.GetFloat("Timer_Main_Elapsed") > 5, "the paused level forgot how long it was played");
        m_World.Tap(Bar.ButtonSkipTutorial);
        m_World.Run(1);
        // Skipping the repeated lesson leads back to level 27, index 26, and not on to level 2.
        // Its saved board still has the eight moves.
        Assert.Equal((true, 26), (UIManager.Ins.IsOpened<WinUI>(), LevelManager.Ins.IndexLevel));
        Assert.Equal((true, 8), (BoardSave.Ins.CheckLocalDataGameSave(), BoardSave.Ins.NewStategame.Counts.MoveUse));
    }
}
