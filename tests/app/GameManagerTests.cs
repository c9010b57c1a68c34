/*
 * Plays the assembled game through taps, swipes, keys and game time, and checks the state of the
 * managers along with what is on screen. Start brings the player home and lets half a second pass;
 * whatever the start itself must find goes into its callback. After that the tests reach managers
 * and screens through their static Ins and move time on by Run and Step on m_World. Expected
 * amounts of coins build on the 500 that the player has after Start.
 */
namespace Marrowick.Tests;

/// <summary>Tests the whole game without a window, beginning at home.</summary>
public class GameManagerTests
{
    readonly World m_World = World.Headless();

    /// <summary>
    /// The callback runs within StartAtHome, where managers can already be reached but the start
    /// has yet to read what it stores. Preferences that must be there even earlier are replaced
    /// before Start is called.
    /// </summary>
    void Start(Action? before = null)
    {
        m_World.Watched = false;
        App.StartAtHome(m_World, 23, before);
        m_World.Run(.5f);
    }

    /// <summary>
    /// Grant changes the balance at once, while Fly only shows the coins on their way, so the
    /// number in the top bar lags behind the balance.
    /// </summary>
    static void Win(int coins) => Rewards.Fly(Rewards.Grant([new(RewardType.Coin, coins)], "test"));

    [Fact]
    public void NewPlayersLandInTheFirstLevelOthersAtHome()
    {
        Start();
        Assert.True(UIManager.Ins.IsOpened<HomeUI>());
        Assert.Equal(GameState.Home, GameManager.Ins.CurrenGameState);

        // This world starts without a level. From here on the static managers answer for it and no
        // longer for the first world.
        var other = World.Headless();
        other.Watched = false;
        App.StartAtHome(other);
        other.Run(.5f);
        Assert.False(UIManager.Ins.IsOpened<HomeUI>());
        Assert.Equal(GameState.Play, GameManager.Ins.CurrenGameState);
    }

    [Fact]
    public void TheGameStartsWithThePlayersSwitchesAndShowsWhatWaitsForThem()
    {
        Start(() =>
        {
            foreach (var key in (string[])["SOUND_ON", "MUSIC_ON", "HAPTIC_ON"]) m_World.Prefs.Set(key, false);
            SeverTime.SetServerTime(null);
            HomeUI.Only = ["first daily gift"];
        });
        m_World.Run(2);
        var audio = AudioControler.Ins;
        Assert.Equal((false, false, false), (audio.IsPlaySFX, audio.IsPlayMusic, audio.IsHaptic));
        Assert.True(UIManager.Ins.IsOpened<DailyLoginUI>());
    }

    [Fact]
    public void TheTimeIsAskedForAnewWhenThePlayerComesBack()
    {
        Start();
        // Sets a time that is plainly wrong, so the check can only succeed if coming back replaces
        // it with the clock's.
        SeverTime.SetServerTime(new DateTime(2020, 1, 1));
        m_World.Pause();
        m_World.Resume();
        Assert.Equal(m_World.Clock.Now, SeverTime.Now, TimeSpan.FromMinutes(1));
        // Without a network the time must count as unknown after the return, rather than go on
        // from the last answer.
        Services.Current.Trouble = Trouble.Offline;
        m_World.Pause();
        m_World.Resume();
        Assert.False(SeverTime.Initialized);
    }

    [Fact]
    public void WhoeverPlaysWithoutBeingSavedIsTold()
    {
        // The running program is a file, so no folder can exist beneath it and the preferences
        // can't be saved there.
        m_World.Prefs = Preferences.Open(Path.Combine(Environment.ProcessPath!, "no folder"));
        Start();
        Assert.True(UIManager.Ins.IsOpened<NotSavedUI>());
        m_World.Prefs = new Preferences(); // as if there were room on the disk again
        m_World.Run(1);
        Assert.False(UIManager.Ins.IsOpened<NotSavedUI>());
    }

    [Fact]
    public void CoinsOnShowEndAtTheBalanceHoweverPaymentsAndPrizesMeet()
    {
        Start();
        var label = HighCanvas.Ins.CoinDisplay.Label;
        var look = label.Look;
        Win(300);
        m_World.Run(.5f);
        // Half a second after the win the first coin hasn't landed yet, so this payment meets a
        // label that still has 300 to count up. The sum is 500 + 300 - 50 - 50 = 700, and the
        // label must also get back the look it had before.
        CurrencyManager.Ins.Pay(50);
        m_World.Run(.2f);
        CurrencyManager.Ins.Pay(50);
        m_World.Run(4);

        Assert.Equal(("700", look), (label.Text, label.Look));
    }

