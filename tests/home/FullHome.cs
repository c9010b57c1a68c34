namespace Marrowick.Tests;

/// <summary>Home as a player knows it who has opened everything: all features at once, before a super hard level.</summary>
static class FullHome
{
    public static void Start(World world)
    {
        App.StartAtHome(world, 129, () =>
        {
            CloudSaveManager.Ins.SaveData("PiggyBankCoin", 1840);
            SeasonPassManager.MarkTutorialSeen();
        });
        ZeltoRushManager.Ins.MarkInfoSeen();
        var home = UIManager.Ins.GetUI<HomeUI>();
        foreach (var button in home.Find<HomeButtons>()!.All<FeatureButton>())
            if (button is not (SpinButton or PiggyBankButton or MissionButton)) button.Alpha = 0; // others stand in its place
        Reward[] goods = [new(RewardType.Coin, 1), new(RewardType.UnlimitedLives, 1), new(RewardType.Booster2, 1)];
        home.Add(new HomeButtons(
            [
                Some(PassMonth.Of(7).Token, 84, "12d 05h", "3"), Some(new DailyIcon(), 106, "", "!"), Some(new Frog(), 104, "4d 11h"),
                Some(FullCrate.Of(Hue.Leaf, goods), 112, "2d 20h"), Some(new TwinGifts(), 104, "1d 03h"), Some(new NoAdsIcon(), 92),
            ],
            [
                Some(new HotAirBalloon("bear"), 110, "2d 04h", "1"), Some(new FlameIcon(), 98, "18h 24m", mark: "4"),
                Some(new RaceCart("bear", Hue.Coral), 96, "1d 16h", mark: "2"), Some(new ClimbIcon(), 104, "", "!"),
                Some(new PuzzlePiece(), 98, "3d 09h"), Some(new MineCart(), 96, "3d 12h", "2"),
                Some(new Picture("christmas-tree"), 104, "9d 20h"),
            ]));
    }

    static SomeFeature Some(Look picture, float size, string tag = "", string notice = "", string mark = "") => new(picture, size: size)
    {
        Now = () => (notice == "!" ? FeatureSign.Start : new FeatureSign(tag)) with { Notice = notice, Mark = mark },
    };
}
