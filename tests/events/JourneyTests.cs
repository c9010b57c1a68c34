/*
 * Follows a player along a road of levels, on which gifts wait and new places become the
 * background at home. Game fixes the table of stages at each start. Its "W" moves the player on
 * and its "C" claims what the last win led to, while other tests claim through JourneyManager or
 * by taps on the map. Tests then compare the home place, the claims, the map and the saved keys,
 * often after a restart. Some tests go beyond the table, where the road continues, or put damaged
 * and outdated values into the save.
 */
namespace Marrowick.Tests;

public class JourneyTests
{
    static JourneyManager Journey => JourneyManager.Ins;

    /// <summary>Starts a game. In its steps "C" claims the gift that the last win has led to.</summary>
    static EventGame Game(int level = 0) => new(level, "2026-03-02 10:00", SetNumbers, ('C', Claim));

    /// <summary>Sets the places and gifts of the road: a new place every thirty levels, and one or two gifts on the way to it.</summary>
    internal static void SetNumbers()
    {
        // A row without rewards is a place, here at 0, 30, 60 and 90; the others are gifts on the
        // way to the next place. Many expected levels and texts below follow from these rows.
        Reward undo = new(RewardType.Booster1, 1), magnet = new(RewardType.Booster2, 1);
        (int, List<Reward>)[] rows =
        [
            (0, []), (14, [undo, magnet]), (20, [magnet]), (30, []), (40, [new(RewardType.Coin, 150)]), (50, [undo]),
            (60, []), (70, [new(RewardType.Coin, 200)]), (80, [magnet]), (90, []), (100, [undo]), (110, [new(RewardType.Coin, 200)]),
        ];
        Journey.Config.journeyDataBaseList =
            [.. rows.Select(static row => new JourneyDataBase { levelRequirement = row.Item1, rewards = row.Item2 })];
    }

    static void Claim()
    {
        // Arrived is null when the last win led to nothing, or its gift is claimed already, so a
        // surplus "C" does nothing.
        if (Journey.Arrived is { } stage) Journey.ClaimReward(stage);
    }

    static int Undos => BoosterManager.Ins.GetBooster(BoosterType.Undo)!.Amount;

    /// <summary>
    /// The type's name is also the key of the place's text, as the map test below uses it.
    /// </summary>
    static string Home => Journey.CurrentGameBackground.GetType().Name;

    [Fact]
    public void EachGiftIsPaidOnceAndANewPlaceBecomesHome()
    {
        // The gift at 14 holds one undo, so three claims around a restart may add just one. At
        // level 29 nothing has arrived, although the gift at 20 was left behind: only the last win
        // counts. The 30th win brings the new place.
        var game = Game();
        var undos = Undos;
        game.Play(new string('W', 14) + " CC R C");
        Assert.Equal(undos + 1, Undos);
        game.Play(new string('W', 15));
        Assert.Equal(("MarketPlace", null), (Home, Journey.Arrived));
        game.Play("W C R");
        Assert.Equal(("HarbourPlace", null), (Home, Journey.Arrived));
        Journey.SetUsingBackground(Journey.Stages.First());
        game.Play("R");
        Assert.Equal("MarketPlace", Home);
        Journey.SetUsingBackground(Journey.Stages.First(stage => stage.Place is WinterPlace));
        Assert.Equal("MarketPlace", Home); // not reached yet
    }