    [Fact]
    public void WhatFliesToThePurseLeavesTheSpotlightItsTap()
    {
        Start();
        CurrencyManager.Ins.LoseHeart(2);
        SpotlightUI.Show(UIManager.Ins.GetUI<HomeUI>().PlayButton, "Pass_Here", static () => { });
        Win(300);
        m_World.Run(.3f);
        Assert.True(HighCanvas.Ins.ShowsBar);
        // The flying coins have brought the top bar into view, but while the spotlight is open a
        // tap on the plus beside the hearts must do nothing.
        m_World.Tap(HighCanvas.Ins.HearDisplay.Plus!.WorldMiddle);
        Assert.False(UIManager.Ins.IsOpened<LiveOutUI>());
    }

    [Fact]
    public void PagesSlideOneAtATimeAndComeFromTheirSide()
    {
        Start();
        MarketManager.Ins.ChangeTab(TabPage.Rank);
        // Comes while the ranking still slides in, so it must be ignored: the ranking ends up as
        // the current page and the collection never opens.
        MarketManager.Ins.ChangeTab(TabPage.Collection);
        m_World.Run(.1f);
        Assert.InRange(UIManager.Ins.GetUI<RankUI>().Position.X, -1080, -1);
        Assert.InRange(UIManager.Ins.GetUI<HomeUI>().Position.X, 1, 1080);
        Assert.False(HighCanvas.Ins.ShowsBar); // the top bar would cover the page that slides in
        m_World.Run(.3f);

        Assert.Equal((TabPage.Rank, TabPage.Rank), (MarketManager.Ins.CurrenIndex, HomeTab.Ins.Current));
        Assert.False(UIManager.Ins.IsOpened<HomeUI>());
        Assert.False(UIManager.Ins.IsOpened<CollectionUI>());
    }

    [Fact]
    public void WhatIsOpenLiesAboveTheTabsWhicheverPageComes()
    {
        Start();
        // Without pages the popup is opened first and the home page comes after it. A higher index
        // lies further up, so the order must still be page, tabs, popup.
        MarketManager.Ins.ClosePages();
        var popup = UIManager.Ins.OpenUI<SettingUI>();
        GameManager.Ins.GoHome();
        Assert.Equal((true, true), (HomeTab.Ins.Index > UIManager.Ins.GetUI<HomeUI>().Index, HomeTab.Ins.Index < popup.Index));
        MarketManager.Ins.ChangeTab(TabPage.Journey);
        Assert.Equal((true, true), (HomeTab.Ins.Index > UIManager.Ins.GetUI<HomeUI>().Index, HomeTab.Ins.Index < popup.Index));
        Assert.True(HomeTab.Ins.Index > UIManager.Ins.GetUI<JourneyUI>().Index);
    }

    [Fact]
    public void EnterPressesTheGreenButtonAndTheMouseLightsWhatItCouldPress()
    {
        Start();
        var play = UIManager.Ins.GetUI<HomeUI>().PlayButton;
        m_World.Pointer.MoveTo(play.WorldMiddle);
        // The pointer's new place only takes effect with the next frame, so each move is followed
        // by a step.
        m_World.Step(1 / 60f);
        Assert.Equal((true, true), (m_World.Pointer.Inviting, play.Face!.Lit));
        m_World.Pointer.MoveTo(new Vector2(0, 300));
        m_World.Step(1 / 60f);
        Assert.Equal((false, false), (m_World.Pointer.Inviting, play.Face!.Lit));
        m_World.Pointer.MoveTo(HomeTab.Ins.Find<TabContainer>()!.WorldMiddle);
        m_World.Step(1 / 60f);
        Assert.True(m_World.Pointer.Inviting);
        // The pointer still rests on a tab, yet Enter must press the play button and leave home.
        m_World.Keys.PressEnter();
        m_World.Run(4);
        Assert.False(UIManager.Ins.IsOpened<HomeUI>());
    }

