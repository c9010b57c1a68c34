/*
 * Draws mast, sails, flag, hull and foam in that order, so that the hull hides the mast's foot and
 * the foam covers the keel. Both sails go through Sail, which stripes and shades a shape between
 * two x values.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Small boat whose sails have the stripes of the market. Floats on the lower edge of its box.</summary>
public sealed record SailBoat(string Stripe = "#FF6F61") : Look
{
    const string c_Pale = "#FFF6E2";

    public override float Margin => 30;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / 240, () =>
    {
        canvas.Line(Shapes.Path($"M4 -30V-232"), Palette.Cocoa, 11);
        Sail(canvas, Shapes.Path($"M14 -222Q112 -150 108 -58Q60 -46 14 -58Z"), 12, 108);
        Sail(canvas, Shapes.Path($"M-7 -204Q-84 -140 -86 -62Q-44 -50 -7 -60Z"), -88, -6);
        var flag = Shapes.Path($"M4 -250L44 -238L4 -224Z");
        canvas.Rimmed(flag, "#FFC42E", Palette.Cocoa, 8);
        var hull = Shapes.Path($"M-108 -44Q0 -28 112 -46Q104 6 62 8H-58Q-98 6 -108 -44Z");
        canvas.Rimmed(hull, Fill.Down("#F2BE78", "#A9602B"), Palette.Cocoa, 12);
        canvas.Within(hull, () =>
        {
            canvas.Line(Shapes.Path($"M-120 -26Q0 -8 122 -28"), "#FFF6E2", 9);
            canvas.Line(Shapes.Path($"M-120 -4Q0 10 122 -6"), Palette.Cocoa, 4, .35f);
        });
        // Has to stay last: the hull reaches down to y = 8, where this wave crosses it.
        canvas.Line(Shapes.Path($"M-126 10Q-100 -1 -74 10T-22 10T30 10T82 10T126 10"), "#D9FFF4", 8, .85f);
    });

    /// <summary>
    /// The range from..to should span the sail's width, with from the smaller, as stripes fill just
    /// that part.
    /// </summary>
    void Sail(SKCanvas canvas, SKPath sail, float from, float to)
    {
        canvas.Rimmed(sail, c_Pale, Palette.Cocoa, 11);
        canvas.Within(sail, () =>
        {
            // Fifths 0, 2 and 4 are coloured over the pale cloth. For 12 to 108 a step is 19.2,
            // giving stripes at 12, 50.4 and 88.8.
            var step = (to - from) / 5;
            for (var i = 0; i < 5; i += 2) canvas.Fill(Shapes.Box(from + i * step, -240, step, 240), Stripe);
            canvas.Fill(Shapes.Path($"M{from} -80Q{(from + to) / 2} -56 {to} -80V-30H{from}Z"), Palette.Ink, .14f);
        });
        canvas.Inner(sail, SKColors.White, 4, 2, .6f);
    }
}
