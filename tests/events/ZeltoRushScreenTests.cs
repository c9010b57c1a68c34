/*
 * Plays the rush through its user interface in a simulated world and checks which screens open,
 * what they show and what ZeltoRushManager holds afterwards. Tests build an EventGame, nearly
 * always by Start, which also gets the tutorial out of the way. Play moves the game on with
 * letters for wins and restarts and with jumps of the clock, while World.Run lets seconds pass for
 * screens that are open. Races are mostly started directly by Rush.OpenState. The order of
 * playing, running and tapping is therefore part of each case: a clock jump before or after a run
 * meets the screen in a different state.
 */
namespace Marrowick.Tests;

/// <summary>Tests the screens of the rush with quick hands, from the invitation to the chest.</summary>
public class ZeltoRushScreenTests
{
    static ZeltoRushManager Rush => ZeltoRushManager.Ins;
    static HomeUI Home => UIManager.Ins.GetUI<HomeUI>();

    /// <summary>
    /// Home is limited to the rush's lesson before the restart, the second of running lets it
    /// appear, and TapThrough finishes it. Tests that need home to show something else set
    /// HomeUI.Only again after this call.
    /// </summary>
    static EventGame Start()
    {
        var game = new EventGame(EventGame.AllOpen, "2026-03-02 10:00", ZeltoRushTests.SetNumbers);
        HomeUI.Only = ["rush lesson"];
        game.Play("R");
        game.World.Run(1);
        game.TapThrough();
        return game;
    }

    /// <summary>
    /// Looks every half second and fails after about 30 seconds, so a screen that never opens can't
    /// hang the test. The last half second gives the opened screen time before the caller taps it.
    /// </summary>
    static void Until<T>(World world) where T : UICanvas
    {
        for (var i = 0; !UIManager.Ins.IsOpened<T>(); i++)
        {
            Assert.InRange(i, 0, 60);
            world.Run(.5f);
        }
        world.Run(.5f);
    }

    /// <summary>Taps the button with this text three times at once.</summary>
    static void Tap<T>(World world, string textKey) where T : UICanvas, new()
    {
        // The button is looked up once, so all three taps hit the same one, even if the first tap
        // closes its screen or changes its text. First throws if no active button shows the text.
        var button = UIManager.Ins.GetUI<T>().All<TextButton>().First(button => button.Active && button.Label.Text == Texts.Get(textKey));
        for (var i = 0; i < 3; i++) world.Tap(button);
    }

    /// <summary>
    /// All buttons are tapped three times at once, yet stage 1 must pay its 100 coins once. They
    /// are booked by the claim in the race, so the claim in PrizeUI must add nothing.
    /// </summary>
    [Fact]
    public void TheRaceLeadsFromStageToStage()
    {
        var game = Start();
        var world = game.World;
        Assert.False(Rush.NeedShowTutorial);
        world.Tap(Home.Find<ZeltoRushButton>()!);
        Until<PopupZeltoRushUI>(world);
        Tap<PopupZeltoRushUI>(world, "StartButton");
        world.Run(4);
        Assert.True(Rush.IsRacing && UIManager.Ins.IsOpened<ZeltoRushUI>());
        game.Play("WW"); // while the player looks at the race
        world.Run(4);
        var coins = CurrencyManager.Ins.Coin;
        Tap<ZeltoRushUI>(world, "Claim");
        Assert.Equal(coins + 100, CurrencyManager.Ins.Coin);
        world.Run(2);
        Tap<PrizeUI>(world, "Claim");
        Until<PopupZeltoRushUI>(world);
        Assert.Equal((2, coins + 100), (Rush.Stage, CurrencyManager.Ins.Coin));
        Assert.Single(UIManager.Ins.GetUI<PopupZeltoRushUI>().All<Image>(), static image => image.Look is DoneSeal);
        game.TapThrough();
    }

    /// <summary>
    /// Stage 1 takes two wins, so the cart stands at the start, then halfway, and after the second
    /// win at RaceTrack.Stand, not at the goal line itself.
    /// </summary>
    [Fact]
    public void EachWinDrivesTheCartOnAndTheLastOneOverTheLine()
    {
        var game = Start();
        Rush.OpenState();
        var race = UIManager.Ins.OpenUI<ZeltoRushUI>();
        List<float> noses = [];
        foreach (var win in (string[])["", "W", "W"])
        {
            game.Play(win);
            game.World.Run(5);
            // Positions count from the middle of the screen and the track's marks from its left
            // edge, hence the added half width.
            noses.Add(race.All<RushLane>().Single(static lane => lane.Racer == Rush.Player).Find<RollingCart>()!.Position.X + World.Width / 2);
        }
        Assert.Equal([RaceTrack.Start, (RaceTrack.Start + RaceTrack.Goal) / 2, RaceTrack.Stand], noses);
    }

