/*
 * Checks where Row, Column and Grid put their children and how they size themselves. Positions are
 * centres measured from the middle of the layout, with y upwards. A layout is brought up to date
 * either by a step of the world or at once by Rebuild.
 */
namespace Marrowick.Tests;

public class LayoutTests
{
    readonly World m_World = World.Headless();

    static float[] Xs(Layout layout) => [.. layout.Children.Select(child => child.Position.X)];
    static float[] Ys(Layout layout) => [.. layout.Children.Select(child => child.Position.Y)];

    [Fact]
    public void RowsCloseGapsOfHiddenChildrenAndFollowTheirSizes()
    {
        var row = m_World.Root.Add(new Row(400, 100, spacing: -10));
        for (var i = 0; i < 3; i++) row.Add(new Rect(50, 40));
        m_World.Step(.1f);
        // Three widths of 50 less two overlaps of 10 make 130, so the first centre is at -65 + 25
        // = -40.
        Assert.Equal([-40, 0, 40], Xs(row));

        row.Children[1].SetActive(false);
        row.Gather = new Vector2(0, 1);
        m_World.Step(.1f);
        // Gathered at the left and top, the first child stands at -200 + 25 and the last one
        // follows 40 further on, as if the hidden one weren't there.
        Assert.Equal((-175, -135), (Xs(row)[0], Xs(row)[2]));
        Assert.Equal(30, Ys(row)[0]);

        row.Children[0].Position = new Vector2(5, 5);
        m_World.Step(.1f);
        // Moving a child by hand doesn't set off a new layout, but changing its size does.
        Assert.Equal(5, Xs(row)[0]);
        ((Rect)row.Children[0]).Width = 100;
        m_World.Step(.1f);
        Assert.Equal(-150, Xs(row)[0]);
    }

    [Fact]
    public void ColumnsFitNestedContentAtOnce()
    {
        var column = m_World.Root.Add(new Column(spacing: 10) { FitsHeight = true, FitsWidth = true, Padding = (5, 20, 5, 30) });
        var inner = column.Add(new Row(spacing: 4) { FitsWidth = true, FitsHeight = true });
        inner.Add(new Rect(30, 60));
        inner.Add(new Rect(30, 20));
        column.Add(new Rect(40, 40));
        column.Rebuild();
        // Width is 30 + 4 + 30 and 10 of padding. Height is 60 + 10 + 40 and 50 of padding, so the
        // inner row must be measured before the column.
        Assert.Equal(new Vector2(74, 160), column.Size);
        Assert.Equal([30, -30], Ys(column));
    }

    /// <summary>
    /// With neither count set, the width decides: three cells of 100 and two gaps take 320 of 330.
    /// A fixed number of rows fills downwards first.
    /// </summary>
    [Theory]
    [InlineData(2, 0, new float[] { -55, 55, -55, 55, -55 }, new float[] { 60, 60, 0, 0, -60 })]
    [InlineData(0, 2, new float[] { -110, -110, 0, 0, 110 }, new float[] { 30, -30, 30, -30, 30 })]
    [InlineData(0, 0, new float[] { -110, 0, 110, -110, 0 }, new float[] { 30, 30, 30, -30, -30 })]
    public void GridsFillRowsOrColumns(int columns, int rows, float[] xs, float[] ys)
    {
        var grid = m_World.Root.Add(new Grid(100, 50, 10) { Size = new Vector2(330, 400), Columns = columns, Rows = rows });
        for (var i = 0; i < 5; i++) grid.Add(new Rect());
        grid.Rebuild();
        Assert.Equal(xs, Xs(grid));
        Assert.Equal(ys, Ys(grid));
    }
}
