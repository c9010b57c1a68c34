/*
 * Checks what home does by itself after a start or a win: HomeStep entries are handed to
 * Home.Show, which plays those that are due, one after another, and holds back while another
 * screen is open. A step has a name, a condition and an action, and may be marked as an offer, as
 * playing on home itself, or as able to wait. Some tests build their own steps and read m_Shown to
 * see which ran; others play real wins, with HomeUI.Only naming the steps of interest. Time passes
 * only through the world's Run and Step, so the short waits between taps are part of what is
 * tested.
 */
namespace Marrowick.Tests;

public class HomeStepTests
{
    readonly World m_World = World.Headless();
    readonly List<string> m_Shown = [];
    /// <summary>
    /// Names of the steps that are due. A test takes a name out to make its step needless.
    /// </summary>
    readonly HashSet<string> m_Due = ["first", "second", "third"];

    public HomeStepTests() => App.StartAtHome(m_World, 8);

    static HomeUI Home => UIManager.Ins.GetUI<HomeUI>();

    /// <summary>
    /// The condition looks into m_Due when it is asked, not when the step is built, so a change
    /// takes effect even after Show. Showing a step does not remove its name; a test that wants
    /// that must do it.
    /// </summary>
    HomeStep Step<T>(string name) where T : UICanvas, new() => new(name, () => m_Due.Contains(name), () =>
    {
        m_Shown.Add(name);
        UIManager.Ins.OpenUI<T>();
    });

    [Fact]
    public void PopupsComeOneAtATimeAndPlayIsFreeTheMomentTheLastHasGone()
    {
        m_World.Run(.1f);
        Home.Show([Step<SettingUI>("first"), Step<ContactUI>("second"), Step<RedeemInputUI>("third")]);
        // Long enough for all three, but the second and third must wait while the first screen is
        // open.
        m_World.Run(2);
        Assert.Equal(["first"], m_Shown);
        m_Due.Remove("second"); // the first screen has made the second one needless
        UIManager.Ins.CloseUI<SettingUI>(.25f);
        m_World.Run(.7f);
        Assert.Equal(["first", "third"], m_Shown);
        UIManager.Ins.CloseUI<RedeemInputUI>(.25f);
        // Closing takes .25 seconds, so the tap on PLAY comes .05 later. If home still held the
        // input then, the tap would be lost and home would stay active.
        m_World.Run(.3f);
        m_World.Tap(Home.PlayButton);
        m_World.Run(1);
        Assert.False(Home.Active);
    }

    /// <summary>No step may be due, or coins would come with a sound and "+0". Only a newer version is still to be asked for.</summary>
    [Fact]
    public void WhoHasWonAndSeenNothingIsLeftAlone() => Assert.Equal(["newer version"], Due());

    /// <summary>Lessons, sales, prizes, and events that begin and end must be due only until they were seen.</summary>
    [Theory]
    [InlineData("2026-03-02 10:00", "WWWWW")]
    [InlineData("2026-11-24 10:00", "WWWW +5d WW")]
    [InlineData("2026-12-20 10:00", "WWWWWWWWWWWW +5d WW +9d W")]
    public void WhatWasSeenIsDueNoMore(string now, string days)
    {
        var game = new EventGame(EventGame.AllOpen, now);
        HomeUI.Only = null;
        // The first visit sees the game as it starts, and the days are played before the second.
        // The visits after that must bring everything that is due to its end, each sequence being
        // tapped through before the next.
        for (var visit = 0; visit < 6; visit++)
        {
            if (visit == 1) game.Play(days);
            foreach (var show in (Action[])[Home.StartGameFlowHomeUISequence, Home.RewardAnimationSequence, Home.TryActiveIAPBundle])
            {
                show();
                game.TapThrough();
            }
        }
        Assert.Empty(Due());
    }

    /// <summary>
    /// Several steps may share a name, so each name is given once.
    /// </summary>
    static IEnumerable<string> Due() => HomeSteps.All.Where(static step => step.IsDue()).Select(static step => step.Name).Distinct();

