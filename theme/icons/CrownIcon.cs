/*
 * Draws a gold crown centred in its box, scaled by the shorter side so that a wide or tall box
 * doesn't stretch it. Later layers cover earlier ones: shadow, common rim, gold, the shade clipped
 * to the crown, then knobs and gems.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Crown for the leading player.</summary>
public sealed record CrownIcon : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 100, () =>
    {
        var crown = Shapes.Path($"M-40 28L-46 -16Q-34 -4 -22 -8Q-8 -14 0 -38Q8 -14 22 -8Q34 -4 46 -16L40 28Q0 40 -40 28Z");
        var knobs = Shapes.Puffs((-46, -20, 7), (0, -40, 8), (46, -20, 7));
        canvas.Shadow(crown, 4, 3, .35f);
        // Crown and knobs are joined so that one rim runs round them; rimmed singly, they would
        // show a dark line where they touch.
        canvas.Fat(Shapes.Join(crown, knobs), Hue.Gold.Rim, 10);
        canvas.Fill(crown, Fill.Down("#FFF08A", "#FFB21C"));
        canvas.Within(crown, () => canvas.Fill(Shapes.Path($"M-50 14Q0 28 50 14V44H-50Z"), Hue.Gold.Lip, .55f));
        canvas.Inner(crown, SKColors.White, 3, 2, .8f);
        canvas.Fill(knobs, "#FFE36B");
        canvas.Rimmed(Shapes.Oval(0, 6, 7, 9), Fill.Down("#FFB0A0", "#F5304F"), Hue.Coral.Rim, 3);
        foreach (var x in (float[])[-24, 24])
        {
            canvas.Rimmed(Shapes.Circle(x, 9, 5), Fill.Down("#BFFBFF", "#26B4D2"), Hue.Lagoon.Rim, 3);
        }
    });
}
