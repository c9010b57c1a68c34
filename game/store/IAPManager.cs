using System.Collections;

namespace Marrowick;

/// <summary>
/// Buys products from the store and books what they bring. The store delivers a paid order again and again until it is confirmed. So each
/// order is first booked, in one write with a note that it was, and then confirmed: it pays exactly once, whenever the game ends.
/// IAPManager.Grants.cs tells what products bring, .Late.cs takes orders that arrive unasked, .Packs.cs opens packs for some time.
/// </summary>
public partial class IAPManager : Singleton<IAPManager>
{
    /// <summary>Time after which a purchase without consent counts as refused. The store doesn't tell if the game was closed.</summary>
    static readonly TimeSpan s_LongestWait = TimeSpan.FromDays(1);

    /// <summary>Moment since which a product waits for somebody's consent, such as that of a parent.</summary>
    static readonly SavedFamily<string> s_WaitsSince = new("IAP_WaitsSince*");

    readonly OrderLedger m_Ledger = new();

    Question? m_Asked;
    bool m_IsConnecting;

    /// <summary>True once the store has answered, or couldn't be reached.</summary>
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
    /// Opens the store's sheet for a product. The answer comes once, unless <see cref="StopWaiting"/> is called before. If the product is
    /// paid for later, it is still delivered.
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
    /// True if an earlier purchase of this product still waits for consent, and a second one would be in vain, because it brings something
    /// only once. All products that end the ads count as the same one.
    /// </summary>
    bool MayComeYet(IAPProductData product) =>
        (product.RemoveAds || Effects.ContainsKey(product.ProductId) || CanShowFirstBuySale(product.ProductId))
        && IapDataConfig.Products.Any(other => (other == product || other.RemoveAds && product.RemoveAds) && IsWaiting(other.ProductId));

    public void StopWaiting() => m_Asked = null;

    /// <summary>True while the store's sheet for this product is open.</summary>
    public bool IsSelling(string productId) => m_Asked?.ProductId == productId;

    /// <summary>Passes the answer to whoever started the purchase. Returns false if they no longer wait for it.</summary>
    bool Answer(IReadOnlyList<string> cart, PurchaseAnswer answer)
    {
        if (m_Asked is not { } asked || !cart.Contains(asked.ProductId)) return false;
        m_Asked = null;
        asked.OnAnswer(answer);
        return true;
    }

    // Orders

    static bool EndsAds(Order order) => order.Cart.Any(static id => IapDataConfig.Find(id) is { RemoveAds: true });

    /// <summary>Takes orders that weren't granted yet, and ends the ads if that was bought in another installation.</summary>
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

    /// <summary>True if the order was granted on this device, or on another one that shares its progress.</summary>
    bool IsGranted(Order order) => m_Ledger.HasRewardedOrder(order.TransactionId) || PaidOrders.Has(order.TransactionId);

    /// <summary>Books an order in one write with the note that it was granted. If anything fails, nothing of it is booked.</summary>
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

    /// <summary>Books all that an order brings and returns its rewards. Null if it was booked before, or can't be booked now.</summary>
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

    /// <summary>Confirms an order as soon as the save is on the disk. The store forgets the order then.</summary>
    static IEnumerator Confirm(Order order)
    {
        yield return null;
        yield return new Wait.Until(() => World.Current.Prefs.IsSaved);
        Store.Confirm(order);
    }

    /// <summary>Shows what a booked order has brought, even if the player no longer waits for it.</summary>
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

    /// <summary>A purchase that still waits for the store's answer.</summary>
    sealed record Question(string ProductId, string Placement, Action<PurchaseAnswer> OnAnswer);
}
