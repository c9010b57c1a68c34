/*
 * Checks the feature buttons on home: which of them show, where they stand, what their signs say,
 * and how a gain flies and sounds. Each test drives a headless world by running its clock and
 * tapping, then reads the managers and screens. Those are reached through static Ins properties,
 * so the app must be started before a test touches them. Several waits last 1.1 seconds, just
 * longer than the second between two updates of home.
 */
namespace Marrowick.Tests;

public class HomeButtonTests
{
    readonly World m_World = World.Headless();

    /// <summary>
    /// xUnit makes a new instance for each case, so each one begins with its own world at home.
    /// Tests that need another level start the app again or use an EventGame.
    /// </summary>
    public HomeButtonTests() => App.StartAtHome(m_World, 9);

    [Fact]
    public void WhatMayBeOpenedNextIsMadeOneByOneWhileThePlayerRests()
    {
        m_World.Run(.1f);
        var screens = UIManager.Ins.canvasParentTF.Children;
        // Each round lasts one second, .2 and then .8. A new screen may be made in the first part,
        // but two at once would fail, as they could make a frame late.
        for (var second = 0; second < 4; second++)
        {
            var before = screens.Count;
            m_World.Run(.2f);
            Assert.InRange(screens.Count - before, 0, 1);
            m_World.Run(.8f);
        }
        Assert.Equal(5, screens.OfType<MarketPage>().Count());
        Assert.IsType<HomeUI>(UIManager.Ins.GetTopUI());
    }

    /// <summary>
    /// Adds one more HomeButtons to home, with the given buttons in the first column and none in
    /// the second.
    /// </summary>
    static void Show(params FeatureButton[] column) => UIManager.Ins.GetUI<HomeUI>().Add(new HomeButtons(column, []));

    [Fact]
    public void OnlyTheNextLockedFeatureShowsAndSaysWhenItOpens()
    {
        // The app was started with 9, where a button for 10 counts as open. Of the two locked ones
        // 12 is nearer than 20, so 12 shows and 20 stays hidden, although 20 stands before it in
        // the column.
        SomeFeature open = new(new StarIcon(), 10), later = new(new StarIcon(), 20), next = new(new StarIcon(), 12);
        var broken = new SomeFeature(new StarIcon(), EventConfig.Never + 1);
        Show(open, later, next);
        // It gets a column of its own, where no nearer locked button could be the reason that it
        // is hidden.
        Show(broken);
        m_World.Run(.1f);
        Assert.Equal((true, false, true, false), (open.Active, later.Active, next.Active, broken.Active));
        string? said = null;
        EventManager.AddListener<OnNotice>(notice => said = notice.Content);
        // Both are tapped, but the locked one is not entered. It sends a notice instead, which
        // must name the 12.
        foreach (var button in (SomeFeature[])[open, next]) m_World.Tap(button);
        Assert.Equal((1, 0), (open.Entered, next.Entered));
        Assert.Contains("12", said);
    }

    /// <summary>A button must not come a second late, as it pushes the others down before the player's eyes.</summary>
    [Fact]
    public void HomeShowsAtOnceWhatAWinHasOpened()
    {
        var game = new EventGame(8, "2026-12-28 09:00");
        game.World.Run(1);
        var buttons = game.World.Find<HomeButtons>()!;
        // One round for each number from 9 up to the one before AllOpen, so each feature that
        // opens on the way is met right after the win that opens it.
        Assert.All(Enumerable.Range(9, EventGame.AllOpen - 9), _ =>
        {
            game.Play("W");
            // Refresh is called by hand, and the names are taken before any time passes. The 1.1
            // seconds after it include home's own update, which must find nothing to change.
            buttons.Refresh();
            var first = Shown();
            game.World.Run(1.1f);
            Assert.Equal(first, Shown());
        });

        string Shown() => string.Join(' ', buttons.All<FeatureButton>().Where(static button => button.ActiveSelf).Select(static button => button.GetType().Name));
    }

    [Fact]
    public void ButtonsComeAndGoByThemselvesAndOneThatFailsLeavesTheOthers()
    {
        // The lambda below reads this variable at each update, so setting it later makes the
        // button appear. Null means that the button has nothing to show and stays hidden.
        FeatureSign? sign = null;
        var first = new SomeFeature(new StarIcon()) { Now = () => sign };
        var broken = new SomeFeature(new StarIcon()) { Now = () => throw new Exception("no") };
        var last = new SomeFeature(new StarIcon());
        // Takes the exception of the broken button, which is expected here.
        m_World.OnFault = _ => { };
        Show(first, broken, last);
        m_World.Run(.1f);
        // The place of the last button while no other shows. The first button must take exactly
        // this place later and push the last one down by more than a button's side; Y falls
        // downwards.
        var alone = last.Anchored;
        Assert.False(first.Active || broken.Active);
        sign = FeatureSign.Start;
        m_World.Run(1.1f);
        Assert.Equal((true, alone), (first.Active, first.Anchored));
        Assert.True(last.Anchored.Y < alone.Y - FeatureButton.Side);
    }

