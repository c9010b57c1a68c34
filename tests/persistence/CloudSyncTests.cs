/*
 * Simulates several devices of one player in one process and checks that they agree through the
 * cloud in m_File. Each DeviceGame has its own World, preferences and network trouble, and
 * exchanges values while its Run passes time, so one game must usually run before another can find
 * what it did. The further level brings its coins along, while purchases such as RemoveAds count
 * from whichever device made them. A device started at level 0 serves to show what the cloud
 * holds. Managers reached through Ins belong to the current world, hence the calls of MakeCurrent.
 */
using System.Globalization;

namespace Marrowick.Tests;

/// <summary>Tests several devices of one player that share a cloud.</summary>
public sealed class CloudSyncTests : DevicesTests
{
    /// <summary>
    /// At 11 against 12 the cloud brings both its level and its 900 coins; at 12 against 12 the
    /// device keeps its 500; at 13 it keeps both its values.
    /// </summary>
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
        // Level 6 beats 5 and brings its 300 coins. At equal levels the second game would have
        // kept its 200.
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
        // Starting the other game made its world the current one, and the Ins properties below
        // would read that.
        home.World.MakeCurrent();
        Assert.Equal((10, 4321, false), (LevelManager.Ins.IndexLevel, CurrencyManager.Ins.Coin, AudioControler.Ins.IsPlaySFX));
        // IndexLevel counts the levels won, so a 10 is shown to the player as level 11.
        Assert.Contains(UIManager.Ins.GetUI<HomeUI>().All<Label>(), label => label.Text.Contains("11"));

