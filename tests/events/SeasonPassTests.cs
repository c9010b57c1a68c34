namespace Marrowick.Tests;

public class SeasonPassTests
{
    static SeasonPassManager Pass => SeasonPassManager.Ins;

    /// <summary>
    /// Starts a game. In its steps "T" has seen the lesson, "H" and "S" win a hard and a super hard level, "P" buys the pass, "C" claims
    /// all prizes in turn, "G" goes on to the next season, and "D" has seen its start.
    /// </summary>
    static EventGame Game() => new(EventGame.AllOpen, "2026-03-11 10:00Z", SetNumbers,
        ('T', SeasonPassManager.MarkTutorialSeen), ('H', () => Win(TypeLevel.Hard)), ('S', () => Win(TypeLevel.SupperHard)),
        ('P', () => IAPManager.Ins.Effects[SeasonPassManager.Product]()), ('C', ClaimAll),
        ('G', () => Pass.OnContinueNextEvent()), ('D', () => Pass.DismissNewSeasonStartPresentation()));

    /// <summary>Sets the coins of the month that a level earns, the steps up to 150 of them, and the box behind the last one.</summary>
    internal static void SetNumbers()
    {
        List<SeasonPassTierConfig> steps =
        [
            Step(0, new(RewardType.Coin, 100), new(RewardType.Coin, 500)),
            Step(3, new(RewardType.Collection_Pack_WildCard, 1), new(RewardType.Booster3, 1)),
            Step(8, new(RewardType.Booster1, 1), new(RewardType.Coin, 300)),
            Step(14, new(RewardType.Collection_Pack_WildCard, 1), new(RewardType.Collection_Pack_Silver, 1)),
            Step(20, new(RewardType.UnlimitedLives, 1800), new(RewardType.Booster2, 1)),
            .. Enumerable.Range(3, 13).Select(static i => Step(10 * i, new(RewardType.Coin, 100), new(RewardType.Booster1, 1))),
        ];
        foreach (var config in Pass.Months)
        {
            (config.ResourcePerNormalLevel, config.ResourcePerHardLevel, config.ResourcePerSuperHardLevel) = (1, 3, 5);
            (config.resourceCountToConvertToCoin, config.coinPerResource, config.maxCoinInBonusBox) = (10, 10, 6000);
            config.Tiers = steps;
        }

        static SeasonPassTierConfig Step(int coins, Reward free, Reward premium) =>
            new() { requiredResource = coins, Free = [free], Premium = [premium] };
    }

    static void Win(TypeLevel type) => EventManager.Trigger(new OnCompleteLevel(3) { Type = type });

    static void ClaimAll()
    {
        for (var tier = 0; tier < Pass.Tiers.Count; tier++)
            foreach (var track in Enum.GetValues<SeasonPassType>()) Pass.ClaimReward(tier, track);
    }

    /// <summary>Coins of the month, number of steps with a prize to claim, and days left. "!" means that an old season waits.</summary>
    static string Shown => $"{Pass.CurrentResource} {Pass.GetRewardWaitingCount()} "
        + $"{Pass.GetRemainingTime().TotalDays:0.##}{(Pass.WaitingForRecycle ? "!" : "")}";

    [Theory]
    [InlineData("W", "0 1 20.58")] // the first win opens the pass and earns nothing yet
    [InlineData("W T WWHS", "10 3 20.58")]
    [InlineData("W +21d R T W", "1 1 29.58")] // the player isn't told of the end of a pass that they don't know
    [InlineData("T WWHS C R W C", "11 0 20.58")]
    [InlineData("T WWHS C R P", "10 2 20.58")] // the first prize of the bought pass is claimed at once
    [InlineData("T WWHS +21d WW R W", "10 3 29.58!")] // the season is over: nothing counts, and the prizes stay
    [InlineData("T WWHS +21d R +70d R G D W", "1 1 20.58")] // months that nobody saw
    [InlineData("T WWHS +21d R G WW", "0 1 29.58")] // the new season shows itself after a win, and counts then
    [InlineData("T WWHS +21d R G W D WW", "2 1 29.58")]
    [InlineData("T WWHS +21d R G P WW", "2 1 29.58")] // a bought pass counts at once
    [InlineData("T WWHS +900d R -900d R G D W", "11 3 20.58")] // the clock stood ahead for a while
    [InlineData("T WWHS +900d R G D W -900d R W", "11 0 20.58")] // each season stands as it was left
    [InlineData("T WWHS +21d R G D WW -21d R W +21d R", "2 1 29.58")]
    public void DaysOfASeason(string days, string shown)
    {
        Game().Play(days);
        Assert.Equal(shown, Shown);
    }

