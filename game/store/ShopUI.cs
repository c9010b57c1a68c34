namespace Marrowick;

/// <summary>The shop: a page of its own, and a popup within a level.</summary>
public class ShopUI : ClosedPage
{
    readonly SlabButton m_Close;

    public ShopUI() : base(TabPage.Shop, "shopping-cart")
    {
        m_Close = Add(new SlabButton(Hue.Coral, Glyph.Cross, 104)).At(936, 42);
        m_Close.AddListener(CloseDirectly);
    }

    public PlaceOpenShop PlaceOpenShop { get; set; }

    public override TopBar? Bar => TopBar.Shop;

    public void ActiveCloseBtn(bool active) => m_Close.SetActive(active);

    /// <summary>Somebody lacks the coins for what a popup sells. Nothing is for sale here yet, so the popup comes back.</summary>
    public static void OpenForCoins(Action? reopen)
    {
        Toast.Say("NotiSysterm_Not_Enought_Coin");
        reopen?.Invoke();
    }
}
