using SkiaSharp;

namespace Marrowick;

/// <summary>Deep field in the colour of an event, for its task. White letters and golden numbers can both be read well on it.</summary>
public sealed record NotePlate(Hue Hue) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var field = Shapes.Round(0, 0, w, h, MathF.Min(44, h / 2));
        canvas.Shadow(field, 8, 8, .3f);
        canvas.Rimmed(field, Fill.Down(Hue.Rim, Hue.Lip), SKColors.White, 10);
        canvas.Inner(field, SKColors.Black, 9, 5, .3f);
    }
}
