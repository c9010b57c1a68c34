/*
 * Lays out the fair around one wheel centre, from back to front. The other part of the class wires
 * the buttons when the screen is created, and swaps the controls for the arrow strips while the
 * wheel turns.
 */
namespace Marrowick;

public sealed partial class SpinUI
{
    const float c_Size = 930;
    const float c_X = World.Width / 2, c_Y = 912;

    /// <summary>Seconds until the prize has come and is counted. Taps that hurry it on don't ask for a rewarded ad.</summary>
    const float c_Prize = 2.5f;

    readonly LuckyWheel m_Wheel;
    readonly ArrowStrip[] m_Strips;
    readonly SlabButton m_Close;
    readonly TextButton m_Spin;
    readonly Image m_Left;
    readonly Label m_LeftText;

    public SpinUI()
    {
        Touch = true;
        Add(new Image(new FairPlace(), 0, 0)).Stretch();
        var fair = Add(new Rect(World.Width, World.Height));
        fair.Add(new Image(new RaysLook(22, .34f, "#FFD9B0"), 1900, 1900)).At(c_X - 950, c_Y - 950).Spin();
        Place(fair, new WheelStand(), c_Size * .92f);
        Place(fair, new Halo("#FFD25A", .5f), c_Size * 1.3f);
        // The lower strip starts at 1580, within the count's 1544 to 1620. Both fit because
        // ShowState shows the strips only during a turn and the count only outside it.
        m_Strips = [fair.Add(new ArrowStrip(false)).At(0, 120), fair.Add(new ArrowStrip(true)).At(0, 1580)];
        // The prizes must keep the order of LuckySpin, since Turn stops at 45 degrees times the
        // field number it gets from there.
        m_Wheel = fair.Add(new LuckyWheel(c_Size, LuckySpin.Ins.Prizes)).At(c_X - c_Size / 2, c_Y - c_Size / 2);
        fair.Add(new TitleRibbon(Hue.Plum, "LuckyWheel", 680, 146)).At(200, 228);
        m_Left = fair.Add(new Image(new Pill(), 240, 76)).At(420, 1544);
        m_Left.Add(new Image(new Ticket(), 96, 96) { Position = new Vector2(-56, 0), Rotation = 10 });
        m_LeftText = m_Left.Add(new Label(Letters.OnScene(50), "", 120) { Position = new Vector2(42, -2) });
        m_Spin = fair.Add(new TextButton(Hue.Gold, "Spin", 600, 180, new AdIcon()) { Reach = [m_Wheel.Hub], NoticedAfter = c_Prize })
            .At(240, 1640);
        m_Close = AddCross();
    }

    /// <summary>
    /// Takes off half the size because At sets the upper left corner: a size of 930 would start at
    /// y 912 - 465 = 447.
    /// </summary>
    static void Place(Rect fair, Look look, float size) => fair.Add(new Image(look, size, size)).At(c_X - size / 2, c_Y - size / 2);
}
