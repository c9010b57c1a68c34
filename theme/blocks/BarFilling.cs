/*
 * Paints the filled part of a bar as a capsule with slanted stripes and a gloss, both clipped to
 * its outline.
 */
using SkiaSharp;

namespace Marrowick;

public sealed record BarFilling(Hue Hue) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var body = Shapes.Round(0, 0, w, h, h / 2);
        canvas.Fill(body, Hue.Face);
        canvas.Within(body, () =>
        {
            // Stripes are 24 wide and lean 26 to the right; the first ends at x = -8, outside the
            // bar.
            for (var x = -58f; x < w; x += 52) canvas.Fill(Shapes.Path($"M{x} {h + 6}L{x + 26} -6H{x + 50}L{x + 24} {h + 6}Z"), SKColors.White, .2f);
            canvas.Fill(Shapes.Box(0, 0, w, h * .4f), SKColors.White, .32f);
        });
        canvas.Inner(body, Hue.Lip, 4, -2, .7f);
    }
}
