using SkiaSharp;

namespace Marrowick;

/// <summary>Sunken field on cream, for rewards and contents; with rays where something was won.</summary>
public sealed record Well(float Radius = 34, bool Rays = false) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var field = Shapes.Round(0, 0, w, h, Radius);
        canvas.Fill(field, Palette.Well);
        if (Rays) canvas.Within(field, () => canvas.Rays(w / 2, h * .45f, w * .62f, 16, .8f, "#FFF8DA"));
        canvas.Inner(field, "#B97F3F", 10, 5, .45f);
        canvas.Line(Shapes.Round(0, 2, w, h, Radius), SKColors.White, 3, .7f);
        canvas.Line(field, "#D9AE6D", 2.5f);
    }
}