    [Theory]
    [InlineData("T P WWHS +90d R -90d R W")]
    [InlineData("T P WWHS -90d R +90d R W")]
    [InlineData("T P WWHS W +21d R G D W -21d R G")]
    [InlineData("T P WWHS -90d R R W -25d R +115d R")]
    [InlineData("T +21d R G W D P WWHS -25d R +25d R W")]
    public void AStartWithAWrongClockCostsNoPass(string days)
    {
        Game().Play(days);
        Assert.Equal((11, true, false), (Pass.CurrentResource, Pass.HasPremiumPass, Pass.WaitingForRecycle));
        Assert.True(UserProfileManager.Owns(UserProfileManager.ZeltoPassFameName));
    }

    /// <summary>An ended season must keep its month, coins and steps. A season that lies ahead of the clock gets today's month.</summary>
    [Theory]
    [InlineData("T WWHS +21d R -9000d R +9000d R", true)]
    [InlineData("T W +60d R G +31d R G -91d R", false)]
    public void MonthsOutlastAWrongClock(string days, bool isOver)
    {
        Game().Play(days);
        Assert.Equal((3, isOver), (Pass.Month, Pass.WaitingForRecycle));
    }

    /// <summary>The pass's frame and hearts are gone, which the player must be told unless they have bought the new one already.</summary>
    [Theory]
    [InlineData("T WWHS +21d R G", false)]
    [InlineData("T P WWHS +21d R G", true)]
    [InlineData("T P C +21d R G R", true)]
    [InlineData("T P +21d R G P", false)]
    [InlineData("T P +21d R G D +31d R G", false)]
    public void TheNextSeasonTellsWhoHadThePassThatItHasEnded(string days, bool isTold)
    {
        Game().Play(days);
        Assert.Equal(isTold, Pass.HasLostPass);
    }

    /// <summary>A season that was entered on its last evening must be announced as over in the next month, not as new.</summary>
    [Fact]
    public void ASeasonThatIsOverNoLongerPresentsItself()
    {
        Game().Play("T WWHS +21d R G +31d W");
        Assert.Equal((true, false, false), (Pass.WaitingForRecycle, Pass.HasWinSinceRecycleClaim, Pass.AwaitingNewSeasonStartPresentation));
    }

    [Fact]
    public void CoinsThatNobodySawFlyComeWithThoseOfTheNextWin()
    {
        Game().Play("T WW");
        Assert.Equal((2, 2), (Pass.CurrentResource, Pass.ResourceWaitingForAnimation));
    }

    /// <summary>Behind the last step only the box takes coins, and it belongs to the paid pass.</summary>
    [Theory]
    [InlineData("W", 0)]
    [InlineData("P W", 1)]
    public void CoinsBehindTheLastStepFlyIfTheyCount(string days, int flying)
    {
        var game = Game();
        game.Play("T");
        Pass.AddResource(Pass.GetMaxTierResource());
        game.Play(days);
        Assert.Equal(flying, Pass.ResourceWaitingForAnimation);
    }

    [Fact]
    public void ItOpensWithItsLevel()
    {
        var game = new EventGame(EventGame.Before<SeasonPassDataConfig>("season-pass.json"), "2026-03-11 10:00");
        Assert.Equal((false, 0), (Pass.IsFeatureUnlocked(), Pass.GetRewardWaitingCount()));
        Assert.False(CloudSaveManager.Ins.HasKey("SeasonPass_EventStartTime"));
        game.Play("W");
        Assert.True(Pass.IsFeatureUnlocked());
        Assert.Equal("2026-03-01T00:00:00.0000000Z", CloudSaveManager.Ins.LoadData<string>("SeasonPass_EventStartTime"));
    }

