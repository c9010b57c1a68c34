using System.Globalization;

namespace Marrowick.Tests;

/// <summary>Several devices of one player over one cloud, each a game of its own.</summary>
public sealed class CloudSyncTests : IDisposable
{
    readonly CloudFile m_File = new();

    public void Dispose() => m_File.Dispose();

    sealed class DeviceGame
    {
        public readonly World World = World.Headless();
        public readonly Services Services;
        public CloudSaveManager Save = null!;
        public int Starts;

        public DeviceGame(CloudFile file, string? user = "ana")
        {
            Services = new Services(null, file, user);
            World.Set(Services);
        }

        public int Level => World.Prefs.GetInt("CurrenIndexLevel");
        public int Coins => World.Prefs.GetInt("PLAYER_COIN");

        public DeviceGame With(int level, int coins)
        {
            World.Prefs.Set("ListDataPlayerCloud", """{"ListKeyPlayerKey":[{"type":0,"key":"CurrenIndexLevel"},{"type":0,"key":"PLAYER_COIN"}]}""");
            World.Prefs.Set("CurrenIndexLevel", level);
            World.Prefs.Set("PLAYER_COIN", coins);
            return this;
        }

        /// <summary>The game was closed, and starts on the same device.</summary>
        public DeviceGame Again(CloudFile file, DateTime now, Trouble trouble = Trouble.None)
        {
            var game = new DeviceGame(file) { World = { Prefs = World.Prefs, Watched = false }, Services = { Trouble = trouble } };
            game.World.Clock.Set(now);
            game.World.Get<NetworkTime>().IsLocal = true;
            App.Start(game.World);
            game.Run(8);
            game.World.MakeCurrent();
            game.Save = CloudSaveManager.Ins;
            return game;
        }

        /// <summary>Gives the seconds until the game could go on.</summary>
        public float Start()
        {
            World.MakeCurrent();
            Save = World.Root.Add(new CloudSaveManager());
            Save.Initialized(() => Starts++);
            var begin = World.Clock.RealTime;
            while (Starts == 0 && World.Clock.RealTime < begin + 60) World.Step(.05f);
            return (float)(World.Clock.RealTime - begin);
        }

        public void Put(string key, object value)
        {
            World.MakeCurrent();
            Save.SaveData(key, value);
        }

        /// <summary>The player taps something that leaves so many coins.</summary>
        public void Spend(int coins)
        {
            World.Pointer.Press(default);
            World.Pointer.Release();
            Run(.1f);
            Put("PLAYER_COIN", coins);
        }

        public DeviceGame Run(float seconds)
        {
            for (var t = 0f; t < seconds; t += .1f) World.Step(.1f);
            return this;
        }
    }

    DeviceGame Started(int level, int coins)
    {
        var game = new DeviceGame(m_File).With(level, coins);
        game.Start();
        game.Run(4);
        return game;
    }

    [Theory]
    [InlineData(0, 500, 12, 900, 12, 900)]
    [InlineData(11, 500, 12, 900, 12, 900)]
    [InlineData(12, 500, 12, 900, 12, 500)]
    [InlineData(13, 500, 12, 900, 13, 500)]
    [InlineData(3, 500, 0, 0, 3, 500)]
    public void StartTakesTheFurtherSide(int level, int coins, int cloudLevel, int cloudCoins, int expectedLevel, int expectedCoins)
    {
        Started(cloudLevel, cloudCoins);
        var game = Started(level, coins);
        Assert.Equal((expectedLevel, expectedCoins, 1), (game.Level, game.Coins, game.Starts));

        var third = Started(0, 1);
        Assert.Equal((expectedLevel, expectedCoins), (third.Level, third.Coins));
    }

    [Fact]
    public void ProgressReachesARunningGame()
    {
        var first = Started(5, 100);
        var second = Started(5, 200);
        using (first.World.Prefs.Batch())
        {
            first.Put("PLAYER_COIN", 300);
            first.Put("CurrenIndexLevel", 6);
        }
        first.Run(8);
        second.Run(4);
        Assert.Equal((6, 300), (second.Level, second.Coins));
    }

