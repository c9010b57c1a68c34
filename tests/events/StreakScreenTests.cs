/*
 * Plays levels in a simulated game and checks what the player then sees on home, on the two streak
 * screens and in the win and lose popups. Game sets up the world, Win also starts home's steps
 * after the wins, and WinBeforeAScreen puts another screen behind the card streak's prize. Tests
 * then move time on by hand with Run, Step or LeaveUntil, so the seconds in them are part of what
 * is checked. Progress is read from the manager singletons, while texts, buttons and flights are
 * looked up in the node tree. HomeUI.Only has to be set before home starts its steps, since it
 * limits which of them may appear.
 */
namespace Marrowick.Tests;

/// <summary>Tests what home and the events' own screens show after a win.</summary>
public class StreakScreenTests
{
    static CardStreakManager Cards => CardStreakManager.Ins;
    static SkyStreakManager Sky => SkyStreakManager.Ins;
    static HomeUI Home => UIManager.Ins.GetUI<HomeUI>();

    /// <summary>
    /// A level from EventGame.Before starts the game one win short of an event, so that the first
    /// "W" opens it. With the default, the events are open from the start.
    /// </summary>
    static EventGame Game(int level = EventGame.AllOpen) => new(level, "2026-03-02 10:00", SetNumbers);

    /// <summary>
    /// The expected texts here rest on the numbers of both other test classes. The card streak's
    /// first two prizes need 5 and 10 points. The sky streak has a chest on every fourth rung up to
    /// 60, and every twelfth rung is a checkpoint.
    /// </summary>
    static void SetNumbers()
    {
        CardStreakTests.SetNumbers();
        SkyStreakTests.SetNumbers();
    }

    /// <param name="steps">Names of the steps that home may show after the win.</param>
    static World Win(int wins, params string[] steps) => Win(EventGame.AllOpen, wins, steps);

    static World Win(int level, int wins, string[] steps)
    {
        var game = Game(level);
        // The filter has to stand before the sequence starts below, or steps that a test doesn't
        // expect could come in between.
        HomeUI.Only = steps;
        game.World.Run(1);
        game.Play(new string('W', wins));
        // Starts home's steps without giving them time. Each caller runs the world itself, and can
        // therefore interrupt them at a chosen moment.
        Home.RewardAnimationSequence();
        return game.World;
    }

    /// <summary>Points and coins must come once, also for a player who leaves home at once.</summary>
    [Theory]
    [InlineData(.5f)]
    [InlineData(9)]
    public void TheBarTakesThePointsAndPaysCoinsOnce(float seconds)
    {
        var world = Win(3, "prize of the card streak");
        world.Run(seconds);
        Assert.False(UIManager.Ins.IsOpened<PrizeUI>());
        // After half a second this cuts the bar's animation short, while after nine seconds it has
        // long ended. Both cases must lead to the same numbers.
        MarketManager.Ins.ChangeTab(TabPage.Journey);
        world.Run(1);
        // Three wins earn 1 + 3 + 5 = 9 points. Five of them reach the first prize, which pays 100
        // coins, and the other 4 count towards the next prize at 10.
        Assert.Equal((1, 4, 100), (Cards.CurrentTargetIndex, Cards.CurrentExp, Paid.By("zelto_streak")));
        MarketManager.Ins.ChangeTab(TabPage.Home);
        world.Run(1);
        Assert.Contains(Home.StreakBar.All<Label>(), label => label.Text == "4/10");
        Assert.Contains(Home.StreakBar.All<Label>(), label => label.Text == "x10");
    }

    [Fact]
    public void CoinsOfTheBarFlyAlsoForWhoGoesOnBefore()
    {
        var world = Win(3);
        world.Run(.5f);
        world.Tap(Home.PlayButton);
        // The coins are looked for on HighCanvas and not on home, because they must still fly when
        // home has closed. The label "100" tells them from other flights.
        world.LeaveUntil(static () => HighCanvas.Ins.Flights.All<CoinRewardAnimation>().Any(static coins => coins.Find<Label>()!.Text == "100"));
        Assert.False(Home.Active);
    }

