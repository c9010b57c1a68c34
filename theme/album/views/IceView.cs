/*
 * Paints icebergs, a floe and an igloo under two bands of northern light. The sky is measured from
 * the top and the rest from the foot, so extra height opens between them. Paint goes from far to
 * near, and the sea must come after the bergs, because it covers their bases. Berg and Igloo draw
 * around an origin at their own foot.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Ice floes under the northern lights.</summary>
public sealed record IceView : AlbumScene
{
    protected override void Paint(SKCanvas canvas, float h)
    {
        Back(canvas, h, "#2A4FA6", "#3F86C4", "#7FD3D3", "#D6F5DC");
        // The glow is clear at the top and bottom of a band and strongest at .45, so the ribbon
        // shows no hard edge.
        foreach (var (y, colour, alpha) in ((float, string, float)[])[(20, "#8FF5C9", .6f), (48, "#B9A6FF", .42f)])
            canvas.Fill(Shapes.Path($"M-10 {y + 26}Q70 {y - 24} 160 {y + 14}T370 {y - 8}V{y + 46}Q270 {y + 84} 170 {y + 62}T-10 {y + 84}Z"),
                Fill.Down((colour, 0, 0), (colour, .45f, alpha), (colour, 1, 0)));
        foreach (var (x, y, size) in ((float, float, float)[])[(96, 18, 4), (174, 74, 3.5f), (226, 14, 5), (342, 24, 4), (24, 66, 4)])
            canvas.Fill(Shapes.Spark(x, y, size), SKColors.White);
        // The bergs reach down to h - 60 and the sea begins at h - 70, so the water cuts them off
        // in a level line.
        Berg(canvas, 44, h - 66, 130, 106);
        Berg(canvas, 352, h - 66, 90, 130);
        canvas.Fill(Shapes.Box(0, h - 70, Wide, 70), Fill.Down("#5FC4D6", "#2A83BC"));
        canvas.Line(Shapes.Path($"M8 {h - 54}H60M104 {h - 60}H150M206 {h - 56}H250M120 {h - 42}H160"), SKColors.White, 3, .55f);
        // This blue is the side of the floe. The white top, the same curve 7 higher, leaves a
        // strip of it at the foot, about 5 high at the right edge and under 1 in the middle.
        canvas.Fill(Shapes.Path($"M-20 {h - 22}Q90 {h - 48} 190 {h - 28}T{Wide + 20} {h - 34}V{h + 10}H-20Z"), "#8FC4EA");
        canvas.Fill(Shapes.Path($"M-20 {h - 29}Q90 {h - 55} 190 {h - 35}T{Wide + 20} {h - 41}V{h - 6}Q180 {h + 4} -20 {h - 4}Z"),
            Fill.Down("#FFFFFF", "#DDF0FF"));
        Igloo(canvas, 314, h - 26);
    }

    static void Berg(SKCanvas canvas, float x, float foot, float wide, float tall) => canvas.At(x, foot, 1, () =>
    {
        canvas.Fill(Shapes.Path($"""
            M{-wide * .5f} 6L{-wide * .36f} {-tall * .5f}L{-wide * .1f} {-tall}
            L{wide * .16f} {-tall * .72f}L{wide * .34f} {-tall * .42f}L{wide * .5f} 6Z
            """), Fill.Down("#F4FCFF", "#A9DDF5"));
        // The shaded side reuses four corners of the outline above, so a change to one shape must
        // be made in both.
        canvas.Fill(Shapes.Path($"""
            M{-wide * .1f} {-tall}L{wide * .16f} {-tall * .72f}L{wide * .34f} {-tall * .42f}
            L{wide * .5f} 6H{wide * .06f}L{wide * .1f} {-tall * .46f}Z
            """), "#6FB6E3", .6f);
    });

    static void Igloo(SKCanvas canvas, float x, float foot) => canvas.At(x, foot, 1, () =>
    {
        var dome = Shapes.Path($"M-48 0Q-48 -62 0 -62T48 0Z");
        canvas.Fill(Shapes.Oval(0, 0, 56, 7), "#4F8FC4", .35f, blur: 3);
        canvas.Fill(dome, Fill.Down("#FFFFFF", "#BCDFF7"));
        // The joints are staggered between courses like bricks and clipped to the dome; the lowest
        // course has none beside the door.
        canvas.Within(dome, () => canvas.Line(Shapes.Path($"M-48 -20H48M-46 -40H46M-12 -62V-40M14 -62V-40M-28 -40V-20M30 -40V-20"), "#8FC0E6", 2.4f, .8f));
        canvas.Fill(Shapes.Path($"M-24 3V-14A20 20 0 0 1 16 -14V3Z"), "#E6F5FF");
        // Both arches are centred on x = -4, with radii 20 and 13, which leaves a frame of 7 at
        // the sides.
        canvas.Fill(Shapes.Path($"M-17 3V-12A13 13 0 0 1 9 -12V3Z"), Fill.Down("#FFC85A", "#FFF0B0"));
    });
}
