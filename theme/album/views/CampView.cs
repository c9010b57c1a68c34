/*
 * Paints a lake at dusk for an album, with a fire on the near bank. Paint gets a canvas 360 wide,
 * and h is the height in the same units. Sky and lantern are measured from the top and the land
 * from the foot, so a taller window only opens more sky between them: the lake begins at 150 when
 * h is 232 and at 254 when h is 336. Layers go from far to near, with Lantern and Fire drawing
 * around origins of their own.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>A camp fire at a lake between firs.</summary>
public sealed record CampView : AlbumScene
{
    protected override void Paint(SKCanvas canvas, float h)
    {
        Back(canvas, h, "#27307E", "#4B50B4", "#8A6AD0", "#E59AC4");
        foreach (var (x, y, size) in ((float, float, float)[])[(30, 78, 5), (104, 40, 6), (136, 16, 4), (196, 22, 5), (240, 44, 4),
            (276, 18, 6), (330, 44, 7), (344, 96, 4), (84, 84, 3.5f)])
            canvas.Fill(Shapes.Spark(x, y, size), "#FFF6C9");
        canvas.Fill(Shapes.Path($"M0 {h - 92}Q80 {h - 126} 170 {h - 94}T{Wide} {h - 108}V{h}H0Z"), Fill.Down("#7A6ACC", "#5A4FB0"));
        canvas.Fill(Shapes.Box(0, h - 82, Wide, 82), Fill.Down("#C78FD6", "#5C74C8", "#3F5CB0"));
        canvas.Line(Shapes.Path($"M120 {h - 70}H176M196 {h - 62}H252M150 {h - 54}H214"), "#FFE3F0", 3, .6f);
        // The tall firs stand at the sides and the shorter ones further in, which keeps the middle
        // low behind the sticker.
        foreach (var (x, tall, foot) in ((float, float, float)[])[(12, 150, 44), (62, 106, 50), (300, 104, 50), (350, 156, 40)])
            canvas.Stand(new Pine("#5C7ACB", "#2C3A86"), x, h - foot, tall * .68f, tall);
        canvas.Fill(Shapes.Path($"M0 {h - 48}Q90 {h - 56} 170 {h - 26}T{Wide} {h - 46}V{h}H0Z"), Fill.Down("#5A7FC0", "#2F4A8C"));
        Lantern(canvas, 44, 52);
        Fire(canvas, 312, h - 18);
        canvas.Fill(Shapes.Round(12, h - 40, 56, 22, 10), Fill.Down("#A9704A", "#7A4A34"));
        canvas.Fill(Shapes.Oval(66, h - 29, 8, 11), "#E9BC8A");
        canvas.Line(Shapes.Oval(66, h - 29, 4, 6), "#A9704A", 2);
    }

    /// <summary>Draws a lantern on a twig that reaches in from the left.</summary>
    static void Lantern(SKCanvas canvas, float x, float y) => canvas.At(x, y, 1, () =>
    {
        // The twig starts at -x - 6 from the lantern, which is 6 outside the left edge wherever
        // the lantern hangs.
        canvas.Line(Shapes.Path($"M{-x - 6} -30Q{-x * .4f} -16 34 -24"), "#3F3468", 7);
        canvas.Glow(0, 18, 62, "#FFD25A", .75f);
        // The thread begins inside the thickness of the twig, so no gap shows between them.
        canvas.Line(Shapes.Path($"M0 -20V0"), "#3F3468", 3);
        canvas.Fill(Shapes.Round(-13, 0, 26, 36, 8), "#3F3468");
        canvas.Fill(Shapes.Round(-9, 5, 18, 26, 6), Fill.Down("#FFF9D0", "#FFB84A"));
    });

    static void Fire(SKCanvas canvas, float x, float foot) => canvas.At(x, foot, 1, () =>
    {
        canvas.Glow(0, -16, 92, "#FFB45E", .75f);
        canvas.Line(Shapes.Path($"M-22 2L22 -8M-22 -8L22 2"), "#6A3F2C", 8);
        // The flames come after the crossed logs and hide the place where they meet; the pale core
        // goes on top.
        canvas.Fill(Shapes.Path($"M0 -54Q8 -34 18 -28Q22 -6 0 -4Q-22 -6 -17 -26Q-10 -30 0 -54Z"), Fill.Down("#FFB23C", "#F5602E"));
        canvas.Fill(Shapes.Path($"M1 -32Q12 -18 8 -8Q0 -3 -8 -8Q-10 -18 1 -32Z"), "#FFF0A0");
    });
}
