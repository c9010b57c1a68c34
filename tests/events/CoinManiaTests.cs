namespace Marrowick.Tests;

public class CoinManiaTests
{
    static CoinManiaManager Mania => CoinManiaManager.Ins;

    /// <summary>
    /// Plays some days of the event. In its steps "w" wins a level, "p" buys the pass, "q" receives it from the store while home isn't
    /// open, "c" claims the first milestone, and "g" goes on to the next days.
    /// </summary>
    static SaleDay Play(string now, string days)
    {
        SaleDay? day = null;
        day = new SaleDay(EventGame.AllOpen, now, SetNumbers,
            ('w', () => Mania.OnWin(new OnCompleteLevel(3))), ('p', () => day!.Buy(CoinManiaManager.Product)),
            ('q', () => IAPManager.Ins.Effects[CoinManiaManager.Product]()), ('c', () => Mania.TryClaimMilestone(0)),
            ('g', () => Mania.OnContinueNextEvent()));
        HomeUI.Only = ["end of coin mania"];
        day.Play(days);
        return day;
    }

    /// <summary>Sets the wins that lead to each milestone, and its coins: 4,000 in all.</summary>
    internal static void SetNumbers()
    {
        (int, int)[] rows = [(2, 300), (5, 400), (9, 500), (14, 600), (19, 700), (25, 700), (32, 800)];
        Mania.Config.Milestones =
            [.. rows.Select(static row => new CoinManiaMilestoneConfig { requiredScore = row.Item1, coinReward = row.Item2 })];
    }

