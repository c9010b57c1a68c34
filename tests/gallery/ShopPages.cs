/*
 * Draws the shop, its offers and the popups around a purchase. The AtHome without a level starts
 * at 23 and activates the starter pack; the one with a level readies the store but activates no
 * pack. Open<T> serves popups that need no more than this start, while the other pages set up an
 * offer or hand over a reward themselves.
 */
namespace Marrowick.Gallery;

/// <summary>Everything that sells for money, and what follows.</summary>
static class ShopPages
{
    [Page("shop", 0)]
    [Page("shop-2", 9999)]
    static void Shop(World world, float scrolled)
    {
        AtHome(world);
        MarketManager.Ins.ChangeTab(TabPage.Shop);
        world.Run(.5f);
        var list = world.Find<ShopUI>()!.Find<ScrollView>()!;
        // The range is read after the shop has run for half a second. 9999 is capped to it, so
        // shop-2 shows the end of the list and 0 the top.
        list.Offset = MathF.Min(scrolled, list.Range);
        world.Run(.5f);
    }

    /// <summary>The shop with a single pack, whose clock reaches up to the title of its shelf.</summary>
    [Page("shop-limited")]
    static void OnlyLimited(World world)
    {
        // This overload activates no starter pack, and BeginnerPack is set before the limited pack
        // is activated, so the limited one is left alone on its shelf.
        AtHome(world, 60);
        PaidOrders.BeginnerPack.Value = true;
        IAPManager.Ins.ActivateLimitedPack();
        MarketManager.Ins.ChangeTab(TabPage.Shop);
        world.Run(1);
    }

    [Page("shop-in-level")]
    static void InLevel(World world)
    {
        HudPages.InLevel(world);
        ShopUI.Enter();
        world.Run(.5f);
    }

    [Page("starter-pack")]
    static void Starter(World world) => Open<StartedPackUI>(world);

    [Page("limited-pack")]
    static void Limited(World world)
    {
        AtHome(world);
        IAPManager.Ins.ActivateLimitedPack();
        UIManager.Ins.OpenUI<LimitedPackUI>();
        world.Run(1);
    }

    [Page("piggy-bank", 1840)]
    [Page("piggy-bank-low", 900)]
    [Page("piggy-bank-full", 3000)]
    static void Piggy(World world, int coins)
    {
        AtHome(world);
        // The coins go into the bank before the popup opens, so it opens with the amount that the
        // page is about.
        IAPManager.Ins.AddPiggyBank(coins);
        UIManager.Ins.OpenUI<PiggyBankUI>();
        world.Run(2);
    }

    [Page("no-ads")]
    static void NoAds(World world) => Open<RemoveAdsSingleUI>(world);

    [Page("no-ads-pack")]
    static void NoAdsPack(World world) => Open<RemoveAdsUI>(world);

    [Page("purchase-wait")]
    static void Wait(World world) => Open<LoadIAPUI>(world);

    [Page("purchase-fail", "Purchase_PaymentDeclined")]
    [Page("purchase-waits", "Purchase_Waits")]
    static void Fail(World world, string problem)
    {
        AtHome(world);
        UIManager.Ins.OpenUI<IAPFailUI>().Configer(problem);
        world.Run(1);
    }

    [Page("claim", "marrowick.legendpack", false, 0)]
    [Page("claim-moves", "marrowick.legendpack", false, 10)]
    [Page("claim-starter", "marrowick.basicpack", false, 0)]
    [Page("claim-coins", "marrowick.coins3", false, 0)]
    [Page("claim-no-ads", "marrowick.removeads", true, 10)]
    static void Claim(World world, string product, bool hasNoAds, int moves)
    {
        AtHome(world);
        // Only the rewards come from the product. The no-ads flag and the moves are given by the
        // page, so they must be kept in step with the product by hand.
        UIManager.Ins.OpenUI<IAPClaim>().ShowReward(IAPManager.Ins.GetRewards(product), hasNoAds, moves);
        world.Run(3);
    }

    /// <summary>
    /// Fits only popups that need no data once open; those that must be configured call OpenUI
    /// themselves and use what it returns.
    /// </summary>
    static void Open<T>(World world) where T : UICanvas, new()
    {
        AtHome(world);
        UIManager.Ins.OpenUI<T>();
        world.Run(1);
    }

    static void AtHome(World world)
    {
        AtHome(world, 23);
        // Comes after the start, when IAPManager is there, and leaves home half a second to take
        // up the offer.
        IAPManager.Ins.ActivateStartedPack();
        world.Run(.5f);
    }

    /// <summary>Starts at home, with prices from the store.</summary>
    internal static void AtHome(World world, int level)
    {
        // The store is readied in a callback handed to StartAtHome, not after it. The second of
        // running inside it gives the prices time to arrive.
        App.StartAtHome(world, level, () =>
        {
            CloudSaveManager.Ins.SaveData("FirstShowInter", true);
            IAPManager.Ins.InitializeIAP();
            world.Run(1);
        });
        world.Run(.5f);
    }
}