    /// <summary>The party, the arena and a race run, so that all of them count the win.</summary>
    [Fact]
    public void WhateverAWinHasCountedFliesToItsButtonOnce()
    {
        var game = new EventGame(EventGame.AllOpen, HolidayPartyTests.Noon(1), static () =>
        {
            HolidayPartyTests.SetNumbers();
            ZeltoRushTests.SetNumbers();
        });
        game.World.Run(1);
        // The pass and the arena have lessons to be seen and the rush has to be opened. All this
        // comes before the win, so that the win counts in each of them.
        SeasonPassManager.MarkTutorialSeen();
        ArenaRaceManager.Ins.MarkTutorialSeen();
        ZeltoRushManager.Ins.OpenState();
        game.Play("W");
        // The order is that of HomeSteps.AfterWin. After the sequence has run for four seconds the
        // same question must find nothing, or the gain would fly again on the next visit.
        Assert.Equal(["card streak", "coins of the month", "points of the party", "points of the arena", "win in the rush"], Flying());
        Home.RewardAnimationSequence();
        game.World.Run(4);
        Assert.Empty(Flying());

        static IEnumerable<string> Flying() => HomeSteps.AfterWin.Where(static step => step.PlaysHere && step.IsDue()).Select(static step => step.Name);
    }

    [Fact]
    public void HintsOfAnEarlyVersionBecomeUndosOnce()
    {
        // One world for both starts, so that the second finds what the first has saved.
        var world = World.Headless();
        world.Prefs.Set("SuggestUnlock", true);
        world.Prefs.Set("SuggestAmount", 3);
        for (var start = 0; start < 2; start++)
        {
            App.StartAtHome(world, 30, () => HomeUI.Only = ["hints became undos"]);
            Home.StartGameFlowHomeUISequence();
            world.Run(1);
            // The news opens at the first start and not at the second. The amount is 3 both times;
            // a second conversion would show here as a different number.
            Assert.Equal(start == 0, UIManager.Ins.IsOpened<ConvertedBooster>());
            world.Keys.PressBack();
            world.Run(1);
            Assert.Equal((3, true), (BoosterManager.Ins.GetBooster(BoosterType.Undo)!.Amount, BoosterManager.Ins.GetBooster(BoosterType.Undo)!.Unlock));
        }
    }

    /// <summary>The pull must not lead to another page behind the new screen.</summary>
    [Fact]
    public void APullThatMeetsANewScreenLeavesHomeBehindIt()
    {
        m_World.Run(1);
        // The finger goes down before the screen opens and is lifted after it. The move of 400 to
        // the left would turn the page if home still followed it.
        m_World.Pointer.Press(new Vector2(200, 0));
        m_World.Run(.1f);
        UIManager.Ins.OpenUI<SettingUI>();
        m_World.Run(.3f);
        m_World.Pointer.MoveTo(new Vector2(-200, 0));
        m_World.Pointer.Release();
        m_World.Run(1);
        Assert.Equal((TabPage.Home, true), (HomeTab.Ins.Current, UIManager.Ins.IsOpened<SettingUI>()));
    }

    /// <summary>The screens must come in this order, however early and often the player taps PLAY.</summary>
    [Theory]
    [InlineData(.1f)]
    [InlineData(.6f)]
    [InlineData(3)]
    public void AllThatAWinHasLeftComesOnceAndThenTheLevel(float every)
    {
        var game = new EventGame(30, "2026-03-02 10:00", JourneyTests.SetNumbers);
        HomeUI.Only = ["journey", "album", "new card back"];
        game.Play("A " + new string('W', 20));
        CollectionManager.Ins.TakePacks([new Reward(RewardType.Collection_Pack_Bronze, 2)]);
        Home.RewardAnimationSequence();
        List<string> screens = [];
        // Ends when the level is active. The limit of 300 rounds turns a home that never lets go
        // into a failed test instead of an endless one.
        for (var i = 0; !GamePlayManager.Ins.Active; i++)
        {
            Assert.InRange(i, 0, 300);
            // PLAY is tapped when home stands alone, otherwise the back key closes or skips what
            // is open.
            if (UIManager.Ins.IsAlone(Home)) game.World.Tap(Home.PlayButton);
            else game.World.Keys.PressBack();
            // Time goes in twentieths of a second, so that a screen is noted even if it is open
            // only briefly between two taps. With every at .1 that makes two looks for each tap.
            for (var time = 0f; time < every; time += 1 / 20f)
            {
                game.World.Run(1 / 20f);
                // A name is added only when it differs from the last one, so a screen that stays
                // counts once, but one that returns after another would be listed again.
                if (UIManager.Ins.BackTopUI!.GetType().Name is var name && name != screens.LastOrDefault()) screens.Add(name);
            }
        }
        Assert.Equal(["JourneyUI", "PrizeUI", "CollectionPackOpenUI", "UnLockBackCardUI"], screens.Where(static name => name != "HomeUI").Take(4));
        Assert.Equal((null, null, false), (JourneyManager.Ins.Arrived, VisualGamePlayManager.Ins.NewBackCard, CollectionManager.Ins.HasPacks));
    }

