/*
 * Lets several players sign in on one simulated device and checks whose level, coins and
 * device-only values it then holds. The games share the cloud in m_File, where "ana" is the player
 * unless a test names another. A test signs somebody in, runs the game long enough for the
 * exchange, and then reads the values here or on a fresh device of the same player. Trouble takes
 * the network away, so that what the device keeps can be told from what the cloud returns.
 */
namespace Marrowick.Tests;

/// <summary>Tests players who sign in to the cloud, and who take turns on one device.</summary>
public sealed class CloudAccountTests : DevicesTests
{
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
        game.Run(3);
        Assert.Null(game.World.Find<LoadScence>()); // the game first says that this worked
        // The tap dismisses the message. The loading screen must come only after it, so it is
        // looked for on either side of the tap.
        game.World.Tap(Vector2.Zero);
        game.Run(1);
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
        // The block must be seen first, or the check below would also pass if connecting had not
        // held the game up at all. It must be gone within eight seconds of the silence.
        Assert.True(GameManager.Ins.IsBlocked);
        game.Run(7);
        Assert.Equal((false, true), (GameManager.Ins.IsBlocked, UIManager.Ins.IsOpened<HomeUI>()));
    }

    [Fact]
    public void AnotherAccountBringsItsOwnProgress()
    {
        var game = Started(30, 700);
        game.Run(4);
        game.SignIn("ben");
        game.Run(8);
        // Ben has nothing in the cloud yet, so ana's 30 and 700 must not pass to ben, and must be
        // unchanged when ana returns.
        Assert.Equal((0, 0), (game.Level, game.Coins));
        game.SignIn("ana");
        game.Run(8);
        Assert.Equal((30, 700), (game.Level, game.Coins));
    }

    /// <summary>This must also work for an account without a won level: a tap and a new player's first values are no progress.</summary>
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
        // Ben's cloud stands at level 0, just like the device of a new player, so the level can't
        // show that its 700 coins are the real progress.
        game.SignIn("ben");
        game.Run(8);
        Assert.Equal((0, 700), (game.Level, game.Coins));
    }

    /// <summary>Progress that never reached the cloud must wait on the device while somebody else plays there.</summary>
    [Fact]
    public void WhoComesBackFindsWhatTheCloudNeverSaw()
    {
        var game = AtHome(30);
        game.Services.Trouble = Trouble.Offline;
        game.Put(GameSave.CURREN_INDEX_LEVEL.Key, 31);
        game.Put("PLAYER_COIN", 740);
        game.SignIn("ben");
        game.Run(2);
        game.Put("PLAYER_COIN", 3);
        game.SignIn("ana");
        game.Run(2);
        // The game is still offline, so 31 and 740 can only come from the device. They are checked
        // again once the cloud answers, because its older copy must not replace them.
        Assert.Equal((31, 740), (game.Level, game.Coins));
        game.Services.Trouble = Trouble.None;
        game.Run(8);
        Assert.Equal((31, 740), (game.Level, game.Coins));
    }

    /// <summary>Values that stay on the device, such as a level in progress or the parcel of a code, must wait for their player.</summary>
    [Fact]
    public void WhatStaysOnTheDeviceWaitsForWhoLeftIt()
    {
        string[] texts = ["STATE_GAME_JSON", "RedeemCode_InUse", "ArenaRace_BotsLocal"], numbers = ["12retry", "IsShowEditProfilePopup"];
        var game = AtHome(30);
        var prefs = game.World.Prefs;
        Leave("ana", 3);
        game.SignIn("ben");
        Assert.DoesNotContain(texts.Concat(numbers), prefs.Has);
        Leave("ben", 5);
        // Ana's second turn shows that values given back are put aside again when ana leaves,
        // though nobody wrote them anew.
        foreach (var (player, number) in new[] { ("ana", 3), ("ben", 5), ("ana", 3) })
        {
            game.SignIn(player);
            Assert.All(texts, key => Assert.Equal("that of " + player, prefs.GetString(key)));
            Assert.All(numbers, key => Assert.Equal(number, prefs.GetInt(key)));
        }

        void Leave(string player, int number)
        {
            foreach (var key in texts) prefs.Set(key, "that of " + player);
            foreach (var key in numbers) prefs.Set(key, number);
        }
    }

    /// <summary>The cloud held nothing of this player when the game first asked, but the purchase must still reach it.</summary>
    [Fact]
    public void WhatANewPlayerBuysAtOnceIsOnTheirOtherDevice()
    {
        var game = AtHome(30, trouble: Trouble.Offline);
        game.SignIn("ben");
        game.Run(1);
        game.World.Pointer.Press(default);
        game.World.Pointer.Release();
        game.Services.Trouble = Trouble.None;
        // No Run stands between the return of the network and the purchase, so the purchase begins
        // before the game has heard what the cloud holds for ben.
        game.Buy("marrowick.coins1");
        var other = new DeviceGame(m_File, "ben");
        other.Start();
        other.Run(4);
        Assert.Equal(game.World.Prefs.GetString("PaidOrders"), other.World.Prefs.GetString("PaidOrders"));
        var coins = 500 + Goods.Coins("marrowick.coins1", isFirst: true);
        Assert.Equal((coins, coins), (game.Coins, other.Coins));
    }

    [Fact]
    public void WhatAnotherPlayerBeginsWithoutANetworkIsTheirsAlone()
    {
        var game = new DeviceGame(m_File).With(30, 700);
        App.StartAtHome(game.World);
        CloudSaveManager.Ins.Initialized(() => { });
        game.Run(5);
        game.World.MakeCurrent();
        var magnet = BoosterManager.Ins.GetBooster(BoosterType.Magnet)!;
        magnet.Amount = 3;
        game.Services.Trouble = Trouble.Offline;
        game.SignIn("ben");
        game.Run(1);
        // The running managers must change too, not just the stored values: ben sees level 0, a
        // new player's 500 coins and none of ana's three magnets.
        Assert.Equal((0, 500, 0), (LevelManager.Ins.IndexLevel, CurrencyManager.Ins.Coin, magnet.Amount));
        CurrencyManager.Ins.AddCoinReal(40);
        LevelManager.Ins.IndexLevel = 2;
        GameSave.Ins.SaveIndexLevel();
        game.Run(5);
        game.Services.Trouble = Trouble.None;
        game.Run(8);
        // Fresh devices show what the cloud holds for each player. Ben has 500 + 40 = 540, and
        // none of it has touched ana's 700.
        foreach (var (user, expected) in new[] { ("ana", (30, 700)), ("ben", (2, 540)) })
        {
            var other = new DeviceGame(m_File, user);
            other.Start();
            other.Run(4);
            Assert.Equal(expected, (other.Level, other.Coins));
        }
    }
}
