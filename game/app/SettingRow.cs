/*
 * Lays the line out around its own centre, with the picture 68 in from the left edge and the
 * switch 102 in from the right, and exposes the switch so its owner can wire it.
 */
namespace Marrowick;

/// <summary>A line of the settings: picture, name and switch.</summary>
public class SettingRow : Rect
{
    public SettingRow(string picture, string name, float width, float height) : base(width, height)
    {
        Add(new Image(new ListRow(), width, height));
        Add(new Image(new Picture(picture), 76, 76)).Position = new Vector2(68 - width / 2, 2);
        Add(new Label(Letters.OnCream(Letters.Row), "", width - 330, height - 20) { Align = Align.Left, Wrap = true, LineSpacing = .95f, Position = new Vector2(-30, 2) }).Say(name);
        Switch = Add(new Switch { Position = new Vector2(width / 2 - 102, 0) });
    }

    public Switch Switch { get; }
}