    [Fact]
    public void GameAtHomeShowsWhatAnotherDeviceReached()
    {
        var home = new DeviceGame(m_File).With(5, 100);
        App.StartAtHome(home.World);
        CloudSaveManager.Ins.Initialized(() => { });
        home.Run(5);
        var other = Started(9, 4321);
        other.Put("SOUND_ON", false);
        other.Put("CurrenIndexLevel", 10);
        other.Run(8);
        home.Run(4);
        home.World.MakeCurrent();
        Assert.Equal((10, 4321, false), (LevelManager.Ins.IndexLevel, CurrencyManager.Ins.Coin, AudioControler.Ins.IsPlaySFX));
        Assert.Contains(UIManager.Ins.GetUI<HomeUI>().All<Label>(), label => label.Text.Contains("11"));

        HomeUI.Only = ["first daily gift"];
        SeverTime.SetServerTime(home.World.Clock.Now);
        home.Run(4);
        Assert.False(UIManager.Ins.IsOpened<DailyLoginUI>()); // nobody is there yet
        home.World.Pointer.MoveTo(new Vector2(100, 100));
        home.Run(4);
        Assert.True(UIManager.Ins.IsOpened<DailyLoginUI>());
    }

    [Fact]
    public void StreaksGoOnWhenTheGameStartsOnAnotherDevice()
    {
        var first = AtHome(70);
        first.World.Post(static () => EventManager.Trigger(new OnCompleteLevel(5) { Level = 70 }));
        first.Run(8);
        var second = new DeviceGame(m_File).Again(m_File, first.World.Clock.Now);
        second.World.MakeCurrent();
        Assert.Equal((1, 1), (CardStreakManager.Ins.CurrentWinStreak, SkyStreakManager.Ins.CurrentStreak));
    }

    [Fact]
    public void ConnectingFromTheSettingsStartsAgainAndLeavesThemWhenItFails()
    {
        var game = new DeviceGame(m_File).With(5, 100);
        game.World.Watched = false;
        App.StartAtHome(game.World);
        game.Run(1);
        game.Services.Trouble = Trouble.Offline;
        UIManager.Ins.OpenUI<SettingUI>();
        SettingUI.Connect();
        game.Run(5);
        Assert.Equal((false, true), (UIManager.Ins.IsOpened<SettingUI>(), HighCanvas.Ins.CoinDisplay.Active));
        game.Services.Trouble = Trouble.None;
        SettingUI.Connect();
        game.Run(2);
        Assert.NotNull(game.World.Find<LoadScence>());
        game.Run(12);
        Assert.Null(game.World.Find<LoadScence>());
        Assert.True(UIManager.Ins.IsOpened<HomeUI>());
    }

    [Fact]
    public void ACloudThatFallsSilentWhileConnectingGivesHomeBackSoon()
    {
        var game = new DeviceGame(m_File).With(30, 100);
        game.World.Watched = false;
        App.StartAtHome(game.World);
        game.Run(1);
        LeaderboardManager.ShowWorld("""[{"uid":"a","score":10}]""");
        LeaderboardManager.Ins.AddScore(20);
        SettingUI.Connect();
        game.Run(.5f);
        game.Services.Trouble = Trouble.Silent;
        game.Run(1);
        Assert.True(GameManager.Ins.IsBlocked);
        game.Run(4);
        Assert.Equal((false, true), (GameManager.Ins.IsBlocked, UIManager.Ins.IsOpened<HomeUI>()));
    }

    [Fact]
    public void WinOfALevelThatAnotherDeviceHasPassedSkipsNone()
    {
        var game = new DeviceGame(m_File).With(5, 100);
        game.World.Watched = false;
        App.StartAtHome(game.World);
        CloudSaveManager.Ins.Initialized(() => { });
        game.Run(3);
        GamePlayManager.Ins.EventStartGame();
        game.Run(5);
        var other = Started(9, 4321);
        game.Run(4);
        game.World.MakeCurrent();
        Assert.Equal((6, 9), (GamePlayManager.Ins.BoardNumber, LevelManager.Ins.IndexLevel));
        GamePlayManager.Ins.WinCheat();
        game.Run(4);
        other.Run(4);
        Assert.Equal((9, 9), (game.Level, other.Level));
        Assert.True(game.Coins > 4321);
    }

    [Fact]
    public void GameThatIsMinimisedSendsItsProgressFirst()
    {
        var first = Started(5, 100);
        first.Put("CurrenIndexLevel", 6);
        first.World.Pause();
        Assert.Equal(6, Started(5, 200).Level);
    }

