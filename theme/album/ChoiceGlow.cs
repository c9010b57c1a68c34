using SkiaSharp;

namespace Marrowick;

/// <summary>Golden light around the album card that is chosen.</summary>
public sealed record ChoiceGlow : Look
{
    public override float Margin => 70;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var edge = Shapes.Round(0, 0, w, h + w * .03f, w * .115f);
        canvas.Line(edge, "#FFE36B", 44, .95f, blur: 14);
        canvas.Pole(edge, Fill.Down("#FFF6B0", "#FFB21C"), 18, "#7A3403", 26);
    }
}