    [Fact]
    public void ASeasonThatEndsPaysOnceAllThatWasWonInIt()
    {
        var game = Game();
        game.Play("T P");
        Pass.AddResource(20);
        game.Play("+21d R");
        for (var step = 0; step < 40; step++) // saved by a version with more steps
            CloudSaveManager.Ins.SaveData($"SeasonPass_Claimed_{step}_Free", step >= Pass.Tiers.Count);
        var (coins, packs) = (CurrencyManager.Ins.Coin, CollectionManager.Ins.GetPendingPackCount(CollectionPackType.Silver));
        var waiting = Pass.GetAggregatedUnclaimedRewards();
        Assert.Equal(waiting, Pass.OnContinueNextEvent());
        Assert.Equal(2, CollectionManager.Ins.GetPendingPackCount(CollectionPackType.WildCard));
        Assert.Equal(packs + 1, CollectionManager.Ins.GetPendingPackCount(CollectionPackType.Silver));
        Assert.Equal((coins + 100 + 300, 5, false), (CurrencyManager.Ins.Coin, CurrencyManager.Ins.MaxHearts, Pass.HasPremiumPass));
        Assert.Equal((0, false), (Pass.OnContinueNextEvent().Count, CloudSaveManager.Ins.LoadData<bool>("SeasonPass_Claimed_39_Free")));
        game.Play("R C");
        Assert.Equal(coins + 100 + 300 + 100, CurrencyManager.Ins.Coin);
    }

    /// <summary>March has more steps than April, and another device goes on to April while the player looks at the steps here.</summary>
    [Fact]
    public void ASeasonKeepsTheStepsOfItsMonthUntilItsPrizesAreTaken()
    {
        var game = Game();
        (Pass.Months[2], Pass.Months[3]) = (Month(30, 40, 50), Month(7));
        game.Play("T WWHS P");
        UIManager.Ins.OpenUI<SeasonPassUI>();
        game.Play("+21d");
        Pass.RefreshEventIfExpired();
        Assert.Equal((true, 3), (Pass.WaitingForRecycle, Pass.Tiers.Count));
        Assert.Equal([new Reward(RewardType.Coin, 30 + 40 + 40 + 50 + 50)], Pass.OnContinueNextEvent());
        Assert.Equal((1, 1, 0), (Pass.Tiers.Count, Pass.GetRewardWaitingCount(), Pass.CurrentResource));
        EventManager.Trigger(new OnCloudNews());
        game.World.Run(2);
        Assert.False(UIManager.Ins.IsOpened<SeasonPassUI>());
        Assert.Equal([new Reward(RewardType.Coin, 7)], Pass.ClaimReward(0, SeasonPassType.Free));
        Assert.Null(Pass.ClaimReward(1, SeasonPassType.Free)); // a step that only March has
    }

    /// <summary>Returns a ladder whose steps pay these coins on both tracks, with one step for each coin of the month.</summary>
    static SeasonPassDataConfig Month(params int[] coins) => new()
    {
        LevelUnlock = 23,
        Tiers = [.. coins.Select((amount, i) =>
            new SeasonPassTierConfig { requiredResource = i, Free = [new(RewardType.Coin, amount)], Premium = [new(RewardType.Coin, amount)] })],
    };

    [Fact]
    public void CoinsOfTheMonthOutlastAVersionWithFewerSteps()
    {
        var game = Game();
        game.Play("T WWHS");
        var above = Pass.Tiers[2..];
        Pass.Tiers.RemoveRange(2, above.Count);
        Pass.Load();
        game.Play("W");
        Assert.Equal(Pass.Tiers[^1].requiredResource, Pass.CurrentResource);
        Pass.Tiers.AddRange(above);
        game.Play("W");
        Assert.Equal(11, Pass.CurrentResource);
    }

    [Theory]
    [InlineData(false, 1000, 150, 0, 0)]
    [InlineData(true, 150, 150, 0, 0)]
    [InlineData(true, 173, 150, 200, 3)]
    [InlineData(true, 9999, 150, 6000, 0)]
    public void WhatIsWonBehindTheLastStepBecomesCoinsOfThePass(bool hasPass, int won, int resource, int coins, int pending)
    {
        var game = Game();
        if (hasPass) game.Play("P");
        Pass.AddResource(won - 5);
        game.Play("T S R");
        Assert.Equal((resource, coins, pending), (Pass.CurrentResource, Pass.BonusBoxCoin, Pass.BonusBoxPendingResource));
        var purse = CurrencyManager.Ins.Coin;
        game.Play("C +21d R");
        var steps = CurrencyManager.Ins.Coin;
        game.Play("G");
        Assert.Equal(coins, CurrencyManager.Ins.Coin - steps);
        Assert.True(steps > purse);
    }

