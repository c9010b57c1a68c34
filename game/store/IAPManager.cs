using System.Collections;

namespace Marrowick;

/// <summary>
/// Purchases, from the question to the store to what they bring. The store delivers a paid order until it hears that it was
/// granted, so an order is booked first, in one write with the note that it was, and confirmed then: whenever the game ends, it
/// pays once. What products bring stands in IAPManager.Grants.cs, what arrives by itself in .Late.cs, packs that open for a time in .Packs.cs.
/// </summary>
public partial class IAPManager : Singleton<IAPManager>
{
    /// <summary>By then the question has lapsed. Nobody hears of a refusal while the game is closed: then it can be bought again.</summary>
    static readonly TimeSpan s_LongestWait = TimeSpan.FromDays(1);

    /// <summary>The store asks somebody whether the player may have it.</summary>
    static readonly SavedFamily<string> s_WaitsSince = new("IAP_WaitsSince*");

    readonly OrderLedger m_Ledger = new();

    Question? m_Asked;
    bool m_IsConnecting;

    /// <summary>The store has answered, or failed to.</summary>
    public bool DoneInitialize { get; private set; }

    static IStore Store => Services.Current.Store;
    static bool IsInGame => GameManager.Exists() && MarketManager.Ins.DoneInitGameManger;

    protected override void OnCreated()
    {
        Store.Opened += (pending, confirmed) =>
        {
            m_IsConnecting = false;
            if (!DoneInitialize) IapDataConfig.Compare(Store.Products, Log.Error);
            KeepPrices();
            TakePurchases(pending, confirmed);
            DoneInitialize = true;
        };
        Store.Unreachable += why =>
        {
            Log.Warn("[IAP] Fetch purchases failed: " + why);
            m_IsConnecting = false;
            DoneInitialize = true;
        };
        Store.PurchasePending += Take;
        Store.PurchaseConfirmed += order => m_Ledger.MarkConfirmed(order.TransactionId);
        Store.PurchaseDeferred += product =>
        {
            WaitOf(product.Id).Value = UtcNow;
            Answer([product.Id], new PurchaseAnswer("Purchase_Waits"));
        };
        Store.PurchaseFailed += (product, why) =>
        {
            if (why != PurchaseFailure.UserCancelled) Log.Warn($"[IAP] Purchase failed: {why} - {product.Id}");
            WaitOf(product.Id).Forget();
            Answer([product.Id], new PurchaseAnswer($"Purchase_{why}"));
        };
    }

    public void InitializeIAP()
    {
        m_IsConnecting = true;
        Store.Open();
    }

    /// <summary>
    /// Opens the store's sheet. The answer comes once, unless the asker stops waiting before. What is paid for later arrives all
    /// the same.
    /// </summary>
    public void Buy(string productId, string placement, PlaceBuyIAP place, Action<PurchaseAnswer> onAnswer)
    {
        m_Asked = new Question(productId, placement, onAnswer);
        if (IapDataConfig.Find(productId) is not { } product || !m_Ledger.IsReadable)
            Answer([productId], new PurchaseAnswer($"Purchase_{PurchaseFailure.ProductUnavailable}"));
        else if (MayComeYet(product)) Answer([productId], new PurchaseAnswer("Purchase_Waits"));
        else
        {
            PromiseMoves(productId, place);
            Store.Buy(productId);
        }
    }

    static SavedMoment WaitOf(string productId) => new(s_WaitsSince[productId].Key, () => UtcNow) { ComesBack = true };

    static bool IsWaiting(string productId) => WaitOf(productId).Left(s_LongestWait) > TimeSpan.Zero;

    /// <summary>
    /// It can be had once, or once with so much in it, and is paid for as soon as somebody consents. So is the end of the ads, whichever
    /// product brings it.
    /// </summary>
    bool MayComeYet(IAPProductData product) =>
        (product.RemoveAds || Effects.ContainsKey(product.ProductId) || CanShowFirstBuySale(product.ProductId))
        && IapDataConfig.Products.Any(other => (other == product || other.RemoveAds && product.RemoveAds) && IsWaiting(other.ProductId));

    public void StopWaiting() => m_Asked = null;

    /// <summary>The store's sheet for it is open.</summary>
    public bool IsSelling(string productId) => m_Asked?.ProductId == productId;

    /// <summary>False if nobody waits for it.</summary>
    bool Answer(IReadOnlyList<string> cart, PurchaseAnswer answer)
    {
        if (m_Asked is not { } asked || !cart.Contains(asked.ProductId)) return false;
        m_Asked = null;
        asked.OnAnswer(answer);
        return true;
    }

