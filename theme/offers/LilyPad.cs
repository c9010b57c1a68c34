/*
 * Paints a notched leaf on water: two faint ripples, shadow, thick edge, face, then veins and
 * shine clipped to the face. The flag only swaps the four colours. Taking the smaller scale keeps
 * the leaf's shape in a box of other proportions.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Floating leaf on which a gift waits. The next one shines golden.</summary>
public sealed record LilyPad(bool Next) : Look
{
    public override float Margin => 80;

    /// <summary>Natural size 400 x 230.</summary>
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w / 400, h / 230), () =>
    {
        var (light, mid, lip, rim) = Next ? ("#FFF08A", "#8FDB3A", "#3E9A1E", "#1D5A1E") : ("#8FE3A0", "#3DB27C", "#1C7C62", "#0D4A48");
        canvas.Line(Shapes.Oval(0, 18, 214, 122), SKColors.White, 5, .35f);
        canvas.Line(Shapes.Oval(0, 18, 236, 138), SKColors.White, 4, .16f);
        var pad = Shapes.Path($"M8 4L168 -64C226 -10 196 104 0 104C-130 104 -196 54 -196 0C-196 -58 -120 -104 0 -104C52 -104 96 -96 130 -82Z");
        canvas.Shadow(pad, 22, 12, .34f);
        // The same outline, 14 lower and in the lip colour, shows under the face as the leaf's
        // thickness.
        canvas.At(0, 14, 1, () => canvas.Rimmed(pad, lip, rim, 10));
        canvas.Rimmed(pad, Fill.Down(light, mid), rim, 7);
        canvas.Within(pad, () =>
        {
            for (var i = 0; i < 11; i++)
            {
                // Angles go from .9 to 6.1 in steps of .52; scaled by 190 and 108, the ends follow
                // the flat oval of the leaf.
                var (sin, cos) = MathF.SinCos(.9f + i * .52f);
                canvas.Line(Shapes.Path($"M0 4L{cos * 190} {sin * 108}"), lip, 5, .4f);
            }
            canvas.Fill(Shapes.Oval(-60, -62, 90, 26), SKColors.White, .32f, blur: 7);
        });
        canvas.Inner(pad, SKColors.White, 6, 4, .55f);
    });
}
