/*
 * Lays a soft glow, three rings of sparks from the outermost inwards, and a bright core that
 * covers the middle. The shorter side of the box sets the scale, so the glow of radius 100 just
 * fits.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>One burst of fireworks, fully open.</summary>
public sealed record Firework(Hue Hue) : Look
{
    public override float Margin => 10;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 200, () =>
    {
        canvas.Fill(Shapes.Circle(0, 0, 100), Fill.Out((Hue.Light, 0, .75f), (Hue.Mid, .4f, .28f), (Hue.Mid, 1, 0)));
        Ring(canvas, 18, 40, 88, 3.6f, 5.4f, 0);
        Ring(canvas, 14, 24, 58, 3, 4.2f, .5f);
        Ring(canvas, 9, 8, 28, 2.6f, 3.4f, .25f);
        canvas.Fill(Shapes.Circle(0, 0, 16), Fill.Out(("#FFFFFF", 0, 1), ("#FFFBE0", .4f, .9f), ("#FFFBE0", 1, 0)));
    });

    void Ring(SKCanvas canvas, int count, float from, float to, float width, float head, float shift)
    {
        for (var i = 0; i < count; i++)
        {
            // shift is a share of the step between sparks: .5 in a ring of 14 turns it by about
            // 12.9 degrees.
            var (sin, cos) = MathF.SinCos((i + shift) / count * MathF.Tau);
            // Odd sparks are shorter, 75.7 instead of 88, which breaks up the circle.
            var far = to * (i % 2 == 0 ? 1 : .86f);
            // The end sinks by 3 while the bend rises by 2, so the trails droop; the head uses the
            // same end point.
            canvas.Line(Shapes.Path($"M{cos * from} {sin * from}Q{cos * (from + far) / 2} {sin * (from + far) / 2 - 2} {cos * far} {sin * far + 3}"),
                i % 2 == 0 ? Hue.Light : Hue.Mid, width, .9f);
            canvas.Fill(Shapes.Circle(cos * far, sin * far + 3, head), i % 3 == 0 ? SKColors.White : Hue.Light);
        }
    }
}
