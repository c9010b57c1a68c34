namespace Marrowick.Gallery;

/// <summary>Sales and chains of offers that come for a time.</summary>
static class OfferPages
{
    [Page("home-sales")]
    static void Home(World world)
    {
        world.Clock.Set(new DateTime(2026, 2, 15));
        ShopPages.AtHome(world, "en", 60);
    }

    [Page("three-packs", "en")]
    [Page("three-packs-de", "de")]
    [Page("three-packs-ar", "ar")]
    static void ThreePacks(World world, string language)
    {
        ShopPages.AtHome(world, language, 60);
        UIManager.Ins.OpenUI<IAP3SaleUI>();
        world.Run(2);
    }

    [Page("double-sale", "en", false, 2)]
    [Page("double-sale-de", "de", true, 2)]
    [Page("double-sale-ar", "ar", false, 2)]
    [Page("double-sale-opens", "en", false, .35f)]
    static void DoubleSale(World world, string language, bool isBought, float seconds)
    {
        world.Clock.Set(new DateTime(2026, 2, 15));
        ShopPages.AtHome(world, language, 60);
        if (isBought) IAPManager.Ins.Effects[DoubleSaleManager.Product]();
        UIManager.Ins.OpenUI<DoubleSaleUI>();
        world.Run(seconds);
    }
}
