/*
 * Plays what follows a level on a small board in a headless game: the offer of more moves, the win
 * and loss screens, the pause, and the hearts and coins they cost or bring. A test usually ends or
 * pauses the level through its methods, finds the screen through UIManager, taps its buttons and
 * lets game time run so that screens can open and close. Many buttons are found by their position
 * among those of their screen, so a new or moved button can make a test tap the wrong one. Prices
 * and limits are set before the screen that uses them opens.
 */
namespace Marrowick.Tests;

public class ResultTests
{
    readonly TestBoard m_Board = new("A1 A2|B1 B2", "A:5 A3|", steps: 1);

    World World => m_Board.World;

    static CurrencyManager Purse => CurrencyManager.Ins;

    /// <summary>
    /// Uses up the moves and loses, then waits half a second so that the offer is open and can be
    /// tapped.
    /// </summary>
    OutOfMoveUI RunOut()
    {
        m_Board.Level.Counts.currentStep = 0;
        m_Board.Level.Lose();
        World.Run(.5f);
        return UIManager.Ins.GetUI<OutOfMoveUI>();
    }

    static void Close(UICanvas screen) => World.Current.Tap(screen.Find<PopupFrame>()!.CloseButton);

    [Fact]
    public void MoreMovesCostLittleFirstOrAnAdAndBringTheLevelBack()
    {
        Purse.Coin = 1000;
        GameManager.Ins.OffAdsReward = true;
        (FirebaseManager.Ins.CustomizeMoveAds, FirebaseManager.Ins.RewardAOMInday) = (5, 3);
        (GameSetting.Ins.KeepPlayingPrice, GameSetting.Ins.KeepPlayingPriceAfter) = (100, 250);
        // Each round gives the coins left: 1000 − 100 is 900 at the first price, 900 − 250 is 650
        // at the later one, and the ad costs nothing.
        foreach (var (isAd, left) in new[] { (false, 900), (false, 650), (true, 650) })
        {
            var pay = RunOut().Find<CoinOrAd>()!;
            World.Tap(isAd ? pay.Ad : pay.Coins);
            World.Run(.5f);
            Assert.Equal((left, isAd ? 5 : 10), (Purse.Coin, m_Board.Level.Counts.currentStep));
            Assert.Equal(StateGamePlay.Play, m_Board.Level.CurrenStateGamePlay);
            Assert.False(UIManager.Ins.IsBlockRay || UIManager.Ins.IsOpened<OutOfMoveUI>());
        }
        // One of the three rewarded ads of the day is used up. The two purchases with coins don't
        // count.
        Assert.Equal(2, MarketManager.Ins.RewardPerDay);
    }

    [Fact]
    public void TheEyeShowsTheBoardUntilTheNextTapOrWhileItIsHeld()
    {
        Purse.Coin = 1000;
        var screen = RunOut();
        // The eye is recognized by its width alone, so no other button on this screen may be 112
        // wide.
        var eye = screen.All<BaseButton>().Single(button => button.Size.X == 112);
        World.Pointer.MoveTo(eye.WorldMiddle);
        World.Step(.01f);
        Assert.True(World.Pointer.Inviting);
        for (var i = 0; i < 2; i++)
        {
            World.Drag(eye.WorldMiddle, eye.WorldMiddle, .6f); // neither a slow press nor a second click ends the look
            World.Run(.5f);
        }
        Assert.Equal(0, screen.Alpha);
        // The hidden coin button lies here, but the tap only brings the screen back and buys
        // nothing.
        World.Tap(screen.Find<CoinOrAd>()!.Coins.WorldMiddle);
        World.Run(.5f);
        Assert.Equal((1, 1000), (screen.Alpha, Purse.Coin));
        // A press of a full second counts as holding, so letting go ends the look, unlike the .6
        // second presses above.
        World.Pointer.Press(eye.WorldMiddle);
        World.Run(1);
        Assert.Equal(0, screen.Alpha);
        World.Pointer.Release();
        World.Run(.5f);
        Assert.Equal(1, screen.Alpha);
    }

