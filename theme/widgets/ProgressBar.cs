/*
 * Draws a trough, a rounded clipping window inset in it, and a full-length filling that slides
 * sideways within that window. The Value setter does the sliding, and FillTo animates through it,
 * so its steps are clamped too.
 */
namespace Marrowick;

/// <summary>Progress bar with room for a text. It fills in the direction of reading.</summary>
public class ProgressBar : Rect
{
    const float c_Inset = 6;

    readonly Image m_Filling;
    float m_Value;

    public ProgressBar(float width, float height, Hue? hue = null) : base(width, height)
    {
        Add(new Image(new BarTrough(), width, height));
        var (room, thick) = (width - 2 * c_Inset, height - 2 * c_Inset);
        var window = Add(new Rect(room, thick) { Clip = Clip.Round(thick / 2) });
        m_Filling = window.Add(new Image(new BarFilling(hue ?? Hue.Gold), room, thick));
        Label = Add(new Label(Letters.OnScene(height * .72f) with { Outline = Palette.Trough }, "", width - height, height));
        Value = 0;
    }

    public Label Label { get; }

    /// <summary>Filled share of the bar, 0 to 1.</summary>
    public float Value
    {
        get => m_Value;
        set
        {
            m_Value = Math.Clamp(value, 0, 1);
            m_Filling.SetActive(m_Value > 0);
            // Any value above 0 shows at least the filling's own height, which keeps its end
            // round. With a filling of 200 by 40, .1 gives 40, not 20, and a position of -160.
            var shown = m_Value == 0 ? 0 : MathF.Max(m_Filling.Height, m_Filling.Width * m_Value);
            m_Filling.Position = new Vector2(shown - m_Filling.Width, 0);
        }
    }

    public Tween FillTo(float value, float seconds) => Tween.Float(Value, value, seconds, v => Value = v).Link(this);
}
