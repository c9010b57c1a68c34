namespace Marrowick.Platform;

/// <summary>Ways in which services fail, to be switched on by tests and developers.</summary>
[Flags]
public enum Trouble
{
    None = 0,

    /// <summary>There is no network: every request fails after a moment.</summary>
    Offline = 1,

    /// <summary>No service ever answers.</summary>
    Silent = 2,

    /// <summary>Ad networks have no ad.</summary>
    NoFill = 4,

    /// <summary>Ads that are ready can't be shown.</summary>
    AdBreaks = 8,

    PurchaseFails = 16,

    /// <summary>Purchases wait for somebody's consent, which comes after a minute.</summary>
    PurchaseWaits = 32,

    /// <summary>The store never hears that an order was granted, so it delivers the order again.</summary>
    ConfirmationLost = 64,

    /// <summary>The store delivers each order twice.</summary>
    OrderTwice = 128,

    /// <summary>The store takes its time for everything.</summary>
    SlowStore = 256,
}