    /// <summary>The button must promise the amount that is shown once the combo's coins have been added.</summary>
    [Fact]
    public void ThePrizeOfAWinIsTheSameAsOnItsButton()
    {
        StreakManager.Ins.Restore(true, 6, 2, 1);
        m_Board.Level.WinLevel();
        var screen = UIManager.Ins.GetUI<WinUI>();
        var claim = screen.All<TextButton>().ElementAt(1);
        while (!claim.Active) World.Run(.1f);
        // Gives the amount time to finish counting up, since the label's value is read next.
        World.Run(1.6f);
        Assert.Equal(Texts.Get("ClaimCoins", screen.All<CountingLabel>().Single(static label => label.Text.StartsWith('+')).Value), claim.Label.Text);
    }

    /// <summary>The win must show the pack, or it would open at home out of the blue.</summary>
    [Theory]
    [InlineData(TypeLevel.Normal, 1)]
    [InlineData(TypeLevel.Hard, 2, CollectionPackType.Bronze)]
    [InlineData(TypeLevel.SupperHard, 3, CollectionPackType.Silver)]
    public void AHarderLevelPaysMoreAndShowsThePackThatOpensAtHome(TypeLevel type, int times, params CollectionPackType[] packs)
    {
        // At this level the events are open, so a win can bring packs for the album.
        LevelManager.Ins.IndexLevel = EventGame.AllOpen;
        var album = CollectionManager.Ins;
        album.Load();
        // Packs that were already waiting would spoil the count of 1 at the end.
        while (album.TryOpenNextPendingPack(out _)) { }
        LevelManager.Ins.CurrenLevel!.Type = type;
        Assert.Equal(times * GameSetting.Ins.WinCoin, m_Board.Level.WinCoins);
        m_Board.Level.WinCheat();
        World.Run(3);
        var shown = UIManager.Ins.GetUI<WinUI>().All<Image>().Where(static image => image.Active).Select(static image => image.Look).OfType<PackIcon>();
        // Compares the whole list, so a normal level, which has no packs in its row, must show
        // none.
        Assert.Equal(packs, shown.Select(static icon => icon.Pack.AsPack()));
        Assert.All(packs, pack => Assert.Equal(1, album.GetPendingPackCount(pack)));
    }

    /// <summary>Cards in columns, drawn cards and cards that are still to be drawn must all be counted.</summary>
    [Fact]
    public void WhoRunsOutOfMovesHearsHowManyCardsAreLeft()
    {
        // Nine are A1 to A3 and B1 to B6. The entries A:3, #B:6 and J are not among the cards that
        // the message counts.
        var board = new TestBoard("A1 A2|#B:6 J", "A:3 A3|", "B1 B2 B3", "B4", "B5 B6", 1);
        board.Level.Counts.currentStep = 0;
        board.Level.Lose();
        Assert.Contains(Texts.Get("SoClose", 9), UIManager.Ins.GetUI<OutOfMoveUI>().All<Label>().Select(static label => label.Text));
    }

    [Fact]
    public void GivingUpCostsOneHeartHoweverOftenItIsTapped()
    {
        Purse.Heart = 5;
        var screen = RunOut();
        // Three page turns end on the page with the loss, where the button to give up is.
        for (var i = 0; i < 3; i++) // to the page with the loss, back to the offer, and there again
        {
            var cross = screen.Find<PopupFrame>()!.CloseButton.WorldMiddle;
            for (var click = 0; click < 2; click++) World.Tap(cross); // a double click turns one page
            World.Run(.5f);
        }
        for (var i = 0; i < 2; i++) World.Tap(screen.All<TextButton>().Single(button => button.Active && button.Label.Text == Texts.Get("GiveUp")));
        World.Run(1);
        Assert.True(UIManager.Ins.IsOpened<LoseUI>());
        Assert.Equal((4, 1), (Purse.Heart, LevelManager.Retries(21)));
        // Once the level is given up, neither a purchase nor paid moves may bring it back, and no
        // saved game may remain that would resume it.
        Assert.Equal(0, IAPManager.MovesWith(RemoveAdsUI.Id, PlaceBuyIAP.Shop));
        m_Board.Level.AddPaidMoves(10);
        Assert.False(World.Prefs.Has("STATE_GAME_JSON"));
        m_Board.Level.Lose();
        Assert.False(UIManager.Ins.IsOpened<OutOfMoveUI>());
        // Going to the background is another moment at which a game could be saved, so the lost
        // level is checked again.
        World.Pause();
        Assert.False(World.Prefs.Has("STATE_GAME_JSON"));
    }

