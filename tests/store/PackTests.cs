/*
 * Checks when the timed packs and the piggy bank open, end and fill up. The constructor starts a
 * game at home on level 9, and the tests then turn the world's clock or book wins and losses and
 * ask IAPManager what is due or active. "Due" means that a pack may be offered now, while "active"
 * means that its time is running after it was activated.
 */
namespace Marrowick.Tests;

public class PackTests
{
    readonly World m_World = World.Headless();

    public PackTests()
    {
        m_World.Watched = false;
        App.StartAtHome(m_World, 9);
        m_World.Run(.1f);
    }

    static IAPManager Store => IAPManager.Ins;

    /// <summary>
    /// Moves only the clock and runs no frames. A negative time turns it back.
    /// </summary>
    void Pass(TimeSpan time) => m_World.Clock.Set(m_World.Clock.Now + time);

    [Fact]
    public void TheStarterPackOpensOnceForThreeDays()
    {
        LevelManager.Ins.IndexLevel = 8;
        Assert.False(Store.IsStartedPackDue);
        LevelManager.Ins.IndexLevel = 9;
        Assert.True(Store.IsStartedPackDue);
        Store.ActivateStartedPack();
        Assert.False(Store.IsStartedPackDue);
        // One hour before the end the pack is still open, and two hours later it is one hour past
        // it.
        Pass(IapDataConfig.StartedPackTime - TimeSpan.FromHours(1));
        Assert.True(Store.IsActiveStartedPack());
        Pass(TimeSpan.FromHours(2));
        Assert.False(Store.IsActiveStartedPack());
        Assert.False(Store.IsStartedPackDue);
        // By the clock alone this is an hour before the end again, so the pack may open no more
        // only if its end is remembered.
        Pass(TimeSpan.FromHours(-2)); // somebody turns the clock back
        Assert.False(Store.IsActiveStartedPack());
    }

    [Fact]
    public void ArrowsInBasketsTurnWithTheLanguage()
    {
        var ui = UIManager.Ins;
        Func<UICanvas>[] screens = [ui.GetUI<ShopUI>, ui.GetUI<OutOfMoveUI>, ui.GetUI<LimitedPackUI>, ui.GetUI<IAP3SaleUI>];
        // The second "en" checks that arrows turn back, not just that they turn once.
        foreach (var language in (string[])["en", "ar", "en"])
        {
            LocalizationManager.Ins.ChangeLocale(Texts.IndexOf(language));
            foreach (var screen in screens)
            {
                var goods = screen().All<Image>().Select(static image => image.Look).OfType<FullCrate>().SelectMany(static crate => crate.Goods);
                var arrows = goods.Select(static good => good.Look).OfType<BoosterIcon>().Where(static icon => icon.Booster == BoosterType.Undo);
                // Comparing with exactly one value also fails when a screen shows no such arrow at
                // all, or arrows of both kinds.
                Assert.Equal([language == "ar"], arrows.Select(static arrow => arrow.IsTurned).Distinct());
            }
        }
    }

    [Fact]
    public void TheBankShowsAsManyCoinsGoingInAsItTakes()
    {
        GameSetting.Ins.MaxCoinPiggyBank2 = 3000;
        Store.AddPiggyBank(2950);
        for (var win = 0; win < 2; win++) MarketManager.Ins.BookWin(130);
        // Only 50 coins fit between 2950 and the limit of 3000, so two wins together may show no
        // more than 50 going in.
        Assert.Equal((3000, 50, true), (Store.PiggyBankCoin, ActionManager.Ins.PiggyBankCoinClaim, Store.CHeckPiggyBankCoin()));
    }

    [Theory]
    [InlineData("yesterday", false)]
    [InlineData("2999-01-01T00:00:00.0000000Z", true)]
    public void AWrongStartNeitherKeepsAPackForEverNorCostsIt(string start, bool isActive)
    {
        CloudSaveManager.Ins.SaveData("startedPackStartTime", start);
        // A start that can't be read leaves the pack closed. One far in the future counts as open,
        // but must not last until then: the check below finds it closed once the usual time has
        // passed.
        Assert.Equal(isActive, Store.IsActiveStartedPack());
        Pass(IapDataConfig.StartedPackTime + TimeSpan.FromHours(1));
        Assert.False(Store.IsActiveStartedPack());
    }

    [Fact]
    public void TheLimitedPackFollowsLostLevelsOnceADay()
    {
        Lose(5, false); // the starter pack comes first
        Store.ActivateStartedPack();
        Pass(IapDataConfig.StartedPackTime + TimeSpan.FromHours(1));
        Win();
        // Without a further loss this checks that the win has cleared the five losses above.
        Lose(0, false);
        Lose(1, true);
        Assert.True(Store.IsActiveLimitedPack());
        Pass(IapDataConfig.LimitedPackTime + TimeSpan.FromHours(1));
        Assert.False(Store.IsActiveLimitedPack());
        // After the first offer a single loss is no longer enough. The win clears it, so the pack
        // comes only with the second loss in a row.
        Lose(1, false);
        Win();
        Lose(1, false);
        Lose(1, true);
        Lose(3, false);

        static void Win() => MarketManager.Ins.BookWin(100);

        // Books the losses, then checks whether the pack is due. An expected pack is activated at
        // once, so the next call starts with it open.
        void Lose(int levels, bool opens)
        {
            for (var i = 0; i < levels; i++) MarketManager.Ins.BookLoss("test");
            Assert.Equal(opens, Store.IsLimitedPackDue);
            if (opens) Store.ActivateLimitedPack();
        }
    }
}
