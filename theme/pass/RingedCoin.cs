using SkiaSharp;

namespace Marrowick;

/// <summary>The month's coin, or another sign, in a ring that closes on the way to the next step.</summary>
public sealed record RingedCoin(Look Coin, float Value) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.Look(new RingBar(Value, Hue.Leaf), 0, 0, w, h);
        canvas.Put(Coin, w / 2, h / 2, w * .66f);
    }
}
