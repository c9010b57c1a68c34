/*
 * Draws the glow first, then cord, dark case, lit pane and bars over it, in units of two thirds of
 * the box height.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Lantern that hangs from the middle of its upper edge.</summary>
public sealed record Lantern : Look
{
    public override float Margin => 80;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 3, h / 1.5f, () =>
    {
        canvas.Glow(0, .5f, 1.5f, "#FFD25A", .7f);
        // Half of h / 1.5 equals h / 3, so -.5 is the box's upper edge.
        canvas.Line(Shapes.Path($"M0 -.5V.1"), Palette.Cocoa, .08f);
        canvas.Fill(Shapes.Round(-.42f, 0, .84f, 1, .4f), Palette.Cocoa);
        canvas.Fill(Shapes.Round(-.34f, .08f, .68f, .84f, .32f), Fill.Down("#FFF3A8", "#FF9A2B"));
        canvas.Line(Shapes.Path($"M-.12 .14V.86M.12 .14V.86"), "#D9640E", .048f, .5f);
    });
}
