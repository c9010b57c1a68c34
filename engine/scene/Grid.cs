namespace Marrowick.Engine;

/// <summary>Layout that places its children in cells of one size, row by row, or column by column if <see cref="Rows"/> is set.</summary>
public class Grid : Layout
{
    public Grid(float cellWidth, float cellHeight, float spacing)
    {
        Cell = new Vector2(cellWidth, cellHeight);
        Spacing = new Vector2(spacing);
    }

    public Vector2 Cell { get; set; }
    public Vector2 Spacing { get; set; }

    /// <summary>Number of columns. With 0, as many as fit into the width.</summary>
    public int Columns { get; set; }

    /// <summary>Number of rows. Above 0, the children fill one column after the other.</summary>
    public int Rows { get; set; }

    (int Columns, int Rows) Count(int children)
    {
        if (Rows > 0) return ((children + Rows - 1) / Rows, Math.Min(Rows, children));
        var fitting = (int)((Width - Padding.Left - Padding.Right + Spacing.X + .01f) / (Cell.X + Spacing.X));
        var columns = Columns > 0 ? Columns : Math.Max(1, fitting);
        return (Math.Min(columns, children), (children + columns - 1) / columns);
    }

    protected override Vector2 Measure(IReadOnlyList<Rect> children)
    {
        var (columns, rows) = Count(children.Count);
        return Vector2.Max(Vector2.Zero, new Vector2(columns, rows) * (Cell + Spacing) - Spacing);
    }

    protected override void Place(IReadOnlyList<Rect> children, Vector2 corner, Vector2 content)
    {
        var (columns, rows) = Count(children.Count);
        for (var i = 0; i < children.Count; i++)
        {
            var (column, row) = Rows > 0 ? (i / rows, i % rows) : (i % columns, i / columns);
            var place = corner + new Vector2(column, row) * (Cell + Spacing);
            children[i].Size = Cell;
            Put(children[i], place.X, place.Y);
        }
    }
}
