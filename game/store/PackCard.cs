namespace Marrowick;

/// <summary>A pack on the shop's shelf, with the time it stays there if that is limited.</summary>
public class PackCard : Rect
{
    public const float Wide = 498;
    public const float Tall = 600;

    readonly Func<TimeSpan>? m_Left;
    readonly PriceButton m_Price;

    public PackCard(string productId, Hue hue, Hue? cloth, Func<TimeSpan>? left = null) : base(Wide, Tall)
    {
        m_Left = left;
        var rewards = IAPManager.Ins.GetRewards(productId);
        Add(new Image(new OfferPanel(hue), Wide, Tall));
        Add(new Image(FullCrate.Of(cloth, rewards), 216, 216)).At(141, 102);
        Add(new Label(Letters.On(hue, 60), "", 440, 80).Say(IAPManager.TitleOf(productId))).At(29, 16);
        Add(new RewardWell(446, 138, rewards) { Look = new Well(36) }).At(26, 320);
        m_Price = Add(new PriceButton(productId, "shop", 350, 97)).At(74, 477);
        Add(new MovesAlong(productId, PlaceBuyIAP.Shop)).At(20, 112);
        if (left == null) return;
        Add(new FeatureLabel(190, 50)).At(154, -38)
            .Add(new Countdown(new TextLook(34, SkiaSharp.SKColors.White), () => Help.FormatTimeSpanFull(left()), 160));
    }

    /// <summary>Disables the price when the time of the pack is over. The card stays, so that the others don't move.</summary>
    protected override void OnEnabled()
    {
        if (m_Left != null) this.EverySecond(() => m_Price.SetInteractable(m_Left() > TimeSpan.Zero, needEffect: true));
    }
}
