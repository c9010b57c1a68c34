/*
 * Paints a burning bowl in hundredths of the width, with the origin at the middle of the ground
 * line. Draw works from back to front: glow, pillar with two bands from Ring, flame, then bowl and
 * lip. Strength changes only the glow and the flame.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Golden bowl on a pillar, with a fire of this strength (0 to 1) in it. Its box stands on the ground.</summary>
public sealed record FireBowl(float Strength) : Look
{
    public override float Margin => 340;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / 100, () =>
    {
        // Strength 0 gives a size of 44, 1 gives 110. As the scale is w / 100, a line of 900 / w
        // stays 9 wide on the canvas for widths from 150 to about 321.
        float size = 44 + 66 * Strength, line = Math.Clamp(900 / w, 2.8f, 6);
        canvas.Fill(Shapes.Oval(0, 0, 46, 9), "#7A2A10", .4f, blur: 4);
        canvas.Fill(Shapes.Circle(0, -72 - size * .4f, size), Fill.Out(("#FFF3A8", 0, .8f), ("#FFD27A", .4f, .4f), ("#FFC46A", 1, 0)));
        var pillar = Shapes.Path($"M-15 -54H15L20 -8H-20Z");
        canvas.Rimmed(pillar, Fill.Down("#FFEBC2", "#E0A868"), Palette.Cocoa, line);
        canvas.Line(Shapes.Path($"M-6 -44L-8 -13M0 -44V-13M6 -44L8 -13"), "#B9763A", 2.6f, .6f);
        Ring(canvas, -30, -12, 60, 13, line);
        Ring(canvas, -23, -52, 46, 9, line);
        // The lower edge of the flame lies between -60 and -51, so the bowl must be painted after
        // it to hide it.
        canvas.Look(new FlameIcon(line / size * 1.7f), -size / 2, -66 - size * .86f, size, size);
        var bowl = Shapes.Path($"M-40 -76H40Q38 -50 16 -48H-16Q-38 -50 -40 -76Z");
        var lip = Shapes.Round(-45, -82, 90, 13, 6);
        canvas.Fat(Shapes.Join(bowl), Hue.Gold.Rim, line);
        canvas.Fill(bowl, Fill.Down("#FFC93A", "#D9780A"));
        canvas.Line(Shapes.Path($"M-30 -66Q-26 -56 -16 -54"), SKColors.White, 3, .5f);
        canvas.Rimmed(lip, Fill.Down("#FFF08A", "#FFB21C"), Hue.Gold.Rim, line);
        canvas.Line(Shapes.Path($"M-38 -79H10"), SKColors.White, 3, .8f);
    });

    static void Ring(SKCanvas canvas, float x, float y, float w, float h, float line)
    {
        var ring = Shapes.Round(x, y, w, h, 5);
        canvas.Rimmed(ring, Fill.Down("#FFF6DC", "#E9B878"), Palette.Cocoa, line);
    }
}
