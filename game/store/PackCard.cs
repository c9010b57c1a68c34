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
        Add(new Image(FullCrate.Of(cloth, rewards), 252, 252)).At(123, 97);
        Add(new Label(Letters.On(hue, 60), "", 440, 80).Say(IAPManager.TitleOf(productId))).At(29, 16);
        var row = Add(new Image(new Well(36), 446, 108)).At(26, 352).Add(new Row(446, 108));
        foreach (var reward in rewards) row.Add(new RewardSlot(reward.Type, reward.Amount, MathF.Min(104, 416f / rewards.Count)));
        Add(new PriceButton(productId, "shop", 350, 100)).At(74, 474);
        if (left == null) return;
        Add(new FeatureLabel(190, 50)).At(154, -24)
            .Add(new Countdown(new TextLook(34, SkiaSharp.SKColors.White), () => Help.FormatTimeSpanFull(left()), 160));
    }
}
