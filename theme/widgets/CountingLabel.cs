namespace Marrowick;

/// <summary>Number that counts up to its new value, and hops when it has arrived.</summary>
public class CountingLabel : Label
{
    /// <summary>Seconds for which the special look of a count stays after its end, so that the number can be read in it.</summary>
    const float c_Stays = .35f;

    readonly TextLook m_Usual;
    readonly Func<int, string> m_Format;
    Tween? m_Running;
    int m_Value;

    public CountingLabel(TextLook look, Func<int, string>? format = null, float width = 0, float height = 0) : base(look, "", width, height)
    {
        m_Usual = look;
        m_Format = format ?? (value => value.ToString("N0"));
        Value = 0;
    }

    /// <summary>Number on show. Setting it ends a running count.</summary>
    public int Value
    {
        get => m_Value;
        set
        {
            m_Running?.Kill();
            Look = m_Usual;
            Show(value);
        }
    }

    /// <param name="look">Look of the letters while counting. Null for the usual one.</param>
    public Tween CountTo(int value, float seconds = .6f, TextLook? look = null)
    {
        m_Running?.Kill();
        Look = look ?? m_Usual;
        return m_Running = Tween.To(() => m_Value, Show, value, seconds).LinkActive(this).OnDone(() =>
        {
            this.PunchScale(.15f, .25f, 4);
            if (look != null) m_Running = Tween.Call(c_Stays, () => Look = m_Usual).Link(this);
        });
    }

    void Show(int value) => Text = m_Format(m_Value = value);
}
