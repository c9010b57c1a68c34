namespace Marrowick;

/// <summary>The sale of three packs: one of them can be bought, or all together as a fourth.</summary>
public sealed class IAP3SaleManager() : ReturningSale<IAP3SaleManager>("three-packs.json", "IAP3Sale_", [.. Packs, BuyAll])
{
    public const string BuyAll = "marrowick.iap3sale.buyall";

    /// <summary>From the smallest to the largest.</summary>
    public static readonly string[] Packs = ["marrowick.iap3sale.pack1", "marrowick.iap3sale.pack2", "marrowick.iap3sale.pack3"];
}
