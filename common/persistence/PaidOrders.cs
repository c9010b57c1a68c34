namespace Marrowick;

/// <summary>
/// Orders whose goods are part of the player's progress. When the progress of one device replaces that of another, they tell what was paid
/// for there, and which goods the device has already.
/// </summary>
public static class PaidOrders
{
    public static readonly Saved<bool> RemoveAds = new("RemoveAds"), BasicPack = new("BoughtBasicPack"), BeginnerPack = new("BoughtBeginnerPack");

    /// <summary>Products that are bought once, and then count on all of the player's devices.</summary>
    public static readonly Saved<bool>[] ForEver = [RemoveAds, BasicPack, BeginnerPack];

    static readonly Saved<string> s_Here = new("PaidOrders");

    /// <summary>All orders that are known here, on whichever device they were paid for.</summary>
    static readonly Saved<string> s_All = new("PaidOrders_OnAnySide") { LeavesWithPlayer = true };

    static List<PaidOrder> Here => Read(s_Here.Value) ?? Mend();

    static List<PaidOrder> All => Read(s_All.Value) ?? [];

    /// <summary>Saves an empty list of orders if there is none yet.</summary>
    public static void Begin() => s_Here.LoadOrWrite("");

    /// <summary>Replaces a list that can't be read. All known orders count as granted then, so that nothing is granted twice.</summary>
    static List<PaidOrder> Mend()
    {
        s_Here.Value = JsonText.Write(All);
        return All;
    }

    /// <summary>Orders that were paid for on another device and aren't part of this progress yet.</summary>
    public static List<PaidOrder> Missing => [.. All.ExceptBy(Here.Select(order => order.Id), order => order.Id)];

    public static bool Has(string id) => Here.Exists(order => order.Id == id);

    /// <summary>Returns the products that were paid for between these moments, on any device.</summary>
    public static HashSet<string> Between(DateTime from, DateTime until)
    {
        var (begin, end) = (from.ToUniversalTime().Ticks, until.ToUniversalTime().Ticks);
        return [.. Here.Concat(All).Where(order => order.Time >= begin && order.Time < end).SelectMany(static order => order.Products)];
    }

    public static void Add(PaidOrder order) => s_Here.Value = JsonText.Write(Here.Append(order).ToList());

    /// <summary>
    /// Notes the orders of several sides, before the progress of one replaces the other. Returns the products that are new to this device.
    /// </summary>
    public static List<string> Note(params IEnumerable<IReadOnlyDictionary<string, object>> sides)
    {
        List<PaidOrder> known = [.. Here.Concat(All).DistinctBy(order => order.Id)];
        var news = sides.SelectMany(side => Read(side.GetValueOrDefault(s_Here.Key) as string) ?? [])
            .DistinctBy(order => order.Id).ExceptBy(known.Select(order => order.Id), order => order.Id).ToList();
        s_All.Value = JsonText.Write(known.Concat(news).ToList());
        return [.. news.SelectMany(order => order.Products)];
    }

    static List<PaidOrder>? Read(string? text)
    {
        try
        {
            return JsonText.Read<List<PaidOrder>>(text) ?? [];
        }
        catch (FormatException fault)
        {
            Log.Warn("[IAP] the list of paid orders can't be read: " + fault.Message);
            return null;
        }
    }
}