    /// <summary>The steps show the coins since the last step. Behind the last one they count for the box of the paid pass.</summary>
    [Theory]
    [InlineData("T", 0, "0/3")]
    [InlineData("T", 5, "2/5")]
    [InlineData("T", 170, "10/10")]
    [InlineData("T P", 150, "10/10")]
    [InlineData("T P", 153, "3/10")]
    public void TheStepsTellHowFarItIsToTheNextOne(string days, int coins, string told)
    {
        Game().Play(days);
        Pass.AddResource(coins);
        Pass.SeenResource = Pass.CurrentResource;
        Assert.Contains(UIManager.Ins.OpenUI<SeasonPassUI>().All<Label>(), label => label.Text == told);
    }

    /// <summary>Saved are more coins than the last step needs, a month that began late, and one by another country's clock.</summary>
    [Theory]
    [InlineData("SeasonPass_CurrentResource", 173, "150 200 20.58")]
    [InlineData("SeasonPass_EventStartTime", "2026-03-11T08:00:00.0000000Z", "0 0 20.58")]
    [InlineData("SeasonPass_EventStartTime", "2026-03-01T00:00:00.0000000+07:00", "0 0 20.58")]
    public void WhatOtherVersionsSavedIsSetRight(string key, object saved, string shown)
    {
        var game = Game();
        game.Play("T P");
        CloudSaveManager.Ins.SaveData(key, saved);
        game.Play("R R");
        Assert.Equal(shown, $"{Pass.CurrentResource} {Pass.BonusBoxCoin} {Pass.GetRemainingTime().TotalDays:0.##}");
    }

    [Fact]
    public void HomeEndsASeasonAndShowsTheNextOneAfterAWin()
    {
        var game = Game();
        HomeUI.Only = ["end of a season", "new season"];
        game.Play("T WWHS +21d R");
        game.World.Run(4);
        var coins = CurrencyManager.Ins.Coin;
        Assert.True(UIManager.Ins.IsOpened<SeasonPassEndUI>());
        var goOn = UIManager.Ins.GetUI<SeasonPassEndUI>().All<TextButton>().Last();
        game.World.Tap(goOn);
        game.World.Tap(goOn);
        game.World.Run(3);
        Assert.Equal((coins + 100, false), (CurrencyManager.Ins.Coin, Pass.WaitingForRecycle));
        Assert.Contains(UIManager.Ins.GetUI<PrizeUI>().All<RewardSlot>(), slot => slot.Label.Text == "100");
        game.TapThrough(); // the packs among its prizes are opened at once
        game.Play("W");
        UIManager.Ins.GetUI<HomeUI>().RewardAnimationSequence();
        game.World.Run(2);
        game.World.Tap(UIManager.Ins.GetUI<SeasonPassStartUI>().All<TextButton>().Last());
        game.World.Run(2);
        Assert.True(UIManager.Ins.IsOpened<SeasonPassUI>());
        game.Play("W");
        Assert.Equal(1, Pass.CurrentResource);
    }

    /// <summary>Wins earn nothing until the new season has come, so it must come although much else is shown after weeks away.</summary>
    [Fact]
    public void TheNewSeasonComesWithTheWinAfterWhichItWasPromised()
    {
        var game = Game();
        FakeLeadeboardManager.Ins.AddScore(200);
        ZeltoRushManager.Ins.OpenState();
        game.Play("T WWHS +21d R G W");
        UserProfileManager.Ins.EarnFrame("Frame9");
        CollectionManager.Ins.TakePacks([new Reward(RewardType.Collection_Pack_Bronze, 1)]);
        VisualGamePlayManager.Ins.NewBackCard = VisualGamePlayManager.Ins.ListBackCardData[1];
        HomeUI.Only = ["new frame", "album", "new card back", "new season", "end of the sky streak", "end of the week", "lost race of the rush"];
        UIManager.Ins.GetUI<HomeUI>().RewardAnimationSequence();
        game.World.Run(2);
        game.TapThrough();
        game.Play("W");
        Assert.Equal(1, Pass.CurrentResource);
    }

    /// <summary>
    /// Every other month, new albums come on the same day as a new season of the pass. Their three screens must not delay the pass.
    /// </summary>
    [Fact]
    public void WhoHasTakenAllIsInTheNextSeasonBeforeTheFirstWin()
    {
        var game = Game();
        HomeUI.Only = ["album", "end of a season"];
        game.Play("T WWHS C A +21d R");
        Assert.True(Pass.WaitingForRecycle);
        game.World.Run(2);
        game.TapThrough();
        game.Play("W");
        Assert.Equal(1, Pass.CurrentResource);
    }

