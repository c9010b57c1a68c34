/*
 * Draws the barrow in units of 1/230 of its box width, from an origin at the middle of the lower
 * edge. Stems are painted before blooms and blooms before the box, so the blooms hide the upper
 * ends of the stems and the box hides the lower ones. The wheel goes on last, over the box and the
 * left leg.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Barrow full of cut tulips. Stands on the lower edge of its box.</summary>
public sealed record TulipCart : Look
{
    /// <summary>
    /// The order is the painting order: the higher back row comes first, so that the front row
    /// overlaps it.
    /// </summary>
    static readonly (float X, float Y, string Light, string Dark)[] s_Tulips =
    [
        (-62, -128, "#FFE08A", "#F5A93A"), (-24, -146, "#FF9A85", "#E9484D"), (18, -150, "#FFC4E0", "#EC6FAA"),
            (56, -134, "#C9A6FF", "#8A5BDA"),
        (-82, -104, "#FF9CCB", "#E3509A"), (-42, -112, "#FFFFFF", "#FFD9E6"), (0, -118, "#FFB45E", "#F0743C"),
            (40, -110, "#FF9A85", "#E9484D"), (78, -104, "#FFE08A", "#F5A93A")];

    /// <summary>
    /// The wheel reaches -20 + 28 = 8 units below the box.
    /// </summary>
    public override float Margin => 30;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / 230, () =>
    {
        canvas.Fill(Shapes.Oval(-4, 0, 100, 9), "#0F4F34", .35f, blur: 5);
        // The stems draw together towards the barrow: the one at x = -82 ends at -49.2, at height
        // -60 behind the box, whose top is at -78.
        foreach (var (x, y, _, _) in s_Tulips) canvas.Line(Shapes.Path($"M{x} {y + 8}Q{x * .9f} {y + 40} {x * .6f} -60"), "#3F9F52", 7);
        foreach (var (x, y, light, dark) in s_Tulips) Tulip(canvas, x, y, light, dark);
        canvas.Line(Shapes.Path($"M70 -56L112 -66M-64 -20L-78 -2M46 -24L52 -2"), Palette.Cocoa, 14);
        // The left leg gets no light wood, because the wheel covers it entirely.
        canvas.Line(Shapes.Path($"M70 -56L112 -66M46 -24L52 -2"), "#D8924E", 6);
        var box = Shapes.Path($"M-98 -78H86L66 -20H-70Z");
        canvas.Rimmed(box, Fill.Down("#5FC9D6", "#1A8AB0"), Palette.Cocoa, 12);
        canvas.Within(box, () => canvas.Line(Shapes.Path($"M-100 -50H90"), Palette.Ink, 4, .25f));
        canvas.Line(Shapes.Path($"M-88 -71H74"), SKColors.White, 5, .55f);
        canvas.Fill(Shapes.Circle(-68, -20, 28), Palette.Cocoa);
        canvas.Fill(Shapes.Circle(-68, -20, 19), "#FFD25A");
        canvas.Line(Shapes.Path($"M-68 -39V-1M-87 -20H-49"), Palette.Cocoa, 5);
        canvas.Fill(Shapes.Circle(-68, -20, 6), Palette.Cocoa);
    });

    /// <summary>
    /// The origin is inside the cup, which reaches from -18 to 19, so a stem that starts at y + 8
    /// begins behind it.
    /// </summary>
    static void Tulip(SKCanvas canvas, float x, float y, string light, string dark) => canvas.At(x, y, 1, () =>
    {
        var cup = Shapes.Path($"M-17 -12L-9 -3L0 -18L9 -3L17 -12Q20 18 0 19Q-20 18 -17 -12Z");
        canvas.Rimmed(cup, Fill.Down(light, dark), Palette.Cocoa, 9);
        canvas.Line(Shapes.Path($"M-10 2Q-10 9 -6 13"), SKColors.White, 3, .6f);
    });
}
