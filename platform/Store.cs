using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Marrowick.Platform;

/// <summary>
/// Sells products. A paid order comes back until it is confirmed, so the game grants it first and confirms it then; an order
/// that was paid for just before the game ended is delivered at the next start.
/// </summary>
public interface IStore
{
    /// <summary>Called when the prices are known, with the orders that wait to be granted and those that are confirmed.</summary>
    event Action<IReadOnlyList<Order>, IReadOnlyList<Order>>? Opened;

    event Action<string>? Unreachable;

    /// <summary>Called when an order was paid and waits to be granted and confirmed.</summary>
    event Action<Order>? PurchasePending;

    event Action<Order>? PurchaseConfirmed;

    /// <summary>Called when somebody else has to agree to the purchase. The order comes once they have.</summary>
    event Action<Product>? PurchaseDeferred;

    event Action<Product, PurchaseFailure>? PurchaseFailed;

    /// <summary>Everything on sale. Prices are real once the store has opened.</summary>
    IReadOnlyList<Product> Products { get; }

    /// <summary>Connects with the store. Can be called again to ask for news.</summary>
    void Open();

    /// <summary>Shows the store's sheet; the answer comes as an event.</summary>
    void Buy(string productId);

    void Confirm(Order order);
}

/// <summary>Something that the store sells. Its title on the store's sheet is the key of a text, or a name.</summary>
public sealed record Product(string Id, bool IsConsumable, decimal Price, string Currency, string Title = "")
{
    /// <summary>The price in the current language's form, or dots while it isn't known.</summary>
    public string PriceText
    {
        get
        {
            var form = (NumberFormatInfo)NumberFormatInfo.CurrentInfo.Clone();
            (form.CurrencySymbol, form.CurrencyDecimalDigits) = (Currency == "USD" ? "$" : Currency, 2);
            return Price > 0 ? Price.ToString("C", form) : "...";
        }
    }
}

/// <summary>One purchase; the product ids are those in its cart.</summary>
public sealed record Order(string TransactionId, IReadOnlyList<string> Cart);

public enum PurchaseFailure
{
    UserCancelled,
    PaymentDeclined,
    ProductUnavailable,
    NetworkError,
}

/// <summary>Takes its products from content/products.json and keeps the orders in the shared file, so they outlive the game.</summary>
public sealed class LocalStore(Services services, CloudFile file) : IStore
{
    const float c_ConsentSeconds = 60;
    const float c_SlowSeconds = 8;

    static readonly Lazy<Product[]> s_Catalogue = new(() => [.. Content.Read<Catalogue>("products.json").Products.Select(row =>
        new Product(row.Id, row.IsConsumable, row.Price, "USD", row.Title))]);

    bool m_HasPrices;

    public event Action<IReadOnlyList<Order>, IReadOnlyList<Order>>? Opened;
    public event Action<string>? Unreachable;
    public event Action<Order>? PurchasePending;
    public event Action<Order>? PurchaseConfirmed;
    public event Action<Product>? PurchaseDeferred;
    public event Action<Product, PurchaseFailure>? PurchaseFailed;

    public IReadOnlyList<Product> Products =>
        m_HasPrices ? s_Catalogue.Value : s_Catalogue.Value.Select(product => product with { Price = 0 }).ToArray();

    /// <summary>Collection of the player's orders. Other players share the file, not the purchases.</summary>
    string Orders => "orders of " + services.Cloud.User;

    void Answer(Action<bool> done) => services.Answer(done, services.Has(Trouble.SlowStore) ? c_SlowSeconds : null);

    public void Open() => Answer(isOnline =>
    {
        if (!isOnline)
        {
            Unreachable?.Invoke("no network");
            return;
        }
        List<Order> pending, confirmed;
        try
        {
            (pending, confirmed) = (Read(isPending: true), Read(isPending: false));
            if (!m_HasPrices) AwaitConsents();
        }
        catch (SqliteException fault)
        {
            Unreachable?.Invoke(fault.Message);
            return;
        }
        m_HasPrices = true;
        Opened?.Invoke(pending, confirmed);
    });

