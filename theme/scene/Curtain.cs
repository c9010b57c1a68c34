/*
 * Draws a left curtain and mirrors the canvas for the right one, so both share one set of curves.
 * Measures are mostly shares of the box, so the curtain stretches with it. The inner edge serves
 * twice, as the drape's border and as the gold trim.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Red curtain, gathered at the side of a stage: the left one, or the right one if turned over.</summary>
public sealed record Curtain(bool Right = false) : Look
{
    public override bool FollowsReader => true;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(Right ? w : 0, 0, 1, () =>
    {
        // For the right curtain, local 0 lies on the box's right side and x grows to the left.
        canvas.Scale(Right ? -1 : 1, 1);
        // The edge becomes finished text here, so it is formatted invariantly; a decimal comma
        // would break the path's numbers.
        var edge = FormattableString.Invariant($"M{w} -10Q{w} {h * .38f} {w * .35f} {h * .54f}Q{w * .475f} {h * .76f} {w * .55f} {h}");
        var drape = Shapes.Path($"{edge}H-20V-10Z");
        canvas.Shadow(drape, 6, 14, .5f);
        canvas.Fill(drape, Fill.Down("#FF8A78", "#E9484D", "#A01C44"));
        canvas.Within(drape, () =>
        {
            foreach (var fold in (float[])[.18f, .4f, .62f, .83f])
            {
                var x = w * fold;
                // Folds gather like the edge: at width 200 the last starts at 166 and narrows to
                // 66.4.
                canvas.Line(Shapes.Path($"M{x} -10Q{x} {h * .36f} {x * .4f} {h * .54f}Q{x * .5f} {h * .76f} {x * .58f} {h}"), "#7A1638",
                    w * .055f, .3f, blur: w * .014f);
                canvas.Line(Shapes.Path($"M{x - w * .065f} -10Q{x - w * .065f} {h * .36f} {x * .4f - w * .03f} {h * .54f}"), "#FFC4B0",
                    w * .028f, .4f, blur: w * .01f);
            }
        });
        canvas.Line(Shapes.Path($"{edge}"), "#FFC233", w * .042f);
        // Starting at -20 puts the cord's rounded end outside the box.
        var cord = Shapes.Round(-20, h * .527f, w * .47f + 20, w * .11f, w * .055f);
        canvas.Rimmed(cord, Fill.Down("#FFF08A", "#FFB21C"), Hue.Gold.Rim, w * .032f);
    });
}
