namespace Marrowick;

/// <summary>The shop: a page of its own, and a popup within a level.</summary>
public class ShopUI() : ClosedPage("Tab_Shop", "shopping-cart", null, TabPage.Rank)
{
    public PlaceOpenShop PlaceOpenShop { get; set; }

    public void ActiveCloseBtn(bool active) { }

    /// <summary>Somebody lacks the coins for what a popup sells. Nothing is for sale here yet, so the popup comes back.</summary>
    public static void OpenForCoins(Action? reopen)
    {
        EventManager.Trigger(new OnNotice(Texts.Get("NotiSysterm_Not_Enought_Coin")));
        reopen?.Invoke();
    }
}
