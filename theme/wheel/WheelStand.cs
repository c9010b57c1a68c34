using SkiaSharp;

namespace Marrowick;

/// <summary>Legs and foot of the lucky wheel. The box is the wheel's own, the stand reaches below it.</summary>
public sealed record WheelStand : Look
{
    public override float Margin => 300;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, w / 1000, () =>
    {
        canvas.Fill(Shapes.Oval(0, 690, 420, 46), Palette.Ink, .35f, blur: 18);
        canvas.Both(0, () => canvas.Rimmed(Shapes.Path($"M60 300H170L330 690H190Z"), Fill.Down("#F2BE78", "#A9602B"), Palette.Cocoa, 26));
        Wood.Plank(canvas, -370, 640, 740, 62, 26, "#F2BE78", "#B06A32");
    });
}
