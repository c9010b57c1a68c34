using SkiaSharp;

namespace Marrowick;

/// <summary>Trough of a progress bar, in which its filling moves.</summary>
public sealed record BarTrough : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var trough = Shapes.Round(0, 0, w, h, h / 2);
        canvas.Fill(Shapes.Round(-5, -5, w + 10, h + 10, h / 2 + 5), SKColors.White, .9f);
        canvas.Fill(trough, Palette.Trough);
        canvas.Inner(trough, SKColors.Black, 8, 4, .4f);
    }
}
