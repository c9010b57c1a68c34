using SkiaSharp;

namespace Marrowick;

/// <summary>Leaf of a tear-off calendar; its number is a label on the lower three quarters.</summary>
public sealed record CalendarLeaf : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var leaf = Shapes.Round(0, 0, w, h, w * .17f);
        canvas.Shadow(leaf, 7, 6, .35f);
        canvas.Fat(Shapes.Round(0, 6, w, h, w * .17f), Hue.Coral.Rim, 9);
        canvas.Fill(leaf, Fill.Down("#FFFFFF", "#FFEFD6"));
        canvas.Within(leaf, () => canvas.Fill(Shapes.Box(0, 0, w, h * .27f), Fill.Down("#FF9A85", "#E9424D")));
        canvas.Line(Shapes.Path($"M2 {h * .27f}H{w - 2}"), Hue.Coral.Rim, 5);
        foreach (var x in (float[])[.28f, .72f])
        {
            canvas.Pole(Shapes.Path($"M{w * x} {-h * .08f}V{h * .13f}"), "#E8ECF8", w * .065f, Hue.Coral.Rim, w * .13f);
        }
    }
}
