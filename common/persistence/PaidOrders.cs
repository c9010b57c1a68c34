namespace Marrowick;

/// <summary>
/// The orders whose goods are part of the player's progress, wherever that goes. Where the progress of one device takes the place of
/// another's, they tell what was paid for there, and which goods a device has already.
/// </summary>
public static class PaidOrders
{
    public const string Key = "PaidOrders";

    /// <summary>On this device alone: what was paid for on any side when two of them met.</summary>
    public const string KeyOfAll = "PaidOrders_OnAnySide";

    /// <summary>Begins the keys of packs that come back after some days.</summary>
    public const string WaitsSince = "IAP_WaitsSince";

    static Preferences Prefs => World.Current.Prefs;

    static List<PaidOrder> Here => Read(Prefs.GetString(Key)) ?? Mend();

    static List<PaidOrder> All => Read(Prefs.GetString(KeyOfAll)) ?? [];

    /// <summary>Where it can't be read, none counts as missing: nothing is granted twice.</summary>
    static List<PaidOrder> Mend()
    {
        CloudSaveManager.Ins.SaveData(Key, JsonText.Write(All));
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

    public static void Add(PaidOrder order) => CloudSaveManager.Ins.SaveData(Key, JsonText.Write(Here.Append(order).ToList()));

    /// <summary>Before one side takes the place of the other. Gives the products that this device hears of for the first time.</summary>
    public static List<string> Note(params IEnumerable<IReadOnlyDictionary<string, object>> sides)
    {
        List<PaidOrder> known = [.. Here.Concat(All).DistinctBy(order => order.Id)];
        var news = sides.SelectMany(side => Read(side.GetValueOrDefault(Key) as string) ?? [])
            .DistinctBy(order => order.Id).ExceptBy(known.Select(order => order.Id), order => order.Id).ToList();
        Prefs.Set(KeyOfAll, JsonText.Write(known.Concat(news).ToList()));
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
