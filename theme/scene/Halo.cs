/*
 * Fades one colour from Alpha at the middle to nothing at the edge of an oval filling the box, so
 * the light has no visible border.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Warm light behind something won.</summary>
public sealed record Halo(string Colour = "#FFD65A", float Alpha = .55f) : Backdrop
{
    public override float Detail => .5f;

    public override void Draw(SKCanvas canvas, float w, float h) =>
        canvas.Fill(Shapes.Oval(w / 2, h / 2, w / 2, h / 2), Fill.Out((Colour, 0, Alpha), (Colour, 1, 0)));
}
