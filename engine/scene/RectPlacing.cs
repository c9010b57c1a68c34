namespace Marrowick.Engine;

/// <summary>Places an element where it is made: <c>var play = sheet.Add(new TextButton(...)).At(230, 540);</c></summary>
public static class RectPlacing
{
    /// <summary>Places the element by its upper left corner, measured right and down from that of the parent.</summary>
    public static T At<T>(this T rect, float x, float y) where T : Rect => rect.Box(x, y, rect.Width, rect.Height);

    /// <summary>Resizes the element and places it by its upper left corner, measured right and down from that of the parent.</summary>
    public static T Box<T>(this T rect, float x, float y, float width, float height) where T : Rect
    {
        rect.SetAnchor(0, 1);
        rect.Size = new Vector2(width, height);
        rect.Anchored = new Vector2(x + rect.Pivot.X * width, -y - (1 - rect.Pivot.Y) * height);
        return rect;
    }
}
