/*
 * Plays purchases from the tap to the goods, and breaks them off in between. Start runs a game on
 * a save file, Buy taps and notes the answer, and Kill copies the save as a sudden end would leave
 * it, so that another Start can go on from there. All games of a test share one store, m_Store,
 * which holds orders across restarts as a real store does. Trouble chooses what the store does
 * wrong. Most tests then compare the player's goods, the answers or the reports with what was paid
 * for. The managers belong to the game started last, so look at one game before starting the next.
 */
namespace Marrowick.Tests;

/// <summary>Whatever happens to the store or the game, a player who pays must get what was sold, and get it once.</summary>
public sealed class PurchaseTests : IDisposable
{
    const string c_Pack = "marrowick.rarepack", c_Rescue = "marrowick.saveoffer";

    /// <summary>
    /// Outlives the games of a test, so an order left unconfirmed in one is delivered to the next.
    /// </summary>
    readonly CloudFile m_Store = new();
    readonly DirectoryInfo m_Folder = Directory.CreateTempSubdirectory("purchases");
    /// <summary>
    /// Holds what Start has opened. A test may have closed some of it already, so a save must bear
    /// being disposed twice.
    /// </summary>
    readonly List<Preferences> m_Opened = [];
    /// <summary>
    /// Collects the answers of all games in a test, in order. It isn't cleared by a restart.
    /// </summary>
    readonly List<PurchaseAnswer> m_Answers = [];
    /// <summary>
    /// Analytics and social reports go into the same list, which lets a test check their order
    /// against each other.
    /// </summary>
    readonly List<string> m_Reports = [];
    /// <summary>
    /// Numbers the saves, so that each new game or copy gets a file of its own.
    /// </summary>
    int m_Copies;

    public void Dispose()
    {
        m_Store.Dispose();
        m_Opened.ForEach(static save => save.Dispose()); // Windows deletes no open file
        m_Folder.Delete(recursive: true);
    }

    /// <summary>Starts the game on this save. The store answers while the game loads, or only afterwards.</summary>
    World Start(string save, Trouble trouble = Trouble.None, bool whileLoading = true, DateTime? now = null)
    {
        var world = World.Headless();
        if (now is { } time) world.Clock.Set(time);
        world.Watched = false;
        // The save must be in place before the game starts below, because loading reads it.
        m_Opened.Add(world.Prefs = Preferences.Open(save));
        world.Set(new Services(null, m_Store, null)
        {
            Trouble = trouble, IsDebugBuild = false, Analytics = new ReportTests.Analytics(m_Reports), Social = new ReportTests.Social(m_Reports),
        });
        App.StartAtHome(world, 20, () =>
        {
            FirebaseManager.Ins.Initialize(static () => { });
            // Connecting inside the loading callback lets orders arrive before home is ready.
            // Otherwise they arrive after the first frames.
            if (whileLoading) Connect(world);
        });
        world.Run(.1f);
        if (!whileLoading) Connect(world);
        return world;
    }

    static void Connect(World world)
    {
        // The run that follows gives the store time to answer and to deliver orders left from
        // earlier games.
        IAPManager.Ins.InitializeIAP();
        world.Run(.7f);
    }

    string NewSave() => Path.Combine(m_Folder.FullName, $"save{m_Copies++}");

    /// <summary>Returns a copy of the save, as the disk would hold it if the game were killed now.</summary>
    string Kill(string save)
    {
        // Nothing is closed or flushed first, so writes that haven't reached the disk are missing
        // from the copy. The log is copied as well, because it may hold the latest commits.
        var copy = NewSave();
        foreach (var end in new[] { "", "-wal" })
            if (File.Exists(save + end)) File.Copy(save + end, copy + end);
        return copy;
    }

    void Buy(World world, string product, PlaceBuyIAP place = PlaceBuyIAP.Shop)
    {
        // Posted, so that the purchase starts within a frame as a tap would. An answer that takes
        // longer than the second run here is added later.
        world.Post(() => IAPManager.Ins.Buy(product, "test", place, m_Answers.Add));
        world.Run(1);
    }

