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
    [Page("three-packs-tall", "en", Height = 2340)]
    [Page("three-packs-de", "de")]
    [Page("three-packs-ar", "ar")]
    static void ThreePacks(World world, string language)
    {
        ShopPages.AtHome(world, language, 60);
        UIManager.Ins.OpenUI<IAP3SaleUI>();
        world.Run(2);
    }

    [Page("double-sale", "en", false, 2)]
    [Page("double-sale-tall", "en", false, 2, Height = 2340)]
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

    [Page("endless", "en", 0, 1)]
    [Page("endless-tall", "en", 0, 1, Height = 2340)]
    [Page("endless-de", "de", 3, 1)]
    [Page("endless-ar", "ar", 16, 1)]
    [Page("endless-last", "en", 49, 1)]
    [Page("endless-done", "de", 51, 1)]
    [Page("endless-leap", "en", 0, .3f)]
    [Page("endless-drift", "en", 0, .65f)]
    [Page("endless-unlock", "en", 0, 1.2f)]
    static void Endless(World world, string language, int taken, float seconds)
    {
        ShopPages.AtHome(world, language, 60);
        var offer = EndlessOfferManager.Ins;
        while (offer.GetActiveStepIndex() < taken)
            if (offer.ClaimFree(offer.GetActiveStepIndex()) == null) IAPManager.Ins.Effects[offer.Steps[offer.GetActiveStepIndex()].ProductId]();
        var pond = UIManager.Ins.OpenUI<EndLessUI>();
        world.Run(1);
        if (seconds == 1) return;
        world.Tap(pond.All<TextButton>().First());
        world.Run(seconds);
    }
}