    [Fact]
    public void EachOtherPrizeWaitsUntilItIsClaimedAlsoWhenOneWinHasEarnedTwo()
    {
        // Five wins are enough for three prizes. The first one is coins, which need no PrizeUI, so
        // the loop begins with the second.
        var world = Win(5, "prize of the card streak");
        for (var prizes = 2; prizes <= 3; prizes++)
        {
            // Nine seconds are far more than the bar needs. If the index is still at this prize
            // afterwards, the bar has really waited for the player.
            world.Run(9);
            // The index has already moved past the prize on show: it is 2 at the second prize and
            // 3 at the third. The coins stay at 100, so neither of these prizes pays any, nor is
            // the first one paid again.
            Assert.Equal((true, prizes, 100), (UIManager.Ins.IsOpened<PrizeUI>(), Cards.CurrentTargetIndex, Paid.By("zelto_streak")));
            world.Keys.PressBack();
            world.Run(.1f);
            Assert.DoesNotContain(Home.StreakBar.All<Label>(), label => label.Text == Texts.Get("Max")); // home can be seen behind the prize
        }
        world.Run(1);
        Assert.True(Home.StreakBar.Find<MultiplierStrip>()!.Active, "the prizes have hidden how the multiplier grew");
        world.Run(3);
        Assert.Equal("", Leaving.InTheWay());
        Assert.Contains(Home.StreakBar.All<Label>(), label => label.Text == "9/25");
    }

    /// <summary>Wins levels and comes home, where another screen follows the prizes.</summary>
    static EventGame WinBeforeAScreen(string wins)
    {
        var game = Game();
        game.World.Run(1);
        game.Play(wins);
        // Behind the real first step stands one that is always due and opens the settings. An open
        // SettingUI therefore tells that home has gone on.
        Home.Show([HomeSteps.AfterWin[0], new("next", () => true, () => UIManager.Ins.OpenUI<SettingUI>())]);
        return game;
    }

    /// <summary>A tap on PLAY opens the next screen at once. The prize must wait below it, and arrive afterwards.</summary>
    [Fact]
    public void WhoeverTapsPlayStillSeesThePrizeArrive()
    {
        var game = WinBeforeAScreen("WWW");
        game.World.Run(.5f);
        game.World.Tap(Home.PlayButton);
        game.World.Run(3);
        // Three seconds would be enough for the coins to fly. That nothing is in the air shows
        // that the prize is held back and not lost behind the settings.
        Assert.Equal((true, 0, 0), (UIManager.Ins.IsOpened<SettingUI>(), HighCanvas.Ins.Flights.Children.Count, HighCanvas.Ins.PopupIconHudPushCount));
        UIManager.Ins.CloseUI<SettingUI>(0);
        game.World.Run(.3f);
        Assert.NotEmpty(HighCanvas.Ins.Flights.Children);
    }

    [Fact]
    public void CoinsOfTheStreakLandBeforeTheNextScreenComes()
    {
        var game = WinBeforeAScreen("WWW");
        var seen = 0f;
        // Samples the flight every .05 seconds until the settings open, and adds up only the time
        // in which something is in the air.
        for (; !UIManager.Ins.IsOpened<SettingUI>(); game.World.Run(.05f)) seen += HighCanvas.Ins.Flights.Children.Count > 0 ? .05f : 0;
        // That is 14 to 24 samples. Less would mean that the settings came before the coins had
        // landed, more that home keeps the player waiting.
        Assert.InRange(seen, .7f, 1.2f);
    }

    [Fact]
    public void PointsOfAWinArriveBeforeTheNextScreenComes()
    {
        // One win brings a single point of the five that the first prize needs, so only the bar's
        // own movement can hold the next screen up.
        var game = WinBeforeAScreen("W");
        game.World.Run(.8f);
        Assert.Equal((true, false), (Home.StreakBar.IsGaining, UIManager.Ins.IsOpened<SettingUI>()));
        game.World.Run(.6f);
        // After 1.4 seconds in all, the bar has stopped and the settings have followed without any
        // further wait.
        Assert.Equal((false, true), (Home.StreakBar.IsGaining, UIManager.Ins.IsOpened<SettingUI>()));
    }

