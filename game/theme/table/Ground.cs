using SkiaSharp;

namespace Marrowick;

/// <summary>What the cards lie on: a deep colour with scales and a soft light behind the columns.</summary>
public sealed record Ground(LevelTheme Theme) : Look
{
    public override float Margin => 0;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Box(0, 0, w, h), Theme.Ground);
        using var scales = new SKPathBuilder();
        for (var row = 0; row * 76 < h; row++)
            for (var x = row % 2 == 1 ? -60f : -120f; x < w; x += 120)
                scales.AddArc(SKRect.Create(x, row * 76 - 40, 120, 120), 180, -180);
        canvas.Line(scales.Detach(), SKColors.White, 5, .075f);
        canvas.Fill(Shapes.Oval(w / 2, h * .375f, w * .667f, 620), Fill.Out(("#FFFFFF", 0, .26f), ("#FFFFFF", 1, 0)));
    }
}
