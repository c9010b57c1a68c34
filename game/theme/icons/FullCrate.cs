using SkiaSharp;

namespace Marrowick;

/// <summary>One thing in a crate or basket: its middle from the middle of the opening, down and to the right, its size and its turn.</summary>
public readonly record struct Packed(Look Look, float X, float Y, float Size, float Turn = 0);

/// <summary>Crate or basket with goods that look out of it.</summary>
/// <param name="Cloth">Of a basket; null makes it a crate.</param>
public sealed record FullCrate(Hue? Cloth, params Packed[] Goods) : Look
{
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
