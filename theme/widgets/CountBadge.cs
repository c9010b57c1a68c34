namespace Marrowick;

/// <summary>Coral capsule with a number or a short word at a corner; as wide as its text.</summary>
public class CountBadge : Rect
{
    readonly Image m_Body;
    readonly Label m_Label;

    public CountBadge(string text = "", float height = 54, Hue? hue = null) : base(height, height)
    {
        hue ??= Hue.Coral;
        m_Body = Add(new Image(new Badge(hue), height, height));
        m_Label = Add(new Label(Letters.On(hue, height * .62f) with { Drop = 0 }));
        Text = text;
    }

    public string Text
    {
        get => m_Label.Text;
        set
        {
            m_Label.Text = value;
            m_Body.Width = Width = MathF.Max(Height, MathF.Ceiling(m_Label.TextSize.X + Height * .5f));
        }
    }

    /// <summary>Hidden at 0.</summary>
    public int Count
    {
        set
        {
            SetActive(value > 0);
            if (value > 0) Text = value.ToString();
        }
    }
}