    /// <summary>Describes what the player has of everything that can be bought.</summary>
    static string Purse()
    {
        var (purse, store) = (CurrencyManager.Ins, IAPManager.Ins);
        // There are 6e8 ticks in a minute, so 3600 seconds give 60. Rounding hides the moments
        // that pass between two looks, and time already over counts as 0.
        var lives = Math.Round(Math.Max(0, purse.UnlimitedEndTicks - World.Current.Clock.UtcNow.Ticks) / 6e8);
        return $"{purse.Coin} coins, {string.Join('/', BoosterManager.Ins.Boosters.Select(booster => booster.Amount))} boosters, {lives} min, "
            + $"ads {!GameManager.RemoveAds}, {store.BoughtBasicPack}, {store.BoughtBeginnerPack}, "
            + $"pig {store.PiggyBankCoin}, mania {CoinManiaManager.Ins.HasPurchasedPass}";
    }

    /// <summary>All products run at the same time, because they mostly wait for the disk.</summary>
    [Fact]
    public void KilledAtAnyMomentEachProductPaysOnce() => Parallel.ForEach(IapDataConfig.Products, static product =>
    {
        // Products run in parallel, so each needs its own store, folder and list of answers.
        using var player = new PurchaseTests();
        player.BuyAndKill(product.ProductId);
    });

    void BuyAndKill(string product)
    {
        var save = NewSave();
        // The store never learns that the order was handled, so it delivers it again at later
        // starts. That is what could pay twice.
        var world = Start(save, Trouble.ConfirmationLost);
        // Without coins in it, the piggy bank would have little of its own to pay out.
        IAPManager.Ins.AddPiggyBank(2400);
        world.Run(.1f);
        var before = Purse();
        var paid = "";
        Services.Current.Store.PurchasePending += _ => paid = Kill(save); // killed before any of the payment is saved
        Buy(world, product);
        var after = Purse();
        // If the product changed nothing, the comparisons below would pass without proving
        // anything.
        Assert.True(before != after && m_Answers.Single().IsBought, $"{product} brings nothing");
        world.Prefs.Dispose();

        // The order matters: the starts without trouble confirm the purchase, after which nothing
        // is delivered again. The starts with lost confirmations must therefore come first.
        foreach (var trouble in new[] { Trouble.ConfirmationLost, Trouble.None })
            foreach (var whileLoading in new[] { true, false })
            {
                if (trouble != Trouble.None) ExpectAfterStart(Kill(paid)); // without trouble the store confirms the order for good
                // This save already holds the goods, so the order delivered again must add
                // nothing. Each start gets a fresh copy, as it changes the file it runs on.
                ExpectAfterStart(Kill(save));

                void ExpectAfterStart(string killed)
                {
                    using var prefs = Start(killed, trouble, whileLoading).Prefs;
                    Assert.True(after == Purse(), $"{product} brought {after}, then {Purse()}");
                }
            }
        // The last starts had no trouble, so the order must be confirmed by now.
        Assert.Empty(Pending());
    }

    /// <summary>
    /// The last value is how many times the first attempt pays in the end. A waiting purchase
    /// answers with a problem but still counts 1, and an order delivered twice counts 1 as well.
    /// </summary>
    [Theory]
    [InlineData(Trouble.PurchaseFails, "Purchase_PaymentDeclined", 0)]
    [InlineData(Trouble.Offline, "Purchase_NetworkError", 0)]
    [InlineData(Trouble.PurchaseWaits, "Purchase_Waits", 1)]
    [InlineData(Trouble.OrderTwice, "", 1)]
    [InlineData(Trouble.ConfirmationLost, "", 1)]
    public void TheNextPurchaseWorks(Trouble trouble, string problem, int paid)
    {
        var world = Start(NewSave());
        Services.Current.Trouble = trouble;
        Buy(world, c_Pack);
        Assert.Equal([problem], m_Answers.Select(answer => answer.Problem));
        Services.Current.Trouble = Trouble.None;
        Buy(world, c_Pack);
        // Long enough for a waiting payment to come through. It brings its goods but no further
        // answer, so the list below still has two.
        world.Run(61);
        Assert.Equal([problem, ""], m_Answers.Select(answer => answer.Problem));
        // The player starts with 500 coins. A declined first attempt leaves one pack to count, the
        // other cases two.
        Assert.Equal(500 + (paid + 1) * Goods.Coins(c_Pack), CurrencyManager.Ins.Coin);
    }

