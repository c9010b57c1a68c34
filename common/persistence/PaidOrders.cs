namespace Marrowick;

/// <summary>
/// The orders whose goods are part of the player's progress, wherever that goes. Where the progress of one device takes the place of
/// another's, they tell what was paid for there, and which goods a device has already.
/// </summary>
public static class PaidOrders
{
    public static readonly Saved<bool> RemoveAds = new("RemoveAds"), BasicPack = new("BoughtBasicPack"), BeginnerPack = new("BoughtBeginnerPack");

    /// <summary>What is bought once, on whichever device, counts on all of them.</summary>
    public static readonly Saved<bool>[] ForEver = [RemoveAds, BasicPack, BeginnerPack];

    static readonly Saved<string> s_Here = new("PaidOrders");

    /// <summary>What was paid for on any side when two of them met.</summary>
    static readonly Saved<string> s_All = new("PaidOrders_OnAnySide") { LeavesWithPlayer = true };

    static List<PaidOrder> Here => Read(s_Here.Value) ?? Mend();

    static List<PaidOrder> All => Read(s_All.Value) ?? [];

    /// <summary>From now on there is a list.</summary>
    public static void Begin() => s_Here.LoadOrWrite("");

    /// <summary>Where it can't be read, none counts as missing: nothing is granted twice.</summary>
    static List<PaidOrder> Mend()
    {
        s_Here.Value = JsonText.Write(All);
        return All;
    }

    /// <summary>Paid for elsewhere, and not part of this progress yet.</summary>
    public static List<PaidOrder> Missing => [.. All.ExceptBy(Here.Select(order => order.Id), order => order.Id)];

    public static bool Has(string id) => Here.Exists(order => order.Id == id);

    /// <summary>Products that were paid for between these moments, on whichever device.</summary>
    public static HashSet<string> Between(DateTime from, DateTime until)
    {
        var (begin, end) = (from.ToUniversalTime().Ticks, until.ToUniversalTime().Ticks);
        return [.. Here.Concat(All).Where(order => order.Time >= begin && order.Time < end).SelectMany(static order => order.Products)];
    }

    public static void Add(PaidOrder order) => s_Here.Value = JsonText.Write(Here.Append(order).ToList());

    /// <summary>Before one side takes the place of the other. Gives the products that this device hears of for the first time.</summary>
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
            Log.Warn("[IAP] which orders belong to this progress can't be read: " + fault.Message);
            return null;
        }
    }
}