    /// <summary>An offer would cover the prize, and look as if it had paid the coins.</summary>
    [Fact]
    public void AnOfferWaitsForThePrizeThatAnotherScreenHasHeldUp()
    {
        var game = Game();
        game.World.Run(1);
        game.Play("WWW");
        var isOffered = false;
        // This step is due from the start and only notes that its turn has come. IsOffer marks it
        // as one that has to wait for the prize.
        Home.Show([HomeSteps.AfterWin[0], new("offer", () => true, () => isOffered = true) { IsOffer = true }]);
        game.World.Run(.5f);
        // Opens the settings over home while the prize is still on its way. Home has to take it up
        // again when they close.
        game.World.Tap(Home.SettingButton);
        game.World.Run(3);
        UIManager.Ins.CloseUI<SettingUI>(0);
        game.World.Run(1);
        // One second after the settings have closed the prize still needs home for itself. The
        // offer may come only within the three seconds that follow.
        Assert.False(isOffered);
        game.World.Run(3);
        Assert.True(isOffered);
    }

    [Fact]
    public void WithTheLastPrizeTheBarIsDone()
    {
        var world = Win(1, "prize of the card streak");
        Cards.Ladder[^1].reward = new Reward(RewardType.Booster2, 1); // coins would fly by themselves
        // Gives the points for all prizes but the last. The win has added one point of its own, so
        // one is left over when these are claimed.
        Cards.AddEXP(Cards.Ladder.SkipLast(1).Sum(static prize => prize.exp));
        // ClaimRewardLogic returns null once no prize is due. The earlier prizes have to be gone
        // before the last points are added, or home would show them as well and the last one
        // wouldn't come alone.
        while (Cards.ClaimRewardLogic() != null) { }
        Cards.AddEXP(Cards.Ladder[^1].exp);
        world.LeaveUntil(UIManager.Ins.IsOpened<PrizeUI>);
        world.Run(2);
        world.LeaveUntil(Leaving.IsHomeFree);
        world.Run(3);
        Assert.Contains(Home.StreakBar.All<Label>(), label => label.Text == Texts.Get("Max"));
    }

    [Fact]
    public void AChestThatWasReachedOpensByItselfAndThenHomeIsFree()
    {
        // The fourth win reaches the lowest chest, which has index 0.
        var world = Win(4, "sky streak chest");
        world.LeaveUntil(UIManager.Ins.IsOpened<SkyStreakUI>);
        world.Run(2);
        // Nothing was tapped up to here, so the screen itself must have claimed the chest.
        Assert.True(Sky.IsClaimed(0));
        for (var seconds = 0; UIManager.Ins.IsOpened<SkyStreakUI>(); seconds++)
        {
            // Ends the test with a failure if a screen doesn't react to the back key, where the
            // loop would otherwise run forever.
            Assert.InRange(seconds, 0, 20);
            world.Keys.PressBack(); // leaves the prize, then the ladder
            world.Run(1);
        }
        world.LeaveUntil(Leaving.IsHomeFree);
    }

    /// <summary>A new event must explain itself after the win that opens it, or at the next start if the game was closed then.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public void ANewEventExplainsItselfAndThenRuns(bool isSky, bool isLeft)
    {
        // One win before the event's own level, so that the first win is the one that opens it.
        var level = isSky ? EventGame.Before<SkyStreakConfig>("sky-streak.json") : EventGame.Before<CardStreakConfig>("card-streak.json");
        string[] lessons = ["card streak lesson", "sky streak lesson"];
        var world = isLeft ? Leave() : Win(level, 1, lessons);
        world.Run(1);
        EventScreen screen = isSky ? UIManager.Ins.GetUI<SkyStreakUI>() : UIManager.Ins.GetUI<CardStreakUI>();
        world.LeaveUntil(() => screen.Active);
        world.Keys.PressBack(); // too early: nobody has read it yet
        world.Run(1);
        // The back key was pressed while the rules were still new, and must not have closed them.
        Assert.True(screen.Find<InfoPanel>()!.Active);
        world.LeaveUntil(Leaving.IsHomeFree);
        Assert.Equal((true, false), isSky ? (Sky.IsEventActive(), Sky.NeedShowTutorial) : (Cards.IsEventActive(), Cards.NeedShowTutorial));

        World Leave()
        {
            var game = Game(level);
            // Home may also show a new frame here, and one is earned below. The lesson then has to
            // come through although home has something else to show at the same start.
            HomeUI.Only = ["new frame", .. lessons];
            UserProfileManager.Ins.EarnFrame("Frame9");
            // The win opens the event, but the game restarts a day later without home having shown
            // its lesson.
            game.Play("W +1d R");
            return game.World;
        }
    }

