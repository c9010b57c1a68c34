/*
 * Centres icon and text as one group, measuring the text in OnLate and moving both only when its
 * width has changed.
 */
namespace Marrowick;

/// <summary>A picture and a text, centred together whatever the text's length: prices, amounts, buttons.</summary>
public class IconLabel : Rect
{
    readonly float m_Gap;
    /// <summary>
    /// No text has this width, so the first pass places the icon even beside an empty text.
    /// </summary>
    float m_TextWidth = -1;

    public IconLabel(Look icon, float iconSize, TextLook letters, float width, float height) : base(width, height)
    {
        m_Gap = iconSize * .16f + (letters.HasOutline ? letters.OutlineWidth * letters.Size / 2 : 0);
        Icon = Add(new Image(icon, iconSize, iconSize));
        Label = Add(new Label(letters, "", width - iconSize - m_Gap, height));
    }

    public Image Icon { get; }
    public Label Label { get; }

    protected override void OnLate()
    {
        var text = Label.TextSize.X;
        if (text == m_TextWidth) return;
        m_TextWidth = text;
        // With icon 60, gap 10 and text 100, the group is 170 wide: icon at -55, label at 35.
        // Without text the gap is dropped.
        var all = Icon.Width + (text > 0 ? m_Gap + text : 0);
        Icon.Position = new Vector2((Icon.Width - all) / 2, 0);
        Label.Position = new Vector2((all - text) / 2, 0);
    }
}
