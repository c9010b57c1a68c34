/*
 * Compares what the store charges with what the game grants for it. Worth turns the goods of a
 * product into coins, Deal divides that by the store's price, and the ladder test demands that
 * paying more never buys less per unit of money. The other tests check that the store and
 * IapDataConfig know the same products, and that Compare names those on which they differ.
 */
namespace Marrowick.Tests;

/// <summary>Compares prices and packs as players do, so that no change makes a dearer offer the worse deal.</summary>
public class PriceTests
{
    /// <summary>Returns the worth of a product in coins, by what the game's own shops ask for each of its goods.</summary>
    static double Worth(IAPProductData product) => product.Rewards.Sum(reward => reward.Value * reward.Key switch
    {
        RewardType.Coin => 1,
        RewardType.Booster1 => 150,
        RewardType.Booster2 => 1200,
        RewardType.Booster3 or RewardType.Booster4 => 900,
        RewardType.UnlimitedLives => 100 / 3600.0,
        _ => throw new ArgumentException($"{product.ProductId} can't hold {reward.Key}"),
    });

    /// <summary>
    /// Each is the worth in coins per unit of price. A product with 1000 coins and one Booster1 is
    /// worth 1150, which gives 575 at a price of 2.
    /// </summary>
    static (double Price, double Each) Deal(string id)
    {
        var price = (double)Services.Current.Store.Products.Single(product => product.Id == "marrowick." + id).Price;
        return (price, Worth(IapDataConfig.Find("marrowick." + id)!) / price);
    }

    /// <summary>
    /// Each row lists products from the cheapest to the dearest. Mixed rows put coins before the
    /// pack that has to beat them.
    /// </summary>
    [Theory]
    [InlineData("coins1 coins2 coins3 coins4 coins5 coins6")]
    [InlineData("limitedtime rarepack collectorpack masterpack legendpack")]
    [InlineData("basicpack beginnerpack")]
    [InlineData("iap3sale.pack1 iap3sale.pack2 iap3sale.pack3 iap3sale.buyall")]
    [InlineData("coins2 basicpack")]
    [InlineData("coins3 limitedtime")]
    [InlineData("coins4 rarepack")]
    [InlineData("coins5 masterpack")]
    [InlineData("coins6 legendpack")]
    public void MoreMoneyIsTheBetterDealAndPacksBeatCoins(string ladder)
    {
        var world = World.Headless();
        Services.Current.Store.Open();
        world.Run(1);
        var deals = ladder.Split(' ').Select(Deal).ToList();
        // Checks that the row itself is sorted by price. Where two prices are equal, the better
        // deal must come later.
        Assert.Equal(deals.OrderBy(deal => deal.Price).ThenBy(deal => deal.Each), deals);
        // The sort is stable, so equally good deals pass in the order given.
        Assert.Equal(deals.OrderBy(deal => deal.Each), deals);
    }

    [Fact]
    public void WhatIsSoldIsGranted()
    {
        World.Headless();
        var sold = Services.Current.Store.Products.Select(product => product.Id);
        // Both lists are sorted but not made distinct, so a product that is missing, extra or
        // listed twice fails.
        Assert.Equal(sold.Order(), IapDataConfig.Products.Select(product => product.ProductId).Order());
    }

    [Fact]
    public void WhatOnlyTheGameOrOnlyTheStoreKnowsIsNamed()
    {
        // Built from the game's own list, so the first comparison can find no difference.
        var sold = IapDataConfig.Products.Select(static product => new Product(product.ProductId, true, 1, "USD")).ToList();
        var faults = new List<string>();
        IapDataConfig.Compare(sold, faults.Add);
        Assert.Empty(faults);

        // One wrong name makes two faults: the store lacks coins1, and the game doesn't know
        // "misspelt". The price of 0 below makes the third. This relies on coins1 and coins2 being
        // first in the list.
        sold[0] = sold[0] with { Id = "misspelt" };
        sold[1] = sold[1] with { Price = 0 };
        IapDataConfig.Compare(sold, faults.Add);
        string[] expected = ["products.json .*coins1", "products.json .*coins2", "purchases.json .*misspelt"];
        // Zip stops at the shorter list, so the counts are compared first.
        Assert.Equal(expected.Length, faults.Count);
        Assert.All(expected.Zip(faults), static fault => Assert.Matches(fault.First, fault.Second));
    }
}
