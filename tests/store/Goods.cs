namespace Marrowick.Tests;

/// <summary>What products bring by content/purchases.json, where designers may change it at any time.</summary>
static class Goods
{
    /// <param name="isFirst">True for the first purchase of a product, which may bring more.</param>
    public static int Coins(string product, bool isFirst = false)
    {
        var row = IapDataConfig.Find(product)!;
        return (isFirst && IapDataConfig.ActiveSaleFirstTimePuchase ? row.FirstRewards : row.Rewards)[RewardType.Coin];
    }

    public static int Moves(string product) => IapDataConfig.Find(product)!.Moves;
}