    [Theory]
    [InlineData(SeasonPassManager.Product, false)]
    [InlineData(SeasonPassManager.Product, true)]
    [InlineData(IAPManager.StarterPack, true)]
    [InlineData("marrowick.coins1", false)]
    public void WhatCanBeHadOnceIsSoldOnceWhileItWaitsForConsent(string product, bool startsAgain)
    {
        if (product == "marrowick.coins1" && !IapDataConfig.ActiveSaleFirstTimePuchase) return; // can be bought again then
        var save = NewSave();
        var world = Start(save, Trouble.PurchaseWaits);
        Buy(world, product);
        // After a restart the game must still know that the product waits, or it would sell it
        // again.
        if (startsAgain)
        {
            world.Prefs.Dispose();
            world = Start(save, Trouble.PurchaseWaits);
        }
        Buy(world, product);
        world.Run(61);
        // The second tap gets the same answer as the first, although it must not place an order.
        Assert.Equal(["Purchase_Waits", "Purchase_Waits"], m_Answers.Select(answer => answer.Problem));
        Assert.True(product switch
        {
            SeasonPassManager.Product => SeasonPassManager.Ins.HasPremiumPass,
            IAPManager.StarterPack => IAPManager.Ins.BoughtBasicPack,
            _ => CurrencyManager.Ins.Coin == 500 + Goods.Coins(product, isFirst: true),
        }, $"{CurrencyManager.Ins.Coin} coins");
        // The goods have come by now. One order in the store shows that the second tap was never
        // charged.
        Assert.Single(m_Store.ReadCollection("orders of "));
        Services.Current.Trouble = Trouble.None;
        Buy(world, product); // can be bought again, such as the pass of the next season
        Assert.Equal("", m_Answers[^1].Problem);
    }

    /// <summary>The payment may come while the player is at home, or before the next start. Its first prize must come along.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASeasonPassThatComesLateSaysOnceThatItIsActive(bool startsAgain)
    {
        var save = NewSave();
        var world = Start(save, Trouble.PurchaseWaits);
        HomeUI.Only = ["bought season pass"];
        Buy(world, SeasonPassManager.Product);
        if (startsAgain)
        {
            world.Prefs.Dispose();
            // A new world has its own clock, so the time is handed on. Two minutes later the
            // payment has gone through, and the store delivers it at this start.
            world = Start(save, now: world.Clock.Now.AddMinutes(2));
            HomeUI.Only = ["bought season pass"];
            UIManager.Ins.GetUI<HomeUI>().StartGameFlowHomeUISequence();
        }
        // Covers the wait for the payment when the same game goes on running.
        world.Run(65);
        Assert.True(UIManager.Ins.IsOpened<SeasonPassPremiumPurchaseDoneUI>());
        // Closing the news that the pass is active must lead on to its first prize.
        world.Keys.PressBack();
        world.Run(1);
        Assert.True(UIManager.Ins.IsOpened<PrizeUI>());
        world.LeaveUntil(static () => Leaving.IsHomeFree() && !UIManager.Ins.GetUI<HomeUI>().IsShowing); // a new frame follows
        // The same sequence runs a second time and must find nothing left to show.
        UIManager.Ins.GetUI<HomeUI>().StartGameFlowHomeUISequence();
        world.Run(2);
        Assert.Equal("", Leaving.InTheWay());
    }

