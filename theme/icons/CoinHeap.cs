using SkiaSharp;

namespace Marrowick;

/// <summary>A prize of many coins, wider than <see cref="CoinPile"/>.</summary>
public sealed record CoinHeap : Look
{
    const float c_Wide = 394;
    const float c_Tall = 199;
    const float c_Coin = 104;

    /// <summary>Middles of the coins, those behind first.</summary>
    static readonly SKPoint[] s_Coins =
        [new(-100, -5), new(100, -5), new(-50, -45), new(50, -45), new(0, 5), new(-145, 25), new(145, 25), new(-75, 35), new(75, 35), new(0, 50)];

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w / c_Wide, h / c_Tall), () =>
    {
        foreach (var coin in s_Coins) canvas.Put(new CoinIcon(), coin.X, coin.Y, c_Coin);
    });
}
