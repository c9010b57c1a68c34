using SkiaSharp;

namespace Marrowick;

/// <summary>Short text on a small dark capsule; coloured where something can be done now.</summary>
public class FeatureLabel : Rect
{
    static readonly Hue s_Quiet = Hue.Plum with { Light = SKColor.Parse("#6F48CC"), Mid = SKColor.Parse("#45217F") };

    readonly Image m_Plate;
    readonly Label m_Text;
    float m_Wide;

    public FeatureLabel(float width, float height = 40) : base(width, height)
    {
        m_Plate = Add(new Image(new Badge(s_Quiet), width, height));
        m_Text = Add(new Label(new TextLook(height * .72f, SKColors.White), "", width - height * .3f, height));
    }

    public void Say(string text, Hue? hue = null)
    {
        m_Text.Text = text;
        Show(hue);
    }

    /// <summary>Shows a text that follows the player's language.</summary>
    public void Say(Func<string> text, Hue? hue = null)
    {
        m_Text.Show(text);
        Show(hue);
    }

    void Show(Hue? hue)
    {
        m_Plate.Look = new Badge(hue ?? s_Quiet);
        m_Text.Look = hue == null ? new TextLook(Height * .72f, SKColors.White) : Letters.On(hue, Height * .72f) with { Drop = 0 };
        KeepOffRim();
    }

    protected override void OnLate()
    {
        if (m_Text.TextSize.X != m_Wide) KeepOffRim();
    }

    /// <summary>Moves the text so far that no letters touch the rim, as Arabic ones would.</summary>
    void KeepOffRim()
    {
        m_Wide = m_Text.TextSize.X;
        var (ink, room) = (m_Text.Ink, Height * .44f);
        m_Text.Position = new Vector2(0, Math.Max(0, ink.Bottom - room) - Math.Max(0, -ink.Top - room));
    }
}
