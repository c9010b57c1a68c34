namespace Marrowick.Gallery;

/// <summary>Everything that sells for money, and what follows.</summary>
static class ShopPages
{
    [Page("shop", 0, "en")]
    [Page("shop-de", 0, "de")]
    [Page("shop-ar", 0, "ar")]
    [Page("shop-2", 9999, "en")]
    [Page("shop-2-de", 9999, "de")]
    [Page("shop-2-ar", 9999, "ar")]
    static void Shop(World world, float scrolled, string language)
    {
        AtHome(world, language);
        GameManager.Ins.ChangeTab(TabPage.Shop);
        world.Run(.5f);
        var list = world.Find<ShopUI>()!.Find<ScrollView>()!;
        list.Offset = MathF.Min(scrolled, list.Range);
        world.Run(.5f);
    }

    [Page("shop-in-level")]
    static void InLevel(World world)
    {
        HudPages.InLevel(world);
        ShopUI.Enter();
        world.Run(.5f);
    }

    [Page("starter-pack", "en")]
    [Page("starter-pack-de", "de")]
    [Page("starter-pack-ar", "ar")]
    static void Starter(World world, string language) => Open<StartedPackUI>(world, language);

    [Page("limited-pack")]
    static void Limited(World world)
    {
        AtHome(world, "en");
        IAPManager.Ins.ActivateLimitedPack();
        UIManager.Ins.OpenUI<LimitedPackUI>();
        world.Run(1);
    }

    [Page("piggy-bank", "en", 1840)]
    [Page("piggy-bank-de", "de", 900)]
    [Page("piggy-bank-ar", "ar", 3000)]
    static void Piggy(World world, string language, int coins)
    {
        AtHome(world, language);
        IAPManager.Ins.AddPiggyBank(coins);
        UIManager.Ins.OpenUI<PiggyBankUI>();
        world.Run(2);
    }

    [Page("no-ads", "en")]
    [Page("no-ads-de", "de")]
    static void NoAds(World world, string language) => Open<RemoveAdsSingleUI>(world, language);

    [Page("no-ads-pack")]
    static void NoAdsPack(World world) => Open<RemoveAdsUI>(world, "en");

    [Page("purchase-wait")]
    static void Wait(World world) => Open<LoadIAPUI>(world, "en");

    [Page("purchase-fail", "en", "Purchase_PaymentDeclined")]
    [Page("purchase-fail-de", "de", "Purchase_NetworkError")]
    [Page("purchase-fail-ar", "ar", "Purchase_Waits")]
    static void Fail(World world, string language, string problem)
    {
        AtHome(world, language);
        UIManager.Ins.OpenUI<IAPFailUI>().Configer(problem);
        world.Run(1);
    }

    [Page("claim", "en", "marrowick.legendpack", false, 0)]
    [Page("claim-moves", "en", "marrowick.legendpack", false, 10)]
    [Page("claim-ar", "ar", "marrowick.basicpack", false, 0)]
    [Page("claim-coins", "en", "marrowick.coins3", false, 0)]
    [Page("claim-no-ads", "en", "marrowick.removeads", true, 10)]
    static void Claim(World world, string language, string product, bool hasNoAds, int moves)
    {
        AtHome(world, language);
        UIManager.Ins.OpenUI<IAPClaim>().ShowReward(IAPManager.Ins.GetRewards(product), hasNoAds, moves);
        world.Run(3);
    }

    static void Open<T>(World world, string language) where T : UICanvas, new()
    {
        AtHome(world, language);
        UIManager.Ins.OpenUI<T>();
        world.Run(1);
    }

    static void AtHome(World world, string language)
    {
        AtHome(world, language, 23);
        IAPManager.Ins.ActivateStartedPack();
        world.Run(.5f);
    }

    /// <summary>With prices from the store. Pages in English can be had in any language: <c>--in ja</c>.</summary>
    internal static void AtHome(World world, string language, int level)
    {
        if (language == "en") language = Texts.Language;
        App.StartAtHome(world, () =>
        {
            CloudSaveManager.Ins.SaveData(GameSave.CURREN_INDEX_LEVEL, level);
            CloudSaveManager.Ins.SaveData("FirstShowInter", true);
            CloudSaveManager.Ins.SaveData("CurrentLanguageIndex", Texts.IndexOf(language));
            IAPManager.Ins.InitializeIAP();
            world.Run(1);
        });
        world.Run(.5f);
    }
}
