using SkiaSharp;

namespace Marrowick;

/// <summary>Notched paper tag over a corner of the play button, which promises more coins for a hard level.</summary>
public sealed record ExtraTag(Hue Hue) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 100, () =>
    {
        var tag = Shapes.Around(28, i => i % 2 == 0 ? 50 : 43);
        canvas.Shadow(tag, 5, 3, .4f);
        canvas.Fat(tag, Hue.Rim, 9);
        canvas.Fat(tag, Hue.Face, 2);
        canvas.Fill(Shapes.Oval(0, -16, 32, 20), SKColors.White, .3f, blur: 3);
    });
}
