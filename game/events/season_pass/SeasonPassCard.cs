namespace Marrowick;

/// <summary>Card of the season pass in the shop. Opens the offer that tells what the pass brings.</summary>
public sealed class SeasonPassCard : Rect
{
    const float c_Tall = 212;

    readonly Image m_Coin;

    public SeasonPassCard() : base(World.Width, c_Tall + 10)
    {
        Add(new Image(new OfferPanel(Hue.Coral, .16f), 1020, c_Tall)).At(30, 0);
        m_Coin = Add(new Image(null, 224, 224)).At(84, -8);
        Add(new Label(Letters.On(Hue.Coral, 62), "", 390, 80) { Align = Align.Left }).At(350, 34).Say("Zelto Pass");
        Add(new Label(Letters.On(Hue.Coral, Letters.Caption) with { Drop = 0 }, "", 410, 88) { Align = Align.Left, Wrap = true })
            .At(350, 104).Say("Pass_Gain1");
        Add(new PriceButton(SeasonPassManager.Product, 250, 112)).At(770, 46).SetListener(() => UIManager.Ins.OpenUI<SeasonPassPopupUI>());
    }

    static SeasonPassManager Pass => SeasonPassManager.Ins;

    /// <summary>Shows the card while the pass is for sale, which is once in each season.</summary>
    public void Refresh()
    {
        SetActive(Pass.IsForSale);
        m_Coin.Look = PassMonth.Of(Pass.Month).Token;
    }
}