    /// <summary>The purse must not count the coins before they are shown. "No ads" must come without a screen.</summary>
    [Theory]
    [InlineData("marrowick.coins1", true)]
    [InlineData(RemoveAdsSingleUI.Id, false)]
    public void WhatIsPaidForWhileTheGameIsClosedShowsOnceAtTheNextStart(string product, bool isShown)
    {
        // No ads bring no coins, so there the count stays at 500 in both rounds.
        var coins = 500 + (isShown ? Goods.Coins(product, isFirst: true) : 0);
        var save = NewSave();
        var world = Start(save, Trouble.PurchaseWaits);
        Buy(world, product);
        world.Prefs.Dispose();
        world = Start(save, now: world.Clock.Now.AddMinutes(2));
        HomeUI.Only = ["purchase"];
        // In the first round the claim is open and the coins on show are still 500. In the second
        // it must not open again, and the coins have been counted in. A product without a screen
        // expects it closed both times.
        foreach (var (isOpen, seen) in new[] { (isShown, 500), (false, coins) })
        {
            UIManager.Ins.GetUI<HomeUI>().StartGameFlowHomeUISequence();
            world.Run(2);
            Assert.Equal((isOpen, seen), (UIManager.Ins.IsOpened<IAPClaim>(), CurrencyManager.Ins.SeenCoins));
            world.LeaveUntil(static () => Leaving.IsHomeFree());
            world.Run(4);
        }
    }

    /// <summary>The payment may come while the game is closed, or while the player buys something else.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APurchaseThatComesLateIsReportedLikeAnyOther(bool startsAgain)
    {
        var save = NewSave();
        var world = Start(save, Trouble.PurchaseWaits);
        Buy(world, c_Pack);
        if (startsAgain)
        {
            world.Prefs.Dispose();
            world = Start(save, now: world.Clock.Now.AddMinutes(2));
        }
        else
        {
            // With the second that Buy runs, about 58 seconds have passed. The payment then
            // arrives while the slow store is still busy with the next purchase.
            world.Run(57);
            Services.Current.Trouble = Trouble.SlowStore;
        }
        Buy(world, "marrowick.coins1");
        world.Run(9);
        // The late order is reported under its own product with "late" as its place, and before
        // the one that was tapped meanwhile.
        Assert.Equal([$"iapPurchased_confirmed 21 {c_Pack} {c_Pack} late true", "iapPurchased_confirmed 21 marrowick.coins1 marrowick.coins1 test false"],
            m_Reports.Where(static report => report.StartsWith("iap")));
    }

    [Theory]
    [InlineData(RemoveAdsUI.Id, "removeads", "IAP")]
    [InlineData("marrowick.iap3sale.pack1", "iap3sale", "iap3sale")]
    public void APurchaseIsReportedWithItsGoods(string product, string placement, string boosters)
    {
        var world = Start(NewSave());
        OrvLibsCustomEventConfig.Instance.troasPurchaseEvents = [new() { maxRange = 1000, logCount = 1 }];
        Buy(world, product);
        var price = Services.Current.Store.Products.Single(sold => sold.Id == product).Price;
        // Taken from the product's own goods, so the test holds when designers change amounts.
        var goods = IapDataConfig.Find(product)!.Rewards.Select(row => row.Key switch
        {
            RewardType.Coin => $"resource_earn 21 {row.Value}I coin {placement}",
            RewardType.UnlimitedLives => $"resource_earn 21 {row.Value}I heart {placement}",
            var type => $"booster_earn {BoosterManager.Ins.GetBooster(type.Booster()!.Value)!.LogName} {boosters} {row.Value}I",
        });
        // The whole list is compared, so an extra report, a missing one or another order fails.
        // Goods come first, then the purchase, then its revenue.
        Assert.Equal(
        [
            .. goods, $"iapPurchased_confirmed 21 {product} {product} test true",
            FormattableString.Invariant($"orv_sdk_rise_iap {price:0.##}D USD"),
            FormattableString.Invariant($"social: iap_revenue {price * .67m:0.##} USD"),
        ], m_Reports);
    }