    public void Buy(string productId)
    {
        var product = s_Catalogue.Value.FirstOrDefault(product => product.Id == productId);
        if (product == null)
        {
            PurchaseFailed?.Invoke(new Product(productId, true, 0, ""), PurchaseFailure.ProductUnavailable);
            return;
        }
        Answer(isOnline =>
        {
            if (!isOnline) PurchaseFailed?.Invoke(product, PurchaseFailure.NetworkError);
            else services.Stage.AskToBuy(product, isAccepted => OnAnswered(product, isAccepted));
        });
    }

    void OnAnswered(Product product, bool isAccepted)
    {
        if (!isAccepted) PurchaseFailed?.Invoke(product, PurchaseFailure.UserCancelled);
        else if (services.Has(Trouble.PurchaseFails)) PurchaseFailed?.Invoke(product, PurchaseFailure.PaymentDeclined);
        else Charge(product, services.Has(Trouble.PurchaseWaits) ? c_ConsentSeconds : 0);
    }

    void Charge(Product product, float consentSeconds)
    {
        var order = new Order(Guid.NewGuid().ToString("N"), [product.Id]);
        if (!TryWrite(order, isPending: true, consentSeconds))
        {
            PurchaseFailed?.Invoke(product, PurchaseFailure.NetworkError);
            return;
        }
        if (consentSeconds == 0)
        {
            Deliver(order);
            return;
        }
        PurchaseDeferred?.Invoke(product);
        services.Answer(_ => Deliver(order), consentSeconds);
    }

    /// <summary>Delivers orders of an earlier session once somebody has agreed to them.</summary>
    void AwaitConsents()
    {
        foreach (var row in ReadRows().Where(static row => row.ConsentTicks > Now))
            services.Answer(_ => Deliver(row.Order), (float)TimeSpan.FromTicks(row.ConsentTicks - Now).TotalSeconds);
    }

    void Deliver(Order order)
    {
        PurchasePending?.Invoke(order);
        if (services.Has(Trouble.OrderTwice)) services.Answer(_ => PurchasePending?.Invoke(order));
    }

    public void Confirm(Order order) => Answer(isOnline =>
    {
        if (isOnline && !services.Has(Trouble.ConfirmationLost) && TryWrite(order, isPending: false)) PurchaseConfirmed?.Invoke(order);
    });

    IEnumerable<Row> ReadRows() => file.ReadCollection(Orders).Select(static document => JsonText.Read<Row>(document.Fields)!);

    List<Order> Read(bool isPending) =>
        [.. ReadRows().Where(row => row.IsPending == isPending && row.ConsentTicks <= Now).Select(static row => row.Order)];

    /// <summary>Saves an order. Returns false if that fails: what can't be kept isn't charged.</summary>
    bool TryWrite(Order order, bool isPending, float consentSeconds = 0)
    {
        var consent = consentSeconds > 0 ? Now + TimeSpan.FromSeconds(consentSeconds).Ticks : 0;
        var row = new Row { TransactionId = order.TransactionId, Cart = [.. order.Cart], IsPending = isPending, ConsentTicks = consent };
        try
        {
            file.WriteDocument($"{Orders}/{order.TransactionId}", JsonText.Write(row));
            return true;
        }
        catch (SqliteException fault)
        {
            Log.Warn($"the store can't save an order: {fault.Message}");
            return false;
        }
    }

    static long Now => World.Current.Clock.UtcNow.Ticks;

    sealed class Row
    {
        public string TransactionId = "";
        public List<string> Cart = [];
        public bool IsPending;

        /// <summary>UTC ticks at which somebody will have agreed to the purchase, or 0 if nobody has to.</summary>
        public long ConsentTicks;

        internal Order Order => new(TransactionId, Cart);
    }

    sealed class Catalogue
    {
        public List<CatalogueRow> Products = [];
    }

    sealed class CatalogueRow
    {
        public string Id = "";
        public string Title = "";
        public bool IsConsumable = true;
        public decimal Price = 0;
    }
}
