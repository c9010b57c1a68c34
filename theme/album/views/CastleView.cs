/*
 * Paints a castle on a hill at the left, with trees at the right, for an album scene 360 wide.
 * Stars keep their distance from the top, while clouds, land and castle are measured from the
 * foot. Towers builds the castle from three calls to Tower and a wall, and the order of these
 * calls decides what stands in front. The meadow is painted after the castle and the path after
 * the meadow, so the path runs from the gate down over both hills.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>A fairy-tale castle on its hill.</summary>
public sealed record CastleView : AlbumScene
{
    protected override void Paint(SKCanvas canvas, float h)
    {
        Back(canvas, h, "#9FA8FA", "#D3B4F7", "#FFD0E2", "#FFE9D0");
        canvas.Glow(70, h - 110, 130, "#FFFBE6", .7f);
        foreach (var (x, y, size) in ((float, float, float)[])[(132, 22, 7), (206, 40, 5), (300, 30, 8), (330, 82, 5), (20, 30, 6), (262, 70, 4)])
            canvas.Fill(Shapes.Spark(x, y, size), SKColors.White);
        // Here x and y are the middle of a cloud that is half as tall as it is wide.
        foreach (var (x, y, wide) in ((float, float, float)[])[(318, h - 112, 96), (192, h - 92, 110), (6, h - 88, 90)])
            canvas.Look(new PinkCloud(), x - wide / 2, y - wide / 4, wide, wide / 2);
        canvas.Fill(Shapes.Path($"M-10 {h}Q10 {h - 76} 74 {h - 76}T190 {h}Z"), Fill.Down("#B9E88A", "#6FC078"));
        Towers(canvas, 72, h - 62);
        canvas.Fill(Shapes.Path($"M0 {h - 26}Q90 {h - 44} 190 {h - 30}T{Wide} {h - 58}V{h}H0Z"), Fill.Down("#A3DE86", "#58B070"));
        canvas.Line(Shapes.Path($"M84 {h - 56}Q116 {h - 36} 86 {h - 24}T120 {h + 6}"), "#FFF0C9", 11);
        foreach (var (x, y, size) in ((float, float, float)[])[(342, 44, 28), (310, 34, 20)])
        {
            canvas.Fill(Shapes.Box(x - 3, h - y, 6, 20), "#A9704A");
            // The crown sits .6 of its radius above the top of the trunk and so overlaps it by .4:
            // 11.2 for a radius of 28.
            canvas.Fill(Shapes.Circle(x, h - y - size * .6f, size), Fill.Down("#FFB3D2", "#EC7FB0"));
        }
    }

    /// <summary>
    /// The tip of the middle flagpole is at -30 - 74 - 48 - 16 = -168. With the foot at h - 62 that
    /// leaves 2 units above it on a cover 232 tall, so there is no room for a higher tower.
    /// </summary>
    static void Towers(SKCanvas canvas, float x, float foot) => canvas.At(x, foot, 1, () =>
    {
        Tower(canvas, -34, 4, 26, 62, "#8F7BF2");
        Tower(canvas, 36, 4, 26, 70, "#8F7BF2");
        // The wall covers the inner edges of the side towers; the middle tower comes later and
        // rises in front of the battlements.
        canvas.Fill(Shapes.Box(-30, -44, 62, 52), Fill.Down("#FFF6F0", "#EFD3E6"));
        for (var i = 0; i < 4; i++) canvas.Fill(Shapes.Box(-30 + i * 17, -52, 10, 10), "#FFF6F0");
        Tower(canvas, 0, -30, 32, 74, "#F2719E");
        canvas.Fill(Shapes.Path($"M-11 8V-12A11 11 0 0 1 11 -12V8Z"), Fill.Down("#9A6238", "#7A4528"));
    });

    /// <summary>
    /// Widths follow from wide, and the roof is 1.5 times as high as the tower is wide. Window and
    /// flag have fixed sizes, and the window's sill lies 28 below the top, so a tower must be
    /// taller than that.
    /// </summary>
    static void Tower(SKCanvas canvas, float x, float foot, float wide, float tall, string roof) => canvas.At(x, foot, 1, () =>
    {
        canvas.Fill(Shapes.Box(-wide / 2, -tall, wide, tall), Fill.Down("#FFFFFF", "#F0D6E9"));
        canvas.Fill(Shapes.Box(wide * .14f, -tall, wide * .36f, tall), "#B98CCB", .22f);
        canvas.Fill(Shapes.Path($"M{-wide * .72f} {-tall + 2}L0 {-tall - wide * 1.5f}L{wide * .72f} {-tall + 2}Z"), Fill.Down(roof, roof));
        // Shades the right half of the roof, as the strip above does for the wall, so the light
        // comes from the left.
        canvas.Fill(Shapes.Path($"M0 {-tall - wide * 1.5f}L{wide * .72f} {-tall + 2}H{wide * .1f}Z"), Palette.Ink, .12f);
        canvas.Fill(Shapes.Path($"M0 {-tall - wide * 1.5f - 16}L14 {-tall - wide * 1.5f - 10}L0 {-tall - wide * 1.5f - 4}Z"), "#FFC42E");
        canvas.Line(Shapes.Path($"M0 {-tall - wide * 1.5f}V{-tall - wide * 1.5f - 16}"), "#7A4528", 2.4f);
        canvas.Fill(Shapes.Path($"M-4 {-tall + 28}V{-tall + 16}A4 4 0 0 1 4 {-tall + 16}V{-tall + 28}Z"), "#6A5CC0");
    });
}
