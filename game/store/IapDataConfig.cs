namespace Marrowick;

/// <summary>What can be bought with money, and what it brings. Names and prices are the store's: content/products.json.</summary>
public static class IapDataConfig
{
    static readonly Lazy<Table> s_Table = new(() => Content.Read<Table>("purchases.json"));

    public static IReadOnlyList<IAPProductData> Products => s_Table.Value.Products;

    /// <summary>The first purchase of some products brings more.</summary>
    public static bool ActiveSaleFirstTimePuchase => s_Table.Value.ActiveSaleFirstTimePuchase;

    /// <summary>Null for a product that the game doesn't know.</summary>
    public static IAPProductData? Find(string productId) => s_Table.Value.Products.Find(product => product.ProductId == productId);

    sealed class Table
    {
        public bool ActiveSaleFirstTimePuchase = true;
        public List<IAPProductData> Products = [];
    }
}
