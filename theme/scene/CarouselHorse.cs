/*
 * Composes a horse from overlapping parts that read as one body. The tail goes down first, then
 * legs, trunk, neck and head, and finally mane, saddle and bridle. Saddle colours the tail, mane,
 * seat and bridle, while the body keeps its own pale shades.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Wooden horse of a carousel, in mid-leap to the left. Natural size 200 x 190.</summary>
public sealed record CarouselHorse(Hue Saddle) : Look
{
    const string c_Line = "#5A3A6E";

    /// <summary>
    /// The origin is the middle of the box, not its foot, so parts have both negative and positive
    /// heights.
    /// </summary>
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w / 200, h / 190), () =>
    {
        var tail = Shapes.Path($"M56 -14Q92 -26 84 14Q80 40 92 52Q58 48 62 16Q64 4 50 2Z");
        canvas.Rimmed(tail, Saddle.Face, c_Line, 9);
        SKPath[] legs =
        [
            Shapes.Path($"M-30 22L-58 34L-52 62"), Shapes.Path($"M-16 26L-30 56L-54 70"), Shapes.Path($"M42 20L66 42L58 72"),
                Shapes.Path($"M30 24L38 54L66 74")];
        var trunk = Shapes.Oval(8, 4, 52, 31);
        var neck = Shapes.Path($"M-44 8Q-62 -32 -50 -64L-22 -70Q-14 -34 8 -18Z");
        var head = Shapes.Path($"M-30 -82Q-52 -84 -66 -62L-88 -40Q-94 -26 -80 -24Q-70 -22 -62 -32L-40 -38Q-20 -50 -22 -72L-26 -92Z");
        // Dark edges of legs and body are laid before any pale fill. Finishing part by part would
        // leave lines across the joints, such as where the neck meets the trunk.
        foreach (var leg in legs) canvas.Line(leg, c_Line, 24);
        foreach (var part in (SKPath[])[trunk, neck, head]) canvas.Fat(part, c_Line, 10);
        foreach (var leg in legs) canvas.Line(leg, Fill.Between(10, 80, SKColors.White, "#E6D9F5"), 15);
        // One gradient range, -90 to 40, serves all three parts, so the shading does not jump
        // between them.
        foreach (var part in (SKPath[])[trunk, neck, head]) canvas.Fill(part, Fill.Between(-90, 40, SKColors.White, "#F0E6FA"));
        // Hooves are placed by hand near the ends of the legs, so they must be moved along with
        // them.
        foreach (var (x, y) in ((float, float)[])[(-52, 64), (-56, 70), (57, 74), (67, 75)]) canvas.Fill(Shapes.Circle(x, y, 9), "#FFC52E");
        var mane = Shapes.Path($"M-30 -92Q-2 -96 2 -64Q14 -56 14 -34Q24 -28 20 -10Q-6 -18 -16 -46Q-24 -60 -24 -74Z");
        canvas.Rimmed(mane, Saddle.Face, c_Line, 8);
        var seat = Shapes.Path($"M-18 -24Q8 -34 38 -24Q46 10 28 18Q8 26 -8 18Q-24 6 -18 -24Z");
        canvas.Rimmed(seat, Fill.Down(Saddle.Light, Saddle.Mid, Saddle.Lip), c_Line, 8);
        canvas.Line(Shapes.Path($"M-12 8Q10 22 34 8"), "#FFE36B", 6);
        canvas.Line(Shapes.Path($"M-72 -54Q-62 -46 -62 -32M-62 -42L-30 -56"), Saddle.Mid, 5);
        canvas.Fill(Shapes.Circle(-52, -60, 5.5f), "#2B1648");
        canvas.Fill(Shapes.Oval(-62, -42, 8, 5), "#FF8FB4", .6f);
    });
}
