namespace Marrowick;

/// <summary>
/// The sale of three packs: one of them can be bought, or all together as a fourth. It comes for a few days, until the player buys
/// something of it. Then it rests, and comes again.
/// </summary>
public sealed class IAP3SaleManager() : EventBase<IAP3SaleManager, IAP3SaleDataConfig>("three-packs.json")
{
    public const string BuyAll = "marrowick.iap3sale.buyall";

    const string c_Key = "IAP3Sale_";

    /// <summary>From the smallest to the largest.</summary>
    public static readonly string[] Packs = ["marrowick.iap3sale.pack1", "marrowick.iap3sale.pack2", "marrowick.iap3sale.pack3"];

    SavedMoment Start => new(c_Key + "CycleStart", () => SeverTime.UtcNow) { ComesBack = true };

    SavedMoment Next => new(c_Key + "NextAvailableTime", () => SeverTime.UtcNow, ahead: RestTime) { ComesBack = true };

    TimeSpan RestTime => TimeSpan.FromDays(Config.CooldownDays);

    static CloudSaveManager Save => CloudSaveManager.Ins;

    protected override void OnCreated()
    {
        foreach (var product in Packs.Append(BuyAll)) IAPManager.Ins.Effects[product] = () => CompletePurchase(product);
    }

    /// <summary>Zero while there is no sale.</summary>
    public TimeSpan GetRemainingTime() => Start.Left(TimeSpan.FromDays(Config.Days));

    /// <summary>It gives way to the starter pack.</summary>
    public bool IsActive() => IsFeatureUnlocked() && GetRemainingTime() > TimeSpan.Zero && !IAPManager.Ins.IsActiveStartedPack();

    /// <summary>It hasn't shown itself yet.</summary>
    public bool IsPopupDue => IsActive() && !Save.LoadData<bool>(c_Key + "HasSeenPopupThisCycle");

    public void MarkPopupSeen() => Save.SaveData(c_Key + "HasSeenPopupThisCycle", true);

    /// <summary>Ends a sale whose days are over, and begins the next one when it has rested.</summary>
    public void RefreshCycleIfExpired()
    {
        if (!IsFeatureUnlocked() || GetRemainingTime() > TimeSpan.Zero) return;
        if (Start.Value != null) Rest("");
        else if ((Next.Value is not { } next || SeverTime.UtcNow >= next) && !IAPManager.Ins.IsActiveStartedPack()) Begin();
    }

    void Begin()
    {
        using var together = World.Current.Prefs.Batch();
        SaveCycle(start: SeverTime.UtcNow, next: null, bought: "");
        Save.SaveData(c_Key + "HasSeenPopupThisCycle", false);
    }

    /// <summary>One that was paid for in an earlier sale doesn't end the present rest anew.</summary>
    void CompletePurchase(string product)
    {
        if (Start.Value != null) Rest(product);
    }

    void Rest(string bought) => SaveCycle(start: null, next: SeverTime.UtcNow + RestTime, bought);

    /// <summary>How the last sale ended is there for whoever reads the player's progress.</summary>
    void SaveCycle(DateTime? start, DateTime? next, string bought)
    {
        using var together = World.Current.Prefs.Batch();
        Start.Value = start;
        Next.Value = next;
        Save.SaveData(c_Key + "PurchasedProductId", bought);
        Save.SaveData(c_Key + "IsCompleted", start == null);
    }
}
