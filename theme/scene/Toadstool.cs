using SkiaSharp;

namespace Marrowick;

/// <summary>Red mushroom with white dots; its foot is the foot of the box. Natural size 120 x 130.</summary>
public sealed record Toadstool : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, MathF.Min(w / 120, h / 130), () =>
    {
        canvas.Fill(Shapes.Oval(0, -1, 34, 7), Palette.Ink, .3f, blur: 4);
        var stem = Shapes.Path($"M-20 -2Q-12 -30 -15 -62H15Q12 -30 20 -2Q0 6 -20 -2Z");
        canvas.Rimmed(stem, Fill.Down("#E9CFA6", "#FFF8E4"), Palette.Cocoa, 8);
        var cap = Shapes.Path($"M-54 -58Q-50 -118 0 -120Q50 -118 54 -58Q0 -38 -54 -58Z");
        canvas.Rimmed(cap, Fill.Down("#FF8A6E", "#EE3F45", "#B9233F"), "#6B1030", 9);
        canvas.Within(cap, () =>
        {
            foreach (var (x, y, size) in ((float, float, float)[])[(-30, -76, 9), (-6, -100, 10), (24, -82, 11), (-4, -62, 8), (46, -62, 8)])
                canvas.Fill(Shapes.Oval(x, y, size, size * .85f), "#FFF8E8");
        });
    });
}
