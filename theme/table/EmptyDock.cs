using SkiaSharp;

namespace Marrowick;

/// <summary>Dashed place that waits for a card, with a ghost of the Z on it unless something else stands there.</summary>
public sealed record EmptyDock(SKColor Colour, bool Mark = true) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var field = Shapes.Round(0, 0, w, h, w * .15f);
        canvas.Fill(field, Colour, .38f);
        canvas.Inner(field, SKColors.Black, 10, 5, .3f);
        canvas.Line(Shapes.Round(5, 5, w - 10, h - 10, w * .13f), SKColors.White, 5, .75f, dashes: [22, 15]);
        if (Mark) canvas.Line(Shapes.Path($"M{w * .36f} {h * .38f}H{w * .64f}L{w * .36f} {h * .62f}H{w * .65f}"), SKColors.White, w * .085f, .5f);
    }
}
