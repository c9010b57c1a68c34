namespace Marrowick;

/// <summary>The season pass among the offers when a level has run out of moves. Opens the offer that tells what the pass brings.</summary>
public sealed class SeasonPassWindow : OfferWindow
{
    public SeasonPassWindow() : base(SeasonPassManager.Product, Hue.Coral, null!, "out_of_move", PlaceBuyIAP.OutOfMove)
    {
        Goods.Zoom = .84f;
        Add(new Label(Letters.OnCream(46), "", 500, 120) { Wrap = true }.Say("Pass_Gain1")).At(386, 116);
        this.Find<PriceButton>()!.SetListener(() => UIManager.Ins.OpenUI<SeasonPassPopupUI>());
    }

    /// <summary>Shows the window while the pass is for sale, which is once in each season.</summary>
    public void Refresh()
    {
        SetActive(SeasonPassManager.Ins.IsForSale);
        Goods.Look = PassMonth.Of(SeasonPassManager.Ins.Month).Token;
    }
}
