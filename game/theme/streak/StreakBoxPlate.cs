using SkiaSharp;

namespace Marrowick;

/// <summary>Flower bed behind a white frame: the body of the streak's box on the result screens.</summary>
public sealed record StreakBoxPlate : Look
{
    public override float Margin => 50;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var bed = Shapes.Loaf(16, 16, w - 32, h - 34, 42, 4);
        Raised.Draw(canvas, w, h, 54, new("#FFFFFF", "#DDF2E4", "#8FC2AE", "#0B4A3E"), 6);
        canvas.Rimmed(bed, Fill.Down("#FFC2D2", "#FFE9C4", "#A6E57A", "#3FA95A"), "#6FA898", 6);
        canvas.Within(bed, () => canvas.Rays(w / 2, h * .6f, w * .6f, 20, .4f));
        canvas.Inner(bed, "#0B4A3E", 12, 5, .3f);
    }
}