    /// <summary>
    /// The window may stay open for weeks. The end of the season must be shown once, after the first win, even if that win brings a wild
    /// card that waits. A player who leaves it is in the next season, where only later wins count.
    /// </summary>
    [Theory]
    [InlineData("W")]
    [InlineData("WWHS")]
    public void WhoNeverClosesTheGameHearsOnceThatTheSeasonIsOver(string won)
    {
        var game = Game();
        HomeUI.Only = ["new frame", "end of a season"];
        game.Play($"T {won} +21d");
        List<int> ends = [];
        for (var win = 1; win <= 3; win++)
        {
            game.Play("W");
            if (win == 1) UserProfileManager.Ins.EarnFrame("Frame9");
            UIManager.Ins.GetUI<HomeUI>().RewardAnimationSequence();
            game.World.Run(6); // missions of the day before pay first
            if (UIManager.Ins.IsOpened<NewFrameUI>())
            {
                game.World.Keys.PressBack();
                game.World.Run(4);
            }
            if (UIManager.Ins.IsOpened<SeasonPassEndUI>()) ends.Add(win);
            game.TapThrough();
        }
        Assert.Equal([1], ends);
        Assert.False(Pass.WaitingForRecycle);
    }

    [Fact]
    public void ASeasonThatEndsBeforeThePlayersEyesShowsItsEndHoweverLateThatIsTaken()
    {
        var game = Game();
        game.Play("T WWHS");
        UIManager.Ins.OpenUI<SeasonPassUI>();
        UIManager.Ins.OpenUI<SeasonPassPopupUI>();
        game.Play("+21d");
        game.World.Run(4);
        Assert.Equal((true, false, false),
            (UIManager.Ins.IsOpened<SeasonPassEndUI>(), UIManager.Ins.IsOpened<SeasonPassPopupUI>(), UIManager.Ins.IsOpened<SeasonPassUI>()));
        game.Play("+90d R");
        Assert.Equal((3, true), (Pass.Month, Pass.WaitingForRecycle));
    }

    [Fact]
    public void AScreenThatWasMadeAheadShowsTheMonthInWhichItOpens()
    {
        var game = Game();
        game.Play("T");
        UIManager.Ins.GetUI<SeasonPassUI>();
        game.Play("+30d");
        game.World.Run(2);
        game.Play("G");
        Assert.Contains(UIManager.Ins.OpenUI<SeasonPassUI>().All<Label>(), label => label.Text == Texts.Get(PassMonth.Of(4).Name));
    }

    /// <summary>The player may be led there by home, or tap the button before.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheFirstVisitLeadsToItsFirstPrizeAndThenToTheRules(bool fromHome)
    {
        var game = Game();
        game.World.Run(1);
        var home = UIManager.Ins.GetUI<HomeUI>();
        if (fromHome)
        {
            HomeUI.Only = ["way to the season pass"];
            home.RewardAnimationSequence();
            game.World.Run(2);
            game.World.Tap(home.PlayButton);
            game.World.Run(1);
        }
        game.World.Tap(home.Find<SeasonPassButton>()!);
        game.World.Run(.3f);
        game.World.Tap(default(Vector2)); // too early to skip anything
        game.World.Run(1.7f);
        var pass = UIManager.Ins.GetUI<SeasonPassUI>();
        Assert.Contains(pass.All<Label>(), static label => label.Text == $"0/{Pass.Tiers[1].requiredResource}");
        game.World.Tap(pass.All<SeasonPassContainer>().ElementAt(2));
        Assert.False(Pass.IsClaimed(0, SeasonPassType.Free));
        game.World.Tap(pass.Find<SeasonPassContainer>()!);
        Assert.True(Pass.IsClaimed(0, SeasonPassType.Free));
        game.World.Tap(pass.Find<SeasonPassContainer>()!); // a double click
        game.World.Run(2);
        Assert.True(UIManager.Ins.IsOpened<SpotlightUI>());
        game.World.Tap(default(Vector2));
        game.World.Run(1);
        Assert.True(pass.Find<InfoPanel>()!.Active);
        game.Play("W");
        Assert.Equal(1, Pass.CurrentResource);
    }

