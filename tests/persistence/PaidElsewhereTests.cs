/*
 * Buys something on one device and checks that another neither loses it, gets it twice nor offers
 * it again. The devices share a CloudFile and drift apart through Trouble.Offline, their clocks
 * and their levels. The further level normally replaces the other's coins and progress, so what
 * was paid for has to be booked again on top, with PaidOrders telling which orders are missing.
 * Devices run in turn after they meet, and expected coins start from the 500 of AtHome or from the
 * amount the leading device was given.
 */
namespace Marrowick.Tests;

/// <summary>Tests purchases on one device of a player, as another device sees them.</summary>
public sealed class PaidElsewhereTests : DevicesTests
{
    [Theory]
    [InlineData(3, 7)]
    [InlineData(7, 7)]
    [InlineData(7, 3)]
    public void PurchasesNeverFallBack(int buyerLevel, int otherLevel)
    {
        var buyer = Started(buyerLevel, 1);
        buyer.Services.Trouble = Trouble.Offline;
        buyer.Put("RemoveAds", true);
        var other = Started(otherLevel, 2);
        // The cloud now holds a later false for what the buyer owns offline. The buyer's true must
        // win over it at a lower, an equal and a higher level, while the pack bought here has to
        // reach the buyer.
        other.Put("RemoveAds", false);
        other.Put("BoughtBasicPack", true);
        other.Run(4);
        buyer.Services.Trouble = Trouble.None;
        for (var i = 0; i < 3; i++)
        {
            buyer.Run(4);
            other.Run(4);
        }
        // The third device is started only now, at level 0 and with nothing bought, so it shows
        // what the cloud itself kept.
        foreach (var game in new[] { buyer, other, Started(0, 0) })
            Assert.Equal((1, 1), (game.World.Prefs.GetInt("RemoveAds"), game.World.Prefs.GetInt("BoughtBasicPack")));
    }

    /// <summary>One device is a level further, but wasn't used for some days; on the other something is bought. Then they meet.</summary>
    [Theory]
    [InlineData(SeasonPassManager.Product, 0, 0, true)]
    [InlineData(SeasonPassManager.Product, 40, 0, true)]
    [InlineData(SeasonPassManager.Product, 60, 40, false)] // for a season that is over by now
    [InlineData(CoinManiaManager.Product, 7, 0, true)]
    [InlineData(CoinManiaManager.Product, 14, 7, false)]
    [InlineData(DoubleSaleManager.Product, 0, 0, true)]
    [InlineData("marrowick.endlessoffer.step1", 0, 0, true)]
    [InlineData("marrowick.endlessoffer.step1", 14, 7, false)]
    public void WhatAPurchaseOpensComesAlongToADeviceThatIsAhead(string product, int daysAway, int daysSincePurchase, bool isOpen)
    {
        var today = new DateTime(2026, 2, 15, 12, 0, 0); // every event and sale runs, wherever the clock stands
        // With 60 and 40 days, this device was last used on 17 December and the purchase falls on
        // 6 January, so by 15 February its season is over and the pass must stay shut. With 40 and
        // 0, the purchase is of today and opens the pass, however old this device's own season is.
        var ahead = AtHome(EventGame.AllOpen + 1, today.AddDays(-daysAway), Trouble.Offline);
        var buyer = AtHome(EventGame.AllOpen, today.AddDays(-daysSincePurchase));
        buyer.Buy(product);
        DeviceGame[] games = [ahead.Again(m_File, today), buyer.Again(m_File, today)];
        for (var i = 0; i < 6; i++) games[i % 2].Run(4);
        foreach (var (game, device) in games.Zip(["ahead", "buyer"]))
        {
            game.World.MakeCurrent();
            SeasonPassManager.Ins.OnContinueNextEvent();
            // The sale is also checked for its exact coins, so an order booked twice fails as
            // surely as one that was lost.
            Assert.True(isOpen == product switch
            {
                SeasonPassManager.Product => SeasonPassManager.Ins.HasPremiumPass,
                CoinManiaManager.Product => CoinManiaManager.Ins.HasPurchasedPass,
                DoubleSaleManager.Product => DoubleSaleManager.Ins.CanClaimFree() && CurrencyManager.Ins.Coin == 500 + Goods.Coins(product),
                _ => IsPastPaidStep(),
            }, $"{device}, with {CurrencyManager.Ins.Coin} coins");
        }

        static bool IsPastPaidStep()
        {
            // ClaimFree returns null at a step it cannot give away, which ends the loop. Only a
            // step that counts as paid lets the index get past 3.
            while (EndlessOfferManager.Ins.ClaimFree(EndlessOfferManager.Ins.GetActiveStepIndex()) != null) { }
            return EndlessOfferManager.Ins.GetActiveStepIndex() > 3;
        }
    }

