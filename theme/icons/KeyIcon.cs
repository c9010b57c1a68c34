/*
 * Draws an upright key, from a wide white halo up to the coloured face and a gleam.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Key that stands upright. To lay it down, turn its node.</summary>
public sealed record KeyIcon(KeyHue Hue) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 100, () =>
    {
        // The head comes from the hue, as does the padlock's body, so key and lock match in shape.
        var key = Shapes.Join(Shapes.Path($"M0 -10V42M0 40H17M0 22H14"), Hue.Shape(0, -24, 19));
        canvas.Line(key, SKColors.White, 32, .85f);
        canvas.Pole(key, Fill.Between(-40, 45, Hue.Light, Hue.Mid), 12.5f, Hue.Rim, 24);
        canvas.Line(Shapes.Path($"M-15 -30A17 17 0 0 1 -2 -41"), SKColors.White, 4.5f, .9f);
    });
}
