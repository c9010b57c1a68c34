using System.Globalization;

namespace Marrowick;

/// <summary>
/// The double sale: on some days of the year the player can buy a pack once, and gets a second one for free. The free pack can still be
/// claimed after the sale.
/// </summary>
public sealed class DoubleSaleManager() : EventBase<DoubleSaleManager, DoubleSaleDataConfig>("double-sale.json")
{
    public const string Product = "marrowick.doublesale";

    /// <summary>First day of the last sale in which the player bought the pack, and of the last one whose free pack they claimed.</summary>
    static readonly Saved<string> s_Bought = new("DoubleSale_LastPurchaseDate"), s_Taken = new("DoubleSale_LastFreeClaimDate");

    static readonly Saved<string> s_PopupDay = new("DoubleSale_PopupDate"), s_OldPopupDay = new("DoubleSale_LastPopupDate");
    static readonly Saved<int> s_Popups = new("DoubleSale_PopupCount");

    DateTime? Start => Config.StartOf(SeverTime.UtcNow);

    /// <summary>Month of the sale, 1 to 12. Picks its name.</summary>
    public int Month => (Start ?? SeverTime.UtcNow).Month;

    int PopupsToday => s_PopupDay.Value == KeyOf(SeverTime.UtcNow) ? s_Popups.Value : 0;

    static string KeyOf(DateTime day) => day.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    protected override void OnCreated() => IAPManager.Ins.Effects[Product] = MarkPurchased;

    public override void Load()
    {
        s_Bought.LoadOrWrite("");
        s_Taken.LoadOrWrite("");
        if (s_PopupDay.Value == "" && s_OldPopupDay.Value != "") // an early version saved only the day, for one popup a day
            (s_PopupDay.Value, s_Popups.Value) = (s_OldPopupDay.Value, Math.Max(1, s_Popups.Value));
    }

    public TimeSpan GetRemainingTime() => Start?.AddDays(Config.Days) - SeverTime.UtcNow ?? TimeSpan.Zero;

    /// <summary>True if the pack was bought in the running sale. Early versions saved the day of purchase, not the first day.</summary>
    bool IsBought => SavedMoment.DayOf(s_Bought.Value) is { } day && day >= Start && day < Start?.AddDays(Config.Days);

    public bool CanPurchase() => IsFeatureUnlocked() && Start != null && !IsBought;

    /// <summary>True if the pack was bought and the free one isn't claimed yet.</summary>
    public bool CanClaimFree() => IsFeatureUnlocked()
        && s_Bought.Value is not "" and var bought && s_Taken.Value != bought;

    /// <summary>True if the sale is over and its free pack still unclaimed. Home then shows the pack by itself.</summary>
    public bool IsFreePopupDue => Start == null && CanClaimFree();

    public bool IsPopupDue => CanPurchase() && !CanClaimFree() && PopupsToday < Config.MaxAutoPopupsPerDay;

    public void CountPopup()
    {
        var count = PopupsToday + 1;
        s_PopupDay.Value = KeyOf(SeverTime.UtcNow);
        s_Popups.Value = count;
    }

    /// <summary>
    /// Books a purchase of the pack. The free pack of an earlier purchase, if still unclaimed, is granted now. An order from another device
    /// may belong to an earlier sale: then the pack can still be bought in this one.
    /// </summary>
    void MarkPurchased()
    {
        GrantDoubleSaleFreeReward();
        var elsewhere = PaidOrders.Missing.Find(static order => order.Products.Contains(Product));
        var paid = elsewhere != null ? new DateTime(elsewhere.Time, DateTimeKind.Utc) : SeverTime.UtcNow;
        if (!IsBought) s_Bought.Value = KeyOf(Config.StartOf(paid) ?? paid);
        s_Taken.Value = "";
        Log.Info("[DoubleSale] Purchased wave key " + s_Bought.Value);
    }

    /// <summary>Grants the free pack and returns its rewards. The list is empty if there is none to claim.</summary>
    public IReadOnlyList<Reward> GrantDoubleSaleFreeReward()
    {
        if (!CanClaimFree()) return [];
        var given = Rewards.Grant(Config.FreeRewards, "double_sale_free", boosters: "double_sale_free");
        s_Taken.Value = s_Bought.Value;
        Log.Info("[DoubleSale] Free claimed for purchase " + s_Taken.Value);
        return given;
    }
}
