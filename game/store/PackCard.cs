namespace Marrowick;

/// <summary>A pack on the shop's shelf, with the time it stays there if that is limited.</summary>
public class PackCard : Rect
{
    public const float Wide = 498;
    public const float Tall = 600;

    public PackCard(string productId, Hue hue, Hue? cloth, Func<TimeSpan>? left = null) : base(Wide, Tall)
    {
        var rewards = IAPManager.Ins.GetRewards(productId);
        Add(new Image(new OfferPanel(hue), Wide, Tall));
        Add(new Image(FullCrate.Of(cloth, rewards), 228, 228)).At(135, 90);
        Add(new Label(Letters.On(hue, 60), "", 440, 80).Say(IAPManager.TitleOf(productId))).At(29, 16);
        Add(new RewardWell(446, 144, rewards) { Look = new Well(36) }).At(26, 320);
        Add(new PriceButton(productId, "shop", 350, 100)).At(74, 474);
        if (left == null) return;
        Add(new FeatureLabel(190, 50)).At(154, -24)
            .Add(new Countdown(new TextLook(34, SkiaSharp.SKColors.White), () => Help.FormatTimeSpanFull(left()), 160));
    }
}
