/*
 * Collects coins by reporting wins to the coin manager, then opens the mine and taps through it.
 * Without the pass it stops after one tap; with it, it buys the pass first.
 */
namespace Marrowick.Gallery;

/// <summary>Coin mania, before and after the pass was bought.</summary>
static class CoinPages
{
    [Page("coins", 10, false)]
    [Page("coins-pass", 10, true)]
    [Page("coins-last", 26, true)]
    [Page("coins-tall", 10, false, Height = 2340)]
    static void Coins(World world, int wins, bool hasPass)
    {
        world.Clock.Set(new DateTime(2026, 3, 7, 16, 0, 0));
        ShopPages.AtHome(world, 60);
        for (var i = 0; i < wins; i++) CoinManiaManager.Ins.OnWin(new OnCompleteLevel(3));
        var mine = UIManager.Ins.OpenUI<CoinManiaUI>();
        world.Run(2);
        if (!hasPass)
        {
            // Takes the first button that can be reached, since others may be out of view.
            world.Tap(mine.All<TextButton>().First(button => button.IsReachable));
            world.Run(.6f);
            return;
        }
        world.Tap(mine.Find<PriceButton>()!);
        // Leaves time for the purchase to play out before the next tap.
        world.Run(5);
        world.Tap(mine.All<TextButton>().First());
        world.Run(2.5f);
    }
}
