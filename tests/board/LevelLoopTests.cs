/*
 * Runs whole levels in a simulated world, from the start through the win or loss to the next
 * level, the home screen or a resumed game. The constructor starts the services and replaces the
 * shipped levels by twelve tiny ones, which WinBy clears in three drops. The tests set IndexLevel
 * and RealIndexLevel before they start a level, because the managers are reached through shared
 * Ins instances. Time passes only through World.Run and World.Step, so the seconds given there
 * decide which animations have ended when a test looks. Analytics events land in m_Log and banners
 * in m_Ads.
 */
namespace Marrowick.Tests;

public class LevelLoopTests
{
    readonly World m_World = TestBoard.Headless(World.Headless());
    readonly AdTests.Network m_Ads = new();
    readonly List<string> m_Log = [];

    /// <summary>
    /// Turns each event into one line, its name and then its values without their names, so that a
    /// test can compare the whole log with plain strings. Trim removes the space that an event
    /// without values would leave behind. User properties are dropped and don't show up in the log.
    /// </summary>
    sealed class Listener(List<string> log) : IAnalytics
    {
        public void Log(string name, IReadOnlyList<(string Name, object Value)> parameters) =>
            log.Add($"{name} {string.Join(' ', parameters.Select(parameter => parameter.Value))}".Trim());

        public void SetUserProperty(string name, string value) { }
    }

    public LevelLoopTests()
    {
        m_World.Set(new Services { Analytics = new Listener(m_Log), Ads = m_Ads, IsDebugBuild = false });
        // Initialization is posted to the world and thus needs the run that follows. The services
        // are set before it, so that it finds the listener and the ad network of the test.
        m_World.Post(() => FirebaseManager.Ins.Initialize(() => { }));
        m_World.Run(1);
        GameSetting.Ins.CoverSeconds = .1f;
        // Only undo is introduced within the twelve levels, at level 3; 99 lies out of reach, so
        // no other booster interrupts a test.
        BoosterManager.Ins.Boosters.ForEach(static booster => booster.BoosterLevelUnlock = booster.BoosterType == BoosterType.Undo ? 3 : 99);
        LevelManager.Ins.ListLevelBase = new AllLevelDataBase();
        for (var i = 0; i < 12; i++)
        {
            var level = new LevelDataBase
            {
                NumberStep = 9, NumberTopic = 1, numberDockNomarl = 2, numberDockTopic = 1, DontSF = true,
                Type = (TypeLevel)(i % 3), Haveladybug = i == 1,
            };
            // The title card A:2 lies alone in the second column and asks for the two cards of the
            // first. With a single topic, laying these three in the topic dock wins the level.
            level.ListDock.Add(new ArrayCard { ListDataInDock = [TestBoard.Data("A1"), TestBoard.Data("A2")] });
            level.ListDock.Add(new ArrayCard { ListDataInDock = [TestBoard.Data("A:2")] });
            level.ListDockTopic.Add(new ArrayCard());
            level.ListCardInPack.Add(TestBoard.Data("J"));
            LevelManager.Ins.ListLevelBase.AllLevelData.Add(level);
        }
    }

    /// <summary>
    /// Wins a level of the constructor: the title card from dock 1 first, as a topic dock takes no
    /// other card before it, then A2 and A1 from dock 0. The pause also runs after the last drop,
    /// so a short one leaves the caller in the midst of the ending.
    /// </summary>
    static void WinBy(World world, float pause = 2)
    {
        var play = GamePlayManager.Ins;
        var table = TableManager.Ins;
        foreach (var dock in new[] { 1, 0, 0 })
        {
            Assert.True(play.Hand.PickFromDock(table.ListDockUnlock[dock]));
            play.Hand.DropOn(table.ListDockTopicUnlock[0]);
            world.Run(pause);
        }
    }