    /// <summary>
    /// With 5 hearts and 10 seconds without limit, the page first has nothing to warn of. RunOut
    /// and the 12 seconds outlast that time, so the warning must appear while the page is open.
    /// Without hearts there is none to lose, and the count stays at 0.
    /// </summary>
    [Theory]
    [InlineData(5, 0, 1)]
    [InlineData(5, 600, 0)]
    [InlineData(5, 10, 1)] // endless hearts run out while the player reads
    [InlineData(0, 0, 0)]
    public void WhoGivesUpHearsBeforeOfTheHeartThatItCosts(int hearts, int endless, int cost)
    {
        Purse.Heart = hearts;
        if (endless > 0) Purse.ActivateInfinityHeartReal(endless);
        var screen = RunOut();
        Close(screen);
        World.Run(12);
        // The text has a real minus sign. A hyphen would match no label.
        Assert.Equal(cost, screen.All<Label>().Count(static label => label.Text == "−1"));
        m_Board.Level.GiveUp();
        Assert.Equal(hearts - cost, Purse.Heart);
    }

    [Fact]
    public void TheBackKeyAloneGivesNothingUp()
    {
        var screen = RunOut();
        for (var i = 0; i < 4; i++) // to and fro between the offer and what the loss costs
        {
            World.Keys.PressBack();
            World.Run(.5f);
            // Presses 1 and 3 lead to the page with the loss, presses 2 and 4 back to the offer,
            // so the test ends with the offer open.
            Assert.Equal((i % 2 == 1, i % 2 == 1), (screen.Find<CoinOrAd>()!.Active, screen.Find<IAPScroll>()!.Active));
        }
        Assert.Equal((true, false), (UIManager.Ins.IsOpened<OutOfMoveUI>(), UIManager.Ins.IsOpened<LoseUI>()));
    }

    /// <summary>At the foot of the climb there is no streak to lose yet.</summary>
    [Theory]
    [InlineData(false, "Climb_Title")]
    [InlineData(true, "LoseStreakQuestion")]
    public void WhoHasAStreakIsAskedAboutIt(bool sky, string title) => Assert.Equal(title, new StreakLosses(true, sky, false, false).Words.Title);

