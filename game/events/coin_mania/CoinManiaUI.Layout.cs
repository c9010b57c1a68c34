/*
 * Builds the mine screen once, in the constructor, and keeps the widgets that change later in
 * fields. Rows start empty until Refresh calls Show on them, and ShowTicket then picks between
 * price and owned label. Configure scrolls the list and moves sign and cart in.
 */
namespace Marrowick;

public sealed partial class CoinManiaUI
{
    const float c_Gap = 27;
    const float c_Below = 364;

    readonly ScrollView m_List;
    readonly CoinManiaRow[] m_Rows;
    readonly Rect m_Sign;
    readonly Image m_Cart;
    readonly PriceButton m_Price;
    readonly Label m_Owned;

    public CoinManiaUI() : base(Mania.GetRemainingTime, null)
    {
        Place.Add(new Image(new MineCave(), 0, 0)).Stretch();
        m_Cart = Place.Add(new Image(new MineCart(), 468, 360) { Pivot = new Vector2(.5f, 0) }).At(306, 230);
        Ribbon = Place.Add(new Rect().Stretch());
        m_Sign = Ribbon.Add(new Rect(552, 136)).At(264, 40);
        m_Sign.Add(new Image(new HangingSign(), 552, 136));
        m_Sign.Add(new Label(Letters.Prize(84), "", 500, 120)).Say("CoinMania");
        Clock.SetParent(Ribbon);
        Clock.At(6, 66);
        Clock.Zoom = .82f;
        m_List = Place.Add(new ScrollView(0, 0, new Column(c_Gap) { FitsHeight = true, Padding = (0, 16, 0, 16) }));
        m_List.Stretch(0, MineCave.Rails + 26, 0, c_Below);
        m_List.Content.Width = World.Width;
        // A row's place in the array is its milestone's index, so Configure can look up the target
        // row by that number.
        m_Rows = [.. Enumerable.Range(0, Mania.Milestones.Count).Select(index => m_List.Content.Add(new CoinManiaRow(index, Tap)))];
        var ticket = Place.Add(new Image(new GoldTicket(236), 1000, 290));
        ticket.SetAnchor(.5f, 0).Anchored = new Vector2(0, 214);
        ticket.Add(new Image(new CoinPile(), 168, 168)).At(42, 68);
        ticket.Add(new Label(Letters.On(Hue.Gold, 78), "", 680, 100)).At(270, 8).Say("CoinMania_Pass");
        m_Price = ticket.Add(new PriceButton(CoinManiaManager.Product, "popup_CoinMania", 380, 128)).At(570, 126);
        // Children of the button, so they hide with it once the pass is owned; negative offsets
        // put them on its left.
        m_Price.Add(new NoChargeNote()).At(-420, 178);
        m_Price.Add(new Label(Letters.OnCream(46), "", 290, 128) { Wrap = true }.Say("CoinMania_Owned")).At(-310, 0);
        // Shares the button's space, as both end at 950 (270 + 680, 570 + 380), so ShowTicket
        // activates only one.
        m_Owned = ticket.Add(new Label(Letters.OnCream(50), "", 680, 100).Say("CoinMania_Owned")).At(270, 134);
    }
}
