using SkiaSharp;

namespace Marrowick;

/// <summary>Three wooden legs and a ledge. The picture stands on the ledge, 14 % above the foot of the box.</summary>
public sealed record Easel : Look
{
    public override float Margin => 40;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var ledge = h * .86f;
        canvas.Fill(Shapes.Oval(w / 2, h, w * .46f, 20), Palette.Ink, .3f, blur: 10);
        foreach (var legs in (SKPath[])[Shapes.Path($"M{w / 2} 0V{h - 30}"),
            Shapes.Path($"M{w * .42f} 0L{w * .12f} {h}M{w * .58f} 0L{w * .88f} {h}")])
        {
            canvas.Pole(legs, Fill.Between(0, h, "#F2BE78", "#B06A32"), 24, Palette.Cocoa, 34);
        }
        Wood.Plank(canvas, 0, ledge, w, 32, 14, "#F2BE78", "#B06A32");
    }
}
