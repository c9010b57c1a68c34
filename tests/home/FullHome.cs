/*
 * Starts the app at home, then lays a second HomeButtons beside the one home made itself. Three
 * kinds of the first buttons stay visible, and the second set takes fixed times and signs from
 * Some, so its look does not depend on the events of the day. The old buttons are hidden before
 * the new set is added, while home still has just its own.
 */
namespace Marrowick.Tests;

/// <summary>Opens home with all its features at once, before a super hard level, for pictures and measurements.</summary>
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
        MissionManager.Ins.ClaimTask(0);
        var home = UIManager.Ins.GetUI<HomeUI>();
        foreach (var button in home.Find<HomeButtons>()!.All<FeatureButton>())
            if (button is not (SpinButton or PiggyBankButton or MissionButton)) button.Alpha = 0; // replaced by the buttons below
        Reward[] goods = [new(RewardType.Coin, 1), new(RewardType.UnlimitedLives, 1), new(RewardType.Booster2, 1)];
        home.Add(new HomeButtons(
            [
                Some(PassMonth.Of(7).Token, 74, new(12, 5, 0, 0), "3"), Some(new Picture("christmas-tree"), 92, new(9, 20, 0, 0)),
                Some(new DailyIcon(), 94, notice: "!"), Some(new Frog(), 92, new(4, 11, 0, 0)),
                Some(FullCrate.Of(Hue.Leaf, goods), 98, new(2, 20, 0, 0)), Some(new TwinGifts(), 92, new(1, 3, 0, 0)), Some(new NoAdsIcon(), 80),
            ],
            [
                Some(new HotAirBalloon("bear"), 96, new(2, 4, 0, 0), "1"), Some(new FlameIcon(), 86, new(18, 24, 0), mark: "4"),
                Some(new RaceCart("bear", Hue.Coral), 84, new(1, 16, 0, 0), mark: "2"), Some(new ClimbIcon(), 92, notice: "!"),
                Some(new PuzzlePiece(), 86, new(3, 9, 0, 0)), Some(new MineCart(), 84, new(3, 12, 0, 0), "2"),
            ]));
    }

    /// <summary>
    /// A notice of "!" wins over the time left, and with neither the sign is plain. Four numbers in
    /// a TimeSpan are days, hours, minutes and seconds, but three start at hours: new(18, 24, 0) is
    /// 18 hours and 24 minutes.
    /// </summary>
    static SomeFeature Some(Look picture, float size, TimeSpan left = default, string notice = "", string mark = "") => new(picture, size: size)
    {
        Now = () => (notice == "!" ? FeatureSign.Start : left == default ? new FeatureSign() : FeatureSign.Until(left)) with { Notice = notice, Mark = mark },
    };
}
