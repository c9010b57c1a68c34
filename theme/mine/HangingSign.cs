/*
 * Paints a wooden sign in layers, back to front: chain links, the board over their lower ends,
 * grain clipped to the board, and bolts last. Both loops over x use the same two places, so each
 * bolt sits below its chain.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Wooden board on two chains that come from above the screen.</summary>
public sealed record HangingSign : Look
{
    const float c_Chain = 120;

    public override float Margin => MathF.Max(60, c_Chain);

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        // Links are 32 tall but 26 apart, so they overlap. With y at 8, -18, -44, -70 and -96, the
        // lowest link ends at 6, behind the board.
        foreach (var x in (float[])[w * .14f, w * .86f])
            for (var y = 8f; y > -c_Chain; y -= 26)
            {
                canvas.Pole(Shapes.Round(x - 8, y - 34, 16, 32, 8), "#C9D0EA", 5, "#3C3560", 11);
            }
        var board = Raised.Draw(canvas, w, h, 34, new("#F2BE78", "#C07A3C", "#8A5230", "#5B3220"));
        canvas.Within(board, () =>
        {
            foreach (var part in (float[])[.34f, .68f]) canvas.Line(Shapes.Path($"M0 {h * part}H{w}"), Palette.Cocoa, 4, .3f);
            foreach (var (x, y) in ((float, float)[])[(.2f, .18f), (.66f, .5f), (.34f, .84f), (.85f, .86f)])
                canvas.Line(Shapes.Path($"M{w * x} {h * y}h{w * .09f}"), Palette.Cocoa, 4, .25f);
        });
        foreach (var x in (float[])[w * .14f, w * .86f])
        {
            canvas.Fill(Shapes.Circle(x, 22, 11), Palette.Cocoa);
            canvas.Fill(Shapes.Circle(x, 21, 8), "#C9D0EA");
        }
    }
}
