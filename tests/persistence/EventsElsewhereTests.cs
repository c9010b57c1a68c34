/*
 * Lets two devices with one CloudFile drift apart in events, then checks what each holds once they
 * have met. A device falls out of step by being offline, by its clock or by its level, and the
 * level mostly decides whose progress wins. The tests then run the devices in turn, because news
 * must be saved by one before the other can take it over. Managers are reached through a static
 * Ins, so a test makes a device's world current, or posts work to it, before it uses them.
 */
namespace Marrowick.Tests;

/// <summary>Tests streaks, points and turns of the wheel on several devices of one player.</summary>
public sealed class EventsElsewhereTests : DevicesTests
{
    const int c_Level = EventGame.AllOpen;

    [Fact]
    public void StreaksGoOnWhenTheGameStartsOnAnotherDevice()
    {
        var first = AtHome(c_Level);
        first.World.Post(static () => EventManager.Trigger(new OnCompleteLevel(5) { Level = c_Level }));
        first.Run(8);
        // The new DeviceGame only lends its untouched Prefs to the game that Again starts, so the
        // streaks can come from nowhere but the cloud. It gets the first device's time, so that no
        // event ends in between.
        var second = new DeviceGame(m_File).Again(m_File, first.World.Clock.Now);
        second.World.MakeCurrent();
        Assert.Equal((1, 1), (CardStreakManager.Ins.CurrentWinStreak, SkyStreakManager.Ins.CurrentStreak));
    }

    [Theory]
    [InlineData(7, 2)]
    [InlineData(2, 7)]
    public void BothDevicesShowTheMostPointsOfTheWeekAndTheMonth(int ahead, int behind)
    {
        // The offline device is a level ahead in both cases, but holds the higher score only in
        // the first. Taking the points along with the further progress would therefore give 2
        // instead of 7 in the second.
        DeviceGame[] games = [AtHome(c_Level + 1, trouble: Trouble.Offline), AtHome(c_Level)];
        games[0].World.Post(() => Win(ahead));
        games[1].World.Post(() => Win(behind));
        games[0].Services.Trouble = Trouble.None;
        // The turns go 0, 1, 0, 1, 0, 1. Each device so runs again after the other has saved, and
        // points can travel both ways.
        for (var i = 0; i < 6; i++) games[i % 2].Run(4);
        foreach (var (game, device) in games.Zip(["offline", "online"]))
        {
            game.World.MakeCurrent();
            Assert.Equal((device, 7, 7), (device, WeekRecord.Score, game.World.Prefs.GetInt("Leaderboard_UserScore")));
        }

        static void Win(int levels)
        {
            FakeLeadeboardManager.Ins.AddScore(levels);
            LeaderboardManager.Ins.AddScore(levels);
        }
    }

    /// <summary>The device that is behind was last used a week ago, so its points belong to the old week.</summary>
    [Fact]
    public void PointsOfTheLastWeekDontCountInThisOne()
    {
        var behind = AtHome(c_Level, new DateTime(2026, 3, 25, 12, 0, 0));
        behind.World.Post(static () => FakeLeadeboardManager.Ins.AddScore(27));
        behind.Run(4);
        // It starts offline, so that it earns its 3 points before it hears of the 27 in the cloud.
        // Exactly 3 must remain: 27 would mean that the higher score won across weeks, and 30 that
        // they were added up.
        var ahead = AtHome(c_Level + 1, new DateTime(2026, 4, 1, 12, 0, 0), Trouble.Offline);
        ahead.World.Post(static () => FakeLeadeboardManager.Ins.AddScore(3));
        ahead.Services.Trouble = Trouble.None;
        ahead.Run(8);
        Assert.Equal(3, WeekRecord.Score);
    }

    /// <summary>One device was last used in the old month. Both must keep its points as those of the last month.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void PointsOfTheLastMonthStayWhenANewOneHasBegun(bool isAhead)
    {
        var (march, april) = (new DateTime(2026, 3, 31, 12, 0, 0), new DateTime(2026, 4, 1, 12, 0, 0));
        // The flag swaps which device is a level further, so the old month's points must survive
        // both when their device leads and when it has to give way.
        var old = AtHome(isAhead ? c_Level + 1 : c_Level, march, Trouble.Offline);
        old.World.Post(static () => LeaderboardManager.Ins.AddScore(27));
        old.Run(1);
        var other = AtHome(isAhead ? c_Level : c_Level + 1, april);
        other.World.Post(static () => LeaderboardManager.Ins.AddScore(3));
        // Again keeps the saved values but moves the clock from March to April and goes online.
        // The old device thus finds the month over at its start, with 27 points still to be put
        // away as last month's.
        DeviceGame[] games = [old.Again(m_File, april), other];
        for (var i = 0; i < 6; i++) games[i % 2].Run(4);
        foreach (var (game, device) in games.Zip(["of March", "of April"]))
            Assert.Equal((device, 3, 27),
                (device, game.World.Prefs.GetInt("Leaderboard_UserScore"), game.World.Prefs.GetInt("Leaderboard_LastMonthScore")));
    }

