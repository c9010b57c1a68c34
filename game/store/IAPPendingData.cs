namespace Marrowick;

/// <summary>All orders that this device has granted. The names of the fields are saved, so they must stay.</summary>
public sealed class IAPPendingData
{
    /// <summary>Null if the saved text holds no such list.</summary>
    public List<IAPPending>? IAPPendingList;

    public sealed class IAPPending
    {
        /// <summary>The store's number of the order, not of the product.</summary>
        public string Pack_ID = "";

        /// <summary>True if everything that the order brings is booked.</summary>
        public bool SentPurchase;

        public bool ComfirmSuccess;
    }
}
