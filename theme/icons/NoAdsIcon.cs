/*
 * Draws the ad icon slightly tilted and lays a small red ban sign over its lower right part.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>The ad icon, crossed out: the sign for no ads.</summary>
public sealed record NoAdsIcon : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 100, () =>
    {
        canvas.Turned(-6, -4, -4, () => canvas.Look(new AdIcon(), -50, -54, 94, 94));
        canvas.At(20, 16, .62f, () =>
        {
            // Ring and bar are one path, so their outline lies beneath both faces and doesn't show
            // where the bar meets the ring.
            var sign = Shapes.Join(Shapes.Circle(0, 0, 38), Shapes.Path($"M-26 -26L26 26"));
            canvas.Fill(Shapes.Circle(0, 0, 38), SKColors.White, .75f);
            canvas.Pole(sign, Fill.Between(-46, 46, "#FF8A78", "#E02F48"), 13, Hue.Coral.Rim, 23);
            canvas.Line(Shapes.Path($"M-33 -19A38 38 0 0 1 -6 -38"), SKColors.White, 4.5f, .8f);
        });
    });
}
