namespace Marrowick.Engine;

/// <summary>Layout that places its children side by side, from left to right.</summary>
public class Row : Layout
{
    public Row(float spacing = 0) => Spacing = spacing;

    public Row(float width, float height, float spacing = 0) : base(width, height) => Spacing = spacing;

    /// <summary>Distance between two children. Below 0 they overlap.</summary>
    public float Spacing { get; set; }

    protected override Vector2 Measure(IReadOnlyList<Rect> children)
    {
        var size = new Vector2(Spacing * Math.Max(0, children.Count - 1), 0);
        foreach (var child in children) size = new Vector2(size.X + child.Width, MathF.Max(size.Y, child.Height));
        return size;
    }

    protected override void Place(IReadOnlyList<Rect> children, Vector2 corner, Vector2 content)
    {
        foreach (var child in children)
        {
            Put(child, corner.X, corner.Y + (content.Y - child.Height) * (1 - Gather.Y));
            corner.X += child.Width + Spacing;
        }
    }
}