    /// <summary>At one level, on two devices by turns. What a game does while nobody is there counts for nothing.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheOtherDeviceHasWhatWasDoneSinceTheLastWin(bool isClosed)
    {
        DeviceGame[] games = [AtHome(20), AtHome(20)];
        for (var turn = 0; turn < 4; turn++)
        {
            var coins = 500 + 100 * (turn + 1);
            games[0].World.Pointer.Press(default);
            games[0].World.Pointer.Release();
            games[0].Run(30);
            games[0].Put("PLAYER_COIN", coins); // a film was seen first
            games[1].Put("SpinCountToday", 9);
            if (isClosed) games[1] = games[1].Again(m_File, games[1].World.Clock.Now);
            for (var i = 0; i < 4; i++) games[i % 2].Run(4);
            Assert.Equal((coins, coins), (games[0].Coins, games[1].Coins));
            games.Reverse();
        }
    }

    [Fact]
    public void TwoGamesAtTheSameLevelComeToRest()
    {
        var first = Started(5, 100);
        var second = Started(5, 200);
        for (var i = 0; i < 5; i++)
        {
            first.Run(4);
            second.Run(4);
        }
        var rest = m_File.LastChange("ana");
        first.Run(10);
        second.Run(10);
        first.Run(10);
        Assert.Equal(rest, m_File.LastChange("ana"));
        Assert.Equal((100, 200), (first.Coins, second.Coins));

        first.Put("CurrenIndexLevel", 6);
        first.Save.SyncCloudImmediate();
        first.Run(4);
        second.Run(4);
        Assert.Equal((6, 100), (second.Level, second.Coins));
    }

    /// <summary>Each sets the dates of the other right, as it sees them.</summary>
    [Theory]
    [InlineData("2026-03-02 12:00")]
    [InlineData("2026-03-31 12:00")] // in two seasons
    public void GamesWhoseClocksAreADayApartComeToRest(string time)
    {
        var now = DateTime.Parse(time, CultureInfo.InvariantCulture);
        DeviceGame[] games = [AtHome(40, now), AtHome(40, now)];
        games[1].World.Clock.Set(now.AddDays(1));
        for (var i = 0; i < 20; i++) games[i % 2].Run(1);
        games[1].World.Post(static () => SeasonPassManager.Ins.OnContinueNextEvent());
        games[1].Put("RemoveAds", true);
        games[1].Spend(600);
        for (var i = 0; i < 20; i++) games[i % 2].Run(1);
        var rest = m_File.LastChange("ana");
        for (var i = 0; i < 20; i++) games[i % 2].Run(1);
        Assert.Equal((rest, 600, 600), (m_File.LastChange("ana"), games[0].Coins, games[1].Coins));
    }

    [Fact]
    public void CloudNeverHoldsTheCoinsOfOneGameWithTheGoodsOfAnother()
    {
        DeviceGame[] games = [Started(5, 100), Started(5, 100)];
        string[] goods = ["UndoAmount", "MagnetAmount"];
        foreach (var game in games)
            foreach (var key in goods) game.Put(key, 0);
        foreach (var (game, key) in games.Zip(goods))
        {
            game.Put("PLAYER_COIN", 90);
            game.Put(key, 1);
            for (var i = 0; i < 4; i++) games[i % 2].Run(4);
            var third = Started(0, 0).World.Prefs;
            Assert.Equal((90, 1), (third.GetInt("PLAYER_COIN"), goods.Sum(good => third.GetInt(good))));
        }
    }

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
        other.Put("RemoveAds", false);
        other.Put("BoughtBasicPack", true);
        other.Run(4);
        buyer.Services.Trouble = Trouble.None;
        for (var i = 0; i < 3; i++)
        {
            buyer.Run(4);
            other.Run(4);
        }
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
        var ahead = AtHome(61, today.AddDays(-daysAway), Trouble.Offline);
        var buyer = AtHome(60, today.AddDays(-daysSincePurchase));
        buyer.World.Post(() =>
        {
            IAPManager.Ins.InitializeIAP();
            IAPManager.Ins.Buy(product, "test", PlaceBuyIAP.Shop, static _ => { });
        });
        buyer.Run(8);
        DeviceGame[] games = [ahead.Again(m_File, today), buyer.Again(m_File, today)];
        for (var i = 0; i < 6; i++) games[i % 2].Run(4);
        foreach (var game in games)
        {
            game.World.MakeCurrent();
            SeasonPassManager.Ins.OnContinueNextEvent();
            Assert.Equal(isOpen, product switch
            {
                SeasonPassManager.Product => SeasonPassManager.Ins.HasPremiumPass,
                CoinManiaManager.Product => CoinManiaManager.Ins.HasPurchasedPass,
                DoubleSaleManager.Product => DoubleSaleManager.Ins.CanClaimFree() && CurrencyManager.Ins.Coin == 4500,
                _ => IsPastPaidStep(),
            });
        }

