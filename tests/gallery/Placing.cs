namespace Marrowick.Gallery;

static class Placing
{
    /// <summary>Adds a square picture around a point, which is measured from the upper left corner.</summary>
    public static Image Center(this Rect parent, Look look, float x, float y, float size) =>
        parent.Add(new Image(look, size, size)).At(x - size / 2, y - size / 2);
}
