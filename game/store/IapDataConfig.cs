namespace Marrowick;

/// <summary>All products that can be bought with money, and what they bring. Names and prices stand in content/products.json.</summary>
public static class IapDataConfig
{
    const int c_StartedPackActiveDays = 3, c_LimitedPackActiveHours = 48, c_Longest = 10_000;

    static readonly Lazy<Table> s_Table = new(Load);

    public static IReadOnlyList<IAPProductData> Products => s_Table.Value.Products;

    /// <summary>True if the first purchase of some products brings more.</summary>
    public static bool ActiveSaleFirstTimePuchase => s_Table.Value.ActiveSaleFirstTimePuchase;

    public static TimeSpan StartedPackTime => TimeSpan.FromDays(s_Table.Value.StartedPackActiveDays);
    public static TimeSpan LimitedPackTime => TimeSpan.FromHours(s_Table.Value.LimitedPackActiveHours);

    /// <summary>Returns the product with this id, or null if the game doesn't know it.</summary>
    public static IAPProductData? Find(string productId) => s_Table.Value.Products.Find(product => product.ProductId == productId);

    /// <summary>Reports products that only the game or only the store knows. Nobody can buy them.</summary>
    public static void Compare(IReadOnlyList<Product> sold, Action<string> complain)
    {
        var (known, priced) = (Products.Select(static product => product.ProductId), sold.Where(static product => product.Price > 0).Select(static product => product.Id));
        if (!known.Any() || !priced.Any()) return; // this was reported when the file was read
        foreach (var id in known.Except(priced)) complain($"content/products.json has no price for \"{id}\"; it isn't sold");
        foreach (var id in priced.Except(known)) complain($"content/purchases.json doesn't say what \"{id}\" brings; it isn't sold");
    }

    /// <summary>Loads the products. A product with a mistake isn't sold, so that nobody pays for nothing.</summary>
    static Table Load()
    {
        var table = Content.Read<Table>("purchases.json");
        foreach (var wrong in table.Products.FindAll(static product => product.Rewards.Concat(product.FirstRewards).Any(static reward => reward.Value < 1)))
        {
            Log.Error($"content/purchases.json: {wrong.ProductId} must bring more than 0 of each kind; it isn't sold");
            table.Products.Remove(wrong);
        }
        if (table is { StartedPackActiveDays: > 0 and <= c_Longest, LimitedPackActiveHours: > 0 and <= c_Longest }) return table;
        Log.Error($"content/purchases.json: StartedPackActiveDays and LimitedPackActiveHours must be 1 to {c_Longest}; the usual times are used instead");
        (table.StartedPackActiveDays, table.LimitedPackActiveHours) = (c_StartedPackActiveDays, c_LimitedPackActiveHours);
        return table;
    }

    sealed class Table
    {
        public bool ActiveSaleFirstTimePuchase = true;
        public int StartedPackActiveDays = c_StartedPackActiveDays, LimitedPackActiveHours = c_LimitedPackActiveHours;
        public List<IAPProductData> Products = [];
    }
}