    [Fact]
    public void HomeDoesNotShineThroughBetweenAPrizeAndThePackThatFollows()
    {
        var game = new EventGame(EventGame.AllOpen, "2026-03-02 10:00");
        game.Play("A");
        PrizeUI.Show(Rewards.Grant([new(RewardType.Collection_Pack_Bronze, 1), new(RewardType.Coin, 100)], ""), "Vault", Spotlight.Gold);
        game.World.Run(2);
        UICanvas[] screens = [UIManager.Ins.GetUI<PrizeUI>(), UIManager.Ins.GetUI<CollectionPackOpenUI>()];
        // The prize is up and the pack waits behind it, not yet active. The back key then starts
        // the change.
        Assert.Equal([true, false], screens.Select(static screen => screen.Active));
        game.World.Keys.PressBack();
        for (var frame = 0; frame < 120; frame++)
        {
            game.World.Step(1 / 60f);
            // Multiplies what each active screen lets through, which gives how much of home is
            // seen. With alphas of .5 and .9 that is .5 * .1 = .05, just within the limit. With no
            // active screen it stays 1 and fails, so even one empty frame is caught.
            Assert.InRange(screens.Where(static screen => screen.Active).Aggregate(1f, static (light, screen) => light * (1 - screen.Alpha)), 0, .05f);
        }
        Assert.Equal([false, true], screens.Select(static screen => screen.Active));
    }

    /// <summary>PLAY leads into the level, or to a screen that comes before it, unless that is an offer. The coins arrive anyway.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void PlayAnswersWhileCoinsStillFly(bool follows, bool sells)
    {
        m_World.Run(.1f);
        CurrencyManager.Ins.CoinsToCome = 100;
        Home.WinActionCoin = () => CurrencyManager.Ins.PlayAddCoinAnim(Home.PlayButton.WorldPosition, 100);
        // With follows or sells one more step stands behind those that play on home. It is marked
        // as an offer when sells is true.
        Home.Show([.. HomeSteps.AfterWin.Where(static step => step.PlaysHere), .. follows || sells ? [Step<SettingUI>("first") with { IsOffer = sells }] : (HomeStep[])[]]);
        m_World.Run(.3f);
        Assert.Empty(m_Shown);
        m_World.Tap(Home.PlayButton);
        m_World.Run(.2f);
        // An ordinary screen comes before the level, so no cover may close yet. An offer gives way
        // to the tap, so that case must end like the one without any step.
        Assert.Equal((follows, !follows), (UIManager.Ins.IsOpened<SettingUI>(), HighCanvas.Ins.IsCovered));
        Assert.True(HighCanvas.Ins.ShowsBar);
        m_World.Run(.13f);
        Assert.Equal((!follows, !follows), (GamePlayManager.Ins.Active, HighCanvas.Ins.Flights.Children.Count > 0)); // not over another screen
        m_World.Run(2);
        // Whichever way PLAY led, the label ends at 500. The coins are counted even where their
        // flight was taken off the screen.
        Assert.Equal(("500", !follows, follows), (HighCanvas.Ins.CoinDisplay.Label.Text, GamePlayManager.Ins.Active, Home.Active));
    }

