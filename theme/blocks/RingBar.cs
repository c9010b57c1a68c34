/*
 * Paints a full pale ring and, for a Value above 0, a coloured arc over it.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Progress as a ring that closes clockwise from the top.</summary>
public sealed record RingBar(float Value, Hue Hue) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        float x = w / 2, y = h / 2, r = w * .44f, thick = w * .12f;
        canvas.Pole(Shapes.Circle(x, y, r), "#F9E3B6", thick - 5, "#E2B877", thick);
        if (Value <= 0) return;
        // An arc that ends where it starts isn't drawn, so a full ring stops just short. A Value
        // of .25 ends at three o'clock; above .5 the large-arc flag is needed.
        var (sin, cos) = MathF.SinCos(MathF.Tau * MathF.Min(Value, .9999f));
        var way = Shapes.Path($"M{x} {y - r}A{r} {r} 0 {(Value > .5f ? 1 : 0)} 1 {x + sin * r} {y - cos * r}");
        canvas.Pole(way, Fill.Between(y - r, y + r, Hue.Light, Hue.Mid), thick - 5, Hue.Rim, thick + 1);
    }
}