    [Fact]
    public void EnterLeavesWhatWasReadAndGoesOnWhereATapAnywhereDoes()
    {
        Start();
        UIManager.Ins.OpenUI<CollectionInfoUI>();
        Enter();
        UIManager.Ins.OpenUI<ChangeGameBGUI>().Configure(new MarketPlace(), 1, 29, isNew: true);
        Enter();

        // Gives the screen two seconds before the key, as some can't be closed at once, and three
        // afterwards to make way for home.
        void Enter()
        {
            m_World.Run(2);
            m_World.Keys.PressEnter();
            m_World.Run(3);
            Assert.Same(UIManager.Ins.GetUI<HomeUI>(), UIManager.Ins.BackTopUI);
        }
    }

    [Fact]
    public void WithoutHeartsPlayNeedsTimeWithoutLimit()
    {
        Start();
        CurrencyManager.Ins.Heart = 0;
        HomeUI.Play();
        Assert.True(UIManager.Ins.IsOpened<LiveOutUI>());
        UIManager.Ins.CloseUI<LiveOutUI>(0);
        // The hearts stay at zero, so only the time without limit can let the second attempt
        // through.
        CurrencyManager.Ins.ActivateInfinityHeartReal(600);
        HomeUI.Play();
        m_World.Run(3);
        Assert.Equal(GameState.Play, GameManager.Ins.CurrenGameState);
    }

    [Fact]
    public void EnterSpendsNothing()
    {
        Start();
        // With this many coins a purchase wouldn't fail for lack of money, so an unchanged balance
        // shows that Enter didn't try one.
        CurrencyManager.Ins.Add(5000);
        foreach (var screen in new UICanvas[] { UIManager.Ins.GetUI<OutOfMoveUI>(), UIManager.Ins.GetUI<SeasonPassPopupUI>() })
        {
            screen.Open();
            m_World.Run(.6f);
            var before = CurrencyManager.Ins.Coin;
            m_World.Keys.PressEnter();
            m_World.Run(.2f);
            Assert.Equal((screen, before), (UIManager.Ins.BackTopUI, CurrencyManager.Ins.Coin));
        }
    }

    [Fact]
    public void ASwipeTurnsThePageWhateverItBeginsOn()
    {
        Start();
        UserProfileManager.Ins.Rename("Robin"); // otherwise the ranking asks for a name
        var play = UIManager.Ins.GetUI<HomeUI>().PlayButton.WorldMiddle;
        // A drag that goes mainly up or down, here 60 across and 300 along, must leave the page
        // alone. The next one swaps the two numbers and turns it.
        m_World.Drag(play, play + new Vector2(60, 300));
        Assert.Equal(TabPage.Home, MarketManager.Ins.CurrenIndex);
        m_World.Drag(play, play + new Vector2(300, 60));
        m_World.Run(1);
        Assert.Equal(TabPage.Rank, MarketManager.Ins.CurrenIndex);

        MarketManager.Ins.ChangeTab(TabPage.Shop);
        m_World.Run(1);
        var list = UIManager.Ins.GetUI<ShopUI>().Find<ScrollView>()!;
        m_World.Drag(list.WorldMiddle, list.WorldMiddle + new Vector2(40, 300));
        Assert.Equal((TabPage.Shop, true), (MarketManager.Ins.CurrenIndex, list.Offset != 0));
        // Even a list scrolled to its end must let a sideways swipe through to the pages.
        list.Offset = list.Range;
        m_World.Run(1);
        m_World.Drag(list.WorldMiddle, list.WorldMiddle - new Vector2(300, 40));
        m_World.Run(1);
        Assert.Equal(TabPage.Rank, MarketManager.Ins.CurrenIndex);

        m_World.Get<Language>().Code = "ar"; // in Arabic the tabs begin at the right
        for (var swipe = 0; swipe < 2; swipe++) // the second swipe must change nothing, because there is no further page
        {
            // A swipe to the left led from the shop to the ranking before; with the tabs mirrored
            // it leads from the ranking to the shop.
            m_World.Drag(play, play - new Vector2(300, 60));
            m_World.Run(1);
            Assert.Equal(TabPage.Shop, MarketManager.Ins.CurrenIndex);
        }
    }

