namespace Marrowick;

/// <summary>Popup that sells the end of the ads together with coins and jokers.</summary>
public sealed class RemoveAdsUI : OfferUI
{
    public const string Id = "marrowick.removeads";

    public RemoveAdsUI() : base(Id, "popup_RemoveAds", Hue.Lagoon, new NoAdsIcon(), 480, 880)
    {
        Sheet.Add(new Label(Letters.OnCream(), "", 780, 150) { Wrap = true }.Say("NoAds_Text")).At(60, 170);
        Sheet.Add(new RewardWell(780, 250, IAPManager.Ins.GetRewards(Id))).At(60, 350);
    }
}