    /// <summary>The first tap leads to the rules. It must not also open a bubble about what it hits, which would cover them.</summary>
    [Fact]
    public void ATapOnANewEventLeadsToItsRulesAlone()
    {
        var game = Game();
        game.World.Run(1);
        var screen = UIManager.Ins.OpenUI<CardStreakUI>();
        game.World.Run(.5f);
        // Later a tap on such a row opens a bubble, as WhoKnowsTheScreenNeedsNoSecondTap checks.
        // On the first visit the same tap may only bring up the rules.
        game.World.Pointer.Press(screen.All<CardStreakRow>().First(static row => row.IsReachable).WorldMiddle);
        game.World.Pointer.Release();
        game.World.Run(.5f);
        Assert.Equal((true, null), (screen.Find<InfoPanel>()!.Active, screen.Find<Bubble>()));
    }

    /// <summary>On a slow computer a tap fits into one frame. A tap on the cross must close the screen without showing its rules.</summary>
    [Fact]
    public void WhoLeavesANewEventAtOnceIsntFollowedByItsRules()
    {
        var game = Game();
        game.World.Run(1);
        var screen = UIManager.Ins.OpenUI<SkyStreakUI>();
        screen.Introduce();
        game.World.Run(.7f);
        // Finds the cross by its place. The origin is the middle of the screen and Y grows
        // upwards, so this is the upper right corner. Press and release follow each other without
        // a step in between, which puts the whole tap into one frame.
        game.World.Pointer.Press(screen.All<SlabButton>().First(static button => button.WorldPosition is { X: > 400, Y: > 700 }).WorldMiddle);
        game.World.Pointer.Release();
        game.World.Run(1);
        Assert.False(screen.Active);
        screen.Open();
        // The rules were on their way when the screen closed. They must not be left over and
        // appear as soon as it opens again.
        Assert.False(screen.Find<InfoPanel>()!.Active);
    }

    /// <summary>Rules that the player opens can be closed at once, unlike in <see cref="ANewEventExplainsItselfAndThenRuns"/>.</summary>
    [Fact]
    public void WhoKnowsTheScreenNeedsNoSecondTap()
    {
        var game = Game();
        game.World.Run(1);
        var screen = UIManager.Ins.OpenUI<CardStreakUI>(); // on the first visit the screen explains itself
        screen.CloseDirectly();
        var list = screen.Find<ScrollView>()!;
        // Leaves the list at its far end, so that it has to glide back on the next opening and the
        // tap below meets rows that move.
        list.Offset = list.Range;
        screen.Open();
        game.World.Run(.3f); // the list still glides back
        game.World.Tap(screen.All<CardStreakRow>().First(static row => row.IsReachable));
        game.World.Run(.5f);
        Assert.NotNull(screen.Find<Bubble>());

        // The button in the upper left corner opens the rules.
        game.World.Tap(screen.All<SlabButton>().First(static button => button.WorldPosition is { X: < -400, Y: > 700 }));
        game.World.Run(.1f); // the rules are still coming in
        var rules = screen.Find<InfoPanel>()!;
        Assert.True(rules.Active);
        // The place is kept because the first click closes the panel. The second one has to hit
        // the same spot, where the rows now lie open.
        var cross = rules.Frame.CloseButton.WorldMiddle;
        for (var click = 0; click < 2; click++) game.World.Tap(cross);
        game.World.Run(.3f);
        Assert.Equal((false, null), (rules.Active, screen.Find<Bubble>())); // the second click explains nothing behind them
    }

    [Fact]
    public void GivingUpTakesTheBalloonBackToItsFlagAndTheBeeToItsFirstCard()
    {
        var game = Game();
        game.Play(new string('W', 13));
        game.World.Run(1);
        GamePlayManager.Ins.EventStartGame();
        game.World.Run(8);
        GamePlayManager.Ins.Lose();
        game.World.Run(1);
        var screen = UIManager.Ins.GetUI<OutOfMoveUI>();
        for (var page = 0; page < 3; page++)
        {
            // Nothing may be lost before the last page has been confirmed. The card streak stands
            // at 4 after 13 wins because it goes no higher, and the balloon's box belongs to the
            // last page alone.
            Assert.Equal((13, 4, page == 2), (Sky.CurrentStreak, Cards.CurrentWinStreak, screen.Find<SkyStreakBox>()!.Active));
            SlabButton button = page == 0 ? screen.Find<PopupFrame>()!.CloseButton
                : screen.All<TextButton>().Single(button => button.Active && button.Label.Text == Texts.Get("GiveUp"));
            // The first page gets one tap, as tap starts at 2, and the others get three in a row.
            // The extra taps on one page must not confirm the next one unseen.
            for (var tap = page == 0 ? 2 : 0; tap < 3; tap++) game.World.Tap(button); // quick hands see each loss, too
            game.World.Run(1);
        }
        Assert.True(UIManager.Ins.IsOpened<LoseUI>());
        // The balloon falls from 13 to the checkpoint on rung 12. The card streak has no
        // checkpoints and starts again from 0.
        Assert.Equal((12, 0), (Sky.CurrentStreak, Cards.CurrentWinStreak));
    }

