using SkiaSharp;

namespace Marrowick;

/// <summary>Screen with a play sign, which stands on every button that plays an ad.</summary>
public sealed record AdIcon : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 100, () =>
    {
        canvas.Fill(Shapes.Round(-50, -38, 100, 76, 18), Palette.Trough);
        canvas.Fill(Shapes.Round(-44, -32, 88, 64, 14), Fill.Down("#FFFFFF", "#E5D6FF"));
        canvas.Fat(Shapes.Path($"M-8.4 -13.6L16.4 0L-8.4 13.6Z"), Hue.Plum.Mid, 5.6f);
    });
}
