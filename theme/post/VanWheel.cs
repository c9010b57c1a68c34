/*
 * Draws the wheel about its own middle in units of a hundredth of its width, so it can be turned
 * in place; the height only sets where the middle lies.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Wheel of the <see cref="PostVan"/>.</summary>
public sealed record VanWheel : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, w / 100, () =>
    {
        canvas.Fill(Shapes.Circle(0, 0, 50), Palette.Cocoa);
        canvas.Fill(Shapes.Circle(0, 0, 40), "#4A4668");
        canvas.Fill(Shapes.Circle(0, 0, 23), Fill.Down("#FFFFFF", "#C9D0EA"));
        // Five holes, 72 degrees apart, make the turning visible.
        for (var hole = 0; hole < 5; hole++) canvas.Turned(hole * 72, 0, 0, () => canvas.Fill(Shapes.Circle(0, -14, 4), "#7A6E92"));
        canvas.Fill(Shapes.Circle(0, 0, 6), "#7A6E92");
    });
}
