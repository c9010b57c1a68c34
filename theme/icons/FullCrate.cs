using SkiaSharp;

namespace Marrowick;

/// <summary>One thing in a crate or basket. Its middle is measured from that of the opening, down and to the right.</summary>
public readonly record struct Packed(Look Look, float X, float Y, float Size, float Turn = 0);

/// <summary>Crate or basket with goods that look out of it.</summary>
/// <param name="Cloth">Colour of the cloth in a basket. Null makes it a crate.</param>
public sealed record FullCrate(Hue? Cloth, params Packed[] Goods) : Look
{
    /// <summary>Places behind the coins for one to five things.</summary>
    static readonly (float X, float Y, float Size, float Turn)[][] s_Behind =
    [
        [(0, -104, 180, 0)],
        [(-82, -88, 160, -14), (84, -90, 158, 14)],
        [(0, -142, 166, -4), (-100, -88, 148, -16), (100, -92, 148, 12)],
        [(-44, -146, 146, -8), (46, -144, 146, 8), (-116, -82, 134, -18), (116, -84, 134, 16)],
        [(0, -164, 146, 0), (-78, -138, 138, -10), (78, -138, 138, 10), (-124, -74, 126, -20), (124, -76, 126, 18)]];

    /// <summary>Returns a crate or basket with exactly what a pack holds: the coins in front, everything else behind them.</summary>
    public static FullCrate Of(Hue? cloth, IReadOnlyList<Reward> rewards)
    {
        var things = rewards.Where(reward => reward.Type != RewardType.Coin).Take(s_Behind.Length).ToList();
        var goods = new List<Packed>();
        for (var i = 0; i < things.Count; i++)
        {
            var (x, y, size, turn) = s_Behind[things.Count - 1][i];
            goods.Add(new Packed(RewardIcon.Within(things[i]), x, y, size, turn));
        }
        if (things.Count == rewards.Count) return new FullCrate(cloth, [.. goods]);
        return new FullCrate(cloth, [.. goods, new(new CoinIcon(), -84, -6, 104, -12), new(new CoinIcon(), 86, -6, 104, 12),
            new(new CoinIcon(), -42, -16, 112, -6), new(new CoinIcon(), 44, -16, 112, 8), new(new CoinIcon(), 0, -26, 120)]);
    }

    public override float Margin => 60;

    /// <summary>Natural size 400 x 400, the crate in its lower half.</summary>
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 400, () =>
    {
        Stand(canvas, back: true);
        foreach (var (look, x, y, size, turn) in Goods)
            canvas.Turned(turn, x, y, () =>
            {
                canvas.Fill(Shapes.Oval(x, y + size * .08f, size * .4f, size * .4f), Palette.Ink, .28f, blur: 9);
                canvas.Put(look, x, y, size);
            });
        Stand(canvas, back: false);
    });

    void Stand(SKCanvas canvas, bool back)
    {
        if (Cloth == null) canvas.Look(new Crate(back), -180, -4, 360, 200);
        else canvas.Look(new Basket(Cloth, back), -180, -118, 360, 312);
    }

    public bool Equals(FullCrate? other) => other != null && Cloth == other.Cloth && Goods.SequenceEqual(other.Goods);

    public override int GetHashCode() => HashCode.Combine(Cloth, Goods.Length, Goods.FirstOrDefault());
}
