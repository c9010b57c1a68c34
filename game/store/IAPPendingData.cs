namespace Marrowick;

/// <summary>All orders that this device has granted. The names are the saved form.</summary>
public sealed class IAPPendingData
{
    /// <summary>Null in a text that is no such list.</summary>
    public List<IAPPending>? IAPPendingList;

    public sealed class IAPPending
    {
        /// <summary>The store's number of the order, not of the product.</summary>
        public string Pack_ID = "";

        /// <summary>Everything it brings is in the player's books.</summary>
        public bool SentPurchase;

        public bool ComfirmSuccess;
    }
}
