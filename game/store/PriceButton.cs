namespace Marrowick;

/// <summary>Button that shows the price of a product and sells it. A tap leads through the store to what the product brings.</summary>
public class PriceButton : SlabButton
{
    readonly Label m_Price;
    readonly string m_Product;

    /// <param name="placement">Name of the place in the analytics.</param>
    public PriceButton(string productId, string placement, float width, float height, PlaceBuyIAP place = PlaceBuyIAP.Shop)
        : this(productId, width, height) =>
        SetListener(() => UIManager.Ins.OpenUI<LoadIAPUI>().Sell(productId, placement, place, () => Refused?.Invoke()));

    /// <summary>Creates a button that only shows the price. The screen decides what a tap does.</summary>
    public PriceButton(string productId, float width, float height) : base(Hue.Leaf, width, height)
    {
        m_Product = productId;
        Costs = true;
        m_Price = Top.Add(new Label(Letters.On(Hue.Leaf, height * .5f), "", width - height * .4f));
    }

    /// <summary>Raised when the product was bought, even if the player no longer waited. Its rewards are shown right after this.</summary>
    public event Action? Bought;

    /// <summary>Raised when the purchase has failed. The player is told why.</summary>
    public event Action? Refused;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_Price.Show(() => IAPManager.PriceText(m_Product));
        Services.Current.Store.Opened += Refresh;
        this.Listen<OnIAPPurchase>(Hear);
        IAPManager.Ins.AskForPrices();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Services.Current.Store.Opened -= Refresh;
    }

    void Hear(OnIAPPurchase purchase)
    {
        if (purchase.ProductId == m_Product) Bought?.Invoke();
    }

    void Refresh(IReadOnlyList<Order> pending, IReadOnlyList<Order> confirmed) => m_Price.Show(() => IAPManager.PriceText(m_Product));
}