    [Fact]
    public void TheBalloonSinksAsNewDaysBegin()
    {
        var game = Game();
        // Nine days are more than the seven of a round, and the two wins make the old days wait
        // until the player continues.
        game.Play("WW +9d");
        // Called for its effect: asking counts as the first look, so the rules don't cover the
        // screen below.
        _ = Sky.IsFirstLook(); // its rules were read
        var screen = UIManager.Ins.OpenUI<SkyStreakUI>();
        game.World.Run(2);
        var balloon = screen.All<Image>().Single(static image => image is { Look: HotAirBalloon, Width: 348 });
        var places = new List<float> { balloon.WorldPosition.Y };
        screen.All<TextButton>().Single(static button => button.Label.Text == Texts.Get("Continue")).Click();
        for (var frame = 0; frame < 60; frame++)
        {
            game.World.Step(1 / 60f);
            places.Add(balloon.WorldPosition.Y);
        }
        Assert.InRange(places[0] - places[^1], 100, 500);
        // Y grows upwards, so a positive difference is a fall. In one second of 60 frames the
        // balloon has to come down by 100 to 500, but by no more than 30 in a frame. A jump to its
        // new place would fail here.
        Assert.All(places.Zip(places.Skip(1)), static step => Assert.InRange(step.First - step.Second, -5, 30));
    }

    [Fact]
    public void TheBalloonStaysInSightWhenTheWindowBecomesLower()
    {
        var game = Game();
        game.World.Fit(1080, 2400);
        var screen = UIManager.Ins.OpenUI<SkyStreakUI>();
        game.World.Run(3);
        game.World.Fit(1080, 1920);
        game.World.Run(.1f);
        var balloon = screen.All<Image>().Single(static image => image is { Look: HotAirBalloon, Width: 348 });
        // The lower window reaches 960 up and down from its middle. Within 700 the balloon keeps
        // clear of both edges.
        Assert.InRange(balloon.WorldPosition.Y, -700, 700);
    }

    [Fact]
    public void TheBalloonIsFlownByTheFaceThatThePlayerWears()
    {
        var game = Game();
        game.Play("W");
        var box = Home.Add(new SkyStreakBox());
        foreach (var (avatar, picture) in new[] { ("Avatar2", "fox"), ("Avatar3", "panda") })
        {
            UserProfileManager.Ins.Wear("", avatar, "", "");
            // Shows the win again after each change of face, since the box has to pick up the new
            // picture.
            box.ShowWin();
            var screen = UIManager.Ins.OpenUI<SkyStreakUI>();
            game.World.Run(2);
            // The balloon appears in three places: on home's button, in the box after a win and on
            // the event's own screen. Looks are compared by value, so a new HotAirBalloon with the
            // same picture counts as equal.
            Assert.All([Home.Find<SkyStreakButton>()!, box, screen],
                (Node place) => Assert.Contains(place.All<Image>(), image => image.Look == new HotAirBalloon(picture)));
            screen.CloseDirectly();
        }
    }

    [Theory]
    [InlineData(3, 3)]
    [InlineData(0, 2)]
    public void BehindTheNextChestStandsOneMoreButForTheLast(int missing, int stones)
    {
        var game = Game();
        // Chests are four rungs apart. With 3 missing the player has won 60 - 12 = 48 levels and
        // there are chests beyond the next one, while with 0 missing the balloon is at the top and
        // one stone fewer is shown.
        game.Play(new string('W', Sky.Milestones[^1].streakValue - missing * 4));
        var box = UIManager.Ins.GetUI<HomeUI>().Add(new SkyStreakBox());
        box.ShowWin();
        game.World.Run(2);
        Assert.Equal(stones, box.All<SkyStreakStop>().Count(static stop => stop.Active));
    }

