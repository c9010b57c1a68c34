using SkiaSharp;

namespace Marrowick;

/// <summary>Small capsule with a white border, for counts and short news at a corner.</summary>
public sealed record Badge(Hue Hue) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var body = Shapes.Round(0, 0, w, h, h / 2);
        canvas.Shadow(body, 4, 3, .4f);
        var border = MathF.Max(4, h * .075f);
        canvas.Fill(Shapes.Round(-border, -border, w + 2 * border, h + 2 * border, h / 2 + border), SKColors.White);
        canvas.Fill(body, Hue.Face);
    }
}
