using SkiaSharp;

namespace Marrowick;

/// <summary>Round leafy tree; its foot is the foot of the box.</summary>
public sealed record Tree(string Light, string Dark) : Look
{
    public static readonly Tree Green = new("#A6E45A", "#2F9A4E");

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, h / 130, () =>
    {
        canvas.Fill(Shapes.Oval(0, -1, 38, 7), Palette.Ink, .2f, blur: 3);
        canvas.Fill(Shapes.Path($"M-8 0Q-5 -26 -7 -50H8Q5 -26 9 0Z"), Fill.Down("#A56A3C", "#74431F"));
        var crown = Shapes.Puffs((0, -88, 34), (-26, -62, 26), (26, -62, 26), (0, -58, 30));
        canvas.Fill(crown, Fill.Between(-122, -34, Light, Dark));
        canvas.Within(Shapes.Circle(0, -88, 34), () => canvas.Fill(Shapes.Circle(-9, -100, 26), SKColors.White, .2f));
        canvas.Line(Shapes.Path($"M-38 -58Q-30 -44 -14 -50M4 -44Q18 -36 32 -50M-18 -82Q-8 -70 6 -78"), Palette.Ink, 4, .14f);
    });
}
