using System.Globalization;

namespace Marrowick;

/// <summary>A number that is typed, or changed step by step.</summary>
public sealed class NumberField : Rect
{
    readonly TextInput m_Text;
    readonly float m_Least, m_Most, m_Step;

    public NumberField(float least, float most, float step = 1, float width = 340) : base(width, 88)
    {
        (m_Least, m_Most, m_Step) = (least, most, step);
        Add(new Image(new Well(26), width - 140, 80));
        m_Text = Add(new TextInput(Letters.OnCream(), width - 200, 80) { Align = Align.Center, MaxLength = 5 });
        m_Text.Ended += _ => Read();
        Add(new SlabButton(Hue.Lagoon, Glyph.Back, 84)).At(0, 2).SetListener(() => Take(Value - m_Step));
        Add(new SlabButton(Hue.Lagoon, Glyph.Next, 84)).At(width - 84, 2).SetListener(() => Take(Value + m_Step));
    }

    /// <summary>Raised when the designer has entered another number.</summary>
    public event Action<float>? Changed;

    public float Value
    {
        get;
        set
        {
            field = MathF.Round(Math.Clamp(value, m_Least, m_Most), m_Step < 1 ? 1 : 0);
            m_Text.Text = field.ToString(CultureInfo.InvariantCulture);
        }
    }

    /// <summary>Takes over the typed number. A text that isn't a number is ignored.</summary>
    void Read() => Take(float.TryParse(m_Text.Text, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value) ? value : Value);

    void Take(float value)
    {
        var before = Value;
        Value = value;
        if (Value != before) Changed?.Invoke(Value);
    }
}
