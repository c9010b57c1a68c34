using SkiaSharp;

namespace Marrowick;

public sealed record CoinPile : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 120, () =>
    {
        canvas.Look(new CoinIcon(), -57, -21, 70, 70);
        canvas.Look(new CoinIcon(), -11, -21, 70, 70);
        canvas.Look(new CoinIcon(), -37, -55, 74, 74);
    });
}
