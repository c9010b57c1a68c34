using SkiaSharp;

namespace Marrowick;

/// <summary>Garden house with paper walls under two curved roofs; its foot is the foot of the box. Natural size 360 x 330.</summary>
public sealed record TeaHouse : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, MathF.Min(w / 360, h / 330), () =>
    {
        canvas.Fill(Shapes.Box(-110, -150, 220, 150), Fill.Down("#FFE9B8", "#FFC98A"));
        for (var i = -1; i <= 1; i++) canvas.Fill(Shapes.Round(i * 66 - 26, -134, 52, 104, 5), Fill.Down("#FFFBE6", "#FFE3A0"));
        foreach (var post in (float[])[-112, -38, 28, 102]) canvas.Fill(Shapes.Box(post, -160, 11, 164), "#8A2E2E");
        Wood.Plank(canvas, -140, -14, 280, 20, 6);
        Cover(canvas, -152, 178);
        Cover(canvas, -236, 116);
    });

    static void Cover(SKCanvas canvas, float y, float half)
    {
        var roof = Shapes.Path($"""
            M{-half} {y - 12}Q{-half * .6f} {y - 18} {-half * .34f} {y - 76}H{half * .34f}
            Q{half * .6f} {y - 18} {half} {y - 12}L{half - 8} {y + 10}Q0 {y - 8} {8 - half} {y + 10}Z
            """);
        canvas.Rimmed(roof, Fill.Down("#4FB0A0", "#1F6E6E"), "#14403E", 10);
        canvas.Within(roof, () =>
        {
            for (var i = -7; i <= 7; i++)
                canvas.Line(Shapes.Path($"M{i * half * .05f} {y - 80}Q{i * half * .08f} {y - 20} {i * half * .14f} {y + 12}"), "#14403E", 4, .4f);
        });
    }
}