    /// <summary>The device that is ahead was offline when the month ended, and began the new season without knowing of the pass.</summary>
    [Fact]
    public void APassThatComesTooLateBringsWhatItsSeasonHeld()
    {
        var (december, january) = (new DateTime(2026, 12, 30, 12, 0, 0), new DateTime(2027, 1, 2, 12, 0, 0));
        var ahead = AtHome(EventGame.AllOpen + 1, december, Trouble.Offline);
        ahead.World.Post(static () => SeasonPassManager.Ins.AddResource(8));
        ahead.World.Post(SeasonPassManager.MarkTutorialSeen);
        ahead.Run(1);
        var buyer = AtHome(EventGame.AllOpen, december);
        buyer.Buy(SeasonPassManager.Product);
        // Still offline, so it ends December and begins January without having heard of the pass.
        ahead = ahead.Again(m_File, january, Trouble.Offline);
        // The 8 points earned in December decide which premium prizes the late pass has to bring.
        // Coins and boosters are added up apart, because they are compared apart below.
        var reached = SeasonPassManager.Ins.Tiers.Where(static step => step.requiredResource <= 8);
        var held = reached.SelectMany(static step => step.Premium).ToList();
        var heldBoosters = held.Where(static prize => prize.Type.Booster() != null).Sum(static prize => prize.Amount);
        SeasonPassManager.Ins.OnContinueNextEvent();
        // Taken before the devices meet, so that the difference afterwards is only what the pass
        // brought.
        var (coins, boosters) = (ahead.Run(1).Coins, BoosterManager.Ins.Boosters.Sum(static booster => booster.Amount));
        DeviceGame[] games = [ahead.Again(m_File, january), buyer.Again(m_File, january)];
        for (var i = 0; i < 6; i++) games[i % 2].Run(4);
        foreach (var (game, device) in games.Zip(["ahead", "buyer"]))
        {
            game.World.MakeCurrent();
            // The prizes must be there once on both devices, while the pass itself must not open
            // the January season.
            Assert.Equal((device, coins + Paid.CoinsOf(held), boosters + heldBoosters, false),
                (device, game.Coins, BoosterManager.Ins.Boosters.Sum(static booster => booster.Amount), SeasonPassManager.Ins.HasPremiumPass));
        }
        // Back in December the pass counts as owned, but its prizes were already handed out, so
        // none may be waiting.
        ahead.Again(m_File, december.AddHours(1), Trouble.Offline);
        Assert.Equal((true, 0), (SeasonPassManager.Ins.HasPremiumPass, SeasonPassManager.Ins.GetRewardWaitingCount())); // nothing comes a second time
    }

    /// <summary>Two devices play apart, and one of them buys coins. That must not empty the other's piggy bank.</summary>
    [Theory]
    [InlineData(5, 6, "marrowick.coins1", 2800)]
    [InlineData(5, 5, "marrowick.coins1", 2800)]
    [InlineData(6, 5, "marrowick.coins1", 2000)]
    [InlineData(5, 6, IAPManager.PiggyBank, 2800)]
    [InlineData(5, 5, IAPManager.PiggyBank, 2800)]
    [InlineData(6, 5, IAPManager.PiggyBank, 0)]
    public void PaidCoinsStayWhicheverDeviceHasComeFurther(int buyerLevel, int otherLevel, string product, int bank)
    {
        var (buyer, other) = (AtHome(5), AtHome(5));
        // Both piggy banks start apart on purpose: 2000 here and 2800 on the other device. The
        // bank left at the end thus tells whose was kept. It is 2800 unless the buyer is further,
        // and then 2000, or 0 if the bank itself was bought.
        buyer.Put("PiggyBankCoin", 2000);
        other.Services.Trouble = Trouble.Offline;
        buyer.Put(GameSave.CURREN_INDEX_LEVEL.Key, buyerLevel);
        other.Put(GameSave.CURREN_INDEX_LEVEL.Key, otherLevel);
        other.Put("PiggyBankCoin", 2800);
        buyer.Buy(product);
        other.Services.Trouble = Trouble.None;
        for (var i = 0; i < 4; i++)
        {
            buyer.Run(4);
            other.Run(4);
        }
        // The bank pays its 2000 or the set maximum, whichever is more, and never the other
        // device's 2800 for its own sake. Other coins are counted as a first purchase.
        var coins = 500
            + (product == IAPManager.PiggyBank ? Math.Max(2000, GameSetting.Ins.MaxCoinPiggyBank1) : Goods.Coins(product, isFirst: true));
        Assert.Equal((coins, coins, bank), (buyer.Coins, other.Coins, other.World.Prefs.GetInt("PiggyBankCoin")));
    }

    /// <summary>Orders in a damaged list count as granted, but a later one must still arrive.</summary>
    [Fact]
    public void WhatIsBoughtLaterArrivesThoughTheListOfOrdersWasDamaged()
    {
        World.Headless().Root.Add(new CloudSaveManager());
        World.Current.Prefs.Set("PaidOrders", "{");
        // The saved list cannot be read as JSON, yet order 7 from the incoming data must be the
        // single one reported as missing.
        PaidOrders.Note(new Dictionary<string, object> { ["PaidOrders"] = """[{"Id":"7"}]""" });
        Assert.Equal("7", Assert.Single(PaidOrders.Missing).Id);
    }

