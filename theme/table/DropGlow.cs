using SkiaSharp;

namespace Marrowick;

/// <summary>Golden light around a place where the card in hand may be put down; the running dashes lie over it.</summary>
public sealed record DropGlow : Look
{
    public override float Margin => 50;

    public override void Draw(SKCanvas canvas, float w, float h) =>
        canvas.Line(Shapes.Round(-8, -8, w + 16, h + 16, 36), Hue.Gold.Light, 20, .55f, blur: 7);
}
