/*
 * Stacks the plant so that each layer hides the join of the one before: bush, flowers, pot over
 * the bush's lower edge, and the rim over the pot's top.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Bush in bloom in a clay pot; its foot is the foot of the box. Natural size 160 x 200.</summary>
public sealed record FlowerPot(string Blossom = "#F23E9A") : Look
{
    public Hue Clay { get; init; } = new("#FFB98A", "#E0784A", "#A9482A", "#6A2616");

    static readonly (float X, float Y, float Radius)[] s_Puffs = [(-38, -96, 30), (38, -96, 30), (0, -92, 34), (-26, -132, 32),
        (28, -134, 32), (0, -158, 28)];

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, MathF.Min(w / 160, h / 200), () =>
    {
        canvas.Fill(Shapes.Oval(0, -1, 58, 10), Palette.Ink, .3f, blur: 5);
        var bush = Shapes.Puffs(s_Puffs);
        canvas.Rimmed(bush, Fill.Between(-190, -66, "#A6E45A", "#2F9A4E"), "#14562F", 9);
        for (var i = 0; i < 17; i++)
        {
            // Each flower turns 2.4 radians, about 137.5 degrees, further and moves outwards,
            // which spreads them without rows. The first sits at (0, -130); by the last, the reach
            // is 55.2 sideways and 56.4 in height.
            float x = MathF.Sin(i * 2.4f) * (12 + i * 2.7f), y = -120 - MathF.Cos(i * 2.4f) * (10 + i * 2.9f);
            var petals = Shapes.Petals(x, y, 5, 7, 6, i * 57);
            // The dark copy, 2.5 lower, must precede the petals to show only as their shade.
            canvas.At(0, 2.5f, 1, () => canvas.Fill(petals, "#14562F", .4f));
            canvas.Fill(petals, Blossom);
            canvas.Fill(Shapes.Circle(x, y, 4), "#FFD23A");
        }
        var pot = Shapes.Path($"M-44 -66H44L33 -4Q0 4 -33 -4Z");
        canvas.Rimmed(pot, Fill.Down(Clay.Light, Clay.Mid, Clay.Lip), Clay.Rim, 9);
        canvas.Line(Shapes.Path($"M-30 -46L-25 -16"), SKColors.White, 6, .45f);
        // Spanning -80 to -60, the rim covers the pot's upper edge at -66.
        var rim = Shapes.Round(-50, -80, 100, 20, 7);
        canvas.Rimmed(rim, Clay.Face, Clay.Rim, 9);
    });
}
