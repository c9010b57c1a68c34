/*
 * Paints from back to front around the middle of the foot, with heights running negative: floor
 * shade, outlined body, staves and hoops clipped to that body, then the open top, which hides the
 * body's upper edge.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Wooden barrel with two hoops; its foot is the foot of the box. Natural size 140 x 170.</summary>
public sealed record Barrel : Look
{
    /// <summary>
    /// The smaller ratio wins, so a 280 x 170 box gives min(2, 1) = 1 and the barrel stays
    /// undistorted.
    /// </summary>
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, MathF.Min(w / 140, h / 170), () =>
    {
        canvas.Fill(Shapes.Oval(0, -2, 62, 11), Palette.Ink, .32f, blur: 5);
        var body = Shapes.Path($"M-46 -6Q-68 -76 -46 -146Q0 -134 46 -146Q68 -76 46 -6Q0 8 -46 -6Z");
        canvas.Rimmed(body, Fill.Down("#E8A863", "#B5703A", "#8F5228"), Palette.Cocoa, 11);
        canvas.Within(body, () =>
        {
            // Bending towards 1.4 times x bows outer staves more: -34 leans to -47.6, -12 only to
            // -16.8.
            foreach (var x in (float[])[-34, -12, 12, 34]) canvas.Line(Shapes.Path($"M{x} -150Q{x * 1.4f} -76 {x} 4"), Palette.Cocoa, 4, .4f);
            canvas.Line(Shapes.Path($"M-44 -140Q-60 -76 -44 -12"), "#FFD9A0", 8, .45f);
            foreach (var y in (float[])[-112, -40])
            {
                // Hoops run to 70 on both sides, past the body, and rely on the clip to end at its
                // edge.
                canvas.Line(Shapes.Path($"M-70 {y}Q0 {y + 18} 70 {y}"), "#3A4A6E", 18);
                canvas.Line(Shapes.Path($"M-70 {y - 2}Q0 {y + 16} 70 {y - 2}"), "#A9BCDC", 9);
            }
        });
        canvas.Fill(Shapes.Oval(0, -146, 51, 15), Palette.Cocoa);
        canvas.Fill(Shapes.Oval(0, -146, 45, 11), Fill.Down("#B5703A", "#F2C080"));
    });
}
