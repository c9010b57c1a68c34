using SkiaSharp;

namespace Marrowick;

/// <summary>Glints around the logo, for a box as large as the logo's.</summary>
public sealed record LogoSparks : Look
{
    static readonly (float X, float Y, float Size)[] s_Sparks = [(-418, -120, 46), (424, -110, 56), (-250, -190, 34), (250, -186, 30)];

    public override float Margin => 60;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h * .514f, w / 900, () =>
    {
        foreach (var (x, y, size) in s_Sparks) canvas.Fill(Shapes.Spark(x, y, size), "#FFF6C9");
    });
}
