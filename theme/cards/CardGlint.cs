using SkiaSharp;

namespace Marrowick;

/// <summary>Slanted stripe of light that runs over a card.</summary>
public sealed record CardGlint : Look
{
    public const float Width = 130;

    public static readonly CardGlint Look = new();

    public override void Draw(SKCanvas canvas, float w, float h) =>
        canvas.Fill(Shapes.Path($"M{w * .45f} 0H{w}L{w * .55f} {h}H0Z"), SKColors.White, .55f, blur: 6);
}