        HomeUI.Only = ["first daily gift"];
        GameSetting.Ins.LevleUnlockDailyGift = 3;
        SeverTime.SetServerTime(home.World.Clock.Now);
        home.Run(4);
        Assert.False(UIManager.Ins.IsOpened<DailyLoginUI>()); // nothing opens before the player is back
        home.World.Pointer.MoveTo(new Vector2(100, 100));
        home.Run(4);
        Assert.True(UIManager.Ins.IsOpened<DailyLoginUI>());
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
        // The board stays the sixth, begun at level 5, while the level behind it has already moved
        // to 9. Winning it must give neither 6, which would go back, nor 10, which would skip a
        // level, but it still pays coins.
        Assert.Equal((6, 9), (GamePlayManager.Ins.BoardNumber, LevelManager.Ins.IndexLevel));
        GamePlayManager.Ins.WinCheat();
        game.Run(4);
        other.Run(4);
        Assert.Equal((9, 9), (game.Level, other.Level));
        Assert.True(game.Coins > 4321);
    }

    /// <summary>On a new device the first level may have begun before the cloud answers.</summary>
    [Fact]
    public void WhoeverOnlySeemedNewIsLedHomeAndCanPauseTheirOwnLevel()
    {
        Started(9, 4321);
        var game = new DeviceGame(m_File);
        game.World.Watched = false;
        App.StartAtHome(game.World);
        game.Run(1);
        Assert.Equal((1, GameState.Play), (GamePlayManager.Ins.BoardNumber, GameManager.Ins.CurrenGameState));
        HomeUI.Only = ["newer version"];
        CloudSaveManager.Ins.Initialized(() => { });
        game.Run(5);
        Assert.Equal((9, GameState.Home), (LevelManager.Ins.IndexLevel, GameManager.Ins.CurrenGameState));
        Assert.True(AppUpdateNotice.Ins.HomeUpdateGateDone, "home shows nothing of what a start does");
        BoosterManager.Ins.Boosters.ForEach(static booster => booster.Unlock = true);
        GamePlayManager.Ins.EventStartGame();
        game.Run(9);
        game.World.Keys.PressBack();
        game.Run(1);
        // News from the cloud must not lead players home from a level that is their own: the game
        // stays in play, with the pause still open.
        EventManager.Trigger(new OnCloudNews());
        game.Run(3);
        Assert.Equal((GameState.Play, true), (GameManager.Ins.CurrenGameState, UIManager.Ins.IsOpened<PauseUI>()));
    }

    [Fact]
    public void GameThatIsMinimisedSendsItsProgressFirst()
    {
        var first = Started(5, 100);
        first.Put("CurrenIndexLevel", 6);
        first.World.Pause();
        // No Run follows the pause, so Pause itself must have sent level 6, which the fresh device
        // at level 5 then takes.
        Assert.Equal(6, Started(5, 200).Level);
    }

    /// <summary>The player uses two devices by turns, at the same level. What a game does without the player must not count.</summary>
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
            // The half minute after the tap must not make the game forget that its player was
            // there.
            games[0].Run(30);
            games[0].Put("PLAYER_COIN", coins); // earned by a rewarded ad, which took half a minute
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
        // This marks the cloud's last change. If it is the same after thirty more seconds, neither
        // game answers the other's coins with its own, though 100 and 200 still differ.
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

    /// <summary>Each game corrects the other's dates by its own clock. They must not go on like that for ever.</summary>
    [Theory]
    [InlineData("2026-03-02 12:00")]
    [InlineData("2026-03-31 12:00")] // the two clocks are in different seasons
    public void GamesWhoseClocksAreADayApartComeToRest(string time)
    {
        var now = DateTime.Parse(time, CultureInfo.InvariantCulture);
        DeviceGame[] games = [AtHome(40, now), AtHome(40, now)];
        games[1].World.Clock.Set(now.AddDays(1));
        for (var i = 0; i < 20; i++) games[i % 2].Run(1);
        games[1].World.Post(static () => SeasonPassManager.Ins.OnContinueNextEvent());
        games[1].Put("RemoveAds", true);
        // Spend is given what is left, not what it costs, so both games must end with 600 coins.
        games[1].Spend(600);
        for (var i = 0; i < 20; i++) games[i % 2].Run(1);
        var rest = m_File.LastChange("ana");
        for (var i = 0; i < 20; i++) games[i % 2].Run(1);
        // Exchange gives the entries that changed after the given mark, and an empty list of
        // values sends nothing. An empty answer therefore means that the last twenty turns passed
        // without a write.
        Assert.Empty(m_File.Exchange("ana", ref rest, []));
        Assert.Equal((600, 600), (games[0].Coins, games[1].Coins));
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
            // 90 coins with one good is one game's purchase taken whole. Two goods with 90 coins
            // would mix the two games and give one good for nothing.
            Assert.Equal((90, 1), (third.GetInt("PLAYER_COIN"), goods.Sum(good => third.GetInt(good))));
        }
    }

    /// <summary>Plays wins, purchases, network failures, pauses and restarts in random order.</summary>
    [Fact]
    public void AnyOrderOfEventsEndsWithTheFurthestLevelAndEveryPurchase()
    {
        string[] goods = ["RemoveAds", "BoughtBasicPack", "BoughtBeginnerPack"];
        // The seed fixes each random choice, so a failure can be repeated; the comparison below
        // includes it to name the run. Each seed has its own user, because all runs share one
        // cloud.
        for (var seed = 1; seed <= 40; seed++)
        {
            var (random, furthest, bought) = (new Random(seed), 0, new HashSet<string>());
            var user = $"player {seed}";
            var games = Enumerable.Range(0, 2 + seed % 2).Select(_ => new DeviceGame(m_File, user)).ToArray();
            foreach (var game in games) game.Start();
            for (var step = 0; step < 40; step++)
            {
                // This is a ref so that a restart can put a new game into the array itself.
                ref var game = ref games[random.Next(games.Length)];
                var good = goods[random.Next(goods.Length)];
                // Of the nine numbers, 7 and 8 fall to the default, and so does 2 when the device
                // already has the good. Writing false only where the key is missing keeps a
                // purchase from being taken back here, while a purchase made on another device
                // must still win over that false.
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
                        // The new game takes over the preferences of the old one, like an app that
                        // was closed and opened again, so what had not been sent must survive in
                        // them.
                        game = new DeviceGame(m_File, user) { World = { Prefs = game.World.Prefs }, Services = { Trouble = (Trouble)random.Next(3) } };
                        game.Start();
                        break;
                    case 6: game.Spend(step); break;
                    default: game.Run(random.Next(12)); break;
                }
            }
            foreach (var game in games) game.Services.Trouble = Trouble.None;
            for (var i = 0; i < 12; i++) games[i % games.Length].Run(4);
            // The steps above leave no coins that can be foretold. One last payment, after all
            // games have met, leaves a known amount, such as 501 for seed 1, which must reach each
            // of them.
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
        // Level 6 was reached first but 40 is further, so the late game drops its 110 coins for
        // the 9000 instead of sending them.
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
        // Offline and with nothing saved, the device begins with the lesson on board 1. The
        // progress that arrives must end it even from the pause, and close the pause as well.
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
        // A file stands where the folder should be, so the cloud can't be opened until that file
        // is deleted. The same CloudFile must then work without being made anew.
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
        // This device has no such key and stands at the same level; a key that is missing here
        // must not count as removed.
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
        // The default is 1, so a 0 can only be the value that the cloud gave back.
        Assert.Equal((30, 700, 0), (game.Level, game.Coins, game.World.Prefs.GetInt("SOUND_ON", 1)));
    }

    [Fact]
    public void WhatIsForgottenHereIsNotOnTheNextDeviceEither()
    {
        var game = Started(30, 700);
        foreach (var key in (string[])["JourneyUsingBG7", "JourneyUsingBG8"]) game.Put(key, true);
        game.Run(4);
        game.World.Post(() => game.Save.RemoveKey("JourneyUsingBG7"));
        game.Run(4);
        var other = Started(0, 0).World.Prefs;
        // JourneyUsingBG8 shows that values did arrive, so the other key is missing because of its
        // removal.
        Assert.Equal((false, true), (other.Has("JourneyUsingBG7"), other.Has("JourneyUsingBG8")));
    }

    [Fact]
    public void ResetForgetsEverythingHereAndInTheCloud()
    {
        var game = Started(30, 700);
        game.Put("RemoveAds", true);
        game.World.Root.Add(new GameSave()).ResetAll();
        game.Run(8);
        // Level 0 would lose to the cloud's 30, so the cloud must be emptied as well, or the next
        // exchange would bring everything back.
        foreach (var one in new[] { game, Started(0, 0) }) Assert.Equal((0, 0, 0), (one.Level, one.Coins, one.World.Prefs.GetInt("RemoveAds")));
        Assert.DoesNotContain("RemoveAds", game.Services.Cloud.DeviceCopy.Keys);
    }

    [Fact]
    public void WhatEarlierVersionsLeftBehindGoesFromDeviceAndCloud()
    {
        var seen = 0L;
        m_File.Exchange("ana", ref seen, new Dictionary<string, object?> { ["RaceStreak_HasWinAnimation"] = true });
        var game = new DeviceGame(m_File).With(5, 100);
        game.World.Prefs.Set("FirstBuySaleClaimed", true);
        game.Start();
        game.Run(4);
        // Going back to 0 reads the cloud from its beginning. Entries whose value is null don't
        // count as present.
        seen = 0;
        var inCloud = m_File.Exchange("ana", ref seen, []).Where(static entry => entry.Value != null).Select(static entry => entry.Key);
        Assert.DoesNotContain(game.World.Prefs.Keys.Concat(inCloud), CloudSaveKeyConst.DeprecatedKeys.Contains);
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
        // Start returns the time that it waited. With nobody signed in there is hardly any wait,
        // and a silent cloud is given up after about ten seconds.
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
        // A silent cloud gives no answer that could end the attempt, so the flag must be cleared
        // by the passing of time.
        Assert.False(game.Save.IsSyncingCloud);
    }

    [Fact]
    public void OneBadValueDoesNotStopTheOthers()
    {
        var values = new Dictionary<string, object?> { ["CurrenIndexLevel"] = 9, ["PLAYER_COIN"] = "many", ["PLAYER_HEART"] = 3, ["unknown"] = 1 };
        var seen = 0L;
        m_File.Exchange("ana", ref seen, values);
        var game = Started(2, 50);
        // PLAYER_COIN is a number in the registry, so "many" is passed over and the device keeps
        // its 50, while level 9 and the 3 hearts arrive.
        Assert.Equal((9, 50, 3), (game.Level, game.Coins, game.World.Prefs.GetInt("PLAYER_HEART")));
        Assert.False(game.World.Prefs.Has("unknown"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("Anna")]
    public void AllDevicesCallThePlayerTheSameButNoneForgetsAChosenName(string chosen)
    {
        var behind = AtHome(59);
        // Rename acts on the current world, so it must come before the second game is made.
        UserProfileManager.Ins.Rename(chosen);
        DeviceGame[] games = [AtHome(60), behind];
        for (var i = 0; i < 4; i++) games[i % 2].Run(2);
        var names = Array.ConvertAll(games, static game =>
        {
            game.World.MakeCurrent();
            return UserProfileManager.Ins.UserName;
        });
        // The second name is that of the device behind. Without a chosen name it must agree with
        // the device at 60; with "Anna" it must stay so, although 60 beats 59.
        Assert.Equal(chosen == "" ? names[0] : chosen, names[1]);
    }
}
