using SkiaSharp;

namespace Marrowick;

/// <summary>The coin of Marrowick, with its Z.</summary>
public sealed record CoinIcon : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 200, () =>
    {
        canvas.Fill(Shapes.Circle(0, 8, 100), "#8A4403");
        canvas.Fill(Shapes.Circle(0, 0, 100), Fill.Down("#FFEE8C", "#FFB31A"));
        canvas.Fill(Shapes.Circle(0, 0, 78), "#E88A0A");
        canvas.Fill(Shapes.Circle(0, 5, 74), Fill.Down("#FFC93A", "#FFDF6A"));
        canvas.Line(Shapes.Path($"M-32 -36H32L-32 38H34"), "#B85F05", 24);
        canvas.Line(Shapes.Path($"M-72 -50A88 88 0 0 1 -10 -87"), SKColors.White, 10, .9f);
    });
}
