namespace Marrowick.Tests;

public class DailyLoginTests
{
    static DailyLoginManger Login => DailyLoginManger.Ins;

    /// <summary>
    /// Starts a game. In its steps "D" claims the gift of the day if there is one, "N" gets the time from the network, as every start does,
    /// "B" damages the saved counts, "F" fills week and round, and "S" flies from Los Angeles to Sydney.
    /// </summary>
    static EventGame Game(List<DailyGift?>? gifts = null)
    {
        return new(7, "2026-03-02 22:00", SetNumbers,
            ('N', HearTime), ('D', TakeGift), ('B', () => SetCounts(-2)), ('F', () => SetCounts(31)), ('S', Fly));

        void TakeGift()
        {
            HearTime();
            var gift = Login.LoginClaimDay();
            gifts?.Add(gift);
        }
    }

    /// <summary>Sets the level of the first gift, and the days on which the chests open.</summary>
    static void SetNumbers()
    {
        GameSetting.Ins.LevleUnlockDailyGift = 3;
        foreach (var (chest, day) in Login.Chests.Zip([8, 15, 22, 30])) chest.LevelOpen = day;
    }

    static void SetCounts(int value)
    {
        foreach (var count in (string[])["KeyAmountDayLoginInWeek", "KeyAmountDayLogin"]) CloudSaveManager.Ins.SaveData(count, value);
    }

    static void Fly() => CloudSaveManager.Ins.SaveData("DailyLogin_Zone", (int)TimeZoneInfo.Local.GetUtcOffset(World.Current.Clock.Now).TotalHours - 17);

    static void HearTime()
    {
        SeverTime.SetServerTime(World.Current.Clock.Now);
        Login.RefreshIfNewDay();
    }

    /// <summary>Opens the calendar for a player who has seen it before, so that it doesn't introduce itself.</summary>
    static DailyLoginUI OpenCalendar(World world)
    {
        CloudSaveManager.Ins.SaveData("KeyFirtShowDailyLogin", true);
        var screen = UIManager.Ins.OpenUI<DailyLoginUI>();
        world.Run(1);
        return screen;
    }

    [Fact]
    public void ThirtyDaysPayEachDayAndEachChestOnce()
    {
        var gifts = new List<DailyGift?>();
        var game = Game(gifts);
        var coins = CurrencyManager.Ins.Coin;
        for (var day = 0; day < 30; day++) game.Play("D D R D +1d");
        Assert.Equal(Enumerable.Range(0, 90).Select(tap => tap % 3 == 0), gifts.Select(gift => gift != null));
        var taken = gifts.OfType<DailyGift>().ToList();
        Assert.Equal([(8, 0), (15, 1), (22, 2), (30, 3)], taken.Select((gift, i) => (i + 1, gift.Chest)).Where(day => day.Chest >= 0));
        var days = Enumerable.Range(0, 30).SelectMany(static day => Login.Week[day % 7]);
        Assert.Equal(coins + Paid.CoinsOf([.. days, .. Login.Chests.SelectMany(static chest => chest.Rewards)]), CurrencyManager.Ins.Coin);
        Assert.Equal((0, false), (Login.AmountDayLogin, Login.IsReceived(3)));
        game.Play("D");
        Assert.Equal((1, 3), (Login.AmountDayLogin, Login.AmountDayLoginInWeek));
    }

