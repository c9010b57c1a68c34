/*
 * Draws a foil bag with jagged ends in the colours that FoilHue gives for the pack's type, and a
 * star on a disc in front. The outline is built first, as shadow, rim and clipping all use it.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Foil bag of album cards, one for each worth.</summary>
public sealed record PackIcon(RewardType Pack) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 100, () =>
    {
        var (_, light, mid, dark, rim) = FoilHue.Of(Pack);
        using var outline = new SKPathBuilder();
        outline.MoveTo(-34, -42);
        // Sixteen steps of 4.25 cover the 68 units from -34 to 34. Odd steps reach out to -47 and
        // even ones return to -42, so the count must stay even to end at the corner.
        for (var i = 1; i <= 16; i++) outline.LineTo(-34 + i * 4.25f, i % 2 == 1 ? -47 : -42);
        outline.QuadTo(30, 0, 34, 42);
        for (var i = 1; i <= 16; i++) outline.LineTo(34 - i * 4.25f, i % 2 == 1 ? 47 : 42);
        outline.QuadTo(-30, 0, -34, -42);
        outline.Close();
        var bag = outline.Detach();
        canvas.Shadow(bag, 4, 3, .4f);
        canvas.Rimmed(bag, Fill.Down(light, mid, dark), rim, 8);
        canvas.Within(bag, () =>
        {
            canvas.Fill(Shapes.Path($"M-40 10L20 -60H36L-40 34Z"), SKColors.White, .35f);
            canvas.Line(Shapes.Path($"M-40 -35H40M-40 35H40"), rim, 2.5f, .45f);
        });
        canvas.Fill(Shapes.Circle(0, 2, 23), rim);
        canvas.Fill(Shapes.Circle(0, 2, 20), Fill.Down(light, mid));
        canvas.Look(new StarIcon(), -14, -13, 28, 28);
    });
}