    [Fact]
    public void CoinsThatStillFlyDontCrossWhatThePlayerOpens()
    {
        m_World.Run(.1f);
        CurrencyManager.Ins.PlayAddCoinAnim(Home.PlayButton.WorldPosition, 100);
        m_World.Run(.3f);
        Assert.NotEmpty(HighCanvas.Ins.Flights.Children);
        m_World.Tap(Home.SettingButton);
        m_World.Run(.1f);
        // Opening the settings clears the flights at once, and the label must still reach its sum
        // afterwards.
        Assert.Equal((true, 0), (UIManager.Ins.IsOpened<SettingUI>(), HighCanvas.Ins.Flights.Children.Count));
        m_World.Run(2);
        Assert.Equal("500", HighCanvas.Ins.CoinDisplay.Label.Text);
    }

    /// <summary>Otherwise the cover, which still opens, would hide the coins.</summary>
    [Fact]
    public void CoinsThatFlyAboveTheCoverStayThereWhenAScreenOpensBehindIt()
    {
        // With such a short cover the screen opens while the coins are still on their way, which
        // the check at the end needs.
        GameSetting.Ins.CoverSeconds = .1f;
        m_World.Run(.1f);
        CurrencyManager.Ins.PlayAddCoinAnim(Home.PlayButton.WorldPosition, 100);
        // The screen is opened by the transition, behind the cover, not by a tap as in the test
        // above. That is why these flights must be kept.
        HighCanvas.Ins.GameTransitionEvent(null, () => UIManager.Ins.OpenUI<SettingUI>());
        while (!UIManager.Ins.IsOpened<SettingUI>()) m_World.Run(.05f);
        Assert.NotEmpty(HighCanvas.Ins.Flights.Children);
    }

    /// <summary>Prizes set out when the screen that brought them closes. They must land before the next screen covers them.</summary>
    [Theory]
    [InlineData(true, RewardType.Coin)]
    [InlineData(false, RewardType.Coin)]
    [InlineData(true, RewardType.UnlimitedLives)]
    [InlineData(true, RewardType.Booster1)]
    [InlineData(true, RewardType.Booster1, true)]
    public void WhatAScreenHasBroughtLandsBeforeTheNextOneComes(bool cameByItself, RewardType type, bool hasTappedPlay = false)
    {
        m_World.Run(1);
        if (cameByItself) Home.Show([Step<SettingUI>("first")]);
        else UIManager.Ins.OpenUI<SettingUI>();
        if (hasTappedPlay) m_World.Tap(Home.PlayButton);
        m_World.Run(1);
        // The prizes set out first and the next step is shown in the same call. Home must
        // therefore notice the flights by itself and hold the step back.
        UIManager.Ins.GetUI<SettingUI>().Closed += () =>
        {
            Rewards.Fly(Rewards.Grant([new Reward(type, 100)], "test"));
            Home.Show([Step<ContactUI>("second")]);
        };
        UIManager.Ins.CloseUI<SettingUI>(.1f);
        var seen = 0f;
        // Adds .05 for each step of the clock that begins with something in flight, until the next
        // screen opens. The sum must be .7 to 1.4 seconds: less would cut the landing off, more
        // would keep the player waiting.
        for (; !UIManager.Ins.IsOpened<ContactUI>(); m_World.Run(.05f)) seen += HighCanvas.Ins.Flights.Children.Count > 0 ? .05f : 0;
        Assert.InRange(seen, .7f, 1.4f);
        Assert.Equal(CurrencyManager.FormatCoinDisplay(CurrencyManager.Ins.Coin), HighCanvas.Ins.CoinDisplay.Label.Text);
        m_World.Run(.05f);
        Assert.False(HighCanvas.Ins.ShowsBar); // the purse would cover the next screen's title
    }