    /// <summary>"2/5!" means two gifts claimed in this week and five in this round, and "!" that today's gift waits.</summary>
    [Theory]
    [InlineData("N", "0/0!")]
    [InlineData("D +2h D", "2/2")] // the second gift comes after midnight
    [InlineData("D +1d D +1d N", "2/2!")]
    [InlineData("D +1d D +2d N", "0/2!")] // a day was missed: the week begins anew, the round goes on
    [InlineData("D +1d D S +2d N", "2/2!")] // a day that the calendar left out at the date line
    [InlineData("D +1d D -1d D +2d N", "2/2!")] // a day that the calendar brought twice, with a gift the first time
    [InlineData("D +1d D +1d D +1d D +1d D +1d D +1d D", "7/7")]
    [InlineData("D +1d D +1d D +1d D +1d D +1d D +1d D +1d N", "0/7!")]
    [InlineData("D B +1d D", "1/1")]
    [InlineData("D F +1d D", "1/1")]
    [InlineData("+900d D -900d N", "1/1")] // a clock that was ahead costs a day at most
    [InlineData("+900d D -900d N +1d N", "1/1!")]
    [InlineData("D R", "1/1")]
    [InlineData("N R", "0/0!")] // without a network, the day that was known goes on
    [InlineData("N +1d R", "0/0")] // on the next day only the device's own clock tells the date, which isn't enough
    public void DaysThatComeAndGo(string days, string shown)
    {
        Game().Play(days);
        Assert.Equal(shown, $"{Login.AmountDayLoginInWeek}/{Login.AmountDayLogin}{(Login.CanClaim ? "!" : "")}");
    }

    /// <summary>A player who closes the game early comes home before the gifts have opened. The calendar must wait for them.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void TheFirstOneShowsItselfWhenItsButtonIsOpen(int levelsWon, bool shows)
    {
        _ = new EventGame(levelsWon, "2026-03-02 22:00", SetNumbers);
        HearTime();
        Assert.Equal((true, shows), (Login.CanClaim, DailyLoginUI.NeedShowTutorial));
    }

    /// <summary>Quick taps must not bring a second gift. The chest of the eighth day must only show what is booked already.</summary>
    [Fact]
    public void ATapOnTheDayTakesItsGift()
    {
        var game = Game();
        game.Play("D +1d D +1d D +1d D +1d D +1d D +1d D +1d N");
        var (world, coins) = (game.World, CurrencyManager.Ins.Coin + Paid.CoinsOf([.. Login.Week[0], .. Login.Chests[0].Rewards]));
        var screen = OpenCalendar(world);
        var today = screen.All<DailyClaim>().Last();
        for (var tap = 0; tap < 3; tap++) world.Tap(today);
        Assert.Equal((coins, true), (CurrencyManager.Ins.Coin, Login.IsReceived(0)));
        world.Run(8);
        Assert.True(UIManager.Ins.IsOpened<PrizeUI>());
        world.Keys.PressBack();
        world.Run(.1f);
        Assert.Equal((true, false), (UIManager.Ins.GetUI<PrizeUI>().Leaving, screen.Active)); // the calendar must not come back behind the prizes
        world.Run(8);
        Assert.False(UIManager.Ins.IsOpened<PrizeUI>() || UIManager.Ins.IsOpened<DailyLoginUI>());
        Assert.Equal(coins, CurrencyManager.Ins.Coin);
    }

    /// <summary>The rooster makes room for the purse. If the purse hid in between, the rooster would come back for a moment.</summary>
    [Fact]
    public void ThePurseStaysFromTheGiftUntilTheCalendarGoes()
    {
        var game = Game();
        game.Play("N");
        var screen = OpenCalendar(game.World);
        game.World.Tap(screen.All<DailyClaim>().Last());
        while (screen.IsHere)
        {
            game.World.Run(.1f);
            Assert.True(HighCanvas.Ins.ShowsBar);
        }
    }

    /// <summary>After the gift a tap anywhere must close the calendar.</summary>
    [Fact]
    public void ATapLeavesTheCalendarWhenTheGiftIsTaken()
    {
        var game = Game();
        game.Play("N");
        var screen = OpenCalendar(game.World);
        var today = screen.All<DailyClaim>().Last();
        game.World.Tap(today.WorldPosition + new Vector2(126, -230)); // on the hand that points there, over another day
        game.World.Run(.4f);
        Assert.Equal((1, true), (Login.AmountDayLogin, screen.ActiveSelf));
        game.World.Tap(today);
        game.World.Run(.4f);
        Assert.False(screen.ActiveSelf);
    }