    /// <summary>The season has begun on the other device, so its button must not stay away here until a win that earns nothing.</summary>
    [Fact]
    public void ASeasonThatWasBegunOnOneDeviceWaitsForNoWinOnTheOther()
    {
        DeviceGame[] games = [AtHome(c_Level, new DateTime(2026, 3, 31, 12, 0, 0)), AtHome(c_Level, new DateTime(2026, 3, 31, 12, 0, 0))];
        // Both games run on into April without a restart, so neither has begun the new season by
        // starting up.
        foreach (var game in games) game.World.Clock.Set(new DateTime(2026, 4, 2, 12, 0, 0));
        games[0].World.Post(static () =>
        {
            SeasonPassManager.MarkTutorialSeen();
            SeasonPassManager.Ins.AddResource(3);
            SeasonPassManager.Ins.RefreshEventIfExpired();
            SeasonPassManager.Ins.OnContinueNextEvent();
        });
        // The higher level makes this device's progress the one that counts, so the season it has
        // just begun reaches the other device, which was level with it until now.
        games[0].Put(GameSave.CURREN_INDEX_LEVEL.Key, c_Level + 1);
        for (var i = 0; i < 4; i++) games[i % 2].Run(4);
        games[0].World.MakeCurrent();
        Assert.True(SeasonPassManager.Ins.AwaitingNewSeasonStartPresentation);
        // The win happens on the second device, and the level after it puts that device ahead in
        // turn. The first must then learn from the cloud that the season is under way.
        games[1].World.Post(static () => EventManager.Trigger(new OnCompleteLevel(5) { Level = c_Level + 1 }));
        games[1].Put(GameSave.CURREN_INDEX_LEVEL.Key, c_Level + 2);
        // Counting from 1 lets the second device run first, so its win is saved before the first
        // one looks.
        for (var i = 1; i < 5; i++) games[i % 2].Run(4);
        games[0].World.MakeCurrent();
        var pass = SeasonPassManager.Ins;
        // One win's worth of points shows that the win counted once and that the 3 points from
        // March were left behind.
        Assert.Equal((pass.Config.ResourcePerNormalLevel, false), (pass.CurrentResource, pass.AwaitingNewSeasonStartPresentation));
    }

    /// <summary>The rewards are gone with the progress of the device that is behind, so all of them must be there again.</summary>
    [Fact]
    public void WhatWasTakenOrBegunOnADeviceThatIsBehindDoesNotCountOnTheOther()
    {
        var behind = AtHome(c_Level);
        // Going offline only after the start keeps all that follows on this device until the other
        // one is further.
        behind.Services.Trouble = Trouble.Offline;
        behind.World.Post(static () =>
        {
            var login = DailyLoginManger.Ins;
            SeverTime.SetServerTime(World.Current.Clock.Now);
            // One day short of the first chest, so that the claim below is the one that reaches
            // it.
            login.AmountDayLogin = login.Chests[0].LevelOpen - 1;
            Assert.Equal(0, login.LoginClaimDay()!.Chest);
            while (LuckySpin.SpinsLeftToday > 0) LuckySpin.Ins.Spin();
            Assert.NotNull(HourlyGiftManager.Claim());
            Assert.NotNull(MissionManager.Ins.ClaimTask(0));
            Assert.True(RaceStreakManager.Ins.TryStart());
            SeasonPassManager.MarkTutorialSeen();
            for (var win = 0; win < 9; win++) EventManager.Trigger(new OnCompleteLevel(5) { Level = c_Level });
            IAPManager.Ins.Effects[CoinManiaManager.Product]();
            for (var step = 0; step < 3; step++)
            {
                SeasonPassManager.Ins.ClaimReward(step, SeasonPassType.Free);
                SkyStreakManager.Ins.ClaimMilestoneLogic(step);
                CoinManiaManager.Ins.TryClaimMilestone(step);
                EndlessOfferManager.Ins.ClaimFree(step);
            }
        });
        behind.Run(1);
        DeviceGame[] games = [behind, AtHome(c_Level + 1)];
        behind.Services.Trouble = Trouble.None;
        for (var i = 0; i < 6; i++) games[i % 2].Run(4);
        foreach (var (game, device) in games.Zip(["behind", "ahead"]))
        {
            game.World.MakeCurrent();
            var login = DailyLoginManger.Ins;
            SeverTime.SetServerTime(World.Current.Clock.Now);
            // The full number of spins must be back on both devices, since the one that is ahead
            // has not spun.
            Assert.Equal((device, c_Level + 1, "spins", LuckySpin.MaxSpinsPerDay), (device, game.Level, "spins", LuckySpin.SpinsLeftToday));
            Assert.Equal((device, "login", true, 0, false), (device, "login", login.CanClaim, login.AmountDayLogin, login.IsReceived(0)));
            Assert.Equal((device, "gifts", true, true), (device, "gifts", HourlyGiftManager.Gift.CanClaim, MissionManager.Ins.Gift.CanClaim));
            Assert.Equal((device, "climb", true, false), (device, "climb", RaceStreakManager.Ins.CanStart, RaceStreakManager.Ins.HasJoined));
            // Going through the keys by this part of their name covers the claimed marks of
            // several events at once, so that a single one left behind fails the test.
            Assert.DoesNotContain(game.World.Prefs.Keys, key => key.Contains("_Claimed") && game.World.Prefs.GetBool(key));
        }
    }

