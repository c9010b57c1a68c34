using SkiaSharp;

namespace Marrowick;

/// <summary>Soft round shadow of the ladybug on the cards.</summary>
public sealed record BeetleShadow : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.Fill(Shapes.Oval(w / 2, h / 2, w / 2, h / 2), Palette.Ink, .4f, blur: 7);
}
