using SkiaSharp;

namespace Marrowick;

/// <summary>The Z of Marrowick on a disc: burnt into crates, sewn on sacks, printed on cards.</summary>
static class Brand
{
    public static void Draw(SKCanvas canvas, float x, float y, float radius, Fill face, Fill ink, Fill rim) => canvas.At(x, y, radius / 100, () =>
    {
        canvas.Fill(Shapes.Circle(0, 1, 114), rim);
        canvas.Fill(Shapes.Circle(0, 0, 100), face);
        canvas.Line(Shapes.Path($"M-39 -42H39L-39 42H41"), ink, 28);
    });
}
