namespace Marrowick;

/// <summary>
/// List of the orders that were granted on this device. The store may deliver an order again, and only this list tells whether it is new.
/// While it can't be read, nothing is granted or sold, so that nothing is granted twice.
/// </summary>
public sealed class OrderLedger
{
    public static readonly Saved<string> Orders = new("PenDingOrder") { StaysHere = true };

    public bool IsReadable => Read() != null;

    public bool HasRewardedOrder(string transactionId) => Find(Read(), transactionId) is { SentPurchase: true };

    public void MarkOrderRewarded(string transactionId) => Mark(transactionId, entry => entry.SentPurchase = true);

    /// <summary>Saves that the store knows that the order was granted.</summary>
    public void MarkConfirmed(string transactionId)
    {
        if (HasRewardedOrder(transactionId)) Mark(transactionId, entry => entry.ComfirmSuccess = true);
    }

    static IAPPendingData.IAPPending? Find(List<IAPPendingData.IAPPending>? orders, string transactionId) =>
        orders?.Find(entry => entry.Pack_ID == transactionId);

    static void Mark(string transactionId, Action<IAPPendingData.IAPPending> mark)
    {
        var orders = Read() ?? throw new InvalidOperationException("the list of granted orders can't be read");
        var entry = Find(orders, transactionId);
        if (entry == null) orders.Add(entry = new IAPPendingData.IAPPending { Pack_ID = transactionId });
        mark(entry);
        Orders.Value = JsonText.Write(new IAPPendingData { IAPPendingList = orders });
    }

    static List<IAPPendingData.IAPPending>? Read()
    {
        var text = Orders.Value;
        if (text == "") return [];
        try
        {
            if (JsonText.Read<IAPPendingData>(text)?.IAPPendingList is { } orders) return orders;
        }
        catch (FormatException) { }
        Log.Error("[IAP] the list of granted orders can't be read; nothing is granted or sold until it is mended, so that nothing is granted twice");
        return null;
    }
}
