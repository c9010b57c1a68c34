namespace Marrowick;

/// <summary>Says what a product costs, and sells it: a tap leads through the store to what the product brings.</summary>
public class PriceButton : SlabButton
{
    readonly Label m_Price;
    readonly string m_Product;

    /// <param name="placement">Name of the place in the analytics.</param>
    public PriceButton(string productId, string placement, float width, float height, PlaceBuyIAP place = PlaceBuyIAP.Shop)
        : this(productId, width, height) =>
        SetListener(() => UIManager.Ins.OpenUI<LoadIAPUI>().Sell(productId, placement, place, () => Refused?.Invoke()));

    /// <summary>Only says the price; what a tap does is up to whoever shows it.</summary>
    public PriceButton(string productId, float width, float height) : base(Hue.Leaf, width, height)
    {
        m_Product = productId;
        Costs = true;
        m_Price = Top.Add(new Label(Letters.On(Hue.Leaf, height * .5f), "", width - height * .4f));
    }

    /// <summary>The product is the player's, even if it took so long that they no longer waited; its rewards are about to be shown.</summary>
    public event Action? Bought;

    /// <summary>It won't be theirs: the player is told why.</summary>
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