    [Fact]
    public void NobodySellsWhatWasBoughtOnAnotherDevice()
    {
        var (buyer, other) = (AtHome(30), AtHome(30));
        other.World.Post(() =>
        {
            other.Services.Stage = other.World.Root.Add(new DeviceStage());
            other.Services.Stage.ShowBanner(true);
            UIManager.Ins.OpenUI<RemoveAdsSingleUI>();
        });
        other.Run(2);
        buyer.Buy(RemoveAdsSingleUI.Id);
        other.Run(4);
        // UIManager.Ins belongs to the other device here, as it was the last to run. Its open
        // offer must have closed and its banner gone, without a tap from the player.
        Assert.Equal((false, null), (UIManager.Ins.IsOpened<RemoveAdsSingleUI>(), other.World.Find<AdBanner>()));
    }

    /// <summary>The other device has come further, without the order. Its coins are booked again, but not its endless hearts.</summary>
    [Fact]
    public void WhatWasPaidForAndStaysOnItsDeviceDoesNotArriveAgain()
    {
        var buyer = AtHome(5);
        buyer.Buy(IAPManager.StarterPack);
        var ahead = Started(6, 100);
        // Emptying the list sends level 6 to the cloud without any trace of the order, so the
        // buyer has to take over 100 coins and add the pack's again.
        ahead.Put("PaidOrders", "");
        ahead.Run(4);
        buyer.Run(8);
        Assert.Equal((6, 100 + Goods.Coins(IAPManager.StarterPack), false),
            (buyer.Level, buyer.Coins, buyer.World.Find<IAPClaim>() is { Active: true }));
        buyer.Again(m_File, buyer.World.Clock.Now.AddHours(10));
        Assert.False(CurrencyManager.Ins.IsUnlimited); // the hour that was bought is over
    }

    /// <summary>A third device then brings further progress without the purchase. It must be booked again, but not shown again.</summary>
    [Fact]
    public void WhatWasPaidForOnAnotherDeviceIsShownOnce()
    {
        var (buyer, other) = (AtHome(5), AtHome(5));
        other.Services.Trouble = Trouble.Offline;
        other.Put(GameSave.CURREN_INDEX_LEVEL.Key, 6);
        buyer.Buy(IAPManager.StarterPack);
        other.Services.Trouble = Trouble.None;
        other.Run(8);
        Assert.True(other.World.Find<IAPClaim>() is { Active: true });
        // Closes the claim that was rightly shown, so that one still active at the end can only be
        // a second showing.
        other.World.Keys.PressBack();
        other.Run(2);
        var ahead = Started(7, 100);
        ahead.Put("PaidOrders", "");
        ahead.Run(4);
        other.Run(8);
        Assert.Equal((7, 100 + Goods.Coins(IAPManager.StarterPack), false),
            (other.Level, other.Coins, other.World.Find<IAPClaim>() is { Active: true }));
    }

    /// <summary>Two devices that have played alone so far begin to share a cloud.</summary>
    [Fact]
    public void ThePurseShowsAtOnceWhatComesAlongWithoutAShow()
    {
        var buyer = AtHome(5);
        buyer.Buy("marrowick.coins1");
        using var shared = new CloudFile();
        // Leaves level 6 and 100 coins in the new cloud. The buyer at level 5 then has to take
        // these over when it starts there, with its own order on top.
        new DeviceGame(shared).With(6, 100).Again(shared, buyer.World.Clock.Now);
        buyer.Again(shared, buyer.World.Clock.Now);
        var coins = 100 + Goods.Coins("marrowick.coins1", isFirst: true);
        // The label is checked beside the balance, because the coins are booked without the show
        // that would otherwise count them up.
        Assert.Equal((coins, $"{coins}"), (CurrencyManager.Ins.Coin, HighCanvas.Ins.CoinDisplay.Label.Text));
    }

    [Fact]
    public void TheParcelOfAGiftCodeStaysWhenAnotherDeviceHasComeFurther()
    {
        var (first, other) = (AtHome(5), AtHome(5));
        other.Services.Trouble = Trouble.Offline;
        other.Put(GameSave.CURREN_INDEX_LEVEL.Key, 6);
        first.World.Post(static () => FirebaseManager.Ins.Initialize(static () => { }));
        first.Run(4);
        first.World.Post(static () => RedeemCodeManager.Ins.ClaimRedeemCode("WELCOME", static () => { }, static () => { }));
        first.Run(2);
        first.World.Tap(UIManager.Ins.GetUI<RedeemRewardUI>().Find<TextButton>()!);
        first.Run(8);
        var coins = first.Coins;
        // Without this, a code that gave nothing would pass, since both devices would still agree
        // on 500.
        Assert.True(coins > 500);
        other.Services.Trouble = Trouble.None;
        for (var i = 0; i < 4; i++)
        {
            first.Run(4);
            other.Run(4);
        }
        Assert.Equal((coins, coins), (first.Coins, other.Coins));
    }
}