    [Fact]
    public void AHandThatSlipsStillTaps()
    {
        Start();
        var settings = UIManager.Ins.GetUI<HomeUI>().SettingButton.WorldMiddle;
        // The hand slips by about 41 units, far less than the 300 of a swipe that turns the page,
        // so the button must still take it as a tap.
        m_World.Drag(settings, settings - new Vector2(40, 10));
        Assert.True(UIManager.Ins.IsOpened<SettingUI>());
    }

    [Fact]
    public void TheBackKeyLeadsHomeFromEachPage()
    {
        Start();
        UserProfileManager.Ins.Rename("Robin");
        // Home is one of these pages too, so the back key pressed there must leave the player
        // where they are.
        foreach (var page in Enum.GetValues<TabPage>())
        {
            MarketManager.Ins.ChangeTab(page);
            m_World.Run(1);
            m_World.Keys.PressBack();
            m_World.Run(1);
            Assert.Equal((TabPage.Home, true), (HomeTab.Ins.Current, MarketManager.Ins.IsPageFree));
        }
    }

    [Fact]
    public void TheShopComesWithoutPopupsAndLeavesNothingOfItsBarToOtherPages()
    {
        Start();
        var coins = HighCanvas.Ins.CoinDisplay;
        // The shop changes the top bar, as its hidden plus shows. The place is kept here to check
        // that the next page gets the bar back as it was.
        var usual = coins.Position;
        var popup = UIManager.Ins.OpenUI<ChangeBackCardUI>();
        m_World.Run(.5f);
        coins.Plus!.Click();
        m_World.Run(1);
        Assert.Equal((TabPage.Shop, false, false), (HomeTab.Ins.Current, coins.Plus.Active, popup.Active));
        MarketManager.Ins.ChangeTab(TabPage.Home);
        m_World.Run(1);
        Assert.Equal((usual, true), (coins.Position, coins.Plus.Active));
    }

    /// <summary>
    /// With 3 ads a day, 2 used today leave 1. If the last use was yesterday, the same 2 no longer
    /// count and all 3 are left.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 1)]
    [InlineData(2, 1, 3)]
    public void AdsAreCountedByTheDay(int used, int daysAgo, int left)
    {
        Start(before: () =>
        {
            FirebaseManager.Ins.RewardAOMInday = 3;
            CloudSaveManager.Ins.SaveData("RewardUse", used);
            CloudSaveManager.Ins.SaveData("EndTimeUseReward", m_World.Clock.Now.AddDays(-daysAgo));
        });

        Assert.Equal((left, 999), (MarketManager.Ins.RewardPerDay, MarketManager.Ins.RewardPerDayBuySlot));
    }

    [Fact]
    public void LeavingInALevelKeepsItsBoard()
    {
        Start();
        m_World.Pause();
        // At home there is no board, so a pause must not save one.
        Assert.False(m_World.Prefs.Has("STATE_GAME_JSON"));
        GamePlayManager.Ins.EventStartGame();
        m_World.Run(6);
        GamePlayManager.Ins.Counts.MoveUse = 3;
        m_World.Pause();
        Assert.Equal((3, true), (Saved().MoveUse, m_World.Prefs.GetBool("PAUSE_TIME")));
        MarketManager.Ins.LeaveLevel();
        m_World.Run(3);
        // If the pause at home saved the board again, it would now hold 0 moves. The 3 from the
        // pause in the level must survive, while the mark for a pause within a level is taken
        // back.
        GamePlayManager.Ins.Counts.MoveUse = 0;
        m_World.Pause();
        Assert.Equal((3, false), (Saved().MoveUse, m_World.Prefs.GetBool("PAUSE_TIME")));

        CurrenStateGame Saved() => JsonText.Read<CurrenStateGame>(m_World.Prefs.GetString("STATE_GAME_JSON"))!;
    }

    [Fact]
    public void TheTopBarShowsItselfForWhatFliesToItAndThenDoesWhatTheScreenWants()
    {
        Start();
        var bar = HighCanvas.Ins;
        var settings = UIManager.Ins.OpenUI<SettingUI>();
        Expect(false, "over the settings");
        bar.PushPopupIconHudForFly();
        bar.PushPopupIconHudForFly();
        Expect(true, "while two things fly");
        bar.PopPopupIconHudForFly();
        Expect(true, "while one flies");
        bar.PopPopupIconHudForFly();
        // There were two pushes, so this third pop has none to match. The bar must still stay for
        // its moment and then hide, as if the calls were balanced.
        bar.PopPopupIconHudForFly();
        Expect(true, "for a moment, to show what has landed");
        m_World.Run(.5f);
        Expect(false, "after that moment");

        bar.PushPopupIconHudForFly();
        settings.CloseDirectly();
        bar.PopPopupIconHudForFly();
        Expect(true, "at home");

        // Plays one frame so that the bar can follow the last call. The moment stands in both
        // tuples only to be named in the message if the check fails.
        void Expect(bool isShown, string when)
        {
            m_World.Step(1 / 60f);
            Assert.Equal((when, isShown), (when, bar.ShowsBar));
        }
    }

