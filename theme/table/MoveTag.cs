using SkiaSharp;

namespace Marrowick;

/// <summary>Cream tag that hangs over the awning and carries the moves left. Its rim takes the colour of the hem.</summary>
public sealed record MoveTag(SKColor Rim) : Look
{
    public override float Margin => 40;

    public override void Draw(SKCanvas canvas, float w, float h) =>
        Raised.Draw(canvas, w, h, 54, Hue.Cream with { Rim = Rim }, 7, Fill.Down("#FFF8E8", "#FFE3AE"), 12);
}
