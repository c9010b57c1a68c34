/*
 * Builds the popup's nodes once, in the constructor, and keeps those that Show and DropCoin change
 * later. Until Show runs, the bank has no look and the texts are empty. The price and Continue
 * buttons share one place, so Show must activate just one of them, by whether the coins reach
 * Half.
 */
namespace Marrowick;

public sealed partial class PiggyBankUI
{
    readonly Image m_Bank;
    readonly Image m_Falling;
    readonly Label m_Amount, m_Text;
    readonly ProgressBar m_Bar;
    readonly Image m_HalfLamp, m_FullLamp;
    readonly PriceButton m_Price;
    readonly TextButton m_Continue;

    public PiggyBankUI() : base(new PopupFrame(new TitleRibbon(Hue.Rose, "PiggyBank", 640, 150), new Frame(Hue.Rose), 920, 1370))
    {
        var window = Sheet.Add(new Image(new OfferPanel(Hue.Rose) { Board = 112 }, 820, 660)).At(50, 100);
        window.Index = Frame.Ribbon.Index; // above the sheet but below the ribbon, from behind which the coin falls
        m_Falling = window.Add(new Image(new CoinIcon(), 150, 150));
        // The pivot lies near the foot, so the punch and the breathing in DropCoin scale the bank
        // from its base, not its middle.
        m_Bank = window.Add(new Image(null, 660, 600) { Pivot = new Vector2(.5f, .06f) }).At(84, 34);
        var amount = Sheet.Add(new Image(new Slab(Hue.Cream) { Radius = 50, Lip = 12 }, 420, 128)).At(250, 700)
            .Add(new IconLabel(new CoinIcon(), 100, Letters.Prize(96), 380, 116) { Position = new Vector2(0, 6) });
        m_Amount = amount.Label;
        m_Bar = Sheet.Add(new ProgressBar(780, 66, Hue.Gold)).At(70, 882);
        // The mark sits at 390 of the bar's 780 whatever Half is, while the bar fills by coins /
        // Full.
        m_HalfLamp = AddMark(390, Half);
        m_FullLamp = AddMark(738, Full);
        m_Text = Sheet.Add(new Label(Letters.OnCream(44), "", 800, 120) { Wrap = true }).At(60, 1012);
        m_Price = Sheet.Add(new PriceButton(IAPManager.PiggyBank, "popup_piggyBank", 580, 156)).At(170, 1162);
        m_Price.Bought += () => Close(c_FadeTime);
        m_Price.Add(new NoChargeNote()).At(-60, 230);
        m_Continue = Sheet.Add(new TextButton(Hue.Gold, "Continue", 580, 156)).At(170, 1162);
        m_Continue.SetListener(Continue);
    }

    static int Half => GameSetting.Ins.MaxCoinPiggyBank1;
    static int Full => GameSetting.Ins.MaxCoinPiggyBank2;

    /// <summary>Adds a lamp to the bar, with the number of coins that light it.</summary>
    Image AddMark(float x, int coins)
    {
        m_Bar.Add(new Label(Letters.OnCream(44), "", 160).Show(() => $"{coins:N0}")).At(x - 80, 104);
        // Half the lamp's 54 is taken off to centre it on x, as 80 is for the label of 160.
        return m_Bar.Add(new Image(new Bulb(false), 54, 54)).At(x - 27, 6);
    }
}