    // Orders

    static bool EndsAds(Order order) => order.Cart.Any(static id => IapDataConfig.Find(id) is { RemoveAds: true });

    /// <summary>What was paid for but not granted, and what this player owns for good since another installation.</summary>
    void TakePurchases(IReadOnlyList<Order> pending, IReadOnlyList<Order> confirmed)
    {
        if (!GameManager.RemoveAds && confirmed.Any(EndsAds))
        {
            GameManager.RemoveAds = true;
            ShowNoAds();
            Log.Info("[IAP] Restore success");
        }
        foreach (var order in pending) Take(order);
    }

    void Take(Order order)
    {
        foreach (var id in order.Cart) WaitOf(id).Forget();
        if (!IsInGame)
        {
            m_Early.Add(order);
            return;
        }
        var isOld = IsGranted(order);
        if (Grant(order) is { } rewards) Present(order, rewards);
        else Answer(order.Cart, new PurchaseAnswer(isOld ? $"Purchase_{PurchaseFailure.PaymentDeclined}" : "Purchase_Later"));
    }

    /// <summary>Here, or on another device whose progress is the player's now.</summary>
    bool IsGranted(Order order) => m_Ledger.HasRewardedOrder(order.TransactionId) || PaidOrders.Has(order.TransactionId);

    /// <summary>In one write with the note that it is granted; none of it if something fails.</summary>
    bool TryBook(PaidOrder order, Action book)
    {
        try
        {
            World.Current.Prefs.AllOrNothing(() =>
            {
                book();
                PaidOrders.Add(order);
            });
            return true;
        }
        catch (Exception fault)
        {
            Log.Error($"[IAP] order {order.Id} could not be granted and comes again: {fault}");
            Features.Load();
            if (CloudSaveManager.Ins.AccAvailable) CloudSaveManager.Ins.ApplyAllLocalPrefsToCloud();
            return false;
        }
    }

    /// <summary>Books all that an order brings, once. Null if nothing was booked; then the order stays with the store, unless it is an old one.</summary>
    IReadOnlyList<Reward>? Grant(Order order)
    {
        var products = order.Cart.Select(IapDataConfig.Find).ToList();
        if (string.IsNullOrWhiteSpace(order.TransactionId) || products.Count == 0 || products.Contains(null))
        {
            Log.Error($"[IAP] order '{order.TransactionId}' for '{string.Join(", ", order.Cart)}' can't be granted and stays with the store");
            return null;
        }
        if (!m_Ledger.IsReadable) return null;
        if (IsGranted(order))
        {
            Run(Confirm(order));
            return null;
        }
        var paid = new PaidOrder { Id = order.TransactionId, Products = [.. order.Cart], Time = SeverTime.UtcNow.Ticks };
        var isBooked = TryBook(paid, () =>
        {
            foreach (var product in products) paid.Rewards.AddRange(Book(product!));
            m_Ledger.MarkOrderRewarded(order.TransactionId);
        });
        if (!isBooked) return null;
        foreach (var id in order.Cart) ReportPurchase(id);
        if (order.Cart.Contains(SeasonPassManager.Product)) SeasonPassManager.Ins.IsBoughtUnseen = true;
        Run(Confirm(order));
        CloudSaveManager.Ins.SyncAfterBuyIAP();
        return paid.Rewards;
    }

    /// <summary>The store forgets the order then, so the player's books have to be on the disk.</summary>
    static IEnumerator Confirm(Order order)
    {
        yield return null;
        yield return new Wait.Until(() => World.Current.Prefs.IsSaved);
        Store.Confirm(order);
    }

    /// <summary>Everything is booked; who waits for it gets to see it, and so does who no longer does.</summary>
    void Present(Order order, IReadOnlyList<Reward> rewards)
    {
        ShowNoAds();
        var isAwaited = Answer(order.Cart, new PurchaseAnswer("", rewards));
        UIManager.Ins.GetUI<GameplayUI>().UpdateStepMove();
        EventManager.Trigger(new OnIAPPurchase(order.Cart[0]));
        if (isAwaited) return;
        m_HasUnseenNoAds |= EndsAds(order);
        ShowLate(rewards);
    }

    /// <summary>Who asked, as long as they wait.</summary>
    sealed record Question(string ProductId, string Placement, Action<PurchaseAnswer> OnAnswer);
}