    /// <summary>The player opens the missions as soon as home shows, and goes on from there into the next level.</summary>
    [Fact]
    public void WonCoinsAlsoFlyWhereAnotherScreenLeadsIntoTheNextLevel()
    {
        var flown = 0;
        Home.WinActionCoin = () => flown++;
        // Opened before the sequence begins, so home is covered all the time and the coins must
        // not fly there. They are still owed when the missions close.
        var missions = UIManager.Ins.OpenUI<MissionUI>();
        Home.RewardAnimationSequence();
        m_World.Run(1);
        Assert.Equal(0, flown);
        // Closing leads on into the level, not back to a free home. The coins must fly on this way
        // too, and just once.
        missions.Closed += Home.GoOn;
        missions.CloseDirectly();
        m_World.Run(3);
        Assert.Equal((1, true), (flown, GamePlayManager.Ins.Active));
    }

    /// <summary>The gift must come before the level, because the journey offers it only until the next win.</summary>
    [Fact]
    public void WhatAWinHasLeftAlsoComesBeforeTheLevelThatAMissionLeadsTo()
    {
        var game = new EventGame(30, "2026-03-02 10:00", JourneyTests.SetNumbers);
        HomeUI.Only = ["journey"];
        game.Play(new string('W', 20));
        // Makes sure that the wins have brought the journey to a gift, as the check at the end
        // would otherwise pass without one.
        Assert.NotNull(JourneyManager.Ins.Arrived);
        Home.RewardAnimationSequence();
        var missions = UIManager.Ins.OpenUI<MissionUI>();
        game.World.Run(1);
        game.World.Tap(missions.Find<TabPair>()!.Find<BaseButton>()!);
        game.World.Run(1);
        // The row for using boosters has a button that leads into a level. The tab must have been
        // changed first, by the tap above.
        game.World.Tap(missions.All<MissionContainer>().Single(static row => row.Mission.Type == MissionType.UseBoosters).Find<TextButton>()!);
        for (var i = 0; i < 10 && !GamePlayManager.Ins.Active; i++)
        {
            game.World.Run(1);
            // A prize is closed by its own BackKey, as the level can't begin while it is open.
            if (UIManager.Ins.BackTopUI is PrizeUI prize) prize.BackKey();
        }
        Assert.Equal((null, true), (JourneyManager.Ins.Arrived, GamePlayManager.Ins.Active));
    }

    /// <summary>A step must not play behind the cover, nor behind a screen that the player has opened. It waits instead.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NothingPlaysWhereNobodySeesIt(bool goesOn)
    {
        m_World.Run(.5f);
        Home.Show([Here("first"), Here("second")]);
        m_World.Run(.15f);
        // Tapped after the first step has played and before the second. Both are due all the time,
        // so only the cover or the settings can hold the second back.
        m_World.Tap(goesOn ? Home.PlayButton : Home.SettingButton);
        m_World.Run(1);
        Assert.Equal(["first"], m_Shown);
        // PLAY leads into the level and there is no way back to follow. From the settings there
        // is, and the waiting step must play within .1 seconds of their closing.
        if (goesOn) return;
        UIManager.Ins.CloseUI<SettingUI>();
        m_World.Run(.1f);
        Assert.Equal(["first", "second"], m_Shown);

        // Opens no screen and only notes its name, as PlaysHere stands for something that happens
        // on home itself.
        HomeStep Here(string name) => new(name, () => true, () => m_Shown.Add(name)) { PlaysHere = true };
    }

    /// <summary>A step may pause first, so that the player can look at home. A tap on PLAY ends that pause.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void WhoGoesToAnotherPageBeforeFindsItWhenTheyAreBack(float pause)
    {
        m_World.Run(.5f);
        Home.Show([Step<SettingUI>("first") with { Pause = pause }]);
        // Half of the pause, so that the player leaves while it still runs. With a pause of 0 no
        // time passes at all, and the page changes before the step could open.
        m_World.Run(pause / 2);
        MarketManager.Ins.ChangeTab(TabPage.Journey);
        m_World.Run(3);
        // Three seconds are longer than either pause, yet the step must not open over another
        // page, nor be dropped.
        Assert.Empty(m_Shown);
        MarketManager.Ins.ChangeTab(TabPage.Home);
        m_World.Run(1);
        // Back home, the tap ends the pause of 2 and brings the screen. It must not lead into the
        // level first. Without a pause the screen comes with no tap.
        if (pause > 0) m_World.Tap(Home.PlayButton);
        m_World.Run(.2f);
        Assert.Equal(["first"], m_Shown);
    }

