namespace Marrowick.Gallery;

/// <summary>Sales and chains of offers that come for a time.</summary>
static class OfferPages
{
    [Page("three-packs", "en")]
    [Page("three-packs-de", "de")]
    [Page("three-packs-ar", "ar")]
    static void ThreePacks(World world, string language)
    {
        ShopPages.AtHome(world, language, 60);
        UIManager.Ins.OpenUI<IAP3SaleUI>();
        world.Run(2);
    }
}
