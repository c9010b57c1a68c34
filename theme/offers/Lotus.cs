/*
 * Paints a flower as two fans of petals, the taller one behind. In both, the pairs that lean
 * outwards come first and the upright petal last, so that it lies on top. Petals turn about a
 * point near their foot, which keeps the feet together under the yellow middle.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Water lily in bloom.</summary>
public sealed record Lotus : Look
{
    public override float Margin => 30;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h * .62f, MathF.Min(w, h) / 200, () =>
    {
        foreach (var turn in (float[])[-78, 78, -54, 54, -30, 30, 0])
            canvas.Turned(turn, 0, 30, () =>
            {
                var petal = Shapes.Path($"M0 34C-34 4 -30 -48 0 -78C30 -48 34 4 0 34Z");
                canvas.Rimmed(petal, Fill.Down("#FFFFFF", "#FFC4DE", "#F0629E"), "#8A2358", 7);
            });
        foreach (var turn in (float[])[-40, 40, 0])
            canvas.Turned(turn, 0, 34, () =>
            {
                var petal = Shapes.Path($"M0 40C-30 16 -26 -18 0 -40C26 -18 30 16 0 40Z");
                canvas.Rimmed(petal, Fill.Down("#FFFFFF", "#FFD6E8", "#F786B4"), "#8A2358", 6);
            });
        canvas.Fill(Shapes.Oval(0, 30, 15, 9), "#FFC93A");
    });
}
