using SkiaSharp;

namespace Marrowick;

/// <summary>Fire of the arena: the longer a player's streak, the larger it is drawn.</summary>
/// <param name="Line">Width of the rim, as a share of the box.</param>
public sealed record FlameIcon(float Line = .1f) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 110, () =>
    {
        var flame = Shapes.Path($"""
            M0 50C-34 50 -44 20 -36 -4C-32 -16 -24 -22 -22 -32C-14 -28 -12 -20 -12 -12C-8 -26 -12 -40 4 -54
            C6 -36 20 -30 28 -16C30 -20 30 -24 28 -30C40 -18 42 -2 40 10C38 36 22 50 0 50Z
            """);
        var middle = Shapes.Path($"M1 46C-22 46 -28 24 -20 8C-18 16 -13 18 -10 16C-14 -2 -2 -14 4 -26C6 -12 24 0 25 18C26 34 16 46 1 46Z");
        var heart = Shapes.Path($"M2 44C-12 44 -15 30 -8 20C-6 26 -3 27 -1 25C-2 14 4 8 7 2C8 12 16 20 16 29C16 38 11 44 2 44Z");
        canvas.Rimmed(flame, Fill.Down("#FF9A4A", "#FF5A2A", "#E8322A"), "#7A1A10", Line * 110);
        canvas.Fill(middle, Fill.Down("#FFD23C", "#FF9A1C"));
        canvas.Fill(heart, Fill.Down("#FFFBD0", "#FFE36B"));
    });
}
