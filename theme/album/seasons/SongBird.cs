/*
 * Draws the bird in units of a hundredth of its box width, from an origin at the middle of the
 * lower edge, so the height of the box never changes its size.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Small bird that sits and sings, looking to the right. Its feet are on the lower edge of its box.</summary>
public sealed record SongBird(string Light, string Dark) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / 100, () =>
    {
        // The legs come first, so that the body, which reaches down to about -13, hides their
        // upper ends at -16.
        canvas.Line(Shapes.Path($"M-4 -16V-2M10 -16V-2"), "#D9772E", 5);
        var body = Shapes.Path($"M-52 -52Q-34 -44 -24 -54Q-12 -78 14 -78Q40 -78 40 -50Q40 -14 4 -13Q-26 -13 -36 -36Z");
        canvas.Rimmed(body, Fill.Down(Light, Dark), Palette.Cocoa, 8);
        // The belly reaches x = 44, past the breast at 40, so it is clipped to the body.
        canvas.Within(body, () => canvas.Fill(Shapes.Oval(22, -28, 22, 22), "#FFF6E2"));
        var wing = Shapes.Path($"M-30 -42Q-10 -58 10 -44Q2 -24 -18 -26Z");
        canvas.Fill(wing, Dark);
        canvas.Line(Shapes.Path($"M-22 -38Q-10 -46 4 -42"), SKColors.White, 3, .5f);
        var beak = Shapes.Path($"M38 -66L58 -64L38 -50Z");
        canvas.Rimmed(beak, "#FFB21C", Palette.Cocoa, 6);
        canvas.Fill(Shapes.Circle(23, -60, 5), "#2B1648");
        canvas.Fill(Shapes.Circle(24.6f, -62, 1.8f), SKColors.White);
    });
}