    /// <summary>PLAY must also answer while the game still asks whether there is a newer version.</summary>
    [Fact]
    public void PlayAnswersFromTheFirstMomentOn()
    {
        // One frame is all that home gets before the tap.
        m_World.Step(1 / 60f);
        m_World.Tap(Home.PlayButton);
        m_World.Run(1);
        Assert.True(GamePlayManager.Ins.Active);
    }

    [Fact]
    public void AStepThatFailsOrStaysDueHoldsNobodyUp()
    {
        m_World.OnFault = _ => { };
        m_World.Run(.1f);
        // Three ways to go wrong stand before a good step: a condition that throws, an action that
        // throws, and a step that stays due and throws in Followed. The good one must come once
        // all the same, and home must be free after it.
        Home.Show(
        [
            new("broken", () => throw new Exception("no"), () => { }),
            new("torn", () => true, () => throw new Exception("no")),
            new("endless", () => true, () => { }) { Followed = () => throw new Exception("no") },
            Step<SettingUI>("first"),
        ]);
        m_World.Run(1.5f);
        UIManager.Ins.CloseUI<SettingUI>(0);
        m_World.Run(1);
        Assert.Equal(["first"], m_Shown);
        Assert.True(UIManager.Ins.IsAlone(Home));
    }

    [Theory]
    [InlineData(0, "first", "second", "third", "")]
    [InlineData(1, "first second", "third", "")]
    public void AStepThatMayWaitDoesSoWhenMoreScreensHaveCome(int most, params string[] shown)
    {
        m_World.Run(.1f);
        // Each round is one visit to home, and what it showed is no longer due in the next. With
        // most at 0 the second step waits behind the first, then comes alone while the third
        // waits, so each needs its own visit. With 1 the second may follow the first, but the
        // third would have two before it.
        foreach (var expected in shown)
        {
            m_Shown.Clear();
            Home.Show([Step<SettingUI>("first"), Step<ContactUI>("second") with { MostBefore = most }, Step<SettingUI>("third") with { MostBefore = most }]);
            for (var i = 0; i < 3; i++)
            {
                m_World.Run(1);
                m_World.Keys.PressBack();
            }
            m_World.Run(1);
            Assert.Equal(expected, string.Join(' ', m_Shown));
            m_Due.ExceptWith(m_Shown);
        }
    }

    /// <summary>Only four screens may come that were neither paid for nor just won. The others wait for another time.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void HoweverMuchIsOverAtOnceFourScreensBeforePlayAreEnough(bool hasWon)
    {
        m_World.Run(.1f);
        // Takes the real steps that may wait and don't play on home, and keeps their limits and
        // their marks as offers. The condition is replaced by one that is true, so that all of
        // them want to come at once. If someone adds a step with too high a limit, this test
        // tells.
        Home.Show((hasWon ? HomeSteps.AfterWin : HomeSteps.AtStart).Where(static step => step is { MostBefore: < int.MaxValue, PlaysHere: false })
            .Select(step => Step<SettingUI>(step.Name) with { IsDue = static () => true, MostBefore = step.MostBefore, IsOffer = step.IsOffer }));
        // Eight rounds leave room for more than four screens, so the count is held down by the
        // limits and not by the time.
        for (var i = 0; i < 8; i++)
        {
            m_World.Run(1);
            m_World.Keys.PressBack();
        }
        Assert.Equal(4, m_Shown.Count);
    }

    /// <summary>After another screen an offer must wait for the next way home, but no longer.</summary>
    [Theory]
    [InlineData("", "sale", "sale", "sale")]
    [InlineData("first", "first", "first sale", "first")]
    public void OneOfferComesEachTime(string screen, params string[] shown)
    {
        m_World.Run(.1f);
        foreach (var expected in shown)
        {
            m_Shown.Clear();
            // Two offers are due each time, but one at most may come. After "first" the offer
            // gives way on the first visit, comes on the second, and gives way again on the third.
            // With no other screen it comes on each visit.
            Home.Show([.. screen == "" ? (HomeStep[])[] : [Step<SettingUI>(screen)], Offer("sale"), Offer("other sale")]);
            m_World.Run(1.5f);
            UIManager.Ins.CloseUI<SettingUI>(0);
            m_World.Run(1.5f);
            Assert.Equal(expected, string.Join(' ', m_Shown));
        }
    }

