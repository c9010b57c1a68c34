using SkiaSharp;

namespace Marrowick;

/// <summary>Cabin of the big wheel, hanging from the middle of its box.</summary>
public sealed record FerrisCabin(string Colour, bool Lit) : Look
{
    /// <summary>Size of its box as a share of the wheel's radius.</summary>
    public const float Share = .5f;

    static readonly string[] s_Colours = ["#FFD25A", "#FF7F9E", "#6FE3F0", "#B6F55A", "#FF9A4A"];

    public static IReadOnlyList<Look> All(bool lit) => [.. Enumerable.Range(0, 12).Select(i => new FerrisCabin(s_Colours[i % s_Colours.Length], lit))];

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, w / 100, () =>
    {
        if (Lit) canvas.Glow(0, 10, 46, Colour, .75f);
        canvas.Fill(Shapes.Path($"M-22 14Q-22 -12 0 -12Q22 -12 22 14Q20 34 0 34Q-20 34 -22 14Z"), FerrisRing.Colours(Lit).Dark);
        canvas.Fill(Shapes.Path($"M-17 16H17Q15 29 0 29Q-15 29 -17 16Z"), Colour);
        canvas.Fill(Shapes.Path($"M-17 8Q-15 -7 0 -7Q15 -7 17 8Z"), Lit ? "#FFF6C9" : "#FFFFFF");
    });
}
