namespace Marrowick;

/// <summary>The shop: a page of its own, and a popup within a level.</summary>
public class ShopUI() : ClosedPage("Tab_Shop", "shopping-cart", null, TabPage.Rank)
{
    public PlaceOpenShop PlaceOpenShop { get; set; }

    public void ActiveCloseBtn(bool active) { }
}
