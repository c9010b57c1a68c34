namespace Marrowick;

/// <summary>Shop window of one large pack: its goods, what they are, and the price.</summary>
public class OfferWindow : Rect
{
    public const float Wide = 934;
    public const float Tall = 400;

    readonly MovesAlong m_Moves;

    public OfferWindow(string productId, Hue hue, Look goods, string placement, PlaceBuyIAP place = PlaceBuyIAP.Shop) : base(Wide, Tall)
    {
        Add(new Image(new OfferPanel(hue, .2f) { Board = 70 }, Wide, Tall));
        Goods = Add(new Image(goods, 330, 330)).At(18, 22);
        Add(new Label(Letters.On(hue, 70), "", 540, 90).Say(IAPManager.TitleOf(productId))).At(366, 10);
        Add(new RewardWell(556, 130, IAPManager.Ins.GetRewards(productId)) { Look = new Well(40) }).At(358, 107);
        Add(new PriceButton(productId, placement, 400, 108, place)).At(436, 258);
        m_Moves = Add(new MovesAlong(productId, place)).At(20, 16);
    }

    protected Image Goods { get; }

    /// <summary>Called when the offer comes into sight. Lets the tag with its moves jump out.</summary>
    public void Present() => m_Moves.PopIn(.5f).Delay(.15f);
}
