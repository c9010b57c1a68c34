/*
 * Draws what lies over the game: ads, a banner, a purchase sheet and questions on a DeviceStage,
 * and a few popups of the game itself. Ads are drawn on the stage alone, while the other pages
 * start in a level or at home through HudPages and ShellPages. Answers go to empty callbacks, so
 * no page acts on them.
 */
namespace Marrowick.Gallery;

/// <summary>What a phone lays over the game: ads, the banner, the store's sheet, questions.</summary>
static class ServicePages
{
    [Page("ad-interstitial", AdKind.Interstitial, 0, 2f)]
    [Page("ad-interstitial-over", AdKind.Interstitial, 1, 5.5f)]
    [Page("ad-rewarded-trouble", AdKind.Rewarded, 2, 1.5f)]
    [Page("ad-rewarded-product", AdKind.Rewarded, 3, 5f)]
    [Page("ad-rewarded-over", AdKind.Rewarded, 0, 8.5f)]
    static void Ad(World world, AdKind kind, int turn, float seconds)
    {
        // A rewarded ad gets 8 and an interstitial 5; the pages named over run 8.5 and 5.5
        // seconds, just past those values.
        var spot = new AdSpot(kind, "Lumen Ads", kind == AdKind.Rewarded ? 8 : 5);
        // The turn is an index into Advert.All, so turn 3 needs a list of at least four adverts.
        world.Root.Add(new DeviceStage()).Add(new FullScreenAd(Advert.All[turn], spot, _ => { }));
        world.Run(seconds);
    }

    [Page("ad-rewarded-leave")]
    static void Leave(World world)
    {
        // Runs for 4 seconds, half of the 8 a rewarded spot is given, so Back comes in the middle
        // of the ad.
        Ad(world, AdKind.Rewarded, 1, 4);
        world.Find<FullScreenAd>()!.Back();
        world.Run(.5f);
    }

    [Page("ad-break")]
    static void Break(World world)
    {
        HudPages.InLevel(world);
        UIManager.Ins.OpenUI<PauseUI>();
        world.Run(.5f);
        // The pause popup has been open for half a second when the break is announced, so the
        // picture shows the break on top of a paused level.
        EventManager.Trigger(new OnAdBreak(true));
        world.Run(1);
    }

    [Page("ad-banner")]
    static void Banner(World world)
    {
        HudPages.InLevel(world);
        StageOf(world).ShowBanner(true);
        world.Run(.5f);
    }

    [Page("ad-banner-dimmed")]
    static void DimBanner(World world)
    {
        // The banner gets its half second before the pause popup opens, so the popup meets a
        // banner that is already there.
        Banner(world);
        UIManager.Ins.OpenUI<PauseUI>();
        world.Run(.5f);
    }

    [Page("store-sheet")]
    static void Sheet(World world)
    {
        ShellPages.AtHome(world);
        StageOf(world).AskToBuy(new Product("marrowick.rarepack", true, 9.99m, "USD", "RarePack"), _ => { });
        world.Run(.5f);
    }

    [Page("no-ads-in-level")]
    static void NoAds(World world)
    {
        HudPages.InLevel(world);
        world.Get<Services>().Store.Open();
        world.Run(.5f);
        UIManager.Ins.OpenUI<RemoveAdsSingleUI>();
        world.Run(.5f);
    }

    [Page("review")]
    static void Review(World world)
    {
        ShellPages.AtHome(world);
        StageOf(world).AskForReview(_ => { });
        world.Run(.5f);
    }

    [Page("update", false)]
    [Page("update-forced", true)]
    static void Update(World world, bool isForced)
    {
        ShellPages.AtHome(world);
        AppUpdateNotice.Ins.ShowCustomUpdateNotice(isForced);
        world.Run(.6f);
    }

    [Page("update-system")]
    static void SystemUpdate(World world)
    {
        ShellPages.AtHome(world);
        StageOf(world).Ask(new SystemQuestion(Texts.Get("Update_Available"), Texts.Get("Update_Available_Note"), CanRefuse: true), _ => { });
        world.Run(.5f);
    }

    [Page("not-saved")]
    static void NotSaved(World world)
    {
        ShellPages.AtHome(world);
        UIManager.Ins.OpenUI<NotSavedUI>();
        world.Run(.6f);
    }

    /// <summary>
    /// Adds a new stage on each call, so a page that needs its stage twice must keep the result
    /// instead of calling again.
    /// </summary>
    static DeviceStage StageOf(World world) => world.Root.Add(new DeviceStage());
}