    [Fact]
    public void ALevelRunsFromThePlayButtonToTheNextOne()
    {
        LevelManager.Ins.IndexLevel = LevelManager.Ins.RealIndexLevel = 1;
        // The key holds the number of the level, which is its index plus one. The value comes back
        // as the last figure of "level_start 2 0 1" in the log, while level 3 has no such entry
        // and ends in 0.
        m_World.Prefs.Set("2retry", 1);
        var play = GamePlayManager.Ins;
        play.EventStartGame();
        m_World.Run(9);
        Assert.Equal((false, false, StateGamePlay.Play), (play.BlockAllClick, play.BlockUndo, play.CurrenStateGamePlay));
        Assert.Equal((Texts.Get("LevelNumber", 2), false, true), Bar());
        Assert.True(TableManager.Ins.Ladybug!.IsWaiting);
        WinBy(m_World);
        m_World.Run(3);
        Assert.Equal((true, false), (UIManager.Ins.IsOpened<WinUI>(), m_Ads.HasBanner));
        play.NextLevel();
        m_World.Run(9);
        // Nine steps and one topic show that the counters were filled afresh from the next level
        // and not carried over from the won one.
        Assert.Equal((2, 9, 1), (LevelManager.Ins.RealIndexLevel, play.Counts.currentStep, play.Counts.NumberTopic));
        Assert.Equal((Texts.Get("LevelNumber", 3), false, false), Bar()); // no banner, as undo is introduced first
        Assert.Equal(["level_start 2 0 1", "level_complete 2 9 2 0", "checkpoint_level 2 1 9 0 0 0", $"level_start 3 {CurrencyManager.Ins.Coin} 0"], m_Log);

        (string, bool, bool) Bar() => (GamePlayManager.Bar.All<Label>().First().Text, GamePlayManager.Bar.Combo.Active, m_Ads.HasBanner);
    }

    /// <summary>The keeper explains the open pile, and falls silent between the last card and the win screen.</summary>
    [Fact]
    public void NoBannerComesAfterTheLastCard()
    {
        // An open pile in the first column gives the keeper something to explain in this level.
        LevelManager.Ins.ListLevelBase.AllLevelData[1].ListDock[0].StackCard = true;
        LevelManager.Ins.IndexLevel = LevelManager.Ins.RealIndexLevel = 1;
        GamePlayManager.Ins.EventStartGame();
        m_World.Run(1);
        while (GamePlayManager.Ins.BlockUndo) m_World.Run(.05f);
        WinBy(m_World, 1.9f);
        Assert.Equal((true, false), (GamePlayManager.Ins.TriggerWin, m_Ads.HasBanner));
    }

    [Fact]
    public void EachNewLevelLiesOnTheBoardAsItsFileSays()
    {
        var begun = LevelManager.Ins.ListLevelBase.AllLevelData[0];
        // None of the small levels begins with cards in a topic dock, so one is given a title and
        // a card, and joins the shipped levels to have that case compared too.
        begun.ListDockTopic[0].ListDataInDock = [TestBoard.Data("B:3"), TestBoard.Data("B1")];
        LevelManager.Ins.ListLevelBase.AllLevelData = [.. LevelRecipe.Shipped, begun];
        foreach (var (i, level) in LevelManager.Ins.ListLevelBase.AllLevelData.Index())
        {
            LevelManager.Ins.IndexLevel = i;
            GamePlayManager.Ins.LoadLevel(i, false);
            var board = BoardSave.ReadBoard();
            // A level without a form for locks and keys counts as one with an empty form, so the
            // comparison at the end then demands that the board has none either.
            var form = DataGameManager.Ins.DataLockKey.Find(level.NameModKeyLock)?.ListDataCardLockKey ?? [];
            var name = level.LevelName;
            // The name stands on both sides of the comparisons only so that a failure tells which
            // level it belongs to.
            Assert.Equal((name, level.NumberStep, level.NumberTopic, level.Haveladybug),
                (name, board.CurrenStepMove, board.NumberTopic, TableManager.Ins.Ladybugmod));
            Assert.Equal(level.ListDock.Select(dock => (name, dock.ListDataInDock.Count, dock.StackCard)),
                board.ListStateCardInDock.Select(dock => (name, dock.ListCardInDock.Count, dock.StackCard)));
            // No two topics of a level may share a hue.
            Assert.Distinct(level.ListNameTopic.Select(topic => (name, LevelManager.Ins.HueOf(topic))));
            Assert.Equal(level.ListDockTopic.Select(dock => (name, dock.ListDataInDock.Count)),
                board.ListDataInDockTopic.Select(dock => (name, dock.ListCardInDock.Count)));
            // Ice is dealt to a different place at each load, so both sides are sorted and only
            // the amounts are compared, not the places.
            Assert.Equal(level.ListDockTopic.Where(static dock => dock.LockGlass).Select(dock => (name, dock.NumberLockGlass)).Order(),
                board.ListDataInDockTopic.Where(static dock => dock.LockGlass).Select(dock => (name, dock.NumberLockGlass)).Order());
            Assert.Equal((name, level.ListDockTopic.Count(static dock => dock.LockGlass)),
                (name, TableManager.Ins.ListDockTopicUnlock.Count(static dock => dock.LockGlassAnim != null)));
            Assert.Equal((name, i + 1 >= StreakManager.Ins.LevelOpenStreak), (name, StreakManager.Ins.StrickLevel));
            // Ordinary cells of the form are left out, since the board lists only locks and keys.
            // Sorting makes the order of the entries irrelevant.
            Assert.Equal(form.Where(static cell => cell.Mode != TypeMode.Normal)
                    .Select(cell => (name, cell.IndexDock, cell.IndexCard, cell.Mode, cell.TypeModeLockKey, cell.NumberLockKey)).Order(),
                board.DataLockKey.Select(cell => (name, cell.IndexDock, cell.IndexCard, cell.Mode, cell.TypeModeLockKey, cell.MaxNumberLockKey)).Order());
        }
    }

