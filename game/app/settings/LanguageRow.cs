/*
 * Shows a language name taken from that language's own texts. Show sets every look for both
 * states, so it can be called again whenever the current language changes.
 */
namespace Marrowick;

/// <summary>One language, named in its own words; the current one is green and ticked.</summary>
public class LanguageRow : BaseButton
{
    readonly Label m_Name;
    readonly Image m_Tick;

    public LanguageRow(string code) : base(new ListRow(), 430, 146)
    {
        Code = code;
        m_Name = Face!.Add(new Label(Letters.OnCream(), Texts.In(code, "Language_Name"), 370, 100) { WrittenIn = code });
        m_Tick = Face.Add(new Image(new GlyphIcon(Glyph.Check, Hue.Leaf), 64, 64));
        m_Tick.Position = new Vector2(166, 4);
    }

    public string Code { get; }

    public void Show(bool chosen)
    {
        Face!.Look = chosen ? ListRow.Own : new ListRow();
        m_Name.Look = chosen ? Letters.On(Hue.Leaf, Letters.Body) : Letters.OnCream();
        // The narrower name makes room for the tick: centred at -38 it ends at 112, and the tick
        // begins at 134.
        m_Name.Width = chosen ? 300 : 370;
        m_Name.Position = new Vector2(chosen ? -38 : 0, chosen ? 5 : 0);
        m_Tick.SetActive(chosen);
        if (!chosen) return;
        m_Tick.PopIn(.25f);
    }
}
