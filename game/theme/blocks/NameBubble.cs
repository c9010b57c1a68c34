using SkiaSharp;

namespace Marrowick;

/// <summary>Speech bubble that points at what it names, below it (or above, if turned over).</summary>
public sealed record NameBubble(Hue Hue, bool PointsUp = false) : Look
{
    /// <summary>Where the tip stands, from left (0) to right (1).</summary>
    public float Tip { get; init; } = .5f;

    public override float Margin => 36;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        float x = w * Tip, radius = MathF.Min(28, h / 2);
        var body = Shapes.Loaf(0, 0, w, h, radius, 3);
        canvas.Shadow(body, 6, 5, .4f);
        canvas.Fill(Shapes.Loaf(-5, -5, w + 10, h + 10, radius + 4, 3), Hue.Rim);
        canvas.Fill(PointsUp ? Shapes.Path($"M{x - 16} 4L{x} -22L{x + 16} 4Z") : Shapes.Path($"M{x - 16} {h - 4}L{x} {h + 22}L{x + 16} {h - 4}Z"), Hue.Rim);
        canvas.Fill(body, Fill.Down(Hue.Light, Hue.Mid));
        canvas.Inner(body, SKColors.White, 4, 2, .6f);
    }
}
