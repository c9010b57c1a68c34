namespace Marrowick;

/// <summary>One pack of the sale of three: its basket, a row for each reward, and the price. Hidden if the content lacks it.</summary>
public class IAP3SalePackCard : Rect
{
    const float c_Line = 96;

    readonly Image m_Goods;

    public IAP3SalePackCard(string product, Hue cloth)
    {
        var rewards = IAPManager.Ins.GetRewards(product);
        Basket = FullCrate.Of(cloth, rewards);
        Width = 324;
        Height = 286 + rewards.Count * c_Line;
        Pivot = new Vector2(.5f, 0);
        Add(new Image(new Frame(cloth) { Radius = 48, Thick = 12, Swell = 3 }, Width, Height));
        m_Goods = Add(new Image(Basket, 332, 332) { Pivot = new Vector2(.5f, .1f) }).At(-4, -244);
        for (var i = 0; i < rewards.Count; i++)
        {
            var row = Add(new Image(new Well(30), 256, 86)).At(34, 118 + i * c_Line);
            row.Add(new Image(RewardIcon.Of(rewards[i]), 78, 78)).At(18, 4);
            row.Add(new Label(Letters.OnCream(48), "", 146, 80).Say(rewards[i])).At(100, 5);
        }
        Add(new PriceButton(product, IAP3SaleUI.Placement, 272, 116)).At(26, Height - 150);
        SetActive(rewards.Count > 0);
    }

    public Look Basket { get; }

    /// <summary>Lets the basket hop, to draw the eye.</summary>
    public Tween Hop()
    {
        return m_Goods.Rest().PunchScale(new Vector2(.05f, -.06f), .7f, 5, .7f);
    }
}
