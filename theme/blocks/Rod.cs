using SkiaSharp;

namespace Marrowick;

/// <summary>Short upright piece that connects two steps of a way. It is golden once the player has passed it.</summary>
public sealed record Rod(Hue Hue) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var rod = Shapes.Round(0, 0, w, h, w / 2);
        canvas.Rimmed(rod, Hue.Face, Hue.Rim, 9);
        canvas.Fill(Shapes.Round(w * .2f, 0, w * .24f, h, w * .12f), SKColors.White, .5f);
    }
}