    [Fact]
    public void WhatFailsHalfWayIsTakenBackAndComesAgain()
    {
        var save = NewSave();
        var world = Start(save);
        var before = Purse();
        // Throws in the middle of the grant. What was already given must be taken back as a whole,
        // and the player is told that it comes later.
        IAPManager.Ins.Effects[c_Pack] = () => throw new InvalidOperationException("a fault in some event");
        Buy(world, c_Pack);
        Assert.Equal((before, "Purchase_Later"), (Purse(), m_Answers.Single().Problem));
        // One order that fails must not keep the next product from being sold and granted.
        Buy(world, "marrowick.coins1");
        var coins = 500 + Goods.Coins("marrowick.coins1", isFirst: true);
        Assert.Equal(coins, CurrencyManager.Ins.Coin);
        world.Prefs.Dispose();

        // The new game has no faulty effect, so the order that the store still holds now brings
        // its goods.
        using var prefs = Start(save).Prefs;
        Assert.Equal(coins + Goods.Coins(c_Pack), CurrencyManager.Ins.Coin);
    }

    [Theory]
    [InlineData("{")]
    [InlineData("{}")]
    [InlineData("[]")]
    [InlineData("""{"IAPPendingList":7}""")]
    public void WithoutItsListOfOrdersTheGameSellsAndGrantsNothing(string list)
    {
        // The lost confirmation leaves an order in the store, which is delivered again once the
        // list is damaged.
        var world = Start(NewSave(), Trouble.ConfirmationLost);
        Buy(world, c_Pack);
        var coins = CurrencyManager.Ins.Coin;
        world.Prefs.Set("PenDingOrder", list);
        // Connecting again makes the game read the damaged list. Without knowing which orders it
        // has handled, it could pay one twice.
        Connect(world);
        Buy(world, c_Pack);
        Assert.Equal((coins, "Purchase_ProductUnavailable"), (CurrencyManager.Ins.Coin, m_Answers[^1].Problem));
        // The order must stay with the store, not be confirmed without its goods. The refused
        // purchase has added none.
        Assert.Single(Pending());
    }

    /// <summary>This list travels with the progress, unlike the list of orders that aren't confirmed yet.</summary>
    [Theory]
    [InlineData("{")]
    [InlineData("7")]
    [InlineData("[null]")]
    public void ADamagedListOfPaidOrdersCostsNothing(string list)
    {
        var save = NewSave();
        var world = Start(save, Trouble.ConfirmationLost);
        Buy(world, c_Pack);
        world.Prefs.Set("PaidOrders", list);
        world.Prefs.Dispose();
        world = Start(save);
        // The order is delivered again at this start and must be recognised although the list of
        // paid orders is unreadable, so the coins count once.
        Assert.Equal(500 + Goods.Coins(c_Pack), CurrencyManager.Ins.Coin);
        Buy(world, c_Pack);
        Assert.Equal(500 + 2 * Goods.Coins(c_Pack), CurrencyManager.Ins.Coin);
        // The second game had no trouble, so both orders are confirmed in the end.
        Assert.Empty(Pending());
    }

    /// <summary>
    /// Moves go into the saved level only if they were bought on the screen for running out and
    /// none were left. With 3 left the level keeps 3.
    /// </summary>
    [Theory]
    [InlineData(PlaceBuyIAP.OutOfMove, 0, true)]
    [InlineData(PlaceBuyIAP.OutOfMove, 3, false)]
    [InlineData(PlaceBuyIAP.Shop, 0, false)]
    public void WhoEndsTheGameAfterPayingForMovesFindsThemInTheLevel(PlaceBuyIAP place, int left, bool bringsMoves)
    {
        var save = NewSave();
        var world = Start(save);
        world.Prefs.Set("STATE_GAME_JSON", JsonText.Write(new CurrenStateGame { CurrenIndexGame = 20, RealIndexGame = 20, CurrenStepMove = left }));
        var paid = "";
        // Copies the save when the payment arrives, before the moves are in it. The next start has
        // to know from this copy alone where they were bought.
        Services.Current.Store.PurchasePending += _ => paid = Kill(save);
        Services.Current.Trouble = Trouble.ConfirmationLost;
        Buy(world, c_Rescue, place);
        world.Prefs.Dispose();
        using var prefs = Start(paid).Prefs;
        Assert.Equal(bringsMoves ? Goods.Moves(c_Rescue) : left, JsonText.Read<CurrenStateGame>(prefs.GetString("STATE_GAME_JSON"))!.CurrenStepMove);
    }

