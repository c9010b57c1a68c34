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
        var tip = Math.Clamp(h * .22f, 16, 28);
        canvas.Fill(Pointer(h, x, tip), Hue.Rim);
        canvas.Fill(body, Fill.Down(Hue.Light, Hue.Mid));
        canvas.Inner(body, SKColors.White, 4, 2, .6f);
        if (tip > 20) canvas.Fill(Pointer(h, x, tip - 9), PointsUp ? Hue.Light : Hue.Mid);
    }

    SKPath Pointer(float h, float x, float size) =>
        PointsUp ? Shapes.Path($"M{x - size} 4L{x} {-size - 6}L{x + size} 4Z") : Shapes.Path($"M{x - size} {h - 4}L{x} {h + size + 6}L{x + size} {h - 4}Z");
}