        static bool IsPastPaidStep()
        {
            while (EndlessOfferManager.Ins.ClaimFree(EndlessOfferManager.Ins.GetActiveStepIndex()) != null) { }
            return EndlessOfferManager.Ins.GetActiveStepIndex() > 3;
        }
    }

    /// <summary>Both play without each other for a while, and one of them buys coins. The other's piggy bank isn't emptied by that.</summary>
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
        buyer.Put("PiggyBankCoin", 2000);
        other.Services.Trouble = Trouble.Offline;
        buyer.Put(GameSave.CURREN_INDEX_LEVEL.Key, buyerLevel);
        other.Put(GameSave.CURREN_INDEX_LEVEL.Key, otherLevel);
        other.Put("PiggyBankCoin", 2800);
        buyer.World.Post(() =>
        {
            IAPManager.Ins.InitializeIAP();
            IAPManager.Ins.Buy(product, "test", PlaceBuyIAP.Shop, static _ => { });
        });
        buyer.Run(8);
        other.Services.Trouble = Trouble.None;
        for (var i = 0; i < 4; i++)
        {
            buyer.Run(4);
            other.Run(4);
        }
        Assert.Equal((2500, 2500, bank), (buyer.Coins, other.Coins, other.World.Prefs.GetInt("PiggyBankCoin")));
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
        buyer.World.Post(static () =>
        {
            IAPManager.Ins.InitializeIAP();
            IAPManager.Ins.Buy(RemoveAdsSingleUI.Id, "test", PlaceBuyIAP.Shop, static _ => { });
        });
        buyer.Run(8);
        other.Run(4);
        Assert.Equal((false, null), (UIManager.Ins.IsOpened<RemoveAdsSingleUI>(), other.World.Find<AdBanner>()));
    }

    /// <summary>The other device is still starting when this one takes its progress over.</summary>
    [Fact]
    public void PaidCoinsThatStayOnTheirDeviceDoNotArriveAgain()
    {
        var buyer = AtHome(5);
        buyer.World.Post(() =>
        {
            IAPManager.Ins.InitializeIAP();
            IAPManager.Ins.Buy("marrowick.coins1", "test", PlaceBuyIAP.Shop, static _ => { });
        });
        buyer.Run(8);
        var ahead = Started(6, 100);
        ahead.Put("PaidOrders", "");
        ahead.Run(4);
        buyer.Run(8);
        Assert.Equal((6, 2100, false), (buyer.Level, buyer.Coins, buyer.World.Find<IAPClaim>() is { Active: true }));
    }

    [Theory]
    [InlineData(7, 2)]
    [InlineData(2, 7)]
    public void BothDevicesShowTheMostPointsOfTheWeekAndTheMonth(int ahead, int behind)
    {
        DeviceGame[] games = [AtHome(61, trouble: Trouble.Offline), AtHome(60)];
        games[0].World.Post(() => Win(ahead));
        games[1].World.Post(() => Win(behind));
        games[0].Services.Trouble = Trouble.None;
        for (var i = 0; i < 6; i++) games[i % 2].Run(4);
        foreach (var game in games)
        {
            game.World.MakeCurrent();
            Assert.Equal((7, 7), (WeekRecord.Score, game.World.Prefs.GetInt("Leaderboard_UserScore")));
        }

        static void Win(int levels)
        {
            FakeLeadeboardManager.Ins.AddScore(levels);
            LeaderboardManager.Ins.AddScore(levels);
        }
    }

    /// <summary>One device was last used in the old month, or has begun the new one, too.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void PointsOfTheLastMonthStayWhenANewOneHasBegun(bool isAhead)
    {
        var (march, april) = (new DateTime(2026, 3, 31, 12, 0, 0), new DateTime(2026, 4, 1, 12, 0, 0));
        var old = AtHome(isAhead ? 61 : 60, march, Trouble.Offline);
        old.World.Post(static () => LeaderboardManager.Ins.AddScore(27));
        old.Run(1);
        var other = AtHome(isAhead ? 60 : 61, april);
        other.World.Post(static () => LeaderboardManager.Ins.AddScore(3));
        DeviceGame[] games = [old.Again(m_File, april), other];
        for (var i = 0; i < 6; i++) games[i % 2].Run(4);
        foreach (var game in games)
            Assert.Equal((3, 27), (game.World.Prefs.GetInt("Leaderboard_UserScore"), game.World.Prefs.GetInt("Leaderboard_LastMonthScore")));
    }

    /// <summary>What the wheel brought there is gone with the progress of that device, so it can be turned again.</summary>
    [Fact]
    public void TurnsOfTheWheelOnADeviceThatIsBehindDoNotCountOnTheOther()
    {
        var behind = AtHome(60, trouble: Trouble.Offline);
        behind.World.Post(static () =>
        {
            while (LuckySpin.SpinsLeftToday > 0) LuckySpin.Ins.Spin();
        });
        behind.Run(1);
        DeviceGame[] games = [behind, AtHome(61)];
        behind.Services.Trouble = Trouble.None;
        for (var i = 0; i < 6; i++) games[i % 2].Run(4);
        foreach (var game in games)
        {
            game.World.MakeCurrent();
            Assert.Equal((61, LuckySpin.MaxSpinsPerDay), (game.Level, LuckySpin.SpinsLeftToday));
        }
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
        Assert.Equal(1000, first.Coins);
        other.Services.Trouble = Trouble.None;
        for (var i = 0; i < 4; i++)
        {
            first.Run(4);
            other.Run(4);
        }
        Assert.Equal((1000, 1000), (first.Coins, other.Coins));
    }

    DeviceGame AtHome(int level, DateTime? now = null, Trouble trouble = Trouble.None)
    {
        var game = new DeviceGame(m_File).With(level, 500);
        game.World.Watched = false;
        game.Services.Trouble = trouble;
        if (now is { } time) game.World.Clock.Set(time);
        App.StartAtHome(game.World);
        game.Save = CloudSaveManager.Ins;
        game.Save.Initialized(() => { });
        return game.Run(5);
    }

    /// <summary>Wins, purchases, breaks of the network, pauses and restarts as chance has them.</summary>
    [Fact]
    public void AnyOrderOfEventsEndsWithTheFurthestLevelAndEveryPurchase()
    {
        string[] goods = ["RemoveAds", "BoughtBasicPack", "BoughtBeginnerPack"];
        for (var seed = 1; seed <= 40; seed++)
        {
            var (random, furthest, bought) = (new Random(seed), 0, new HashSet<string>());
            var user = $"player {seed}";
            var games = Enumerable.Range(0, 2 + seed % 2).Select(_ => new DeviceGame(m_File, user)).ToArray();
            foreach (var game in games) game.Start();
            for (var step = 0; step < 40; step++)
            {
                ref var game = ref games[random.Next(games.Length)];
                var good = goods[random.Next(goods.Length)];
                switch (random.Next(9))
                {
                    case 0:
                        game.Put("CurrenIndexLevel", game.Level + 1);
                        furthest = Math.Max(furthest, game.Level);
                        break;
                    case 1:
                        game.Put(good, true);
                        bought.Add(good);
                        break;
                    case 2 when !game.World.Prefs.Has(good): game.Put(good, false); break;
                    case 3: game.Services.Trouble = (Trouble)random.Next(3); break;
                    case 4: game.World.Pause(); break;
                    case 5:
                        game = new DeviceGame(m_File, user) { World = { Prefs = game.World.Prefs }, Services = { Trouble = (Trouble)random.Next(3) } };
                        game.Start();
                        break;
                    case 6: game.Spend(step); break;
                    default: game.Run(random.Next(12)); break;
                }
            }
            foreach (var game in games) game.Services.Trouble = Trouble.None;
            for (var i = 0; i < 12; i++) games[i % games.Length].Run(4);
            games[seed % games.Length].Spend(500 + seed);
            for (var i = 0; i < 12; i++) games[i % games.Length].Run(4);
            foreach (var game in games)
            {
                Assert.Equal((seed, furthest, 500 + seed, 1), (seed, game.Level, game.Coins, game.Starts));
                Assert.Equal(bought.Order(), goods.Where(good => game.World.Prefs.GetInt(good) == 1).Order());
            }
        }
    }

    [Fact]
    public void ProgressMadeWithoutANetworkNeverOverwritesFurtherProgress()
    {
        var late = Started(5, 100);
        late.Services.Trouble = Trouble.Offline;
        late.Put("CurrenIndexLevel", 6);
        late.Put("PLAYER_COIN", 110);
        late.Run(10);
        var ahead = Started(5, 100);
        ahead.Put("CurrenIndexLevel", 40);
        ahead.Put("PLAYER_COIN", 9000);
        ahead.Run(4);
        late.Services.Trouble = Trouble.None;
        late.Run(4);
        Assert.Equal((40, 9000), (late.Level, late.Coins));
    }

    [Fact]
    public void GameThatBeganWithoutANetworkFindsTheCloudLater()
    {
        Started(12, 900);
        var game = new DeviceGame(m_File).With(5, 100);
        game.Services.Trouble = Trouble.Offline;
        game.Start();
        game.Run(10);
        Assert.Equal(5, game.Level);
        game.Services.Trouble = Trouble.None;
        game.Run(4);
        Assert.Equal((12, 900), (game.Level, game.Coins));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheFirstLessonEndsWhenTheProgressOfItsPlayerArrives(bool isPaused)
    {
        Started(12, 900);
        var game = new DeviceGame(m_File).Again(m_File, new DateTime(2026, 3, 2, 9, 0, 0), Trouble.Offline);
        Assert.Equal((GameState.Play, 1), (GameManager.Ins.CurrenGameState, GamePlayManager.Ins.BoardNumber));
        if (isPaused) UIManager.Ins.GetUI<GameplayUI>().BackKey();
        game.Services.Trouble = Trouble.None;
        game.Run(5);
        Assert.Equal((GameState.Home, 12, true), (GameManager.Ins.CurrenGameState, LevelManager.Ins.IndexLevel, UIManager.Ins.IsOpened<HomeUI>()));
        Assert.False(UIManager.Ins.IsOpened<PauseUI>());
    }

    [Fact]
    public void SharedFolderThatIsThereOnlyLaterIsFound()
    {
        var folder = Directory.CreateTempSubdirectory("cloud").FullName;
        var share = Path.Combine(folder, "share");
        File.WriteAllText(share, "no folder yet");
        using (var file = new CloudFile(Path.Combine(share, "cloud.db")))
        {
            var game = new DeviceGame(file).With(5, 100);
            game.Start();
            File.Delete(share);
            game.Run(4);
            var other = new DeviceGame(file);
            other.Start();
            Assert.Equal((5, 100), (other.Level, other.Coins));
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void ValuesThatThisDeviceNeverHadStayInTheCloud()
    {
        var first = Started(5, 100);
        first.Put("Collection_PlayerSaveJson", "135 cards");
        first.Run(4);
        Started(5, 200);
        Assert.Equal("135 cards", Started(0, 0).World.Prefs.GetString("Collection_PlayerSaveJson"));
    }

    [Fact]
    public void LostPreferencesComeBackFromTheCloud()
    {
        var game = Started(30, 700);
        game.Put("SOUND_ON", false);
        game.Run(4);
        game.World.Prefs = new Preferences();
        game.World.MakeCurrent();
        game.Save.Destroy();
        game.Starts = 0;
        game.Start();
        game.Run(4);
        Assert.Equal((30, 700, 0), (game.Level, game.Coins, game.World.Prefs.GetInt("SOUND_ON", 1)));
    }

    [Fact]
    public void ResetForgetsEverythingHereAndInTheCloud()
    {
        var game = Started(30, 700);
        game.Put("RemoveAds", true);
        game.World.Root.Add(new GameSave()).ResetAll();
        game.Run(8);
        foreach (var one in new[] { game, Started(0, 0) }) Assert.Equal((0, 0, 0), (one.Level, one.Coins, one.World.Prefs.GetInt("RemoveAds")));
        Assert.DoesNotContain("RemoveAds", game.Services.Cloud.DeviceCopy.Keys);
    }

    [Fact]
    public void AnotherAccountBringsItsOwnProgress()
    {
        var game = Started(30, 700);
        game.Run(4);
        game.World.MakeCurrent();
        ((LocalCloudStore)game.Services.Cloud).SignIn("ben");
        game.Run(8);
        Assert.Equal((0, 0), (game.Level, game.Coins));
        game.World.MakeCurrent();
        ((LocalCloudStore)game.Services.Cloud).SignIn("ana");
        game.Run(8);
        Assert.Equal((30, 700), (game.Level, game.Coins));
    }

    /// <summary>Also one who hasn't won a level: the tap that led here, and what the game saves for a new player, are no progress.</summary>
    [Fact]
    public void AnAccountBringsItsCoinsToWhoeverSignsIn()
    {
        var ben = new DeviceGame(m_File, "ben").With(0, 700);
        ben.Start();
        ben.Run(4);
        var game = AtHome(30);
        game.World.Pointer.Press(default);
        game.World.Pointer.Release();
        game.Run(1);
        game.World.MakeCurrent();
        ((LocalCloudStore)game.Services.Cloud).SignIn("ben");
        game.Run(8);
        Assert.Equal((0, 700), (game.Level, game.Coins));
    }

    [Fact]
    public void WhatAnotherPlayerBeginsWithoutANetworkIsTheirsAlone()
    {
        var game = new DeviceGame(m_File).With(30, 700);
        App.StartAtHome(game.World);
        CloudSaveManager.Ins.Initialized(() => { });
        game.Run(5);
        game.World.MakeCurrent();
        game.Services.Trouble = Trouble.Offline;
        ((LocalCloudStore)game.Services.Cloud).SignIn("ben");
        game.Run(1);
        Assert.Equal((0, 500), (LevelManager.Ins.IndexLevel, CurrencyManager.Ins.Coin));
        CurrencyManager.Ins.AddCoinReal(40);
        LevelManager.Ins.IndexLevel = 2;
        GameSave.Ins.SaveIndexLevel();
        game.Run(5);
        game.Services.Trouble = Trouble.None;
        game.Run(8);
        foreach (var (user, expected) in new[] { ("ana", (30, 700)), ("ben", (2, 540)) })
        {
            var other = new DeviceGame(m_File, user);
            other.Start();
            other.Run(4);
            Assert.Equal(expected, (other.Level, other.Coins));
        }
    }

    [Theory]
    [InlineData(null, Trouble.None, .2f)]
    [InlineData("ana", Trouble.None, 1)]
    [InlineData("ana", Trouble.Offline, 1)]
    [InlineData("ana", Trouble.Silent, 10.2f)]
    public void StartNeverWaitsLongerThanItsLimit(string? user, Trouble trouble, float limit)
    {
        var game = new DeviceGame(m_File, user).With(4, 10);
        game.Services.Trouble = trouble;
        Assert.InRange(game.Start(), 0, limit);
        game.Run(20);
        Assert.Equal((1, 4), (game.Starts, game.Level));
    }

    [Fact]
    public void CloudThatNeverAnsweredIsAskedAgain()
    {
        var game = Started(5, 100);
        game.Services.Trouble = Trouble.Silent;
        game.Save.SyncCloudImmediate();
        game.Run(1);
        Assert.True(game.Save.IsSyncingCloud);
        game.Run(30);
        Assert.False(game.Save.IsSyncingCloud);
    }

    [Fact]
    public void OneBadValueDoesNotStopTheOthers()
    {
        var values = new Dictionary<string, object?> { ["CurrenIndexLevel"] = 9, ["PLAYER_COIN"] = "many", ["PLAYER_HEART"] = 3, ["unknown"] = 1 };
        var seen = 0L;
        m_File.Exchange("ana", ref seen, values);
        var game = Started(2, 50);
        Assert.Equal((9, 50, 3), (game.Level, game.Coins, game.World.Prefs.GetInt("PLAYER_HEART")));
        Assert.False(game.World.Prefs.Has("unknown"));
    }
}
