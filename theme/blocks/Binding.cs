using SkiaSharp;

namespace Marrowick;

/// <summary>Row of rings that holds a sheet of paper from above.</summary>
public sealed record Binding : Look
{
    const int c_Rings = 9;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        for (var i = 0; i < c_Rings; i++)
        {
            var x = w * (i + .5f) / c_Rings;
            canvas.Fill(Shapes.Circle(x, h - 12, 13), "#7A3403", .8f);
            canvas.Pole(Shapes.Path($"M{x} {h - 12}V10"), Fill.Between(0, h, "#FFFBE0", "#F59A12"), 11, Hue.Gold.Rim, 20);
        }
    }
}