    [Fact]
    public void IceLiesElsewhereEachTime()
    {
        var levels = LevelManager.Ins.ListLevelBase.AllLevelData = [.. LevelRecipe.Shipped];
        // With exactly one frozen dock, a single index describes where the ice lies.
        var level = LevelManager.Ins.IndexLevel = levels.FindLastIndex(static level => level.ListDockTopic.Count(static dock => dock.LockGlass) == 1);
        // The query is lazy: the twenty loads happen while Distinct goes through them. Two
        // different places among them are enough.
        var places = Enumerable.Range(0, 20).Select(_ =>
        {
            GamePlayManager.Ins.LoadLevel(level, false);
            return TableManager.Ins.ListDockTopicUnlock.FindIndex(static dock => dock.LockGlass);
        });
        Assert.True(places.Distinct().Count() > 1);
    }

    /// <summary>The tap must also count while the banner of a hard level is shown.</summary>
    [Theory]
    [InlineData(6, "")]
    [InlineData(13, "HardLevelBanner")]
    [InlineData(14, "SuperHardLevelBanner")]
    public void ATapOnThePileCountsAsSoonAsThePileIsInSight(int level, string warning)
    {
        LevelManager.Ins.IndexLevel = LevelManager.Ins.RealIndexLevel = level;
        var play = GamePlayManager.Ins;
        play.EventStartGame();
        m_World.Run(.5f);
        while (m_World.TouchedAt(PackCardControl.Ins.Pile.Top) != null) m_World.Step(1 / 60f);
        // The deal must still be running here; otherwise the tap would prove nothing about early
        // ones.
        Assert.True(play.BlockAllClick, "the deal is over");
        Assert.Equal(Texts.Get(warning), m_World.Find<HardIntro>() is { Active: true } banner ? banner.Find<Label>()!.Text : "");
        m_World.Tap(PackCardControl.Ins.Pile.Top);
        m_World.Run(3);
        Assert.Equal(1, play.Counts.MoveUse);
        // One of the nine steps is spent, so the bar must show 8.
        Assert.Contains(GamePlayManager.Bar.Moves.All<Label>(), static label => label.Text == "8");
    }

    [Fact]
    public void ListenersThatFailCostNoWinAndPayNoneTwice()
    {
        var faults = 0;
        m_World.OnFault = _ => faults++;
        EventManager.AddListener<OnStarLevel>(_ => throw new InvalidOperationException("on purpose"));
        EventManager.AddListener<OnCompleteLevel>(_ => throw new InvalidOperationException("on purpose"));
        LevelManager.Ins.IndexLevel = LevelManager.Ins.RealIndexLevel = 4;
        GamePlayManager.Ins.EventStartGame();
        m_World.Run(9);
        var coins = CurrencyManager.Ins.Coin;
        WinBy(m_World);
        m_World.Run(3);
        // Two faults mean that each failing listener was called once. The prize is added to the
        // coins read before the win, so a second payment would show as well.
        Assert.Equal((2, coins + GamePlayManager.Ins.WinPrize, true), (faults, CurrencyManager.Ins.Coin, UIManager.Ins.IsOpened<WinUI>()));
    }

    /// <summary>The timer must also stop when the player pauses as soon as the cards are dealt.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(9)]
    public void APauseIsNoPartOfTheTimeThatALevelTook(int seconds)
    {
        LevelManager.Ins.IndexLevel = LevelManager.Ins.RealIndexLevel = 4;
        GamePlayManager.Ins.EventStartGame();
        m_World.Run(seconds);
        GamePlayManager.Bar.SettingButton.Click();
        m_World.Run(60);
        Assert.True(UIManager.Ins.IsOpened<PauseUI>());
        m_World.Keys.PressBack();
        m_World.Run(9);
        // At most 9 + 9 = 18 seconds were played. Had the pause counted, the time would lie above
        // 60.
        Assert.InRange(TimmerGamePlay.Ins.GetElapsedTime(), 8, 18);
    }