    [Fact]
    public void MovesThatWaitForConsentComeThoughSomethingElseWasBoughtMeanwhile()
    {
        var world = Start(NewSave(), Trouble.PurchaseWaits);
        world.Prefs.Set("STATE_GAME_JSON", JsonText.Write(new CurrenStateGame { CurrenIndexGame = 20, RealIndexGame = 20 }));
        Buy(world, c_Rescue, PlaceBuyIAP.OutOfMove);
        Services.Current.Trouble = Trouble.None;
        // This purchase comes from the shop. It must not overwrite the place noted for the one
        // that waits, or the moves would miss the level.
        Buy(world, c_Pack);
        world.Run(61);
        Assert.Equal(Goods.Moves(c_Rescue), JsonText.Read<CurrenStateGame>(world.Prefs.GetString("STATE_GAME_JSON"))!.CurrenStepMove);
    }

    [Fact]
    public void NoAdsThatAnotherDeviceHasGrantedBringNothingHere()
    {
        var world = Start(NewSave(), Trouble.ConfirmationLost);
        Buy(world, RemoveAdsUI.Id);
        var other = NewSave();
        // Stands for the progress of another device: the ads are gone and the order is noted as
        // paid, but this device hasn't handled it.
        using (var progress = Preferences.Open(other))
        {
            progress.Set("RemoveAds", true);
            progress.Set("PaidOrders", world.Prefs.GetString("PaidOrders"));
        }
        world = Start(other);
        world.Run(1);
        // The store delivers the order here too. Being in the list of paid orders, it adds no
        // coins to the 500, and it is confirmed so that it doesn't come again.
        Assert.Equal((500, true), (CurrencyManager.Ins.Coin, GameManager.RemoveAds));
        Assert.Empty(Pending());
    }

    /// <summary>While this pack waits for consent, "no ads" alone isn't sold, but another device may have removed the ads.</summary>
    [Fact]
    public void GoodsThatCameWithNoAdsArriveThoughTheAdsHaveGoneAlready()
    {
        var save = NewSave();
        var world = Start(save, Trouble.PurchaseWaits);
        Buy(world, RemoveAdsUI.Id);
        Services.Current.Trouble = Trouble.None;
        Buy(world, RemoveAdsSingleUI.Id);
        Assert.Equal(("Purchase_Waits", false), (m_Answers[^1].Problem, GameManager.RemoveAds));
        Buy(world, IAPManager.BeginnerPack); // another pack can still be bought
        Assert.Equal("", m_Answers[^1].Problem);
        var coins = CurrencyManager.Ins.Coin;
        // Done directly in the save, as progress from another device would do it. The waiting pack
        // must not be taken for delivered because of this.
        world.Prefs.Set("RemoveAds", true);
        var later = world.Clock.Now.AddHours(1);
        world.Prefs.Dispose();
        // An hour later the payment has come through. The coins of the pack must arrive on top of
        // those counted before.
        using var prefs = Start(save, now: later).Prefs;
        Assert.Equal(coins + Goods.Coins(RemoveAdsUI.Id), CurrencyManager.Ins.Coin);
    }

    /// <summary>Starts the game, enters a gift code, and taps "Claim" for its parcel.</summary>
    World StartWithAGiftCode(string save)
    {
        // Leaves the game right after the tap, with the parcel still on its way, so that the
        // caller can stop it frame by frame.
        var world = Start(save);
        FirebaseManager.Ins.Initialize(static () => { });
        world.Run(4);
        world.Post(static () => RedeemCodeManager.Ins.ClaimRedeemCode("WELCOME", static () => { }, static () => { }));
        world.Run(2);
        world.Tap(UIManager.Ins.GetUI<RedeemRewardUI>().Find<TextButton>()!);
        return world;
    }

