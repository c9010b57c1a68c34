/*
 * Paints a barn and a fence before a wheat field, in a scene 360 wide. The land is placed by
 * fractions of the height, so a taller window stretches the fields. The barn is scaled by the
 * width alone: it moves with the land but keeps its size and shape.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>A red barn beside the wheat.</summary>
public sealed record FarmView : AlbumScene
{
    protected override void Paint(SKCanvas canvas, float h)
    {
        const float w = Wide;
        Back(canvas, h, "#8ADDF0", "#D9F6E4", "#FFF3C8");
        canvas.Fill(Shapes.Path($"M0 {h * .62f}Q{w * .4f} {h * .5f} {w} {h * .64f}V{h}H0Z"), Fill.Down("#FFE07A", "#F2B23C"));
        // The furrows fan out from the crest of the field: the first runs from x = 158 to -72 and
        // the last from 212 to 432, past both edges.
        for (var i = 0; i < 6; i++)
            canvas.Line(Shapes.Path($"M{w * (.44f + i * .03f)} {h * .57f}L{w * (-.2f + i * .28f)} {h}"), "#D98F1E", w * .01f, .4f);
        canvas.At(w * .77f, h * .6f, w / 100, () =>
        {
            var barn = Shapes.Path($"M-17 4V-16L-11 -26H11L17 -16V4Z");
            canvas.Rimmed(barn, Fill.Down("#FF7A6A", "#D63B48"), "#7A1638", 2.5f);
            canvas.Fill(Shapes.Path($"M-7 4V-9H7V4Z"), "#FFF6E2");
            canvas.Line(Shapes.Path($"M-7 4L7 -9M7 4L-7 -9"), "#D63B48", 1.6f);
        });
        foreach (var x in (float[])[.05f, .21f, .37f]) canvas.Fill(Shapes.Round(w * x, h * .58f, w * .035f, h * .2f, w * .01f), "#FFFDF5");
        // The rails start at -4, outside the scene, so the fence seems to go on to the left.
        foreach (var y in (float[])[.62f, .69f]) canvas.Fill(Shapes.Round(-4, h * y, w * .46f, h * .035f, 2), "#FFFDF5");
        canvas.Fill(Shapes.Path($"M0 {h * .84f}Q{w * .5f} {h * .72f} {w} {h * .84f}V{h}H0Z"), Fill.Down("#8FE04A", "#3FA92C"));
    }
}