    /// <summary>A player who buys a pack during a level must see where its coins go.</summary>
    [Fact]
    public void CoinsThatFlyInALevelFindThePurse()
    {
        Start();
        GamePlayManager.Ins.EventStartGame();
        m_World.Run(6);
        var moves = UIManager.Ins.GetUI<GameplayUI>().Moves;
        UIManager.Ins.OpenUI<BuySlotUI>(); // its top bar shows only the coins
        m_World.Run(1);
        UIManager.Ins.CloseUI<BuySlotUI>();
        m_World.Run(1);
        Assert.Equal((false, 1), (HighCanvas.Ins.ShowsBar, moves.Alpha));
        Rewards.Fly(Rewards.Grant([new(RewardType.Coin, 100)], "test"));
        m_World.Run(.6f);
        Assert.Equal((true, 0), (HighCanvas.Ins.ShowsBar, moves.Alpha));
        // The hearts are back, so the bar has not kept the form it had for the previous screen,
        // and the plus is hidden during the level. The count of moves gives way to the bar and
        // returns once the coins have landed.
        Assert.Equal((true, false), (HighCanvas.Ins.HearDisplay.Active, HighCanvas.Ins.CoinDisplay.Plus!.Active));
        m_World.Run(3);
        Assert.Equal((false, 1), (HighCanvas.Ins.ShowsBar, moves.Alpha));
    }

    [Fact]
    public void AChangeThatFailsBehindTheCoverEndsAtHomeAndLosesNoOther()
    {
        Start();
        // Swallows the fault that the first change throws on purpose, so the test can go on and
        // see what happens after it.
        m_World.OnFault = _ => { };
        var log = new List<string>();
        // Home is closed first, so finding it open at the end proves that the failed change led
        // there.
        UIManager.Ins.CloseUI<HomeUI>();
        HighCanvas.Ins.GameTransitionEvent(() => throw new InvalidOperationException("on purpose"), () => log.Add("must not go on"));
        // Is asked for while the first change is still under way. It must wait its turn and then
        // run both of its steps, although the one before it failed.
        HighCanvas.Ins.GameTransitionEvent(() => log.Add("second"), () => log.Add("end"));
        m_World.Run(6);
        Assert.Equal(["second", "end"], log);
        Assert.Equal((true, false), (UIManager.Ins.IsOpened<HomeUI>(), m_World.Find<GameTransition>()!.Active));
    }

    [Fact]
    public void OneManagerThatFailsKeepsNoOtherFromReadingWhatCameFromElsewhere()
    {
        Start();
        var faults = 0;
        m_World.OnFault = _ => faults++;
        // The empty entry makes one manager fail as it reads the synced data. Exactly one fault
        // must be reported, and the language must still change.
        BoosterManager.Ins.Boosters.Add(null!);
        CloudSaveManager.Ins.SaveData("CurrentLanguageIndex", Texts.IndexOf("de"));
        CloudSaveManager.Ins.ApplySyncedDataToRuntime();
        Assert.Equal((1, "de"), (faults, Texts.Language));
    }

    [Fact]
    public void CoinsAreCountedUpWhenTheFirstOneLands()
    {
        Start();
        Win(120);
        Assert.Equal(620, CurrencyManager.Ins.Coin);
        m_World.Run(.5f);
        Assert.Equal("500", HighCanvas.Ins.CoinDisplay.Label.Text);
        m_World.Run(2.5f);

        Assert.Equal("620", HighCanvas.Ins.CoinDisplay.Label.Text);
        // Whatever flew must have released the top bar again, or the bar would stay in view over
        // screens that don't want it.
        Assert.Equal(0, HighCanvas.Ins.PopupIconHudPushCount);
    }
}
