/*
 * Draws a lying figure eight in the hue's colours with a white outline, as one closed curve that
 * passes through the middle twice.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Sign of infinity.</summary>
public sealed record EndlessIcon(Hue Hue) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 100, () =>
    {
        var sign = Shapes.Path($"M0 0C14 -24 44 -26 44 0C44 26 14 24 0 0C-14 -24 -44 -26 -44 0C-44 26 -14 24 0 0Z");
        canvas.Pole(sign, Fill.Between(-24, 24, Hue.Mid, Hue.Lip), 17, SKColors.White, 30);
    });
}
