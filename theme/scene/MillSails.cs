/*
 * Draws one upright sail four times at quarter turns, then sets the hub over the point where the
 * spars meet. Sail knows nothing of its turn.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>The four sails of the mill, around the middle of a square box.</summary>
public sealed record MillSails : Look
{
    public override float Margin => 16;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 400, () =>
    {
        // Even turns are red and odd ones yellow, so opposite sails match.
        for (var i = 0; i < 4; i++) canvas.Turned(i * 90, 0, 0, () => Sail(canvas, i % 2 == 0 ? "#FF7F6A" : "#FFC42E"));
        canvas.Fill(Shapes.Circle(0, 0, 27), Palette.Cocoa);
        canvas.Fill(Shapes.Circle(0, -1, 19), Fill.Down("#FFE9A6", "#E59A2E"));
        canvas.Fill(Shapes.Circle(0, 0, 6), Palette.Cocoa);
    });

    static void Sail(SKCanvas canvas, string cloth)
    {
        var sail = Shapes.Path($"M4 -52H56Q60 -120 52 -192H4Z");
        canvas.Line(Shapes.Path($"M0 0V-194"), Palette.Cocoa, 17);
        canvas.Rimmed(sail, Fill.Down("#FFFDF5", "#FFE9CC"), Palette.Cocoa, 13);
        canvas.Within(sail, () =>
        {
            canvas.Fill(Shapes.Box(0, -196, 28, 150), cloth);
            // Laths lie at -166, -139, -112 and -85; the next, -58, ends the loop.
            for (var y = -166; y < -60; y += 27) canvas.Line(Shapes.Path($"M0 {y}H64"), Palette.Cocoa, 4.5f, .75f);
            canvas.Line(Shapes.Path($"M29 -200V-40"), Palette.Cocoa, 4.5f, .75f);
        });
        // Drawn over the 17 wide dark spar, this leaves a dark edge of 5 on both sides.
        canvas.Line(Shapes.Path($"M0 0V-192"), "#D8924E", 7);
    }
}