    /// <summary>The last box still closes, a card flies and a move isn't counted yet: none of it may reach the next level.</summary>
    [Theory]
    [InlineData(9, true)]
    [InlineData(1, false)]
    public void ALevelThatIsLeftInTheMidstOfItsEndHoldsTheNextOneUpInNothing(int moves, bool isWon)
    {
        LevelManager.Ins.IndexLevel = LevelManager.Ins.RealIndexLevel = 4;
        var play = GamePlayManager.Ins;
        play.EventStartGame();
        m_World.Run(9);
        // Half a second after the last drop the level is still ending, and it is left right there.
        WinBy(m_World, .5f);
        play.NextLevelImmediate();
        m_World.Run(9);
        Assert.Equal((false, false, LevelManager.Ins.IndexLevel), (play.TriggerWin, play.BlockUndo, LevelManager.Ins.RealIndexLevel));
        // With 9 steps the new level can be won. With 1, the title card uses up the last step
        // without winning, so the level must be lost.
        play.Counts.currentStep = moves;
        if (isWon) WinBy(m_World);
        else
        {
            Assert.True(play.Hand.PickFromDock(TableManager.Ins.ListDockUnlock[1]));
            play.Hand.DropOn(TableManager.Ins.ListDockTopicUnlock[0]);
        }
        m_World.Run(3);
        Assert.Equal((isWon, !isWon), (UIManager.Ins.IsOpened<WinUI>(), UIManager.Ins.IsOpened<OutOfMoveUI>()));
    }

    [Fact]
    public void LeavingALevelStopsWhatItHadPlanned()
    {
        LevelManager.Ins.IndexLevel = LevelManager.Ins.RealIndexLevel = 4;
        var play = GamePlayManager.Ins;
        play.EventStartGame();
        m_World.Run(9);
        // No time passes between the draw, the save and the way home, so whatever the draw had
        // planned is still pending when the level is left.
        play.Hand.DrawCard();
        BoardSave.Ins.SaveStateGame(true, false);
        MarketManager.Ins.SaveGameBackToHome();
        m_World.Run(5);
        Assert.Equal((false, StateGamePlay.Home, 0f), (play.Active, play.CurrenStateGamePlay, TimmerGamePlay.Ins.GetElapsedTime()));
        Assert.True(BoardSave.Ins.CheckLocalDataGameSave());
        Assert.True(HomeTab.Ins.Active && UIManager.Ins.IsOpened<HomeUI>(), "nothing leads on from home");

        // Without hearts, Play must open the offer and leave the level closed.
        CurrencyManager.Ins.LoseHeart(5);
        HomeUI.Play();
        m_World.Run(1);
        Assert.Equal((false, true), (play.Active, UIManager.Ins.IsOpened<LiveOutUI>()));
        UIManager.Ins.CloseUI<LiveOutUI>(0);
        CurrencyManager.Ins.PlusMaxHeart();
        HomeUI.Play();
        m_World.Run(9);
        // The saved game is resumed, not dealt anew: 9 steps less the one draw make 8, and the
        // draw can still be undone.
        Assert.Equal((8, false, true), (play.Counts.currentStep, play.newLoadLevel, CommadGoBack.HasCommandToUndo()));
    }

    /// <summary>Behind the last level, the number of the level and the cards that are played for it differ. Both must be kept.</summary>
    [Fact]
    public void WhoOnlyLooksAtTheFirstLevelFindsTheirOwnAfterANewStart()
    {
        (LevelManager.Ins.IndexLevel, LevelManager.Ins.RealIndexLevel) = (40, 7);
        GameSave.Ins.SaveIndexLevel();
        GamePlayManager.Ins.OpenLevelAt(0);
        // ExportData stands for the new start: afterwards both numbers must be those that
        // SaveIndexLevel stored, whatever OpenLevelAt did in between.
        GameSave.Ins.ExportData();
        Assert.Equal((40, 7), (LevelManager.Ins.IndexLevel, LevelManager.Ins.RealIndexLevel));
    }

    /// <summary>
    /// An index within the list stays as it is. Behind a list of 150, the rows fit a round through
    /// 101 to 149: 150 gives 101, and so does 199, which is 49 further on. A list with nothing from
    /// 101 on repeats as a whole, so 101 of 101 gives 0 and 7 of 5 gives 2.
    /// </summary>
    [Theory]
    [InlineData(149, 150, 149)]
    [InlineData(150, 150, 101)]
    [InlineData(199, 150, 101)]
    [InlineData(101, 101, 0)]
    [InlineData(7, 5, 2)]
    public void BehindTheLastLevelTheLaterOnesComeAgain(int index, int count, int real) => Assert.Equal(real, LevelManager.RealIndex(index, count));
}