    [Fact]
    public void AWinLeadsToTheNewPlaceAndTheMapBackToTheOldOne()
    {
        // Thirty-three wins lead from level 7 to 40, past the place at 30, without any claim. The
        // step after the win must therefore still bring that place home.
        var game = Game(7);
        var world = game.World;
        world.Run(1);
        game.Play(new string('W', 33));
        UIManager.Ins.GetUI<HomeUI>().Show(HomeSteps.AfterWin.Where(step => step.Name == "journey"));
        world.Run(5);
        Assert.Equal("HarbourPlace", Home);
        world.Run(1);
        world.Tap(UIManager.Ins.GetUI<ChangeGameBGUI>());
        world.Run(3);
        Assert.True(UIManager.Ins.IsAlone(UIManager.Ins.GetUI<HomeUI>()));

        MarketManager.Ins.ChangeTab(TabPage.Journey);
        world.Run(2);
        var map = UIManager.Ins.GetUI<JourneyUI>();
        // The road begins at the far end of the list, so this scrolls back to the first place.
        map.Find<ScrollView>()!.Offset = map.Find<ScrollView>()!.Range;
        world.Run(.1f);
        // At level 40 HarbourPlace is in use and WinterPlace is locked, so Single finds just the
        // button of MarketPlace.
        world.Tap(map.All<TextButton>().Single(button => button.Label.Text == Texts.Get("Journey_Use")));
        world.Run(3);
        Assert.Equal(("MarketPlace", TabPage.Home), (Home, HomeTab.Ins.Current));
    }

    [Fact]
    public void WhatLiesAheadOnTheMapAnswersATap()
    {
        // The first gift is at 14, so at level 7 whichever gift is tapped still lies ahead.
        var world = Game(7).World;
        world.Run(1);
        MarketManager.Ins.ChangeTab(TabPage.Journey);
        world.Run(2);
        world.Tap(UIManager.Ins.GetUI<JourneyUI>().All<JourneyGift>().MinBy(static gift => gift.WorldMiddle.Length())!); // the one in sight
        Assert.Equal(Texts.Get("Pass_Locked"), world.Find<Toast>()!.Find<Label>()!.Text);
    }

    /// <summary>Gifts can also be claimed beside the road. Places and gifts that lie ahead must say so.</summary>
    [Fact]
    public void EachPartOfTheMapTellsWhatThePlayerHasThere()
    {
        var game = Game();
        // The place at 30 is reached but not claimed, so MarketPlace stays in use and is marked as
        // done, while HarbourPlace offers its button. Gifts ahead, as at 40, show only level and
        // content.
        game.Play(new string('W', 33));
        var legs = Journey.Legs.Take(3).Select(leg => game.World.Root.Add(new JourneyContainer(leg, 33))).ToList();
        var (claim, market) = (Texts.Get("Claim"), $"{Texts.Get("MarketPlace")} {Texts.Get("LevelsFromTo", 1, 30)}");
        Assert.Equal(
        [
            $"14 x1 x1 {claim} 20 x1 {claim} {market} done",
            $"40 150 50 x1 {Texts.Get("HarbourPlace")} {Texts.Get("LevelsFromTo", 31, 60)} {Texts.Get("Journey_Use")}",
            $"70 200 80 x1 {Texts.Get("WinterPlace")} {Texts.Get("LevelsFromTo", 61, 90)} locked",
        ], legs.Select(Shown));
        game.World.Run(.1f);
        game.World.Tap(legs[2].All<Image>().Single(static view => view.Look is FramedView));
        Assert.Equal(Texts.Get("Pass_Locked"), game.World.Find<Toast>()!.Find<Label>()!.Text);
        // All three legs are added at the same spot, and the later ones would take the tap meant
        // for the first.
        foreach (var above in legs.Skip(1)) above.SetActive(false);
        game.World.Tap(legs[0].Find<JourneyGift>()!.Find<TextButton>()!);
        Assert.Equal($"14 x1 x1 done 20 x1 {claim} {market} done", Shown(legs[0]));
        Assert.NotEmpty(HighCanvas.Ins.Flights.Children);

        // Texts come in the order of the tree, gifts before their place. Parts without a text or a
        // known picture give "" and are dropped.
        static string Shown(Node leg) => string.Join(' ', leg.All<Node>().Select(static part => part switch
        {
            Label label => label.Text,
            Image { Look: DoneSeal } => "done",
            Image { Look: PadlockIcon } => "locked",
            _ => "",
        }).Where(static text => text != ""));
    }

