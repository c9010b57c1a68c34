/*
 * Paints the stage above a fixed height and the patterned cloth below it. Backdrop, light, beams
 * and glints come first, the curtains then cover the outer fifths, and the gold border with its
 * bulbs goes on last to hide the seam between stage and cloth.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Background of the monthly ranking: a stage with curtains and beams of light, and the blue cloth under the list.</summary>
public sealed record FestivalStage : Backdrop
{
    /// <summary>
    /// Height of that seam. It does not scale with the box, so h has to be greater for the cloth to
    /// have any height.
    /// </summary>
    const float c_Edge = 984;

    static readonly (float X, float Y, float Size)[] s_Glints =
        [(324, 354, 14), (756, 335, 16), (259, 492, 10), (821, 433, 12), (389, 295, 9), (691, 295, 9), (356, 453, 8), (756, 492, 8)];

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Box(0, 0, w, c_Edge), Fill.Down("#1B3CA8", "#3A7BF0", "#2350C0"));
        canvas.Fill(Shapes.Oval(w / 2, c_Edge * .5f, w * .55f, c_Edge * .5f), Fill.Out(("#D9F0FF", 0, .8f), ("#8FC4FF", .5f, .35f), ("#8FC4FF", 1, 0)));
        // The beams cross: at w 1080 the first goes from 200-232 at the top to 556-956 at the
        // seam, fading from .5 to .06.
        foreach (var (from, to) in ((float, float)[])[(.2f, .7f), (.8f, .3f)])
            canvas.Fill(Shapes.Path($"M{w * from - 16} 60H{w * from + 16}L{w * to + 200} {c_Edge}H{w * to - 200}Z"),
                Fill.Down(("#FFFFFF", 0, .5f), ("#FFFFFF", 1, .06f)));
        foreach (var (x, y, size) in s_Glints) canvas.Fill(Shapes.Spark(x, y, size), SKColors.White, .75f);
        canvas.Look(new Curtain(), 0, 0, w * .2f, c_Edge);
        canvas.Look(new Curtain(Right: true), w * .8f, 0, w * .2f, c_Edge);
        canvas.Fill(Shapes.Box(0, c_Edge, w, h - c_Edge), Fill.Down("#2E62DC", "#1D3FA8", "#14246B"));
        Scales.Draw(canvas, w, h - c_Edge, c_Edge);
        // The dark strip spans 944 to 986 and the gold 950 to 984, which leaves a thin dark edge
        // on both sides.
        canvas.Fill(Shapes.Box(-10, c_Edge - 40, w + 20, 42), "#5B2410");
        canvas.Fill(Shapes.Box(-10, c_Edge - 34, w + 20, 34), Fill.Down("#FFE36B", "#F59A12"));
        canvas.Fill(Shapes.Box(-10, c_Edge - 34, w + 20, 5), SKColors.White, .7f);
        for (var x = 30f; x < w; x += 60) canvas.Look(new Bulb(), x - 9, c_Edge - 26, 18, 18);
    }
}