    /// <summary>The cloud notes the use of a gift code before this device has saved its parcel.</summary>
    [Fact]
    public void KilledAtTheUseOfAGiftCodeItBringsTheParcelAtTheNextStart()
    {
        var save = NewSave();
        var world = StartWithAGiftCode(save);
        var killed = "";
        while (CurrencyManager.Ins.Coin == 500)
        {
            // Copied before each frame, so when the coins arrive this is the save of one frame
            // earlier, without them.
            killed = Kill(save);
            world.Step(.016f);
        }
        var coins = CurrencyManager.Ins.Coin;
        world.Prefs.Dispose();
        for (var starts = 0; starts < 2; starts++)
        {
            // Both starts use the same file, not fresh copies. The first brings the parcel, and
            // the second must not bring it again.
            world = Start(killed);
            world.Run(1);
            Assert.Equal(coins, CurrencyManager.Ins.Coin);
            world.Prefs.Dispose();
        }
    }

    /// <summary>The game was killed when it had noted the code, but not used it yet.</summary>
    [Fact]
    public void ACodeThatSomebodyElseUsedMeanwhileBringsNoSecondParcel()
    {
        var killed = "";
        // Two players with separate saves share one cloud. The first is stopped once its save has
        // noted the code, and its world runs no further. The second then uses the code up.
        foreach (var isFirst in new[] { true, false })
        {
            var save = NewSave();
            var world = StartWithAGiftCode(save);
            while (!world.Prefs.Has("RedeemCode_InUse")) world.Step(.016f);
            if (isFirst) killed = Kill(save);
            else world.Run(2);
            Assert.Equal(!isFirst, CurrencyManager.Ins.Coin > 500);
        }
        // The first player's game goes on from its note, finds the code used by somebody else, and
        // must leave the 500 coins as they are.
        using var prefs = Start(killed).Prefs;
        World.Current.Run(1);
        Assert.Equal(500, CurrencyManager.Ins.Coin);
    }

    [Theory]
    [InlineData(2400, 2400)]
    [InlineData(900, 1500)] // other progress came before the order: the player paid for a full minimum
    public void ThePiggyBankPaysAllThatIsInItAndIsEmptyThen(int saved, int paid)
    {
        var world = Start(NewSave());
        (GameSetting.Ins.MaxCoinPiggyBank1, GameSetting.Ins.MaxCoinPiggyBank2) = (1500, 3000);
        IAPManager.Ins.AddPiggyBank(saved);
        Buy(world, IAPManager.PiggyBank);
        // With 2400 saved the player gets 2400. With 900 the payment is raised to the minimum of
        // 1500, and the bank is empty in both cases.
        Assert.Equal((500 + paid, 0), (CurrencyManager.Ins.Coin, IAPManager.Ins.PiggyBankCoin));
    }

    [Fact]
    public void TheFirstPurchaseOfCoinsBringsTheDouble()
    {
        var world = Start(NewSave());
        ShopUI.Enter();
        var sign = UIManager.Ins.GetUI<ShopUI>().Find<CoinCard>()!.Find<FeatureLabel>()!;
        // The label promises more for a first purchase, so it may show only while that sale is on.
        Assert.Equal(IapDataConfig.ActiveSaleFirstTimePuchase, sign.ActiveSelf);
        Buy(world, "marrowick.coins1");
        Assert.False(sign.ActiveSelf);
        Buy(world, "marrowick.coins1");
        // The sum has one first purchase and one ordinary purchase. Without the sale both bring
        // the same.
        Assert.Equal(500 + Goods.Coins("marrowick.coins1", isFirst: true) + Goods.Coins("marrowick.coins1"), CurrencyManager.Ins.Coin);
    }

    /// <summary>Returns the orders that the store would deliver at the next start.</summary>
    List<Order> Pending()
    {
        // Replaces the current world, so call this after the last look at the game under test.
        var world = World.Headless();
        var services = new Services(null, m_Store, null);
        world.Set(services);
        List<Order> found = [];
        // Must be attached before the store opens, or the orders it announces would be missed.
        // They are only collected here and not confirmed, so asking changes nothing.
        services.Store.Opened += (pending, _) => found.AddRange(pending);
        services.Store.Open();
        world.Run(1);
        return found;
    }
}