    /// <summary>The map is shown for about a second before the prize, and a key press spares even that.</summary>
    [Theory]
    [InlineData(false, 1.2f)]
    [InlineData(true, .5f)]
    public void TheMapShowsWhatAWinHasReachedAndThenThePrize(bool isQuick, float seconds)
    {
        var game = Game();
        game.World.Run(1);
        game.Play(new string('W', 14));
        JourneyUI.ShowArrival();
        game.World.Run(.4f);
        Assert.Equal((true, false), (UIManager.Ins.IsOpened<JourneyUI>(), UIManager.Ins.IsOpened<PrizeUI>()));
        if (isQuick) game.World.Keys.PressEnter();
        // The time that has already run is taken off, so that seconds counts from the call of
        // ShowArrival.
        game.World.Run(seconds - .4f);
        Assert.True(UIManager.Ins.IsOpened<PrizeUI>());
    }

    /// <summary>Each country lies over the one above it, whose edge it hides.</summary>
    [Fact]
    public void CountriesLieInOrderHoweverFarTheMapLeaps()
    {
        var world = Game(150).World;
        var map = UIManager.Ins.OpenUI<JourneyUI>();
        world.Run(2);
        var list = map.Find<ScrollView>()!;
        // Leaps from one end to the other and back change the visible countries at once, which
        // small scroll steps wouldn't do.
        foreach (var offset in new[] { 0, list.Range, 0 })
        {
            list.Offset = offset;
            world.Run(.1f);
            // The images come in the order of the tree, so falling heights mean that the countries
            // are stacked in order. At least two are needed, or the comparison would hold without
            // proving anything.
            var heights = map.All<Image>().Where(image => image.Look is MapLand).Select(land => land.Position.Y).ToList();
            Assert.True(heights.Count > 1 && heights.SequenceEqual(heights.OrderDescending()),
                $"at {offset} the countries begin at {string.Join(", ", heights)}");
        }
    }

    [Fact]
    public void WhoLeavesAfterTheWinFindsTheNewPlaceAtTheNextStart()
    {
        var game = Game();
        // Set before "R", since EventGame begins with no home steps but carries this list over to
        // the new start. With it, home catches up on the arrival that no "C" has claimed.
        HomeUI.Only = ["journey"];
        game.Play(new string('W', 30) + " R");
        game.World.Run(5);
        Assert.Equal("HarbourPlace", Home);
    }

    /// <summary>All gifts that were missed on the way must still wait, and each place must end where the next one begins.</summary>
    [Fact]
    public void TheRoadNeverEnds()
    {
        var game = Game();
        LevelManager.Ins.IndexLevel = 500;
        GameSave.Ins.SaveIndexLevel();
        game.Play("R");
        // Stages has no end, so it must be cut off before ToList.
        var stages = Journey.Stages.TakeWhile(stage => stage.LevelRequirement < 1000).ToList();
        // The first pair is left out because its gap is 14 levels, from 0 to 14.
        Assert.All(stages.Zip(stages.Skip(1)).Skip(1), pair => Assert.InRange(pair.Second.LevelRequirement - pair.First.LevelRequirement, 5, 10));
        Assert.Equal(JourneyManager.Places, stages.Select(stage => stage.Place).OfType<Scenery>().Distinct());
        // Places come round again beyond the table, yet only one stage may count as home.
        Assert.Single(stages, Journey.IsHome);
        var reached = stages.Where(JourneyManager.IsReached).ToList();
        Assert.Equal(500, reached[^1].LevelRequirement);
        // These checks do the claiming themselves, so they must run before the next line, which
        // expects null for a second claim. The start of the road has nothing to claim and is
        // skipped.
        Assert.All(reached.Skip(1), stage => Assert.NotNull(Journey.ClaimReward(stage)));
        Assert.All(reached, stage => Assert.Null(Journey.ClaimReward(stage)));
    }

