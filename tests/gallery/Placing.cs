namespace Marrowick.Gallery;

/// <summary>Short ways to lay out a page by positions from its upper left corner.</summary>
static class Placing
{
    public static Image Show(this Rect parent, Look look, float x, float y, float width, float height) =>
        parent.Add(new Image(look, width, height)).At(x, y);

    /// <summary>Around a point.</summary>
    public static Image Center(this Rect parent, Look look, float x, float y, float size) => parent.Show(look, x - size / 2, y - size / 2, size, size);

    public static Label Write(this Rect parent, string text, float x, float y, TextLook look, float width = 0, Align align = Align.Center) =>
        parent.Add(new Label(look, text) { Align = align }).Box(x - (align == Align.Center ? width / 2 : align == Align.Right ? width : 0), y, width, 0);
}
