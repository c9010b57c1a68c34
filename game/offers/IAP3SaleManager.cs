namespace Marrowick;

/// <summary>
/// The sale of three packs: one of them can be bought, or all together as a fourth. It runs for a few days or until the player buys
/// something, and comes back after a rest.
/// </summary>
public sealed class IAP3SaleManager() : EventBase<IAP3SaleManager, IAP3SaleDataConfig>("three-packs.json")
{
    public const string BuyAll = "marrowick.iap3sale.buyall";

    /// <summary>Ids of the packs, from the smallest to the largest.</summary>
    public static readonly string[] Packs = ["marrowick.iap3sale.pack1", "marrowick.iap3sale.pack2", "marrowick.iap3sale.pack3"];

    static readonly SavedMoment s_Start = new("IAP3Sale_CycleStart", () => SeverTime.UtcNow) { ComesBack = true };
    static readonly Saved<string> s_Next = new("IAP3Sale_NextAvailableTime"), s_Bought = new("IAP3Sale_PurchasedProductId");
    static readonly Saved<bool> s_IsCompleted = new("IAP3Sale_IsCompleted"), s_HasShown = new("IAP3Sale_HasSeenPopupThisCycle");

    SavedMoment Next => new(s_Next.Key, () => SeverTime.UtcNow, ahead: RestTime) { ComesBack = true };

    TimeSpan RestTime => TimeSpan.FromDays(Config.CooldownDays);

    protected override void OnCreated()
    {
        foreach (var product in Packs.Append(BuyAll)) IAPManager.Ins.Effects[product] = () => CompletePurchase(product);
    }

    /// <summary>Returns the time until the sale ends, or zero if there is none.</summary>
    public TimeSpan GetRemainingTime() => s_Start.Left(TimeSpan.FromDays(Config.Days));

    /// <summary>True while the sale runs. It isn't shown while the starter pack is for sale.</summary>
    public bool IsActive() => IsFeatureUnlocked() && GetRemainingTime() > TimeSpan.Zero && !IAPManager.Ins.IsActiveStartedPack();

    /// <summary>True if the running sale hasn't opened by itself yet.</summary>
    public bool IsPopupDue => IsActive() && !s_HasShown.Value;

    public void MarkPopupSeen() => s_HasShown.Value = true;

    /// <summary>Ends a sale whose days are over, and begins the next one when the days of rest are over.</summary>
    public void RefreshCycleIfExpired()
    {
        if (!IsFeatureUnlocked() || GetRemainingTime() > TimeSpan.Zero) return;
        if (s_Start.Value != null) Rest("");
        else if ((Next.Value is not { } next || SeverTime.UtcNow >= next) && !IAPManager.Ins.IsActiveStartedPack()) Begin();
    }

    void Begin()
    {
        SaveCycle(start: SeverTime.UtcNow, next: null, bought: "");
        s_HasShown.Value = false;
        Log.Info("[IAP3Sale] New cycle started at " + s_Start.Text);
    }

    /// <summary>Ends the sale after a purchase. A late order from an earlier sale doesn't prolong the rest.</summary>
    void CompletePurchase(string product)
    {
        if (s_Start.Value != null) Rest(product);
    }

    void Rest(string bought)
    {
        SaveCycle(start: null, next: SeverTime.UtcNow + RestTime, bought);
        Log.Info((bought == "" ? "[IAP3Sale] Cycle expired without purchase" : "[IAP3Sale] Purchase completed: " + bought)
            + ". Next available: " + s_Next.Value);
    }

    /// <summary>Saves when the sale runs and how it ended. The latter is only for people who look into saved games.</summary>
    void SaveCycle(DateTime? start, DateTime? next, string bought)
    {
        s_Start.Value = start;
        Next.Value = next;
        s_Bought.Value = bought;
        s_IsCompleted.Value = start == null;
    }
}
