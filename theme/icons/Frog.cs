/*
 * Draws a sitting frog from back to front: ground shadow, hind legs, body, front legs, head and
 * face. Each part hides the inner ends of those before it, so moving a call changes what seems to
 * be in front. The picture keeps its proportions, as the tighter side of the box sets the scale.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Frog that hops from leaf to leaf, looking up to its right.</summary>
public sealed record Frog : Look
{
    const string c_Rim = "#17501F", c_Pale = "#D2F77A", c_Mid = "#6CCB34", c_Dark = "#2F8F2C";

    public override float Margin => 40;

    /// <summary>Natural size 260 x 240.</summary>
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w / 260, h / 240), () =>
    {
        canvas.Fill(Shapes.Oval(0, 106, 108, 13), Palette.Ink, .3f, blur: 6);
        // Only the right leg and foot are given here; Both repeats them on the other side of x =
        // 0.
        canvas.Both(0, () =>
        {
            canvas.Rimmed(Shapes.Oval(78, 58, 44, 46), Fill.Down(c_Mid, c_Dark), c_Rim, 12);
            canvas.Rimmed(Shapes.Path($"M52 104Q60 82 92 88Q126 92 122 106Z"), c_Mid, c_Rim, 10);
        });
        var body = Shapes.Oval(0, 48, 78, 62);
        canvas.Rimmed(body, Fill.Down(c_Pale, c_Mid), c_Rim, 13);
        canvas.Fill(Shapes.Oval(0, 66, 50, 42), "#FBFFD6", .85f);
        canvas.Both(0, () => canvas.Rimmed(Shapes.Round(21, 56, 26, 52, 13), Fill.Down(c_Mid, c_Dark), c_Rim, 10));
        // The bumps for the eyes are merged into the head, so the rim and both inner shades follow
        // one outline.
        var head = Shapes.Oval(0, -22, 94, 62).Op(Shapes.Circle(-48, -70, 34), SKPathOp.Union).Op(Shapes.Circle(48, -70, 34), SKPathOp.Union);
        canvas.Rimmed(head, Fill.Down(c_Pale, c_Mid), c_Rim, 13);
        canvas.Inner(head, SKColors.White, 6, 4, .6f);
        canvas.Inner(head, c_Dark, 8, -6, .4f);
        foreach (var x in (float[])[-48, 48])
        {
            canvas.Fill(Shapes.Circle(x, -72, 24), SKColors.White);
            // Pupil and gleam move by the same amount to the right in both eyes. Mirroring them
            // would make the frog squint instead of looking aside.
            canvas.Fill(Shapes.Circle(x + 7, -78, 15), "#22180F");
            canvas.Fill(Shapes.Circle(x + 12, -84, 5.5f), SKColors.White);
            canvas.Fill(Shapes.Oval(x * 1.36f, -8, 16, 10), "#FF8F6A", .6f, blur: 3);
        }
        canvas.Line(Shapes.Path($"M-46 -10Q0 34 46 -10"), c_Rim, 9);
        canvas.Fill(Shapes.Join(Shapes.Circle(-9, -30, 4), Shapes.Circle(9, -30, 4)), c_Rim, .7f);
    });
}
