namespace Marrowick;

/// <summary>Coral capsule with a number or a short word at a corner; as wide as its text.</summary>
public class CountBadge : Rect
{
    const float c_Gleam = .45f;

    readonly Hue m_Hue;
    readonly Image m_Body;
    readonly Label m_Label;

    public CountBadge(string text = "", float height = 54, Hue? hue = null) : base(height, height)
    {
        m_Hue = hue ?? Hue.Coral;
        m_Body = Add(new Image(null, height, height));
        m_Label = Add(new Label(Letters.On(m_Hue)));
        Show(m_Hue);
        Text = text;
    }

    void Show(Hue hue)
    {
        m_Body.Look = new Badge(hue);
        m_Label.Look = Letters.On(hue, Height * .62f) with { Drop = 0 };
    }

    /// <summary>Turns golden for a moment, to show that the number has grown.</summary>
    public void Gleam()
    {
        this.PunchScale(.35f, c_Gleam, 3, .5f);
        Show(Hue.Gold);
        Tween.Call(c_Gleam, () => Show(m_Hue)).Link(this);
    }

    public string Text
    {
        get => m_Label.Text;
        set
        {
            m_Label.Text = value;
            Fit();
        }
    }

    /// <summary>Shows the text with this key, and follows the player's language from then on.</summary>
    public CountBadge Say(string key, params object?[] args)
    {
        m_Label.Say(key, args);
        Fit();
        return this;
    }

    protected override void OnLate() => Fit();

    void Fit() => m_Body.Width = Width = MathF.Max(Height, MathF.Ceiling(m_Label.TextSize.X + Height * .5f));

    /// <summary>Number on the badge, which is hidden at 0.</summary>
    public int Count
    {
        set
        {
            SetActive(value > 0);
            if (value > 0) Text = value.ToString();
        }
    }
}