    /// <summary>
    /// From 500 coins, a plain win of 100 makes 600 and a doubled one 700. The display still says
    /// 500 in both cases until the coins have flown.
    /// </summary>
    [Theory]
    [InlineData(false, 600, 100)]
    [InlineData(true, 700, 200)]
    public void AWinIsInThePurseAndInTheReportsBeforeAllOfItFlies(bool doubled, int purse, int flies)
    {
        var reports = new List<string>();
        // The recorder must be in place before FirebaseManager initializes below.
        World.Set(new Services { IsDebugBuild = false, Analytics = new ReportTests.Analytics(reports) });
        FirebaseManager.Ins.Initialize(static () => { });
        World.Run(1);
        Purse.Coin = 500;
        (GameSetting.Ins.WinCoin, FirebaseManager.Ins.BoolOffRewardAdsX2Coin) = (100, false);
        GameManager.Ins.OffAdsReward = true;
        m_Board.Level.WinLevelDataFirt();
        m_Board.Level.WinLevel();
        World.Run(3);
        var screen = UIManager.Ins.GetUI<WinUI>();
        World.Tap(screen.All<TextButton>().ElementAt(doubled ? 0 : 1));
        // No time runs between the tap and this check, so the purse must be filled by the tap
        // itself and not by the animation.
        Assert.Equal((purse, $"{purse - flies}"), (Purse.Coin, HighCanvas.Ins.CoinDisplay.Label.Text));
        // Doubled coins are reported as two earnings of 100, not as one of 200.
        Assert.Equal(flies / 100, reports.Count(static report => report == "resource_earn 21 100I coin win"));
        World.Run(6);
        Assert.Equal((purse, $"{purse}"), (Purse.Coin, HighCanvas.Ins.CoinDisplay.Label.Text));
        Assert.True(UIManager.Ins.IsOpened<HomeUI>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EnterDoesntWaitForTheNextLevel(bool pressed)
    {
        // The win must lead on to the next level here, because on the way home there would be no
        // wait for Enter to shorten.
        GameSetting.Ins.LevelGoHome = 99;
        JourneyTests.SetNumbers(); // no gift calls the player home
        m_Board.Level.WinLevelDataFirt();
        LevelManager.Ins.IndexLevel = 2; // nor does an event
        m_Board.Level.WinLevel();
        World.Run(3);
        World.Tap(UIManager.Ins.GetUI<WinUI>().All<TextButton>().ElementAt(1));
        World.Run(.2f);
        if (pressed) World.Keys.PressEnter();
        World.Run(1);
        // After 1.2 seconds the win screen is still open by itself. Enter, pressed at .2 seconds,
        // must have closed it by then.
        Assert.Equal(pressed, !UIManager.Ins.IsOpened<WinUI>());
    }

    /// <summary>Quick taps may hurry the cheering and press the green button, but a rewarded ad must need a tap of its own.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void QuickTapsThroughAWinStartNoAd(int button, bool leadsHome)
    {
        var ads = 0;
        EventManager.AddListener<SendRewardData>(_ => ads++);
        m_Board.Level.WinLevelDataFirt();
        m_Board.Level.WinLevel();
        // The place is taken at once, as the taps begin before the button shows.
        var place = UIManager.Ins.GetUI<WinUI>().All<TextButton>().ElementAt(button).WorldMiddle;
        for (var tap = 0; tap < 20; tap++)
        {
            World.Tap(place);
            World.Run(.17f);
        }
        // Twenty taps, .17 seconds apart, start no ad. On the claim button they do lead home.
        Assert.Equal((0, leadsHome), (ads, UIManager.Ins.IsOpened<HomeUI>()));
        World.Run(.5f);
        // After half a second without taps, a single one on the ad's button must count.
        if (!leadsHome) World.Tap(place);
        Assert.Equal(leadsHome ? 0 : 1, ads);
    }

    /// <summary>The mouse may rest where the rewarded ad's button appears. The next tap must count there.</summary>
    [Fact]
    public void WhoTapsTheCheeringAwayGetsTheAdWithTheNextTap()
    {
        var ads = 0;
        EventManager.AddListener<SendRewardData>(_ => ads++);
        m_Board.Level.WinLevelDataFirt();
        m_Board.Level.WinLevel();
        var ad = UIManager.Ins.GetUI<WinUI>().All<TextButton>().First().WorldMiddle;
        World.Run(.8f);
        World.Tap(ad);
        // This pause makes the second tap one of its own. With the short gaps of the test above it
        // would start no ad.
        World.Run(.8f);
        World.Tap(ad);
        Assert.Equal(1, ads);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheBackKeyLeadsHomeFromTheEndOfALevel(bool isWon)
    {
        // The second round also shows whether the end screen works again after it has been left
        // once.
        for (var level = 0; level < 2; level++) // both levels end on the same screen
        {
            m_Board.Level.EventStartGame();
            World.Run(5);
            if (isWon) m_Board.Level.WinCheat();
            else m_Board.Level.GiveUp();
            World.LeaveUntil(UIManager.Ins.IsOpened<HomeUI>);
        }
    }

    [Fact]
    public void TheBackKeyPausesALevelAndGoesOn()
    {
        foreach (var paused in new[] { true, false, true })
        {
            World.Keys.PressBack();
            World.Run(.6f);
            Assert.Equal(paused, UIManager.Ins.IsOpened<PauseUI>());
        }
        // The pause is still open from the loop above. During an ad break the back key must leave
        // it open, and once the break is over the same key closes it.
        foreach (var covered in (bool[])[true, false])
        {
            EventManager.Trigger(new OnAdBreak(covered)); // an ad may fail to come: then the game goes on at once
            World.Keys.PressBack();
            World.Run(.6f);
            Assert.Equal(covered, UIManager.Ins.IsOpened<PauseUI>());
        }
    }

    /// <summary>The pause would close at once, as the offer of more moves comes over it.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void AfterTheLastMoveThereIsNoPause(int moves, bool pauses)
    {
        var board = new TestBoard("A1 A2|B1 B2", "A:5 A3|", steps: moves);
        board.Move(0, topic: board.Topic(0));
        board.World.Keys.PressBack();
        board.World.Run(.2f);
        // With one move, the level is already decided though the offer isn't open yet, so the back
        // key must do nothing in this gap. With two moves, one is left and the pause opens.
        Assert.Equal((pauses, false), (UIManager.Ins.IsOpened<PauseUI>(), UIManager.Ins.IsOpened<OutOfMoveUI>()));
        board.World.Run(4);
        Assert.Equal((pauses, !pauses), (UIManager.Ins.IsOpened<PauseUI>(), UIManager.Ins.IsOpened<OutOfMoveUI>()));
    }

    [Theory]
    [InlineData(.1f)] // the settings still fade out
    [InlineData(.6f)]
    public void TheBackKeyLeavesTheQuestionBeforeAReplay(float after)
    {
        Purse.Heart = 5;
        var pause = UIManager.Ins.OpenUI<PauseUI>();
        World.Run(.6f);
        // The sheet is kept now, so that the check below looks at the settings and not at the
        // question that replaces them.
        var settings = pause.Find<PopupFrame>()!.Sheet;
        World.Tap(settings.All<TextButton>().Last());
        World.Run(after);
        World.Keys.PressBack();
        World.Run(.05f);
        // The settings must not flash up again on the way out. The back key leaves the question
        // and the whole pause together.
        Assert.False(settings is { Active: true, Alpha: > .9f });
        World.Run(.6f);
        Assert.False(pause.Active);
    }

    [Fact]
    public void WhoLeavesWithACardInHandPutsItBack()
    {
        var board = new TestBoard("A1 A2|B1 B2", "A:5 A3|", row: "B3 B4");
        Assert.True(board.Level.Hand.PickFromRow(board.Row.CardsInRow()[^1]));
        UIManager.Ins.GetUI<PauseUI>().Open();
        Assert.Empty(board.Level.Hand.CardSelect);
        MarketManager.Ins.SaveGameBackToHome();
        // If the card in hand went back to the pool twice, the pool would hand it out twice, and
        // fewer than eight of these would differ.
        Assert.Equal(8, Enumerable.Range(0, 8).Select(_ => World.Current.Get<CardPool>().Take()).Distinct().Count());
    }

    [Fact]
    public void AReplayCostsOneHeartHoweverOftenItIsTapped()
    {
        Purse.Heart = 5;
        var pause = UIManager.Ins.OpenUI<PauseUI>();
        World.Run(.6f);
        World.Tap(pause.Find<PopupFrame>()!.All<TextButton>().Last());
        World.Run(.3f);
        // Looked up once, so that all three taps go to the same button even when the first has
        // begun to close the pause.
        var yes = pause.All<TextButton>().Last(button => button.Active);
        for (var tap = 0; tap < 3; tap++) World.Tap(yes);
        World.Run(4);
        Assert.Equal((4, false, StateGamePlay.Play), (Purse.Heart, pause.Active, m_Board.Level.CurrenStateGamePlay));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoLeavesALevelIsNotAskedForMoreMoves(bool home)
    {
        var pause = UIManager.Ins.GetUI<PauseUI>();
        pause.Open();
        World.Run(.5f);
        // The third active button leads home. The first opens the tutorial, whose screen needs a
        // tap too.
        World.Tap(pause.All<TextButton>().Where(button => button.Active).ElementAt(home ? 2 : 0));
        World.Run(.5f);
        if (!home) World.Tap(UIManager.Ins.GetUI<TutorialAgainUI>().Find<TextButton>()!);
        // The level runs out of moves just as the player is leaving it. That must open no offer
        // and leave no block on touches.
        m_Board.Level.Counts.currentStep = 0;
        m_Board.Level.Lose();
        World.Run(4);
        Assert.False(UIManager.Ins.IsOpened<OutOfMoveUI>() || UIManager.Ins.IsOpened<PauseUI>() || UIManager.Ins.IsBlockRay,
            $"{UIManager.Ins.BackTopUI} is open");
    }

    [Fact]
    public void WithoutHeartsARetryNeedsTimeWithoutLimit()
    {
        // Giving up takes the only heart, so the first retry has none to start with.
        Purse.Heart = 1;
        m_Board.Level.GiveUp();
        World.Run(.5f);
        var screen = UIManager.Ins.GetUI<LoseUI>();
        var retry = screen.All<TextButton>().Last();
        World.Tap(retry);
        World.Run(.5f);
        Assert.True(UIManager.Ins.IsOpened<LiveOutUI>());
        Close(UIManager.Ins.GetUI<LiveOutUI>());
        World.Run(.5f);
        Purse.ActivateInfinityHeartReal(600);
        World.Tap(retry);
        World.Run(.5f);
        Assert.False(UIManager.Ins.IsOpened<LiveOutUI>());
    }

    [Fact]
    public void WhoRestsAfterALossSeesTheHeartsComeBack()
    {
        Purse.Heart = 1;
        m_Board.Level.GiveUp();
        for (var hearts = 0; hearts < 2; hearts++)
        {
            World.Run(2);
            // The loss leaves 0 hearts. The open screen must show 0, and after PlusHeart it must
            // show 1 without being opened again.
            Assert.Single(UIManager.Ins.GetUI<LoseUI>().All<Label>(), label => label.Text == $"{hearts}");
            Purse.PlusHeart();
        }
    }

    /// <summary>
    /// At a price of 400, 1000 coins become 600 and fill the hearts to 5, while 399 coins buy
    /// nothing. An ad brings one heart, 2 to 3. With 5 hearts, neither coins nor an ad are taken.
    /// </summary>
    [Theory]
    [InlineData(false, 2, 1000, 5, 600)]
    [InlineData(false, 5, 1000, 5, 1000)]
    [InlineData(false, 2, 399, 2, 399)]
    [InlineData(true, 2, 0, 3, 0)]
    [InlineData(true, 5, 0, 5, 0)]
    public void HeartsAreSoldOnlyToThoseWhoLackThem(bool ad, int hearts, int coins, int heartsAfter, int coinsAfter)
    {
        var ads = 0;
        EventManager.AddListener<OnWatchAds>(_ => ads++);
        GameManager.Ins.OffAdsReward = true;
        GameSetting.Ins.fullHeartPrice = 400;
        Purse.Heart = hearts;
        Purse.Coin = coins;
        var screen = UIManager.Ins.OpenUI<LiveOutUI>();
        World.Run(.5f);
        World.Tap(ad ? screen.Find<CoinOrAd>()!.Ad : screen.Find<CoinOrAd>()!.Coins);
        World.Run(3);
        Assert.Equal((heartsAfter, coinsAfter, ad && hearts < 5 ? 1 : 0), (Purse.Heart, Purse.Coin, ads));
        // Fails if something that belongs directly to GameManager still catches touches at this
        // point after the purchase. Other things there, or nothing, give null.
        Assert.Null(World.TouchedAt(new Vector2(0, 900)) is { } shield && shield.Parent == GameManager.Ins ? shield : null);
    }

    /// <summary>The hearts may have come back during an absence, or been bought in the shop.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoComesBackAndNeedsNoHeartsIsOfferedNone(bool withoutEnd)
    {
        Purse.Heart = 0;
        UIManager.Ins.OpenUI<LiveOutUI>();
        // Without hearts the screen must stay open by itself, or its closing below would prove
        // nothing.
        World.Run(2);
        Assert.True(UIManager.Ins.IsOpened<LiveOutUI>());
        if (withoutEnd) Purse.ActivateInfinityHeartReal(3600);
        else Purse.PlusMaxHeart();
        World.Run(2);
        Assert.False(UIManager.Ins.IsOpened<LiveOutUI>());
    }

    [Fact]
    public void RewardedAdsAreCountedByTheDay()
    {
        World.Clock.Set(new DateTime(2026, 3, 2, 23, 0, 0, DateTimeKind.Local));
        FirebaseManager.Ins.RewardBSLInday = 3;
        // Each number is read before its use is counted, so the list begins with the full 3. It
        // stops at 0 and doesn't go below.
        Assert.Equal([3, 2, 1, 0, 0], Enumerable.Range(0, 5).Select(_ => LeftBeforeOneMore()));
        World.Clock.Set(new DateTime(2026, 3, 3, 1, 0, 0, DateTimeKind.Local));
        Assert.Equal([3, 2], Enumerable.Range(0, 2).Select(_ => LeftBeforeOneMore()));
        World.Clock.Set(new DateTime(2025, 3, 3, 1, 0, 0, DateTimeKind.Local)); // the clock had been a year ahead
        // Two of three were used on the later date. Setting the clock back gives no new allowance,
        // so only 1 is left.
        Assert.Equal([1, 0], Enumerable.Range(0, 2).Select(_ => LeftBeforeOneMore()));
        World.Clock.Set(new DateTime(2025, 3, 4, 1, 0, 0, DateTimeKind.Local));
        // The cap now goes by the earlier date, so the day after it starts afresh and needn't wait
        // a year.
        Assert.Equal(3, LeftBeforeOneMore());
        FirebaseManager.Ins.RewardBSLInday = -1;
        // A limit of -1 means no limit: it reads as 999, and uses don't lower it.
        Assert.Equal([999, 999], Enumerable.Range(0, 2).Select(_ => LeftBeforeOneMore()));

        static int LeftBeforeOneMore()
        {
            var left = MarketManager.Ins.RewardPerDayBuySlot;
            DailyCap.Docks.Use();
            return left;
        }
    }

    [Fact]
    public void TheComboPaysFullRowsAndARejectedDropStartsItOver()
    {
        var combo = StreakManager.Ins;
        combo.CheckOpenStreak(combo.LevelOpenStreak);
        // Full rows take 3, 4 and then 5 drops. After these twelve the combo is at level 4, with
        // an empty row and 6 coins earned.
        for (var i = 0; i < 3 + 4 + 5; i++)
        {
            combo.AddStreak(.15f);
            World.Run(.6f);
        }
        Assert.Equal((6, 4, 0), (combo.CoinStrick, combo.CurrenlevelStreak, combo.CurrenStreak));
        combo.ResetStreak();
        // Starting over takes back the level but not the coins already earned.
        Assert.Equal((6, 1, 0), (combo.CoinStrick, combo.CurrenlevelStreak, combo.CurrenStreak));
        // One level before the combo opens, a drop counts for nothing and the earlier coins are
        // gone.
        combo.CheckOpenStreak(combo.LevelOpenStreak - 1);
        combo.AddStreak(.15f);
        World.Run(1);
        Assert.Equal((0, 0, false), (combo.CoinStrick, combo.CurrenStreak, combo.StrickLevel));
    }
}
