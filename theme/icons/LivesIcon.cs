using SkiaSharp;

namespace Marrowick;

/// <summary>Heart with the sign of infinity: lives that aren't lost for a while.</summary>
public sealed record LivesIcon : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.Look(new HeartIcon(), 0, 0, w, h);
        canvas.At(w / 2, h * .46f, MathF.Min(w, h) / 100, () =>
        {
            var loop = Shapes.Path($"M0 0C8 -13 26 -13 26 0C26 13 8 13 0 0C-8 -13 -26 -13 -26 0C-26 13 -8 13 0 0Z");
            canvas.Pole(loop, SKColors.White, 7.5f, "#7A0F2E", 15);
        });
    }
}
