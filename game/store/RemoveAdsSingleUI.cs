namespace Marrowick;

/// <summary>Popup that sells the end of the ads. As it also opens by itself after an ad, it can't be closed for a moment.</summary>
public sealed class RemoveAdsSingleUI : OfferUI
{
    public const string Id = "marrowick.removeads_single";

    const float c_BeforeClose = .75f;

    public RemoveAdsSingleUI() : base(Id, "popup_RemoveAds_Single", Hue.Lagoon, new NoAdsIcon(), 560, 640) =>
        Sheet.Add(new Label(Letters.OnCream(), "", 780, 190) { Wrap = true }.Say("NoAds_Text")).At(60, 180);

    public override void Open()
    {
        base.Open();
        Frame.CloseButton.SetInteractable(false);
        Tween.Call(c_BeforeClose, () => Frame.CloseButton.SetInteractable(true)).Link(this);
    }
}
