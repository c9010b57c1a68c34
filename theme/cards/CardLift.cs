using SkiaSharp;

namespace Marrowick;

/// <summary>Shadow on the table far below a card in the hand.</summary>
public sealed record CardLift : Look
{
    public override float Margin => 64;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.Shadow(Shapes.Round(0, 0, w, h, w * .13f), 34, 12, .35f, right: 16);
}