    /// <summary>Even a very short tap must only open the rules. With a gift claimed behind them, they would close too early.</summary>
    [Fact]
    public void AHastyTapOnTheFirstCalendarOnlyLeadsToItsRules()
    {
        var game = Game();
        game.Play("N");
        var screen = UIManager.Ins.OpenUI<DailyLoginUI>();
        game.World.Run(.4f);
        var today = screen.All<DailyClaim>().First();
        game.World.Pointer.Press(today.WorldMiddle);
        game.World.Pointer.Release();
        game.World.Run(3);
        Assert.Equal((0, true), (Login.AmountDayLogin, screen.All<InfoPanel>().Any(rules => rules.Active)));
        game.World.Keys.PressBack();
        game.World.Run(1);
        game.World.Tap(today);
        Assert.Equal(1, Login.AmountDayLogin);
    }

    /// <summary>The gift was missed at midnight, so the open calendar begins anew. The day that it points at must be claimable.</summary>
    [Fact]
    public void AGiftThatWaitsOverMidnightOnTheOpenCalendar()
    {
        var game = Game();
        game.Play("D +1d D +1d N");
        var screen = OpenCalendar(game.World);
        game.Play("+1d N");
        game.World.Run(2);
        game.World.Tap(screen.All<DailyClaim>().Last());
        Assert.Equal(3, Login.AmountDayLogin);
    }

    /// <summary>Starts a game in which "G" claims the hourly gift. wait is the number of hours until the next one.</summary>
    [Theory]
    [InlineData("GG R G", 1, 4)]
    [InlineData("G +3h G +2h G", 2, 4)] // the second gift comes after midnight
    [InlineData("+2h G +4h G +4h G +4h G +4h G +4h G", 6, 4)]
    [InlineData("+900d G -900d G G", 2, 4)]
    public void AGiftEveryFourHours(string hours, int gifts, int wait)
    {
        var game = new EventGame(7, "2026-03-02 22:00", ('G', ClaimHourlyGift));
        var coins = CurrencyManager.Ins.Coin;
        game.Play(hours);
        var gift = HourlyGiftManager.Gift;
        Assert.Equal((coins + 50 * gifts, false, wait), (CurrencyManager.Ins.Coin, gift.CanClaim, gift.Wait.TotalHours));
    }

    static void ClaimHourlyGift()
    {
        SetHourlyGifts(6);
        HourlyGiftManager.Claim();
    }

    static void SetHourlyGifts(int perDay) =>
        (GameSetting.Ins.HourlyGiftCoins, GameSetting.Ins.HourlyGiftCooldownHours, GameSetting.Ins.HourlyGiftsPerDay) = (50, 4, perDay);

    [Theory]
    [InlineData("G +5h G +4h G", 2)]
    [InlineData("G +5h G +10h G +4h G +4h G", 4)] // two on each day
    public void ADayBringsOnlySoManyGifts(string hours, int gifts)
    {
        var game = new EventGame(7, "2026-03-02 10:00", ('G', () => HourlyGiftManager.Claim()));
        SetHourlyGifts(2);
        game.Play(hours);
        Assert.Equal(50 * gifts, Paid.By("hourly_gift"));
    }

    [Fact]
    public void TheRowOfTheGiftInTheShopTellsWhenTheNextOneComes()
    {
        var game = new EventGame(7, "2026-03-02 10:00");
        SetHourlyGifts(6);
        var row = game.World.Root.Add(new HourlyGiftContainer());
        var button = row.Find<TextButton>()!;
        var coins = CurrencyManager.Ins.Coin;
        game.World.Run(1.1f);
        Assert.Equal((Texts.Get("Claim"), true), Shown());
        game.World.Tap(button);
        Assert.Equal(("4h 00m", false), Shown());
        game.World.Tap(button);
        game.World.Run(4);
        Assert.Equal($"{coins + 50}", HighCanvas.Ins.CoinDisplay.Label.Text);
        game.Play("+5h");
        game.World.Run(1.1f);
        Assert.Equal((Texts.Get("Claim"), true), Shown());

        (string, bool) Shown() => (button.Label.Text, row.Find<CountBadge>()!.Active);
    }
}