    [Fact]
    public void WhoBuysItHearsThatItIsActiveAndOnePackOpensWithoutAChest()
    {
        var game = Game();
        game.Play("T");
        Pass.AddResource(150);
        IAPManager.Ins.InitializeIAP();
        game.World.Run(1);
        var screen = UIManager.Ins.OpenUI<SeasonPassUI>();
        game.World.Run(1);
        Assert.Equal(Pass.Tiers.Count + 1, Locks()); // one on each step, and one on the box
        game.World.Tap(screen.All<TextButton>().Last());
        game.World.Run(1);
        game.World.Tap(UIManager.Ins.GetUI<SeasonPassPopupUI>().Find<PriceButton>()!);
        game.World.Run(4);
        Assert.Equal(0, Locks());
        game.World.Tap(UIManager.Ins.GetUI<SeasonPassPremiumPurchaseDoneUI>().Find<TextButton>()!);
        game.World.Run(1);
        Assert.True(UIManager.Ins.IsOpened<PrizeUI>());
        game.TapThrough();
        Assert.True(Pass.IsClaimed(0, SeasonPassType.Premium));

        screen = UIManager.Ins.OpenUI<SeasonPassUI>();
        game.World.Run(4);
        var pack = screen.All<SeasonPassContainer>().Last(prize => prize.Prizes is [{ Type: RewardType.Collection_Pack_Silver }]);
        screen.Find<ScrollView>()!.ScrollTo(pack, 0);
        game.World.Run(.1f);
        game.World.Tap(pack);
        game.World.Run(.2f);
        Assert.Equal((true, false), (UIManager.Ins.IsOpened<CollectionPackOpenUI>(), UIManager.Ins.IsOpened<PrizeUI>()));

        int Locks() => screen.All<Image>().Count(static image => image is { Active: true, Look: PadlockIcon });
    }

    [Fact]
    public void GiftsThatWaitFurtherUpComeIntoSightOneAfterTheOther()
    {
        var game = Game();
        game.Play("T");
        Pass.AddResource(Pass.Tiers[15].requiredResource);
        Pass.SeenResource = Pass.CurrentResource;
        int[] left = [10, 2];
        for (var tier = 0; tier <= 15; tier++)
            if (!left.Contains(tier)) Pass.ClaimReward(tier, SeasonPassType.Free);
        var screen = UIManager.Ins.OpenUI<SeasonPassUI>();
        foreach (var tier in left)
        {
            game.World.Run(1.5f);
            game.World.Tap(screen.All<SeasonPassContainer>().First(prize => prize.Tier == tier));
            Assert.True(Pass.IsClaimed(tier, SeasonPassType.Free));
        }
    }

    [Fact]
    public void WhatWasTakenOnAnotherDeviceShowsOnTheOpenScreen()
    {
        var game = Game();
        game.Play("T WWHS");
        var prize = UIManager.Ins.OpenUI<SeasonPassUI>().Find<SeasonPassContainer>()!;
        Assert.True(prize.Find<TextButton>()!.Active);
        CloudSaveManager.Ins.SaveData("SeasonPass_Claimed_0_Free", true);
        CloudSaveManager.Ins.ApplySyncedDataToRuntime();
        Assert.False(prize.Find<TextButton>()!.Active);
    }

    [Fact]
    public void QuickHandsTakeAPrizeOnceAndLeaveNothingBehind()
    {
        var game = Game();
        game.Play("T WWHS");
        for (var visit = 0; visit < 2; visit++)
        {
            var screen = UIManager.Ins.OpenUI<SeasonPassUI>();
            game.World.Run(.5f); // while the list still glides to the current step
            screen.Find<ScrollView>()!.Offset = 0;
            for (var tap = 0; tap < 2; tap++) game.World.Tap(screen.Find<SeasonPassContainer>()!);
            Assert.Equal(visit > 0, screen.Find<Bubble>() != null); // only the second visit tells that this prize is claimed
            screen.BackKey();
            game.World.Run(3);
            Assert.False(UIManager.Ins.IsOpened<SeasonPassUI>() || GameManager.Ins.IsBlocked);
        }
        Assert.Equal(100, Paid.By("season_pass"));
        Assert.Equal($"{CurrencyManager.Ins.Coin}", HighCanvas.Ins.CoinDisplay.Label.Text);
    }

    [Fact]
    public void ThePassBringsHeartsAndItsFirstPrize()
    {
        Game().Play("P");
        Assert.Equal((1000, 8, 8), (CurrencyManager.Ins.Coin, CurrencyManager.Ins.Heart, CurrencyManager.Ins.MaxHearts));
    }
}
