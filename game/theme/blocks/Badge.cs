using SkiaSharp;

namespace Marrowick;

/// <summary>Small capsule with a white border, for counts and short news at a corner.</summary>
public sealed record Badge(Hue Hue) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var body = Shapes.Round(0, 0, w, h, h / 2);
        canvas.Shadow(body, 4, 3, .4f);
        canvas.Fill(Shapes.Round(-4, -4, w + 8, h + 8, h / 2 + 4), SKColors.White);
        canvas.Fill(body, Fill.Down(Hue.Light, Hue.Mid));
    }
}