    /// <summary>Home updates its signs once a second. What was claimed right before must be gone from them as the screen closes.</summary>
    [Fact]
    public void WhatWasTakenOnAScreenWaitsNoLongerAsThatGoes()
    {
        m_World.Prefs.Set("SeasonPass_HasSeenTutorial", true);
        App.StartAtHome(m_World, 40);
        SeasonPassManager.Ins.AddResource(1);
        SeasonPassManager.Ins.Tiers[0].Free = [new(RewardType.Booster1, 1)]; // a pack would wait at another button
        var spins = MissionManager.Ins.Missions[(int)MissionType.CompletedluckySpin];
        // Fills the mission for spins up to its target, so that there is a mission to claim
        // further down.
        for (var spin = 0; spin < spins.Target; spin++) EventManager.Trigger(new OnCompleteLuckSpin());
        RunIntoTheNextSecond();
        var before = Signs();
        var screen = UIManager.Ins.OpenUI<SeasonPassUI>();
        RunIntoTheNextSecond();
        SeasonPassManager.Ins.ClaimReward(0, SeasonPassType.Free);
        foreach (var mission in MissionManager.Ins.Missions) mission.Claim();
        HourlyGiftManager.Claim();
        screen.Close(.2f);
        // A single frame after the call to Close. The next update by the clock is still most of a
        // second away, so signs that are right by now were renewed by the closing.
        m_World.Step(1 / 60f);
        var signs = Signs();
        RunIntoTheNextSecond();
        Assert.Equal(Signs(), signs);
        // Two labels fewer than before, and the pass shows its progress as "1/5" again.
        Assert.Equal((before.Count - 2, true), (signs.Count, signs.Contains("1/5")));

        // Stops .1 past a full second, right after an update. At 12.4 it runs 1.1 - .4 = .7
        // seconds and ends at 13.1.
        void RunIntoTheNextSecond() => m_World.Run(1.1f - (float)(m_World.Clock.RealTime % 1));

        static List<string> Signs() => [.. UIManager.Ins.GetUI<HomeUI>().Buttons.All<Label>().Concat(HomeTab.Ins.All<Label>())
            .Where(static label => label.Active).Select(static label => label.Text)];
    }

    /// <summary>The wheel's tag, the fox who talks of the missions, and the coins beside the plus must answer like their buttons.</summary>
    [Fact]
    public void WhatBelongsToAButtonAnswersAsItDoes()
    {
        App.StartAtHome(m_World, EventGame.AllOpen);
        m_World.Run(2);
        var home = UIManager.Ins.GetUI<HomeUI>();
        // Each pair holds a part to tap and the screen that must open. The back key closes that
        // screen, so that the next tap meets home again.
        foreach (var (part, screen) in new (Rect, Type)[]
        {
            (home.Find<SpinButton>()!.Find<FeatureLabel>()!, typeof(SpinUI)),
            (home.Find<MarketStall>()!.Keeper, typeof(MissionUI)),
            (HighCanvas.Ins.CoinDisplay.Label, typeof(ShopUI)),
        })
        {
            m_World.Tap(part);
            m_World.Run(1);
            Assert.Equal(screen, UIManager.Ins.BackTopUI?.GetType());
            m_World.Keys.PressBack();
            m_World.Run(1);
        }
    }

    /// <summary>The gain comes in on the side with room, in both reading directions, and shows eight pictures at most.</summary>
    [Theory]
    [InlineData("en", 1)]
    [InlineData("ar", -1)]
    public void WhatAWinHasEarnedHopsInFromBesideItsButton(string language, int inwards)
    {
        m_World.Run(.1f);
        m_World.Get<Language>().Code = language;
        var home = UIManager.Ins.GetUI<HomeUI>();
        var button = new SomeFeature(new StarIcon());
        Show(button);
        m_World.Run(.1f);
        button.Earn(20);
        m_World.Run(.3f);
        // The label tells the whole gain of 20, while the pictures stop at 8.
        var gain = home.Find<Gain>()!;
        Assert.Equal(("+20", 8), (gain.Find<Label>()!.Text, gain.All<Image>().Count()));
        // The factor turns the distance positive for both directions. With "ar" a part 150 to the
        // left of the button gives -150 * -1 = 150, which must lie between a button's side and
        // 400.
        Assert.All(gain.Children, part => Assert.InRange((part.WorldPosition.X - button.WorldPosition.X) * inwards, FeatureButton.Side, 400));
        m_World.Run(1.5f);
        Assert.Null(home.Find<Gain>());
    }

    /// <summary>A player with quick hands may be on another screen by then, and must hear nothing of it there.</summary>
    [Theory]
    [InlineData(false, 3, 10)]
    [InlineData(true, 0, 0)]
    public void WhatAWinHasEarnedIsHeardOnlyWhereItIsSeen(bool goesOn, int pieces, int stars)
    {
        m_World.Run(.1f);
        var button = new SomeFeature(new StarIcon());
        Show(button);
        m_World.Run(.1f);
        var heard = new List<string>();
        m_World.Get<SoundBoard>().Played += (name, _) => heard.Add(name);
        // Three pieces give three sounds at the button, and the ten stars give ten at the album.
        // If another screen opens before any time has passed, both counts must stay 0.
        button.Earn(3);
        HomeTab.Ins.FlyToAlbum(new StarIcon(), Vector2.Zero, 10, AudioControler.DropCard);
        if (goesOn) UIManager.Ins.OpenUI<UserProfile>();
        m_World.Run(2);
        Assert.Equal((pieces, stars),
            (heard.Count(static name => name == AudioControler.StreakObjectTouch), heard.Count(static name => name == AudioControler.DropCard)));
    }
}
