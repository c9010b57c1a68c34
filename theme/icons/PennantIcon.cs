/*
 * Draws a flag on a pole. The flag comes second to cover the pole's edge, and follows the reader
 * because it flies to one side.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Small flag for how far a climb has come.</summary>
public sealed record PennantIcon(Hue Hue) : Look
{
    public override bool FollowsReader => true;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 100, () =>
    {
        canvas.Pole(Shapes.Path($"M-26 -38V42"), "#E8A863", 8, Palette.Cocoa, 17);
        var flag = Shapes.Path($"M-22 -38Q8 -46 42 -18Q8 -6 -22 12Z");
        canvas.Rimmed(flag, Hue.Face, Hue.Rim, 11);
    });
}
