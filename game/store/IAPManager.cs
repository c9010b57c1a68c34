namespace Marrowick;

/// <summary>Purchases: the connection to the store, what was bought, and what still has to be granted.</summary>
public class IAPManager : Singleton<IAPManager>
{
    public bool RemoveAds { get; private set; }

    /// <summary>The store has answered, or failed to.</summary>
    public bool DoneInitialize { get; private set; }

    public void InitializeIAP() => DoneInitialize = true;

    public void InitializedIAPValues() { }

    /// <summary>Product of a purchase that was granted while loading, once; empty without one.</summary>
    public string TryClaimOrder() => "";

    /// <summary>Answers with success and the store's error text.</summary>
    public void RestorePurchases(Action<bool, string> onComplete) => onComplete(false, "IAP not initialized");
}
