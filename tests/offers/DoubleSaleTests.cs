/*
 * Plays through a yearly sale in which one purchase also earns a free pack that may be taken
 * later. Most tests write their days as a short text of steps, which SaleDay plays on a world with
 * a clock of its own, and then compare what can be bought, what waits and how many coins there
 * are. Others tap through the real screens or feed in orders and old saved values. The rule behind
 * most of them is that a free pack once earned isn't lost when the sale ends.
 */
namespace Marrowick.Tests;

public class DoubleSaleTests
{
    readonly SaleDay m_Day;

    public DoubleSaleTests()
    {
        // The calendar starts the day before the first sale, so "+1d" leads to its first day. The
        // steps use m_Day only when they are played, after the field has been set.
        m_Day = new SaleDay(EventGame.AllOpen, "2026-02-13 12:00Z", SetNumbers,
            ('b', () => m_Day!.Buy(DoubleSaleManager.Product)), ('f', () => Sale.GrantDoubleSaleFreeReward()));
        // Limits what home shows by itself to the two windows under test.
        HomeUI.Only = ["double sale", "free pack of the double sale"];
    }

    static DoubleSaleManager Sale => DoubleSaleManager.Ins;

    /// <summary>Sets two sales of three days, how often they show themselves, the coins of the free pack, and the other sale.</summary>
    static void SetNumbers()
    {
        (Sale.Config.DateActiveSale, Sale.Config.Days, Sale.Config.MaxAutoPopupsPerDay) = (["02-14", "11-25"], 3, 2);
        Sale.Config.FreeRewards = [new(RewardType.Coin, 1000), new(RewardType.Booster1, 1)];
        // The other sale gets fixed numbers too, since one test below lets both compete.
        ThreePacksTests.SetNumbers();
    }

    /// <summary>
    /// The sale lasts from 14 to 16 February, so "+1d +3d" is the first day after it, and "+1d
    /// +285d" is 26 November, inside the second sale. Coins start at 500 and each free pack adds
    /// 1000. In "+1d b +285d b" the second purchase pays out the pack still waiting and leaves a
    /// new one, hence 1500 and still one to take.
    /// </summary>
    [Theory]
    [InlineData("h", false, false, 500)]
    [InlineData("+1d h", true, false, 500)]
    [InlineData("+1d f h", true, false, 500)]
    [InlineData("+1d b", false, true, 500)]
    [InlineData("+1d b R", false, true, 500)]
    [InlineData("+1d b f f R f h", false, false, 1500)]
    [InlineData("+1d b +200d h", false, true, 500)]
    [InlineData("+1d b +200d R h", false, false, 1500)] // home opens the free pack by itself
    [InlineData("+1d b +285d h", true, true, 500)] // the next sale has begun
    [InlineData("+1d b +285d b", false, true, 1500)]
    [InlineData("+1d b f b f h", false, false, 2500)] // a second order was on its way
    [InlineData("+1d +3d b f h", false, false, 1500)] // the sale was over when the payment came
    public void WhoeverPaysGetsTheFreePackWheneverTheyWant(string days, bool canBuy, bool isFreeWaiting, int freeCoins)
    {
        m_Day.Play(days);
        // The column holds only the coins that weren't paid for, so those of each purchase, one
        // for each 'b', are added here.
        var coins = freeCoins + days.Count(static step => step == 'b') * Goods.Coins(DoubleSaleManager.Product);
        Assert.Equal((canBuy, isFreeWaiting, coins), (Sale.CanPurchase(), Sale.CanClaimFree(), CurrencyManager.Ins.Coin));
        // The button must stay after the sale or the purchase as long as a free pack waits, or the
        // player couldn't reach it.
        Assert.Equal(canBuy || isFreeWaiting, m_Day.World.Find<DoubleSaleButton>()!.ActiveSelf);
    }

    [Theory]
    [InlineData("+1d", true)]
    [InlineData("+1d b f", false)]
    public void AnOrderOfAnEarlierSaleThatComesFromAnotherDeviceLeavesThisOneAsItIs(string days, bool canBuy)
    {
        m_Day.Play(days);
        // The order is 41 days old, which is 4 January and so before this sale. It earns its free
        // pack but must not use up the purchase of the present sale.
        var order = new PaidOrder
        {
            Id = "earlier", Products = [DoubleSaleManager.Product], Rewards = [new(RewardType.Coin, 4000)],
            Time = SeverTime.UtcNow.AddDays(-41).Ticks,
        };
        // The order arrives as saved data from elsewhere and takes effect only with the next call.
        PaidOrders.Note(new Dictionary<string, object> { ["PaidOrders"] = JsonText.Write(new List<PaidOrder> { order }) });
        IAPManager.Ins.TakePaidElsewhere();
        Assert.Equal((canBuy, true), (Sale.CanPurchase(), Sale.CanClaimFree()));
    }