    /// <summary>A won race must open after the win that decides it, or at the next start.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("R")]
    public void AWonRaceOpensByItselfAtHomeAndTheOthersDroop(string then)
    {
        var game = Start();
        HomeUI.Only = ["chest of the rush"];
        Rush.OpenState();
        game.Play("W");
        Home.RewardAnimationSequence();
        game.World.Run(1);
        // One win of two decides nothing, so home must leave the race closed.
        Assert.False(UIManager.Ins.IsOpened<ZeltoRushUI>());
        game.Play("W " + then);
        // After "R" the sequence isn't called, because the start alone must open the race.
        if (then == "") Home.RewardAnimationSequence();
        game.World.Run(6);
        var race = UIManager.Ins.GetUI<ZeltoRushUI>();
        Assert.Equal((true, Rush.Racers.Count), (race.Active, race.All<Image>().Count(static image => image.Look is RaceCart { Sad: true })));
        Tap<ZeltoRushUI>(game.World, "Claim");
        Assert.False(Rush.HasResult);
    }

    [Fact]
    public void TheLastStageBringsAFrameBeforeTheNextRace()
    {
        var game = Start();
        for (var stage = 1; stage <= 3; stage++)
        {
            // Claims only the chests of stages 1 and 2, so that the third is left for the button
            // on the screen. Four wins are enough for any of the stages, which take 2, 3 and 4,
            // and wins beyond that don't count.
            if (stage > 1) Rush.ClaimReward();
            Rush.OpenState();
            game.Play("WWWW");
        }
        UIManager.Ins.OpenUI<ZeltoRushUI>();
        game.World.Run(4);
        Tap<ZeltoRushUI>(game.World, "Claim");
        Assert.NotEmpty(UserProfileManager.Ins.NewFrames);
        // The new frame must have been shown by the time the invitation opens, so the list is
        // empty then.
        game.World.LeaveUntil(UIManager.Ins.IsOpened<PopupZeltoRushUI>);
        Assert.Empty(UserProfileManager.Ins.NewFrames);
        Assert.Equal(3, UIManager.Ins.GetUI<PopupZeltoRushUI>().All<Image>().Count(static image => image.Look is DoneSeal)); // also on the last stage
    }

    /// <summary>The race or all its days may end at any moment, and there must always be a way on.</summary>
    [Theory]
    [InlineData("+3h", 0f, 1)]
    [InlineData("+3h", 2.5f, 1)]
    [InlineData("+5d", .1f, 0)]
    [InlineData("+5d", 2.5f, 0)]
    [InlineData("W +5d", 1f, 0)]
    [InlineData("W +5d", 6f, 0)]
    public void WhateverEndsWhileThePlayerLooks(string then, float after, int isJoined)
    {
        var game = Start();
        var world = game.World;
        Rush.OpenState();
        game.Play("W");
        ZeltoRushUI.OpenFirstTime();
        world.Run(after);
        game.Play(then);
        world.Run(6);
        Assert.True(Rush.HasResult);
        world.Keys.PressBack();
        game.World.LeaveUntil(UIManager.Ins.IsOpened<PopupZeltoRushUI>);
        // A first race lasts 100 minutes at most, so three hours end it but not the rush of three
        // days, and the player stays joined. Five days end both, and even a won stage 1 leads to
        // stage 1 of a new rush that the player hasn't joined.
        Assert.Equal((1, isJoined == 1, false), (Rush.Stage, Rush.Data.EventStart, Rush.HasResult));
        game.TapThrough();
    }

    /// <summary>
    /// The chest vanishes once just after the race has opened and once when it has been open for
    /// five seconds. Both times the screen must close without a tap.
    /// </summary>
    [Theory]
    [InlineData(.1f)]
    [InlineData(5)]
    public void AChestThatAnotherDeviceHasTakenKeepsNobodyAtTheFinish(float after)
    {
        var game = Start();
        Rush.OpenState();
        game.Play("WW");
        var race = UIManager.Ins.OpenUI<ZeltoRushUI>();
        game.World.Run(after);
        // This saved state holds no race at all, as if the chest had been claimed elsewhere.
        CloudSaveManager.Ins.SaveData("KEY_JSON_DATA_ZELTO_RUSH", JsonText.Write(new DataZeltoRush { HasSeenInfo = true }));
        CloudSaveManager.Ins.ApplySyncedDataToRuntime();
        game.World.Run(1);
        Assert.False(race.Active);
    }

