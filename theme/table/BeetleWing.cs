using SkiaSharp;

namespace Marrowick;

/// <summary>Thin wing of the ladybug, fixed at its upper end.</summary>
public sealed record BeetleWing : Look
{
    public override float Margin => 4;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var wing = Shapes.Path($"M{w / 2} 0C{w * 1.1f} {h * .35f} {w} {h} {w / 2} {h}C0 {h} {-w * .1f} {h * .35f} {w / 2} 0Z");
        canvas.Fill(wing, Fill.Down(("#FFFFFF", 0, .85f), ("#BFE9FF", 1, .55f)));
        canvas.Line(wing, "#5B3220", 3, .35f);
    }
}