    /// <summary>
    /// In the second case ten seconds of the last day are left. The purchase must still count,
    /// though the sale is over when the store answers.
    /// </summary>
    [Theory]
    [InlineData("2026-02-14 12:00", Trouble.None)]
    [InlineData("2026-02-16 23:59:50", Trouble.SlowStore)] // the sale ends while the store's sheet is open
    public void ThePresentsAreBoughtAndTakenOnTheStage(string day, Trouble trouble)
    {
        // Parse gives a time of no stated kind. SpecifyKind marks it as UTC without shifting it,
        // so the result doesn't depend on the machine's time zone.
        m_Day.World.Clock.Set(DateTime.SpecifyKind(DateTime.Parse(day), DateTimeKind.Utc));
        m_Day.Play("h");
        m_Day.ComeHome();
        var stage = UIManager.Ins.GetUI<DoubleSaleUI>();
        m_Day.World.Get<Services>().Trouble = trouble;
        // The free pack is tapped before anything is paid, so the coins must stay at 500.
        m_Day.Tap(Free(), 1);
        Assert.Equal(500, CurrencyManager.Ins.Coin);
        // The long wait leaves time for the slow store of the second case.
        m_Day.Tap(stage.Find<PriceButton>()!, 14);
        m_Day.Tap(UIManager.Ins.GetUI<IAPClaim>().Find<TextButton>()!);
        Assert.Equal((500 + Goods.Coins(DoubleSaleManager.Product), true), (CurrencyManager.Ins.Coin, stage.Active));
        m_Day.Tap(Free());
        Assert.Equal(1500 + Goods.Coins(DoubleSaleManager.Product), CurrencyManager.Ins.Coin);
        m_Day.Tap(UIManager.Ins.GetUI<PrizeUI>().Find<TextButton>()!);
        Assert.Equal("", Leaving.InTheWay());

        // Looks the button up anew for each tap, and fails unless exactly one text button is
        // active.
        TextButton Free() => stage.All<TextButton>().Single(button => button.Active);
    }

    [Fact]
    public void ItShowsItselfTwiceADayAndAfterwardsWhatWasLeftBehind()
    {
        m_Day.Play("+1d h");
        // With at most two showings a day, the first two returns home open the sale and the other
        // six must not.
        for (var times = 0; times < 8; times++)
        {
            m_Day.ComeHome();
            Assert.Equal(times < 2, UIManager.Ins.IsOpened<DoubleSaleUI>());
            UIManager.Ins.CloseUI<DoubleSaleUI>(0);
        }
        // The purchase is made on 15 February, while the sale still runs, so the waiting free pack
        // must not push itself forward yet.
        m_Day.Play("+1d b");
        m_Day.ComeHome();
        Assert.Equal("", Leaving.InTheWay());
        // Now it is the 17th and the sale is over. Home hands out the free pack by itself, which
        // brings the coins to 500 + 1000 and those paid for.
        m_Day.Play("+2d");
        m_Day.ComeHome();
        Assert.Equal((true, 1500 + Goods.Coins(DoubleSaleManager.Product)), (UIManager.Ins.IsOpened<PrizeUI>(), CurrencyManager.Ins.Coin));
    }

    [Fact]
    public void OfTwoSalesOneShowsItselfEachTime()
    {
        HomeUI.Only = ["sale of three packs", "double sale"];
        m_Day.Play("+1d h");
        // Both sales are due, but each return home may open only one. The second gets its turn on
        // the next return.
        foreach (var sale in (Type[])[typeof(IAP3SaleUI), typeof(DoubleSaleUI)])
        {
            m_Day.ComeHome();
            Assert.IsType(sale, UIManager.Ins.BackTopUI);
            m_Day.World.Keys.PressBack();
            m_Day.World.Run(2);
            Assert.Equal("", Leaving.InTheWay());
        }
    }

    [Fact]
    public void WhatEarlyVersionsSavedStillCounts()
    {
        m_Day.Play("+1d");
        CloudSaveManager.Ins.RemoveKey("DoubleSale_PopupDate");
        // The old key knows only the day, not how often. It must count as one showing: another is
        // still due, and after that none.
        CloudSaveManager.Ins.SaveData("DoubleSale_LastPopupDate", "2026-02-14");
        m_Day.Play("R");
        Assert.True(Sale.IsPopupDue);
        Sale.CountPopup();
        Assert.Equal((false, true), (Sale.IsPopupDue, Sale.CanPurchase()));
        // A purchase day within the present sale must both block buying again and leave the free
        // pack to be taken.
        CloudSaveManager.Ins.SaveData("DoubleSale_LastPurchaseDate", "2026-02-15");
        Assert.Equal((false, true), (Sale.CanPurchase(), Sale.CanClaimFree()));
    }

    /// <summary>
    /// Five days from 30 December end with 3 January, so on 2 January the start lies in the year
    /// before, and on the 4th there is no sale. A sale on 29 February comes only in leap years.
    /// </summary>
    [Theory]
    [InlineData("12-30", "2026-01-02 23:59", "2025-12-30")]
    [InlineData("12-30", "2026-01-04 00:00", null)]
    [InlineData("02-29", "2026-03-01 12:00", null)]
    [InlineData("02-29", "2028-03-01 12:00", "2028-02-29")]
    public void SalesComeOnTheirDayOfEachYear(string day, string now, string? start) =>
        Assert.Equal(start, new DoubleSaleDataConfig { Days = 5, DateActiveSale = [day] }.StartOf(DateTime.Parse(now))?.ToString("yyyy-MM-dd"));

    [Fact]
    public void AWrongDayIsNamedAndTheOthersStay()
    {
        var config = new DoubleSaleDataConfig { DateActiveSale = ["2026-11-25", "11-25", "13-01", " 1-4", "02-30", "", "02-29"] };
        var faults = new List<string>();
        config.Settle(faults.Add);
        // A blank and single digits are accepted, and 29 February stays because some years have
        // it. A day with a year, month 13, 30 February and an empty text go, with one fault each.
        Assert.Equal(["11-25", " 1-4", "02-29"], config.DateActiveSale);
        Assert.Equal(4, faults.Count);
    }
}
