namespace Marrowick;

/// <summary>Offers to remove all ads.</summary>
public sealed class RemoveAdsSingleUI : PopupUI
{
    const string c_Product = "marrowick.removeads_single";
    const string c_Placement = "popup_RemoveAds_Single";

    readonly TextButton btnBuy;

    public RemoveAdsSingleUI() : base("Noads", 880, 960)
    {
        var well = Sheet.Add(new Image(new Well(48, Rays: true), 740, 360)).At(70, 120);
        well.Add(new Image(new FilmIcon(), 190, 190));
        well.Add(new Image(new Picture("prohibited"), 300, 300));
        Sheet.Add(new Label(Letters.OnCream(), "", 700, 180) { Wrap = true }.Say("NoAds_Text")).At(90, 495);
        btnBuy = Sheet.Add(new TextButton(Hue.Leaf, "", 460)).At(210, 690);
        Sheet.Add(new Label(Letters.OnCream(Letters.Caption), "", 740, 60).Say("Store_PretendPayment")).At(70, 852);
        btnBuy.AddListener(ActionButtonBuy);
        Frame.CloseButton.AddListener(() => Close(c_FadeTime));
    }

    public override void Open()
    {
        base.Open();
        HighCanvas.Ins.CloseNotiGamePlay();
        btnBuy.Label.Text = IAPManager.PriceText(c_Product);
        btnBuy.SetInteractable(true);
    }

    void ActionButtonBuy()
    {
        btnBuy.SetInteractable(false);
        IAPManager.Ins.Buy(c_Product, c_Placement, PlaceBuyIAP.Shop, answer =>
        {
            btnBuy.SetInteractable(true);
            if (answer.IsBought && ActiveSelf) Close(c_FadeTime);
        });
    }
}
