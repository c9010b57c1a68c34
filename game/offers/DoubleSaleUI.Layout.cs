/*
 * Builds the node tree of the double sale screen once, in the constructor, and keeps the nodes
 * that change later in fields. The other half of the class works on those: Configure fills in
 * title and flowers and parts the curtains, Refresh switches buttons and seal, and two coroutines
 * run the lamps and the presents.
 */
using System.Globalization;
using SkiaSharp;

namespace Marrowick;

public sealed partial class DoubleSaleUI
{
    const float c_Top = 370, c_Tall = 1320;

    readonly Image[] m_Lamps;
    readonly Image[] m_Curtains;
    readonly Image[] m_Flowers;
    readonly TitleRibbon m_Title;
    readonly DoubleSalePanel m_Paid, m_Free;
    readonly PriceButton m_Price;
    readonly Image m_Bought;
    readonly TextButton m_Locked, m_Claim;

    public DoubleSaleUI() : base(Sale.GetRemainingTime, null)
    {
        Place.Add(new Image(new Theatre(), 0, 0)).Stretch();
        var stage = Place.Add(new Rect(World.Width, 1920));
        stage.Add(new Image(new RaysLook(20, .26f, "#FFE9A0"), 2000, 2000) { Position = new Vector2(0, 60) });
        stage.Add(new Image(new Frame(Hue.Gold) { Radius = 84, Thick = 46, Swell = 6 }, 1000, c_Tall)).At(40, c_Top);
        // Half of 28 is taken off so that the bulb's centre, not its corner, lies on the path.
        m_Lamps = [.. LampPlaces().Select(place => stage.Add(new Image(new Bulb(false), 28, 28)).At(place.X - 14, place.Y - 14))];
        m_Paid = stage.Add(new DoubleSalePanel(Hue.Plum, Hue.Coral, IAPManager.Ins.GetRewards(DoubleSaleManager.Product))).At(106, 546);
        m_Free = stage.Add(new DoubleSalePanel(Hue.Lagoon, Hue.Leaf, Sale.Config.FreeRewards)).At(550, 546);
        stage.Add(new Image(new Badge(Hue.Gold), 108, 108)).At(486, 658).Add(new Image(new GlyphIcon(Glyph.Plus, Hue.Gold), 80, 80));
        m_Title = stage.Add(new TitleRibbon(Hue.Plum, "", 760, 156)).At(160, c_Top - 84);
        m_Title.Label.Width = 570;
        m_Flowers = [.. new[] { 164f, 832 }.Select(x => stage.Add(new Image(null, 84, 84)).At(x, c_Top - 48))];
        Clock.SetParent(stage);
        Clock.At(415, c_Top + 84);
        m_Price = m_Paid.AddButton(new PriceButton(DoubleSaleManager.Product, "double_sale", 352, 124));
        stage.Add(new NoChargeNote()).At(190, c_Top + c_Tall + 16);
        m_Bought = m_Paid.Add(new Image(new DoneSeal(), 170, 170)).At(127, 880);
        // Shares its spot with the claim button below. Refresh shows one of the two, depending on
        // whether the free pack can be claimed.
        m_Locked = m_Free.AddButton(new TextButton(Hue.Grey, "Free", 352, 124, new PadlockIcon(KeyHue.Yellow)));
        m_Claim = m_Free.AddButton(new TextButton(Hue.Leaf, "Free", 352, 124));
        // The left curtain must come first: Configure turns index 0 into side -1 and index 1 into
        // side 1.
        m_Curtains = [.. new[] { false, true }.Select(isRight => Place.Add(new Image(new Curtain(isRight), 900, 2600)))];
        Place.Add(new Image(new Pelmet(), World.Width, 250)).SetAnchor(.5f, 1).Anchored = new Vector2(0, -125);
        Place.Add(new Image(new Footlights(), World.Width, 180)).SetAnchor(.5f, 0).Anchored = new Vector2(0, 90);
    }

    static IEnumerable<SKPoint> LampPlaces()
    {
        // A multiple of three, so that the pattern of TurnLights closes without a seam: lamps 54
        // and 0 light up together, three places apart.
        const int count = 57;
        // Follows the middle of the frame's border: 63 is its left edge, 40, plus half its
        // thickness of 46.
        using var edge = new SKPathMeasure(Shapes.Round(63, c_Top + 23, 954, c_Tall - 48, 64));
        for (var i = 0; i < count; i++) yield return edge.GetPosition(edge.Length * i / count);
    }

    static string NameOf(int month) =>
        Texts.Get("DoubleSale_Month", CultureInfo.GetCultureInfo(Texts.Language).DateTimeFormat.GetMonthName(month));
}