    [Fact]
    public void AnOfferThatGaveWayDoesSoAgainAfterAnAdThatNobodyAskedForButNotForEver()
    {
        m_World.Run(.1f);
        // The offer gives way to the screen here, and in the next call to the ad. In the third
        // call an ad has just run as well, but the offer must come, or frequent ads would hold it
        // back for good.
        Show(Step<SettingUI>("first"), Offer("sale"));
        Show(Offer("sale"));
        Assert.Equal(["first"], m_Shown);
        Show(Offer("sale"));
        Assert.Equal(["first", "sale"], m_Shown);

        void Show(params HomeStep[] steps)
        {
            // Sets the time of the last ad to now, as if one had just been shown, before home
            // decides about its steps.
            AdsManager.Ins.lastInterTime = (float)m_World.Clock.Time;
            Home.Show(steps);
            m_World.Run(1.5f);
            UIManager.Ins.CloseUI<SettingUI>(0);
            m_World.Run(1.5f);
        }
    }

    /// <summary>
    /// Due for ever and without a screen of its own, so whether it comes depends on the rules for
    /// offers alone.
    /// </summary>
    HomeStep Offer(string name) => new(name, () => true, () => m_Shown.Add(name)) { IsOffer = true };

    /// <summary>
    /// After the first ad the player is offered to remove ads, so the starter pack, which is due as well, must wait. The won coins come
    /// first. A rewarded ad that doubles them counts as an ad, too.
    /// </summary>
    [Theory]
    [InlineData(false, 1, nameof(StartedPackUI))]
    [InlineData(true, 1, nameof(RemoveAdsSingleUI))]
    [InlineData(true, 0, null)]
    public void NoOfferFollowsAnAdAtTheEndOfALevel(bool hasAds, int button, string? offer)
    {
        var board = new TestBoard("A1 A2|B1 B2", "A:5 A3|", steps: 1);
        if (hasAds) AdsManager.Ins.Initialize(static () => { });
        UIManager.Ins.CloseUI<GameplayUI>();
        Home.SetActive(true); // the player came from home
        // Home runs for three seconds with no steps and is then put away, so that the win finds it
        // as it is after a visit.
        Home.Show([]);
        board.World.Run(3);
        Home.SetActive(false);
        HomeUI.Only = ["starter pack"];
        board.Level.WinLevelDataFirt();
        board.Level.WinLevel();
        board.World.Run(3);
        var purse = "";
        // Notes what the purse shows at the moment an ad breaks in. It stays empty if no such
        // event comes, which is also expected for the button at 0.
        EventManager.AddListener<OnAdBreak>(_ => purse = HighCanvas.Ins.CoinDisplay is { Active: true } coins ? coins.Label.Text : "hidden");
        // The button at 1 goes on, with an ad where there are ads. The one at 0 belongs to the
        // rewarded ad that doubles the coins.
        board.World.Tap(UIManager.Ins.GetUI<WinUI>().All<TextButton>().ElementAt(button));
        var offers = new HashSet<string>();
        // Twenty seconds in steps of .5, with the back key after each, so that whatever opens is
        // noted and then closed. The set counts an offer once, even if it is seen in several
        // steps.
        for (var i = 0; i < 40; i++)
        {
            board.World.Run(.5f);
            if (UIManager.Ins.BackTopUI is RemoveAdsSingleUI or StartedPackUI) offers.Add(UIManager.Ins.BackTopUI.GetType().Name);
            UIManager.Ins.BackTopUI?.BackKey();
        }
        Assert.Equal(offer == null ? [] : [offer], offers);
        // Where an ad came, the purse must already have shown the full sum, which proves that the
        // coins landed before it.
        Assert.Equal(offer == nameof(RemoveAdsSingleUI) ? $"{CurrencyManager.Ins.Coin}" : "", purse);
    }

