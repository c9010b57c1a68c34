using SkiaSharp;

namespace Marrowick;

/// <summary>Wedges of light around the middle of the box.</summary>
public sealed record RaysLook(int Count, float Alpha, string Colour = "#FFFFFF") : Backdrop
{
    public override float Detail => .5f;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.Rays(w / 2, h / 2, MathF.Min(w, h) / 2, Count, Alpha, Colour);
}
