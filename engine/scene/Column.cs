/*
 * Stacks children downwards: Measure finds the room they need, and Place walks down through it.
 */
namespace Marrowick.Engine;

/// <summary>Layout that places its children below each other, from the top.</summary>
public class Column : Layout
{
    public Column(float spacing = 0) => Spacing = spacing;

    public Column(float width, float height, float spacing = 0) : base(width, height) => Spacing = spacing;

    /// <summary>Distance between two children. Below 0 they overlap.</summary>
    public float Spacing { get; set; }

    protected override Vector2 Measure(IReadOnlyList<Rect> children)
    {
        // Three children have two gaps; the Max keeps an empty column from getting -1 of them.
        var size = new Vector2(0, Spacing * Math.Max(0, children.Count - 1));
        foreach (var child in children) size = new Vector2(MathF.Max(size.X, child.Width), size.Y + child.Height);
        return size;
    }

    protected override void Place(IReadOnlyList<Rect> children, Vector2 corner, Vector2 content)
    {
        foreach (var child in children)
        {
            // Gather.X shares out the spare width: a child of 40 in 100 moves by 30 at .5.
            Put(child, corner.X + (content.X - child.Width) * Gather.X, corner.Y);
            corner.Y += child.Height + Spacing;
        }
    }
}
