namespace Marrowick;

/// <summary>A sale that comes for a few days, until the player buys something of it. Then it rests, and comes again.</summary>
/// <param name="file">Of its numbers, under content/events.</param>
/// <param name="key">Begins the name of all that is saved.</param>
/// <param name="products">The player may buy one of them.</param>
public abstract class ReturningSale<T>(string file, string key, params string[] products) : EventBase<T, IAP3SaleDataConfig>(file)
    where T : ReturningSale<T>, new()
{
    SavedMoment Start => new(key + "CycleStart", () => SeverTime.UtcNow) { ComesBack = true };

    SavedMoment Next => new(key + "NextAvailableTime", () => SeverTime.UtcNow, ahead: RestTime) { ComesBack = true };

    TimeSpan RestTime => TimeSpan.FromDays(Config.CooldownDays);

    static CloudSaveManager Save => CloudSaveManager.Ins;

    protected override void OnCreated()
    {
        foreach (var product in products) IAPManager.Ins.Effects[product] = () => CompletePurchase(product);
    }

    /// <summary>Zero while there is no sale.</summary>
    public TimeSpan GetRemainingTime() => Start.Left(TimeSpan.FromDays(Config.Days));

    /// <summary>It gives way to the starter pack.</summary>
    public bool IsActive() => IsFeatureUnlocked() && GetRemainingTime() > TimeSpan.Zero && !IAPManager.Ins.IsActiveStartedPack();

    /// <summary>It hasn't shown itself yet.</summary>
    public bool IsPopupDue => IsActive() && !Save.LoadData<bool>(key + "HasSeenPopupThisCycle");

    public void MarkPopupSeen() => Save.SaveData(key + "HasSeenPopupThisCycle", true);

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
        Save.SaveData(key + "HasSeenPopupThisCycle", false);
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
        Save.SaveData(key + "PurchasedProductId", bought);
        Save.SaveData(key + "IsCompleted", start == null);
    }
}
