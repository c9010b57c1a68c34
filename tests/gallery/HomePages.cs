/*
 * Shows home and the screens reached from it, in states that would take long play to reach. Most
 * pages start the app at home, set values on the managers, open a screen and run to the wanted
 * moment. The pages about winning set the coins and the reward action first and then start the
 * reward sequence of home, which plays them. Place does without the app and shows just the
 * scenery.
 */
using Marrowick.Tests;

namespace Marrowick.Gallery;

/// <summary>Home, and the screens that belong to it alone.</summary>
static class HomePages
{
    [Page("home-full")]
    [Page("home-full-tall", Height = 2400)]
    [Page("home-full-wide", Width = 1920, Height = 1080)]
    static void Full(World world)
    {
        FullHome.Start(world);
        world.Run(1.2f);
    }

    [Page("card-backs")]
    static void CardBacks(World world)
    {
        ShellPages.AtHome(world);
        // All five backs must be owned before one is chosen and the screen lists them.
        foreach (var key in (string[])["Awning", "Meadow", "Lagoon", "Honey", "Night"]) VisualGamePlayManager.Ins.AddBackCardHave(key);
        VisualGamePlayManager.Ins.ChangeBackCard("Awning");
        UIManager.Ins.OpenUI<ChangeBackCardUI>();
        world.Run(1);
    }

    [Page("home-won-coins", .75f)]
    [Page("home-won-coins-later", 1.4f)]
    static void WonCoins(World world, float seconds)
    {
        ShellPages.AtHome(world);
        var home = UIManager.Ins.GetUI<HomeUI>();
        CurrencyManager.Ins.Coin = 1350;
        // Announces 150 coins as still on their way, the same number the animation brings, so the
        // two have to change together.
        CurrencyManager.Ins.CoinsToCome = 150;
        home.WinActionCoin = () => CurrencyManager.Ins.PlayAddCoinAnim(home.PlayButton.WorldPosition, 150);
        home.RewardAnimationSequence();
        world.Run(seconds);
    }

    /// <summary>Home after the fourth win in a row, with all features open.</summary>
    [Page("home-won-all")]
    [Page("home-won-all-wide", Width = 1920, Height = 1080)]
    static void WonAll(World world)
    {
        PartyPages.SetEvening(world);
        App.StartAtHome(world, 119, static () => CloudSaveManager.Ins.SaveData("PiggyBankCoin", 1840));
        ArenaRaceManager.Ins.MarkTutorialSeen();
        world.Run(.6f);
        // Three wins are recorded and their rewards played for six seconds. The fourth comes after
        // that, so the final sequence has just the last win to show.
        Playing.Win(3);
        ZeltoRushManager.Ins.OpenState();
        UIManager.Ins.GetUI<HomeUI>().RewardAnimationSequence();
        world.Run(6);
        Playing.Win(1);
        var home = UIManager.Ins.GetUI<HomeUI>();
        CurrencyManager.Ins.AddCoinReal(300);
        ActionManager.Ins.PiggyBankCoinClaim = 10;
        // Set before the sequence starts, with the same 300 that was added to the coins.
        home.WinActionCoin = () => CurrencyManager.Ins.PlayAddCoinAnim(home.PlayButton.WorldPosition, 300);
        home.Configure();
        home.RewardAnimationSequence();
        world.Run(1);
    }

    [Page("card-back-new")]
    static void NewCardBack(World world)
    {
        ShellPages.AtHome(world);
        // The screen takes its card back from this property, so it is set before opening.
        VisualGamePlayManager.Ins.NewBackCard = VisualGamePlayManager.Ins.ListBackCardData[1];
        UIManager.Ins.OpenUI<UnLockBackCardUI>();
        world.Run(1.5f);
    }

    /// <summary>
    /// One spin is a tap on the button; further ones go straight to LuckySpin before it. With 3,
    /// two are spent unseen and the tap makes the third; with 0 the wheel rests.
    /// </summary>
    [Page("wheel", 0)]
    [Page("wheel-turning", 1)]
    [Page("wheel-empty", 3)]
    static void Wheel(World world, int spins)
    {
        ShellPages.AtHome(world);
        GameManager.Ins.OffAdsReward = true;
        var wheel = UIManager.Ins.OpenUI<SpinUI>();
        world.Run(1);
        for (var i = 1; i < spins; i++) LuckySpin.Ins.Spin();
        if (spins > 0) world.Tap(wheel.Find<TextButton>()!);
        // Several spins get 6 seconds for the wheel to stop; a single one is caught at 1.6, still
        // turning.
        world.Run(spins > 1 ? 6 : 1.6f);
    }

    [Page("place-new")]
    static void NewPlace(World world)
    {
        ShellPages.AtHome(world);
        UIManager.Ins.OpenUI<ChangeGameBGUI>().Configure(new HarbourPlace(), 51, 100, isNew: true);
        world.Run(1.6f);
    }

    /// <summary>
    /// Page names count from 1 and the index from 0, so home-place-12 shows Places[11].
    /// </summary>
    [Page("home-place-1", 0)]
    [Page("home-place-2", 1)]
    [Page("home-place-3", 2)]
    [Page("home-place-4", 3)]
    [Page("home-place-5", 4)]
    [Page("home-place-6", 5)]
    [Page("home-place-7", 6)]
    [Page("home-place-8", 7)]
    [Page("home-place-9", 8)]
    [Page("home-place-10", 9)]
    [Page("home-place-11", 10)]
    [Page("home-place-12", 11)]
    static void Place(World world, int place)
    {
        world.Root.Add(new HomePlace()).Show(JourneyManager.Places[place]);
        world.Run(8);
    }
}
