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
                Some(PassMonth.Of(7).Token, 84, new(12, 5, 0, 0), "3"), Some(new DailyIcon(), 106, notice: "!"), Some(new Frog(), 104, new(4, 11, 0, 0)),
                Some(FullCrate.Of(Hue.Leaf, goods), 112, new(2, 20, 0, 0)), Some(new TwinGifts(), 104, new(1, 3, 0, 0)), Some(new NoAdsIcon(), 92),
            ],
            [
                Some(new HotAirBalloon("bear"), 110, new(2, 4, 0, 0), "1"), Some(new FlameIcon(), 98, new(18, 24, 0), mark: "4"),
                Some(new RaceCart("bear", Hue.Coral), 96, new(1, 16, 0, 0), mark: "2"), Some(new ClimbIcon(), 104, notice: "!"),
                Some(new PuzzlePiece(), 98, new(3, 9, 0, 0)), Some(new MineCart(), 96, new(3, 12, 0, 0), "2"),
                Some(new Picture("christmas-tree"), 104, new(9, 20, 0, 0)),
            ]));
    }

    static SomeFeature Some(Look picture, float size, TimeSpan left = default, string notice = "", string mark = "") => new(picture, size: size)
    {
        Now = () => (notice == "!" ? FeatureSign.Start : left == default ? new FeatureSign() : FeatureSign.Until(left)) with { Notice = notice, Mark = mark },
    };
}
