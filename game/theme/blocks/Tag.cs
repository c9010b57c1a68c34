using SkiaSharp;

namespace Marrowick;

/// <summary>Capsule with a thin white border under an event's button: time left, progress, "Full!".</summary>
public sealed record Tag(bool Done = false) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Round(-3, -3, w + 6, h + 6, h / 2 + 3), SKColors.White);
        canvas.Fill(Shapes.Round(0, 0, w, h, h / 2), Done ? Fill.Down("#B6F55A", "#3FAE2C") : Fill.Down("#6A37B8", "#43217A"));
    }
}
