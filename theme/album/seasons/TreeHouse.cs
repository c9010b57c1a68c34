/*
 * Draws the tree house in units of 1/340 of its box height, from an origin at the middle of the
 * lower edge. The order gives the depth: the large crown lies over the trunk and behind the hut, a
 * second set of small puffs overlaps the ends of the roof, and the ladder hangs in front. Crown
 * serves for both layers of leaves, while Hut and Ladder share the height of the floor plank
 * between them.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Hut in an old maple, with light in its window and a rope ladder. Stands on the lower edge of its box.</summary>
public sealed record TreeHouse : Look
{
    /// <summary>
    /// The highest puff gives the scale in Draw: -282 - 58 = -340, the top of the box. A higher
    /// puff would stick out of it.
    /// </summary>
    static readonly (float X, float Y, float Size)[] s_Crown =
        [(-70, -236, 50), (-32, -276, 58), (32, -282, 58), (74, -240, 50), (-86, -200, 36), (90, -202, 36)];

    public override float Margin => 60;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, h / 340, () =>
    {
        canvas.Fill(Shapes.Oval(0, 0, 100, 12), "#4A1E2E", .4f, blur: 6);
        var trunk = Shapes.Path($"M-66 4Q-34 -14 -32 -90L-58 -190H54L32 -90Q34 -14 70 4Q0 14 -66 4Z");
        canvas.Rimmed(trunk, Fill.Down("#A9704A", "#7A4630"), Palette.Cocoa, 12);
        canvas.Line(Shapes.Path($"M-12 -80Q-16 -40 -26 -8M14 -86Q12 -40 24 -10"), Palette.Ink, 5, .25f);
        Crown(canvas, s_Crown, "#7A2418", 11);
        Hut(canvas);
        Crown(canvas, [(-88, -204, 26), (90, -208, 27), (-66, -248, 28), (68, -254, 28)], "#B9382E", 6);
        Ladder(canvas);
    });

    static void Crown(SKCanvas canvas, (float X, float Y, float Size)[] puffs, string rim, float thick)
    {
        var leaves = Shapes.Puffs(puffs);
        // The colours run between fixed heights instead of the bounds of the puffs, so both layers
        // have the same colour at the same height and blend.
        canvas.Rimmed(leaves, Fill.Between(-340, -160, "#FFC94A", "#F0702C", "#C93A2C"), rim, thick);
        canvas.Within(leaves, () =>
        {
            // A gleam on the upper left of a puff, in proportion to its size: for (-70, -236, 50)
            // it runs from (-100, -251) to (-70, -275).
            foreach (var (x, y, size) in puffs)
                canvas.Line(
                    Shapes.Path($"M{x - size * .6f} {y - size * .3f}Q{x - size * .4f} {y - size * .75f} {x} {y - size * .78f}"),
                    "#FFF0A0", 7, .4f);
        });
    }

    static void Hut(SKCanvas canvas)
    {
        canvas.Glow(0, -152, 100, "#FFD25A", .65f);
        var wall = Shapes.Path($"M-60 -106V-182L0 -226L60 -182V-106Z");
        canvas.Rimmed(wall, Fill.Down("#E9B072", "#B9743E"), Palette.Cocoa, 11);
        canvas.Within(wall, () =>
        {
            // The boards run from -230 to -100, longer than the wall, and are clipped to its
            // gable.
            foreach (var x in (float[])[-36, -12, 12, 36]) canvas.Line(Shapes.Path($"M{x} -230V-100"), Palette.Cocoa, 3.5f, .35f);
        });
        var window = Shapes.Round(-22, -170, 44, 42, 8);
        canvas.Rimmed(window, Fill.Down("#FFF9C9", "#FFC23C"), Palette.Cocoa, 9);
        canvas.Line(Shapes.Path($"M0 -170V-128M-22 -149H22"), Palette.Cocoa, 5);
        canvas.Line(Shapes.Path($"M-78 -174L0 -232L78 -174"), Palette.Cocoa, 27);
        canvas.Line(Shapes.Path($"M-77 -175L0 -232L77 -175"), "#3F9FB4", 16);
        canvas.Line(Shapes.Path($"M-74 -180L0 -236"), "#A6E9EC", 5);
        // The plank covers the foot of the wall at -106 and ends at -108 + 16 = -92, where the
        // ropes of the ladder begin.
        Wood.Plank(canvas, -88, -108, 176, 16, 6);
    }

    static void Ladder(SKCanvas canvas)
    {
        canvas.Line(Shapes.Path($"M40 -92Q46 -50 42 -2M70 -92Q78 -50 74 -2"), Palette.Cocoa, 6);
        for (var i = 0; i < 4; i++) canvas.Line(Shapes.Path($"M{43 + i % 2} {-78 + i * 21}H{74 + i % 2}"), Palette.Cocoa, 9);
        // The light wood is one unit higher and shorter at both ends than the dark rung below it,
        // which leaves a rim that is thicker underneath. The remainder of i shifts every second
        // rung by one, so the ladder looks handmade.
        for (var i = 0; i < 4; i++) canvas.Line(Shapes.Path($"M{44 + i % 2} {-79 + i * 21}H{73 + i % 2}"), "#F2C288", 4);
    }
}