    [Theory]
    [InlineData("2026-03-07 10:00", "ww", 2, true)] // Saturday
    [InlineData("2026-03-07 10:00", "ww +2d w R h", 3, true)]
    [InlineData("2026-03-07 10:00", "ww +3d w", 0, false)]
    [InlineData("2026-03-07 10:00", "ww +3d h +3d w", 1, true)]
    [InlineData("2026-03-07 10:00", "ww +7d w", 1, true)]
    [InlineData("2026-03-04 15:00", "w +2d w +3d w", 3, true)] // the first time it begins on any day
    [InlineData("2026-03-04 15:00", "w +6d w", 0, false)]
    [InlineData("2026-03-07 10:00", "w +700d h -700d h ww", 2, true)]
    public void WinsCountFromFridayToMonday(string now, string days, int score, bool isActive)
    {
        Play(now, days);
        Assert.Equal((score, isActive), (Mania.Score, Mania.IsEventActive()));
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 1)]
    [InlineData(31, 6)]
    [InlineData(32, 0)] // all milestones are reached, and none is claimed
    public void TheMineOpensWhereThePlayerGoesOn(int wins, int milestone)
    {
        Play("2026-03-07 10:00", new string('w', wins));
        Assert.Equal(milestone, Mania.GetCurrentTargetMilestoneIndex());
    }

    [Theory]
    [InlineData("ww c", 500, false, false)]
    [InlineData("ww p", 500, true, false)]
    [InlineData("ww p c c R c", 800, true, false)]
    [InlineData("ww p p", 4500, true, false)] // a second order pays all coins of the pass at once
    [InlineData("ww p +3d h", 500, true, true)]
    [InlineData("ww p +3d h w +4d w h", 500, true, true)] // the coins wait as long as it takes
    [InlineData("ww p +3d h c h", 800, false, false)] // once the last coins are claimed, nothing waits any more
    [InlineData("ww p +3d R h", 800, false, false)] // home pays the coins at the next start
    [InlineData("ww p +3d h g g", 800, false, false)]
    [InlineData("ww p c +3d h", 800, false, false)]
    [InlineData("ww +3d p h", 500, true, false)] // bought too late, so the pass is for the next days
    [InlineData("ww +3d q h", 500, true, false)]
    [InlineData("ww +3d p h +3d ww c", 800, true, false)]
    [InlineData("ww p c +7d h ww p c", 1100, true, false)]
    public void ThePassBringsItsCoinsWheneverItWasPaidFor(string days, int coins, bool hasPass, bool isWaiting)
    {
        Play("2026-03-07 10:00", days);
        Assert.Equal((coins, hasPass, isWaiting), (CurrencyManager.Ins.Coin, Mania.HasPurchasedPass, Mania.WaitingForRecycle));
    }

    [Theory]
    [InlineData("2026-03-06T00:00:00.0000000+07:00")]
    [InlineData("2026-03-06T00:00:00.0000000-08:00")]
    public void WhoTravelsKeepsThePass(string start)
    {
        var day = Play("2026-03-07 10:00", "w p");
        CloudSaveManager.Ins.SaveData("CoinMania_EventStart", start);
        day.Play("R h");
        Assert.True(Mania.HasPurchasedPass);
    }

    [Theory]
    [InlineData("w", "R")]
    [InlineData("w +7d", "w")] // the pass is for the next days of the event, which begin here with this win
    public void APassThatWasBoughtOnAnotherDeviceCountsHere(string before, string then)
    {
        var day = Play("2026-03-07 10:00", before);
        PaidOrders.Add(new PaidOrder { Id = "1", Products = [CoinManiaManager.Product], Time = SeverTime.UtcNow.Ticks });
        day.Play(then);
        Assert.True(Mania.HasPurchasedPass);
    }

    /// <summary>The event ends while the store's dialog is open. The pass must still bring its coins.</summary>
    [Fact]
    public void ThePassThatWasAskedForInTimeBringsItsCoins()
    {
        var day = Play("2026-03-09 23:59:50", "ww h");
        var mine = UIManager.Ins.OpenUI<CoinManiaUI>();
        day.World.Run(1.5f);
        day.World.Get<Services>().Trouble = Trouble.SlowStore;
        day.Tap(mine.Find<PriceButton>()!, 14);
        Assert.True(UIManager.Ins.IsOpened<PrizeUI>());
        Assert.Equal((800, false), (CurrencyManager.Ins.Coin, Mania.IsEventActive()));
    }

    [Fact]
    public void TheTicketOpensWhatWasReached()
    {
        var day = Play("2026-03-07 10:00", "wwwww h");
        var mine = UIManager.Ins.OpenUI<CoinManiaUI>();
        day.World.Run(1.5f);
        day.Tap(mine.All<TextButton>().First(), .5f);
        Assert.Equal(500, CurrencyManager.Ins.Coin);
        day.Tap(mine.Find<PriceButton>()!);
        Mania.TryClaimMilestone(0);
        EventManager.Trigger(new OnCloudNews()); // as if it had been claimed on another device
        Assert.Null(mine.Find<CoinManiaRow>()!.Find<TextButton>());
        foreach (var row in mine.All<CoinManiaRow>().Skip(1).ToList()) day.Tap(row.Find<TextButton>()!, .3f);
        day.World.Run(3);
        Assert.Equal(1200, CurrencyManager.Ins.Coin);
        day.World.Keys.PressBack();
        day.World.Run(1);
        Assert.Equal("", Leaving.InTheWay());
    }

    /// <summary>The list shows only five milestones at a time, so it must scroll to the others.</summary>
    [Fact]
    public void WhoTakesAllCoinsInSightIsShownTheOthers()
    {
        var day = Play("2026-03-07 10:00", $"{new string('w', 32)} h");
        IAPManager.Ins.Effects[CoinManiaManager.Product]();
        var mine = UIManager.Ins.OpenUI<CoinManiaUI>();
        day.World.Run(1.5f);
        foreach (var row in mine.All<CoinManiaRow>().ToList())
        {
            var claim = row.Find<TextButton>()!.WorldMiddle;
            for (var click = 0; click < 2; click++) day.World.Tap(claim);
            Assert.Null(mine.Find<Bubble>());
            day.World.Run(1);
        }
        Assert.Equal(0, Mania.GetClaimableCount());
    }

    /// <summary>Uses the device's real clock, which has moved on each time it is read.</summary>
    [Fact]
    public void ItStaysOpenWhileItsDaysRun()
    {
        var world = new World { Watched = false };
        world.Clock.Turned = new DateTime(2026, 3, 7, 10, 0, 0) - DateTime.Now;
        App.StartAtHome(world, EventGame.AllOpen);
        world.Run(1);
        UIManager.Ins.OpenUI<CoinManiaUI>();
        world.Run(3);
        Assert.True(UIManager.Ins.IsOpened<CoinManiaUI>());
    }

    [Theory]
    [InlineData("ww p h", "+4h", 800)]
    [InlineData("ww h", "+4h", 500)]
    [InlineData("ww p h", "+5d", 800)] // the computer slept until the next days of the event
    [InlineData("ww h", "+5d", 500)]
    public void WhoLooksOnWhenTheDaysEndGetsTheCoinsThatStillLieThere(string days, string later, int coins)
    {
        var day = Play("2026-03-09 20:00", days);
        UIManager.Ins.OpenUI<CoinManiaUI>();
        day.World.Run(1);
        day.Play($"{later} h h");
        Assert.Equal((coins, coins > 500, false), (CurrencyManager.Ins.Coin, UIManager.Ins.IsOpened<PrizeUI>(), UIManager.Ins.IsOpened<CoinManiaUI>()));
    }
}