    [Fact]
    public void WhoBuysNoAdsAfterTheFirstAdLeavesTheWinOnceTheyHaveSeenIt()
    {
        AdsManager.Ins.Initialize(static () => { });
        IAPManager.Ins.InitializeIAP();
        LevelManager.Ins.IndexLevel = LevelManager.Ins.RealIndexLevel = 20;
        GamePlayManager.Ins.EventStartGame();
        m_World.Run(4);
        GamePlayManager.Ins.WinLevelDataFirt();
        GamePlayManager.Ins.WinLevel();
        m_World.Run(3);
        m_World.Tap(UIManager.Ins.GetUI<WinUI>().All<TextButton>().ElementAt(1));
        // Goes back through whatever else opens until the offer to remove ads is there, for twenty
        // seconds at most. The offer itself must not be closed, as its price button is tapped
        // next.
        for (var i = 0; i < 40 && !UIManager.Ins.IsOpened<RemoveAdsSingleUI>(); i++)
        {
            m_World.Run(.5f);
            if (UIManager.Ins.BackTopUI is not RemoveAdsSingleUI) m_World.Keys.PressBack();
        }
        m_World.Run(2);
        m_World.Tap(UIManager.Ins.GetUI<RemoveAdsSingleUI>().Find<PriceButton>()!);
        m_World.Run(8);
        // The purchase is confirmed above the win screen, which must stay until the player has
        // closed that confirmation.
        Assert.Equal((nameof(IAPClaim), true), (UIManager.Ins.BackTopUI!.GetType().Name, UIManager.Ins.IsOpened<WinUI>()));
        m_World.Keys.PressBack();
        m_World.Run(4);
        Assert.False(UIManager.Ins.IsOpened<WinUI>());
    }

    [Fact]
    public void AfterAWinCoinsFlyThenNewsComeAndThenPlayIsFree()
    {
        var board = new TestBoard("A1 A2|B1 B2", "A:5 A3|", steps: 1);
        HomeUI.Only = ["new card back"];
        CurrencyManager.Ins.Coin = 500;
        board.Level.WinLevelDataFirt();
        VisualGamePlayManager.Ins.NewBackCard = VisualGamePlayManager.Ins.ListBackCardData[1];
        board.Level.WinLevel();
        board.World.Run(3);
        board.World.Tap(UIManager.Ins.GetUI<WinUI>().All<TextButton>().ElementAt(1));
        var flew = false;
        // Frame by frame for up to ten seconds, ending when the news opens. Coins that flew only
        // after that would leave flew false, so the order is tested as well.
        for (var i = 0; i < 600 && !UIManager.Ins.IsOpened<UnLockBackCardUI>(); i++)
        {
            board.World.Step(1 / 60f);
            flew |= Home.Active && HighCanvas.Ins.PopupIconHudPushCount > 0;
        }
        Assert.True(flew);
        board.World.LeaveUntil(Leaving.IsHomeFree);
        // Asks what a touch at the button's place would meet. Something unseen that still lay
        // above PLAY would be found here, though home looked free.
        Assert.Equal(Home.PlayButton, board.World.TouchedAt(Home.PlayButton.WorldPosition));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ANewPlaceGrowsIntoHomeFromWhereverItWasChosen(bool isNew)
    {
        m_World.Run(.1f);
        // Starts on another page, so that ending on home shows that the screen has changed the
        // page itself.
        MarketManager.Ins.ChangeTab(TabPage.Journey);
        m_World.Run(1);
        var screen = UIManager.Ins.OpenUI<ChangeGameBGUI>();
        screen.Configure(new HarbourPlace(), 30, 59, isNew);
        // Nine seconds are enough for a place that is not new to close by itself. The back key
        // after that is what ends the screen for a new one.
        m_World.Run(9);
        Assert.Equal(isNew, screen.Active); // a new place stays until the player leaves it
        m_World.Keys.PressBack();
        m_World.Run(2);
        // Both ways must end alike: the screen gone, home as the page, and the game no longer
        // blocked.
        Assert.Equal((false, TabPage.Home, false), (screen.Active, HomeTab.Ins.Current, GameManager.Ins.IsBlocked));
    }
}