    [Fact]
    public void EachWonLevelIsAStepOnTheRoad()
    {
        // Called for its effect: it starts the world and sets the stages that the legs are made
        // of.
        Game();
        foreach (var leg in Journey.Legs.Take(8))
        {
            var way = Enumerable.Range(leg.Place.LevelRequirement, leg.Next - leg.Place.LevelRequirement).Select(levels => JourneyRoad.Walked(leg, levels).Share).ToList();
            // Sorted and without duplicates it must be the same list, so each level lies farther
            // along than the one before. For the first leg these are levels 0 to 29, as 30 belongs
            // to the next.
            Assert.Equal(way.Distinct().Order(), way);
            Assert.InRange(way[^1], 0, 1);
            for (var gift = 0; gift < leg.Gifts.Count; gift++) // who has come to a gift stands at its stone
                Assert.InRange(Vector2.Distance(JourneyRoad.StoneOf(leg, gift), JourneyRoad.Walked(leg, leg.Gifts[gift].LevelRequirement).Place), 0, 5);
        }
    }

    [Fact]
    public void KeysOfEarlierVersionsAreTakenAlongAndGone()
    {
        var game = Game(33);
        // A player who first meets the road at level 33 starts it at 30, and the table is counted
        // from there: its 14 becomes 44, its 20 becomes 50.
        Assert.Equal(30, Journey.Stages.First().LevelRequirement);
        foreach (var key in (string[])["JourneyClaimed44", "JourneyUsingBG59"]) CloudSaveManager.Ins.SaveData(key, true);
        // Spaces, a word and empty entries must not spoil the list. The 44 from the old key is
        // merged in, and the result is sorted.
        CloudSaveManager.Ins.SaveData("JourneyClaimedLevels", "5, 49,x,,");
        // Without this key the place has to come from the old one, whose 59 becomes the stage at
        // 60. In the same way the saved 49 counts for the gift at 50.
        CloudSaveManager.Ins.RemoveKey("JourneyActiveBG");
        game.Play("R");
        Assert.Equal("5,44,49", CloudSaveManager.Ins.LoadData<string>("JourneyClaimedLevels"));
        var claimed = Journey.Stages.TakeWhile(stage => stage.LevelRequirement < 100).Where(Journey.IsClaimed);
        Assert.Equal([30, 44, 50], claimed.Select(stage => stage.LevelRequirement));
        Assert.Equal(60, CloudSaveManager.Ins.LoadData<int>("JourneyActiveBG"));
        Assert.False(CloudSaveManager.Ins.HasKey("JourneyClaimed44") || CloudSaveManager.Ins.HasKey("JourneyUsingBG59"));
    }

    /// <summary>The game must start at once with such a saved level, and show some place at home.</summary>
    [Theory]
    [InlineData("JourneyActiveBG")]
    [InlineData("BaseLevelActiveJourney")]
    public void ALevelThatNobodyCanHaveReachedHoldsNobodyUp(string key)
    {
        // Adding to the largest int would overflow, and building the road stage by stage up to it
        // would take far too long. Take keeps the check itself finite.
        var game = Game(33);
        CloudSaveManager.Ins.SaveData(key, int.MaxValue);
        game.Play("R");
        Assert.Single(Journey.Stages.Take(20), Journey.IsHome);
    }

    [Fact]
    public void TheNumbersHaveNoMistake()
    {
        // Reads the game's own files, which SetNumbers replaces or changes in other tests. Mistake
        // returns null when it finds nothing, and the defaults in code must pass as well.
        Assert.Null(Content.Read<JourneyConfig>("events/journey.json").Mistake());
        Assert.Null(new JourneyConfig().Mistake());
        Assert.Null(Content.Read<DailyLoginDataBase>("events/daily-login.json").Mistake());
    }
}
