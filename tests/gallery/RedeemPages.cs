/*
 * Draws the redeem reward popup for a small reward and for one with many fields set. Open adds a
 * MarketScene and the UIManager first, because the popup is then asked for through UIManager.Ins.
 */
namespace Marrowick.Gallery;

static class RedeemPages
{
    [Page("redeem-reward")]
    static void Small(World world) => Open(world, new DataBaseRedeemCode { Coin = 500, Booster2 = 3 });

    [Page("redeem-reward-level")]
    static void Full(World world) =>
        Open(world, new DataBaseRedeemCode { IndexLevel = 41, Coin = 12500, UnlimitedHeart = 7200, Booster1 = 1, Booster2 = 2, Booster3 = 3, Booster4 = 10 });

    static void Open(World world, DataBaseRedeemCode reward)
    {
        world.Root.Add(new MarketScene());
        world.Root.Add(new UIManager());
        UIManager.Ins.OpenUI<RedeemRewardUI>().Configure(reward, () => { });
        world.Run(1.6f);
    }
}