    [Fact]
    public void AWonLevelCountsOnceAndShowsBelowItsPrize()
    {
        // One level further than in the lesson tests, so the card streak is already open when this
        // level is won.
        var game = Game(EventGame.Before<CardStreakConfig>("card-streak.json") + 1);
        game.World.Run(1);
        GamePlayManager.Ins.EventStartGame();
        game.World.Run(8);
        GamePlayManager.Ins.WinCheat();
        // The win is counted as soon as the level ends, before WinUI has had time to appear. The
        // same check at the end shows that the popup doesn't count it again.
        Assert.Equal(new CardStreakView(1, 1, 0), Cards.Now);
        game.World.Run(5);
        var box = UIManager.Ins.GetUI<WinUI>().Find<CardStreakBox>()!;
        Assert.True(box.Active);
        // Only a label that hangs directly on the box shows the present multiplier. The parent is
        // checked because the cards inside may carry the same text.
        Assert.Contains(box.All<Label>(), label => label.Text == "x3" && label.Parent == box);
        Assert.Equal(new CardStreakView(1, 1, 0), Cards.Now);
    }

    [Fact]
    public void TheBeeGoesOnFromWhereTheWinBeforeHasLedIt()
    {
        var game = Game(EventGame.Before<CardStreakConfig>("card-streak.json") + 1);
        game.World.Run(1);
        game.Play("WWW");
        var box = UIManager.Ins.OpenUI<WinUI>().Find<CardStreakBox>()!;
        box.ShowWin();
        game.World.Run(.3f);
        // The third win is being shown, so the box begins with x5, where the second win had led,
        // and reaches x10 only when the bee has moved.
        Assert.Contains(box.All<Label>(), label => label.Text == "x5" && label.Parent == box);
        game.World.Run(2);
        Assert.Contains(box.All<Label>(), label => label.Text == "x10" && label.Parent == box);
        Assert.Equal("Passed Passed Passed Current Ahead", string.Join(' ', box.All<StreakCard>().Select(static card => ((MultiplierCard)card.Look!).Shown)));
    }

    [Fact]
    public void WhoClosesTheGameAfterAWinFindsThePrizesWhenItsDaysAreOver()
    {
        var game = Game();
        HomeUI.Only = ["prize of the card streak"];
        // Four wins earn 1 + 3 + 5 + 10 = 19 points, enough for the prizes at 5 and 10. Then the
        // days run out and the game starts again before home has shown either of them.
        game.Play("WWWW +4d R");
        UIManager.Ins.GetUI<HomeUI>().StartGameFlowHomeUISequence();
        game.World.Run(2);
        game.TapThrough();
        game.World.Run(2);
        Assert.Equal((100, 1), (Paid.By("zelto_streak"), BoosterManager.Ins.GetBooster(BoosterType.Undo)!.Amount));
        // The 4 points left over are gone with the old days, and the next round is already
        // running.
        Assert.Equal((new CardStreakView(0, 0, 0), true), (Cards.Now, Cards.IsEventActive()));
    }

    [Fact]
    public void ScreensThatAreOpenSeeTheirDaysEnd()
    {
        var game = Game();
        game.Play("WWWW");
        // With all card prizes claimed, nothing holds up that event's new days. The sky streak's
        // chest on rung 4 is left waiting on purpose, so its old days stay until the player
        // continues.
        while (Cards.ClaimRewardLogic() != null) { }
        var (cards, sky) = (UIManager.Ins.OpenUI<CardStreakUI>(), UIManager.Ins.OpenUI<SkyStreakUI>());
        game.World.Run(1);
        // There is no restart here, so both open screens have to notice by themselves that the day
        // has changed.
        game.Play("+1d");
        game.World.Run(2);
        Assert.Contains(cards.All<Label>(), static label => label.Text == "0/5");
        Assert.True(sky.All<TextButton>().Last().Active); // this button leads to the next round
    }