    /// <summary>The sound of a loss must come once, and a player who comes back to the lost race must be able to go on at once.</summary>
    [Fact]
    public void ALossIsHeardOnce()
    {
        var game = Start();
        var heard = 0;
        game.World.Get<SoundBoard>().Played += (name, _) => heard += name == AudioControler.ZeltoRushLose ? 1 : 0;
        Rush.OpenState();
        game.Play("W +3h");
        for (var i = 0; i < 2; i++)
        {
            var race = UIManager.Ins.OpenUI<ZeltoRushUI>();
            // The first visit has six seconds to play the loss to its end. The second has only
            // half a second, and "Continue" must be there already.
            game.World.Run(i == 0 ? 6 : .5f);
            Assert.Contains(race.All<TextButton>(), static button => button.Active && button.Label.Text == Texts.Get("Continue"));
            race.CloseDirectly();
            Assert.Equal(1, heard);
        }
    }

    /// <summary>Home shows a lost race after a win. A player with quick hands must not have to wait for its end.</summary>
    [Fact]
    public void WhoLeavesALostRaceByItsCrossCanBeginTheNextOne()
    {
        var game = Start();
        HomeUI.Only = ["lost race of the rush"];
        Rush.OpenState();
        // The last win comes after the race is lost, so it doesn't count there, but it gives home
        // a reason to run its sequence.
        game.Play("W +3h W");
        Home.RewardAnimationSequence();
        Until<ZeltoRushUI>(game.World);
        var race = UIManager.Ins.GetUI<ZeltoRushUI>();
        // The cross is found by its coral face. Single fails if another active button on the
        // screen has the same hue.
        game.World.Tap(race.All<SlabButton>().Single(static button => button is { Active: true, Face.Look: Slab { Hue: var hue } } && hue == Hue.Coral));
        game.World.Run(2);
        Assert.Equal((false, true), (race.Active, Rush.CanStart));
    }

    [Fact]
    public void WhatSlidesOutBesideTheButtonLeadsToTheRaceAsWell()
    {
        var world = Start().World;
        Rush.OpenState();
        var button = Home.Find<ZeltoRushButton>()!;
        button.ShowWin();
        world.Run(1);
        Assert.Contains(button.All<Label>(), static label => label is { Active: true, Text: "1" }); // the player leads, because nobody has won yet
        // The tap lands 220 units left of the button's middle, on the part that has slid out.
        world.Tap(button.WorldMiddle - new Vector2(220, 0));
        world.Run(.5f);
        Assert.True(UIManager.Ins.IsOpened<ZeltoRushUI>());
    }

    /// <summary>The rules must count as seen then, or home would still invite to a race that runs already.</summary>
    [Fact]
    public void WhoComesBeforeHomeHasExplainedItGetsTheRulesThere()
    {
        // Start would already have shown the rules, so the game is built without it.
        var game = new EventGame(EventGame.AllOpen, "2026-03-02 10:00");
        game.World.Run(1);
        game.World.Tap(Home.Find<ZeltoRushButton>()!);
        game.World.Run(5);
        Assert.True(UIManager.Ins.GetUI<PopupZeltoRushUI>().Find<InfoPanel>()!.Active);
        // Checked while the rules are still open: opening them is enough, closing them isn't
        // needed.
        Assert.False(Rush.NeedShowTutorial);
        Assert.Null(UIManager.Ins.GetUI<PopupZeltoRushUI>().Find<RewardBubble>());
        game.World.Keys.PressBack();
        game.World.Run(.5f);
        Assert.NotNull(UIManager.Ins.GetUI<PopupZeltoRushUI>().Find<RewardBubble>());
    }

    /// <summary>A designer may put many rewards into a chest, and all of them must be in sight.</summary>
    [Fact]
    public void ARichChestShowsAllThatItHolds()
    {
        var game = Start();
        var kinds = Enum.GetValues<RewardType>().Where(static type => type != RewardType.None).Take(7);
        Rush.Config.Stages[2].Rewards = [.. kinds.Select(static type => new Reward(type, 1800))];
        var invitation = UIManager.Ins.OpenUI<PopupZeltoRushUI>(); // opens the greatest chest by itself
        game.World.Run(1);
        AssertInSight(invitation);
        invitation.CloseDirectly();
        // Two and three wins take the first two chests. The last pass only starts stage 3, where
        // the claim finds no won race, so the screen opens on a running race for the rich chest.
        foreach (var wins in (string[])["WW", "WWW", ""])
        {
            Rush.OpenState();
            game.Play(wins);
            Rush.ClaimReward();
        }
        var race = UIManager.Ins.OpenUI<ZeltoRushUI>();
        game.World.Run(1);
        AssertInSight(race);

        void AssertInSight(Node screen)
        {
            var slots = screen.Find<RewardBubble>()!.All<RewardSlot>().ToList();
            Assert.Equal(7, slots.Count);
            // The distance from the middle plus half the slot's width is its outermost edge, which
            // checks left and right at once: a slot 100 wide at -200 reaches 250.
            Assert.All(slots, static slot => Assert.InRange(MathF.Abs(slot.WorldMiddle.X) + slot.Width / 2, 0, World.Width / 2));
        }
    }
}