    /// <summary>Without these keys, an earlier version on another device would keep its own, end what runs by now, and pay again.</summary>
    [Theory]
    [InlineData("ArenaRace_WaitingForRecycle")]
    [InlineData("CoinMania_WaitingForRecycle")]
    [InlineData("FakeLB_WaitingForRecycle")]
    [InlineData("RaceStreak_WaitingForRecycle")]
    [InlineData("SeasonPass_WaitingForRecycle")]
    [InlineData("SkyStreak_WaitingForRecycle")]
    public void SignsOfAnEndAreSavedAsNothing(string sign)
    {
        var saved = AtHome(c_Level).World.Prefs;
        // GetBool alone would not do, as a missing key could read as false too. Has shows that the
        // false was really written.
        Assert.Equal((true, false), (saved.Has(sign), saved.GetBool(sign)));
    }

    /// <summary>The player uses up the lesson of a new booster and a pack on sale. Both must be gone on the other device.</summary>
    [Fact]
    public void WhatWasUsedUpOnOneDeviceDoesNotComeBackOnTheOther()
    {
        var first = AtHome(60);
        first.World.Post(static () =>
        {
            IAPManager.Ins.ActivateLimitedPack();
            GamePlayManager.Ins.Lessons.TeachNewBooster(BoosterType.Undo);
        });
        first.Run(4);
        var second = AtHome(59);
        second.World.Post(static () =>
        {
            // This device started at 59, so level 60 and the running pack prove that the first
            // one's state has arrived. Without that, using them up here would show nothing.
            Assert.Equal((60, true), (LevelManager.Ins.IndexLevel, IAPManager.Ins.IsActiveLimitedPack()));
            GamePlayManager.Ins.Lessons.TakeGift(BoosterType.Undo);
            IAPManager.Ins.Effects[IAPManager.LimitedPack]();
            // Level 61 puts this device ahead of the first one's 60, so that its used-up lesson
            // and pack are what the first takes over.
            LevelManager.Ins.IndexLevel = 61;
            GameSave.Ins.SaveIndexLevel();
        });
        // The order is second, first, second: the second must save before the first, in its only
        // turn, can read.
        for (var i = 0; i < 3; i++) (i % 2 == 0 ? second : first).Run(4);
        first.World.MakeCurrent();
        Assert.Equal((61, "", false), (first.Level, first.World.Prefs.GetString("NEW_BOOSTER_TUT"), IAPManager.Ins.IsActiveLimitedPack()));
    }

    /// <summary>Progress from another device may arrive while the player already looks around. No list may jump then.</summary>
    [Fact]
    public void NewsLeaveEveryListWhereThePlayerHasScrolledIt()
    {
        var game = AtHome(c_Level);
        game.World.MakeCurrent();
        ArenaRaceManager.Ins.MarkTutorialSeen();
        EventManager.Trigger(new OnCompleteLevel(5) { Level = c_Level });
        Func<UICanvas>[] screens =
            [Open<SeasonPassUI>, Open<SkyStreakUI>, Open<ArenaRaceUI>, static () => Page<RankUI>(TabPage.Rank), static () => Page<JourneyUI>(TabPage.Journey)];
        foreach (var open in screens)
        {
            var screen = open();
            game.Run(6);
            // A list with no range cannot scroll, so it could not show a jump.
            var list = screen.All<ScrollView>().First(static list => list.Active && list.Range > 0);
            // Picks a place at least a tenth of the range from where the list opened. With a range
            // of 1000, a list at 800 goes to 100 and one at 200 goes to 600. If the news sent it
            // back to its opening place, the difference would show.
            var place = list.Offset = list.Range * (list.Offset > list.Range / 2 ? .1f : .6f);
            game.Run(.5f);
            // Does directly what the arrival of progress would set off, so no second device is
            // needed. The run before it lets the list settle, and the one after it gives a late
            // jump time to happen.
            CloudSaveManager.Ins.ApplySyncedDataToRuntime();
            game.Run(1);
            Assert.True(MathF.Abs(list.Offset - place) < 1, $"{screen}: {place} became {list.Offset}");
            screen.CloseDirectly();
        }

        static UICanvas Open<T>() where T : UICanvas, new() => UIManager.Ins.OpenUI<T>();

        static UICanvas Page<T>(TabPage tab) where T : UICanvas, new()
        {
            MarketManager.Ins.ChangeTab(tab);
            return UIManager.Ins.GetUI<T>();
        }
    }
}
