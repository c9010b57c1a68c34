/*
 * Builds the button's face, icon and marks once, in the constructor, and colours it for a level.
 * Configure later fills in the texts and shows just one of padlock, count, plus, price and ad
 * mark, so their places may overlap. Dress keeps the unlocked face in m_Free, which Configure
 * reads, so the two may run in either order.
 */
namespace Marrowick;

public sealed partial class BoosterContainer
{
    public const float Wide = 222;
    public const float Tall = 164;

    static readonly Slab s_Locked = new(Hue.Grey) { Radius = 52, Lip = 16 };

    readonly Image m_Icon;
    readonly Image m_Padlock;
    readonly Label m_LevelText;
    readonly Rect m_Count;
    readonly Label m_CountText;
    readonly Image m_Plus;
    readonly Rect m_Price;
    readonly Label m_PriceText;
    readonly Image m_AdIcon;
    readonly Image m_Cover;

    /// <summary>Face of an unlocked button, in the colour of the level.</summary>
    Look m_Free = s_Locked;

    public BoosterContainer() : base(s_Locked, Wide, Tall)
    {
        Costs = true;
        m_Icon = Add(new Image(null, 124, 124) { Position = new Vector2(0, 10) });
        // Stays transparent until SetBlackPanel fades it to .55; Configure switches it off while
        // the booster is locked.
        m_Cover = Add(new Image(s_Locked, Wide, Tall) { Alpha = 0 });
        m_Padlock = Add(new Image(new PadlockIcon(KeyHue.Yellow), 84, 84) { Position = new Vector2(0, 31) });
        m_LevelText = Add(new Label(Letters.On(Hue.Grey, 46), "", Wide - 36, 56) { Position = new Vector2(0, -40) });
        m_Count = Add(new Rect(62, 62) { Position = new Vector2(86, -64) });
        m_Count.Add(new Image(new Badge(Hue.Coral), 62, 62));
        m_CountText = m_Count.Add(new Label(Letters.On(Hue.Coral, 40), "", 56, 56));
        m_Plus = Add(new Image(new Slab(Hue.Leaf) { Radius = 24, Lip = 7 }, 62, 62) { Position = new Vector2(84, -62) });
        m_Plus.Add(new Image(new GlyphIcon(Glyph.Plus, Hue.Leaf), 42, 42) { Position = new Vector2(0, 4) });
        m_Price = Add(new Rect(150, 52) { Position = new Vector2(10, -62) });
        m_Price.Add(new Image(new Pill(), 150, 52));
        m_Price.Add(new Image(new CoinIcon(), 54, 54) { Position = new Vector2(-56, 0) });
        m_PriceText = m_Price.Add(new Label(Letters.OnScene(40), "", 84, 50) { Position = new Vector2(22, 0) });
        m_AdIcon = Add(new Image(new AdIcon(), 70, 70) { Position = new Vector2(78, -58) });
        CanPress = () => !IsOnItsWay;
        SetListener(BoosterClick);
    }

    public void Dress(LevelTheme theme)
    {
        // The copy keeps radius and lip, and leaves the static s_Locked grey for the other
        // buttons.
        m_Free = s_Locked with { Hue = theme.Helper };
        // A locked button stays grey here; Configure gives it m_Free once its booster is unlocked.
        if (IsOpen) Face!.Look = m_Free;
    }
}