    /// <summary>The ladder must be marked up to the last win, and light must fall on the next chest.</summary>
    [Theory]
    [InlineData(0, "4")]
    [InlineData(5, "8")]
    [InlineData(13, "16")]
    [InlineData(60, "60")]
    public void TheLadderIsClimbedAsFarAsThePlayerHasWon(int wins, string next)
    {
        var game = Game();
        game.Play(new string('W', wins));
        var rungs = UIManager.Ins.OpenUI<SkyStreakUI>().All<SkyStreakRung>().ToList();
        // Each rung knows how many of its own steps are marked. Together they must give exactly
        // the number of wins.
        Assert.Equal(wins, rungs.Sum(static rung => rung.All<Image>().Select(static image => image.Look).OfType<RopeLadder>().Single().Reached));
        // Only one chest may be lit. At 60 wins there is none above, so the light stays on the
        // last.
        var lit = Assert.Single(rungs, static rung => rung.All<Image>().Any(static image => image is { Active: true, Look: RaysLook }));
        Assert.Equal(next, lit.Stone.Find<Label>()!.Text);
    }

    [Theory]
    [InlineData(3, 0, "SkyStreak_Ahead")]
    [InlineData(4, 0, "SkyStreak_Reward")]
    [InlineData(59, 14, "SkyStreak_Last")]
    [InlineData(60, 14, "CardStreak_Claimed")]
    public void ARungSaysWhatItStillHolds(int wins, int rung, string key)
    {
        var game = Game();
        Sky.IsFirstLook();
        game.Play(new string('W', wins));
        var screen = UIManager.Ins.OpenUI<SkyStreakUI>();
        game.World.Run(1);
        // Claims the chest while the screen is open, so the stone has to look up its state at the
        // click and not when it was built.
        if (wins == 60) Sky.ClaimMilestoneLogic(rung);
        var stone = screen.All<SkyStreakRung>().Single(row => row.Stone.Find<Label>()!.Text == $"{Sky.Milestones[rung].streakValue}").Stone;
        stone.Click();
        Assert.Equal(Texts.Get(key), screen.Find<Bubble>()!.Label.Text);
    }

    [Fact]
    public void WhatTheHighestChestInSightHoldsIsSeenInFull()
    {
        // Made without SetNumbers, unlike the other tests, so the bubble has to fit the rewards of
        // the game's own numbers.
        var world = new EventGame(EventGame.AllOpen, "2026-03-02 10:00").World;
        Sky.IsFirstLook();
        var screen = UIManager.Ins.OpenUI<SkyStreakUI>();
        world.Run(2);
        // The highest chest that can be tapped leaves the least room above it for a bubble.
        world.Tap(screen.All<SkyStreakRung>().Where(static rung => rung.Chest.IsReachable).MaxBy(static rung => rung.WorldPosition.Y)!.Chest);
        world.Run(1);
        var bubble = screen.Find<RewardBubble>()!;
        // The middle has to stay half the bubble's height away from both edges, so that no part of
        // it is cut off.
        Assert.InRange(bubble.WorldMiddle.Y, -World.Height / 2 + bubble.Height / 2, World.Height / 2 - bubble.Height / 2);
    }

    /// <summary>Home shows the end of the old days after a win. Leaving that screen must count as having seen it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheNextDaysBeginWhenThePlayerGoesOn(bool leaves)
    {
        var game = Game();
        HomeUI.Only = ["end of the sky streak"];
        // The fifth win passes the chest on rung 4, whose 200 coins are unclaimed when the days
        // end.
        game.Play("WWWWW +1d R");
        game.World.Run(1);
        Home.RewardAnimationSequence();
        game.World.LeaveUntil(UIManager.Ins.IsOpened<SkyStreakUI>);
        game.World.Run(1);
        var goOn = UIManager.Ins.GetUI<SkyStreakUI>().All<TextButton>().Last(button => button.Active);
        // The back key and the button are two ways out of the old days, and everything below must
        // hold for both.
        if (leaves) game.World.Keys.PressBack();
        else game.World.Tap(goOn);
        game.World.Run(.1f);
        Assert.True(goOn.Active, "the old days stay in sight until their prize covers them");
        game.World.Run(3);
        Assert.Equal(200, Paid.By("propeller_streak")); // pays the chest that still waited
        // Leaves the prize. Only then may the new days show, with no rung, no chest and nothing
        // that blocks home.
        game.World.Keys.PressBack();
        game.World.Run(3);
        Assert.Equal((false, 0, 0), (Sky.WaitingForRecycle, Sky.HighestStreak, Sky.GetRewardWaitingCount()));
        Assert.Equal("", Leaving.InTheWay());
    }
}
