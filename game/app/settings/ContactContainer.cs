/*
 * Builds a tappable row with a well, a tick over it and the subject's text to the right. Whoever
 * owns the rows sets Chosen on each of them, since a row knows nothing of the others.
 */
namespace Marrowick;

/// <summary>Row with one subject to write about, ticked if it is the chosen one.</summary>
public class ContactContainer : BaseButton
{
    readonly Image m_Mark;

    public ContactContainer(string subject, float width, float height, float top) : base(new ListRow(), width, height)
    {
        SizeClick = .97f;
        this.At(70, top);
        Add(new Image(new Well(32), 64, 64)).Position = new Vector2(66 - width / 2, 0);
        m_Mark = Add(new Image(new GlyphIcon(Glyph.Check, Hue.Leaf) { Face = Hue.Leaf }, 64, 64) { Position = new Vector2(66 - width / 2, 4) });
        Add(new Label(Letters.OnCream(), "", width - 170, height) { Align = Align.Left, Position = new Vector2(45, 2) }).Say(subject);
    }

    public bool Chosen
    {
        set
        {
            // Read before SetActive changes it, so choosing a row already ticked doesn't replay
            // the animation.
            var isNew = value && !m_Mark.ActiveSelf;
            m_Mark.SetActive(value);
            if (!isNew) return;
            m_Mark.PopIn(.2f);
        }
    }
}
