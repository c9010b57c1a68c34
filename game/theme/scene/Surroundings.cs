using SkiaSharp;

namespace Marrowick;

/// <summary>Fills what a wide window leaves free beside the picture: an evening cloth with the market's scales.</summary>
public sealed record Surroundings : Look
{
    public override float Margin => 0;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Box(0, 0, w, h), Fill.Down("#4B2AA8", "#2B1259", "#1B0B3C"));
        using var scales = new SKPathBuilder();
        for (var row = 0; row * 38 < h; row++)
            for (var x = row % 2 == 1 ? -30f : -60f; x < w; x += 60)
                scales.AddArc(SKRect.Create(x, row * 38 - 20, 60, 60), 180, -180);
        canvas.Line(scales.Detach(), SKColors.White, 2.5f, .07f);
        canvas.Fill(Shapes.Box(w * .25f, -20, w * .5f, h + 40), SKColors.Black, .5f, blur: 26);
    }
}
