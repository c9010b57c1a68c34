/*
 * Draws sales and offers over the home screen, which ShopPages.AtHome prepares first. Where a page
 * needs something bought or claimed, it changes the managers before it opens the screen. The
 * seconds in the attributes choose the moment of an animation.
 */
namespace Marrowick.Gallery;

/// <summary>Sales and chains of offers that come for a time.</summary>
static class OfferPages
{
    [Page("home-sales")]
    static void Home(World world)
    {
        world.Clock.Set(new DateTime(2026, 2, 15));
        ShopPages.AtHome(world, 60);
    }

    [Page("three-packs")]
    [Page("three-packs-tall", Height = 2340)]
    static void ThreePacks(World world)
    {
        ShopPages.AtHome(world, 60);
        UIManager.Ins.OpenUI<IAP3SaleUI>();
        world.Run(2);
    }

    [Page("double-sale", false, 2)]
    [Page("double-sale-tall", false, 2, Height = 2340)]
    [Page("double-sale-bought", true, 2)]
    [Page("double-sale-opens", false, .35f)]
    static void DoubleSale(World world, bool isBought, float seconds)
    {
        world.Clock.Set(new DateTime(2026, 2, 15));
        ShopPages.AtHome(world, 60);
        // Runs the effect of the product directly, so the screen opens on a sale already bought.
        if (isBought) IAPManager.Ins.Effects[DoubleSaleManager.Product]();
        UIManager.Ins.OpenUI<DoubleSaleUI>();
        world.Run(seconds);
    }

    [Page("endless", 0, 1)]
    [Page("endless-tall", 0, 1, Height = 2340)]
    [Page("endless-later", 16, 1)]
    [Page("endless-last", 49, 1)]
    [Page("endless-last-leap", 49, .3f)]
    [Page("endless-done", 51, 1)]
    [Page("endless-leap", 0, .3f)]
    [Page("endless-drift", 0, .65f)]
    [Page("endless-unlock", 0, 1.2f)]
    static void Endless(World world, int taken, float seconds)
    {
        ShopPages.AtHome(world, 60);
        var offer = EndlessOfferManager.Ins;
        // Takes steps until the active one has reached taken: where ClaimFree gives null, the
        // effect of the step's product runs instead. The loop ends only if the active step moves
        // on.
        while (offer.GetActiveStepIndex() < taken)
            if (offer.ClaimFree(offer.GetActiveStepIndex()) == null) IAPManager.Ins.Effects[offer.Steps[offer.GetActiveStepIndex()].ProductId]();
        var pond = UIManager.Ins.OpenUI<EndLessUI>();
        world.Run(1);
        // Exactly 1 means a still page without a tap; 1.2 taps the first button and stops 1.2
        // seconds later.
        if (seconds == 1) return;
        world.Tap(pond.All<TextButton>().First());
        world.Run(seconds);
    }
}
