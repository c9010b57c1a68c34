using SkiaSharp;

namespace Marrowick;

/// <summary>Cream tag that hangs over the awning and carries the moves left. Its rim takes the colour of the hem.</summary>
public sealed record MoveTag(SKColor Rim) : Look
{
    public override float Margin => 40;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var face = Shapes.Loaf(0, 0, w, h, 54, 7);
        canvas.Shadow(face, 12, 8, .4f);
        canvas.Fill(Shapes.Loaf(-7, -7, w + 14, h + 20, 60, 7), Rim);
        canvas.Fill(Shapes.Loaf(0, 3, w, h + 3, 54, 7), Hue.Cream.Lip);
        canvas.Fill(face, Fill.Down("#FFF8E8", "#FFE3AE"));
        canvas.Inner(face, SKColors.White, 5, 3, .9f);
    }
}
