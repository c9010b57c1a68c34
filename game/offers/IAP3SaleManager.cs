namespace Marrowick;

/// <summary>
/// The sale of three packs. For a few days the player may buy one of them, or all together as a fourth; then it rests, and comes again.
/// </summary>
public sealed class IAP3SaleManager : EventBase<IAP3SaleManager, IAP3SaleDataConfig>
{
    public const string BuyAll = "marrowick.iap3sale.buyall";

    /// <summary>From the smallest to the largest.</summary>
    public static readonly string[] Packs = ["marrowick.iap3sale.pack1", "marrowick.iap3sale.pack2", "marrowick.iap3sale.pack3"];

    // How the last sale ended, for whoever reads the player's progress
    const string c_Bought = "IAP3Sale_PurchasedProductId";
    const string c_IsCompleted = "IAP3Sale_IsCompleted";

    const string c_HasSeenPopup = "IAP3Sale_HasSeenPopupThisCycle";

    readonly SavedMoment m_Start = new("IAP3Sale_CycleStart", () => SeverTime.UtcNow) { ComesBack = true };
    readonly SavedMoment m_Next;

    public IAP3SaleManager() : base("three-packs.json")
    {
        var rest = TimeSpan.FromDays(Config.CooldownDays);
        m_Next = new SavedMoment("IAP3Sale_NextAvailableTime", () => SeverTime.UtcNow, ahead: rest) { ComesBack = true };
    }

    static CloudSaveManager Save => CloudSaveManager.Ins;

    protected override void OnCreated()
    {
        foreach (var product in (string[])[.. Packs, BuyAll]) IAPManager.Ins.Effects[product] = () => CompletePurchase(product);
    }

    /// <summary>Zero while there is no sale.</summary>
    public TimeSpan GetRemainingTime() => m_Start.Left(TimeSpan.FromDays(Config.Days));

    /// <summary>It gives way to the starter pack.</summary>
    public bool IsActive() => IsFeatureUnlocked() && GetRemainingTime() > TimeSpan.Zero && !IAPManager.Ins.IsActiveStartedPack();

    /// <summary>It hasn't shown itself yet.</summary>
    public bool IsPopupDue => IsActive() && !Save.LoadData<bool>(c_HasSeenPopup);

    public void MarkPopupSeen() => Save.SaveData(c_HasSeenPopup, true);

    /// <summary>Ends a sale whose days are over, and begins the next one when it has rested.</summary>
    public void RefreshCycleIfExpired()
    {
        if (!IsFeatureUnlocked() || GetRemainingTime() > TimeSpan.Zero) return;
        if (m_Start.Value != null) Rest("");
        else if ((m_Next.Value is not { } next || SeverTime.UtcNow >= next) && !IAPManager.Ins.IsActiveStartedPack()) Begin();
    }

    void Begin()
    {
        using var together = World.Current.Prefs.Batch();
        m_Start.Value = SeverTime.UtcNow;
        m_Next.Value = null;
        Save.SaveData(c_Bought, "");
        Save.SaveData(c_IsCompleted, false);
        Save.SaveData(c_HasSeenPopup, false);
    }

    /// <summary>One that was paid for in an earlier sale doesn't end the present rest anew.</summary>
    void CompletePurchase(string productId)
    {
        if (m_Start.Value != null) Rest(productId);
    }

    void Rest(string bought)
    {
        using var together = World.Current.Prefs.Batch();
        m_Start.Value = null;
        m_Next.Value = SeverTime.UtcNow.AddDays(Config.CooldownDays);
        Save.SaveData(c_Bought, bought);
        Save.SaveData(c_IsCompleted, true);
    }
}
