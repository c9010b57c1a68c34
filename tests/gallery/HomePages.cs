using Marrowick.Tests;

namespace Marrowick.Gallery;

/// <summary>Home, and the screens that belong to it alone.</summary>
static class HomePages
{
    /// <summary>Everything that a player can meet there, all at once.</summary>
    [Page("home-full", "en")]
    [Page("home-full-de", "de")]
    [Page("home-full-ar", "ar")]
    static void Full(World world, string language)
    {
        App.StartAtHome(world, () =>
        {
            CloudSaveManager.Ins.SaveData(GameSave.CURREN_INDEX_LEVEL, 129);
            CloudSaveManager.Ins.SaveData("PiggyBankCoin", 1840);
        });
        LocalizationManager.Ins.ChangeLocale(Texts.IndexOf(language));
        UIManager.Ins.GetUI<HomeUI>().Add(new HomeButtons(
            [
                Some(PassMonth.Of(7).Token, "12d 05h", 84, waiting: 3), Some(new DailyIcon(), "", 106, "!"), Some(new Frog(), "4d 11h", 104),
                Some(new FullCrate(Hue.Leaf), "2d 20h", 112), Some(new TwinGifts(), "1d 03h", 104), Some(new NoAdsIcon(), "", 92),
            ],
            [
                Some(new HotAirBalloon("bear"), "2d 04h", 110, waiting: 1), Some(new FlameIcon(), "18h 24m", 98, mark: "4"),
                Some(new RaceCart("bear", Hue.Coral), "1d 16h", 96, mark: "2"), Some(new ClimbIcon(), "", 104, "!"),
                Some(new PuzzlePiece(Hue.Lagoon), "3d 09h", 98), Some(new MineCart(), "3d 12h", 96, waiting: 2),
            ]));
        world.Run(1.2f);
    }

    static SomeFeature Some(Look picture, string tag, float size, string notice = "", string mark = "", int waiting = 0) => new(picture, size: size)
    {
        Now = () => (notice != "" ? FeatureSign.Start : new FeatureSign(tag)) with { Notice = waiting > 0 ? $"{waiting}" : notice, Mark = mark },
    };

    [Page("card-backs", "en")]
    [Page("card-backs-de", "de")]
    static void CardBacks(World world, string language)
    {
        ShellPages.AtHome(world, language);
        foreach (var key in (string[])["Awning", "Meadow", "Lagoon", "Honey", "Night"]) VisualGamePlayManager.Ins.AddBackCardHave(key);
        VisualGamePlayManager.Ins.ChangeBackCard("Meadow");
        UIManager.Ins.OpenUI<ChangeBackCardUI>();
        world.Run(1);
    }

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
        world.Run(spins > 1 ? 6 : 1.6f);
    }

    [Page("place-new", "en")]
    [Page("place-new-de", "de")]
    static void NewPlace(World world, string language)
    {
        ShellPages.AtHome(world, language);
        UIManager.Ins.OpenUI<ChangeGameBGUI>().Configure(new HarbourPlace(), 51, 100, isWaitClick: true);
        world.Run(2.2f);
    }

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
        Scenery[] places =
        [
            new MarketPlace(), new HarbourPlace(), new WinterPlace(), new OasisPlace(), new FairPlace(), new LakePlace(), new BlossomPlace(), new TulipPlace(),
            new CliffPlace(), new BambooPlace(), new MaplePlace(), new RoofPlace(),
        ];
        world.Root.Add(new HomePlace()).Show(places[place]);
        world.Run(8);
    }
}
