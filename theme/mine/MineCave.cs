/*
 * Paints the cave in layers from far to near: glowing wall, rays, roof, posts with lanterns,
 * ground, track and nuggets. The order matters, since the ground must cover the feet of the posts
 * and the track must lie on the ground. Everything on the floor is measured from Rails, so it
 * moves as one.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Coin mania's world: a cave with veins of gold, lit by lanterns. Rails cross it at <see cref="Rails"/>.</summary>
public sealed record MineCave : Backdrop
{
    public const float Rails = 590;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        canvas.Fill(Shapes.Box(0, 0, w, h), Fill.Down("#5A2A3E", "#7A3A34", "#4A2030", "#241026"));
        canvas.Fill(Shapes.Circle(w / 2, 430, 780), Fill.Out(("#FFE27A", 0, 1), ("#FFB22E", .3f, .95f), ("#E8692A", .6f, .6f), ("#B0402E", 1, 0)));
        canvas.Rays(w / 2, 430, 900, 18, .2f, "#FFF0A8");
        Rocks(canvas, w);
        foreach (var side in (int[])[-1, 1]) Prop(canvas, w / 2 + side * 452, h);
        canvas.Fill(Shapes.Path($"M-20 {Rails - 10}Q{w * .3f} {Rails - 34} {w * .5f} {Rails - 14}T{w + 20} {Rails - 12}V{h}H-20Z"),
            Fill.Between(Rails - 30, Rails + 420, "#8A4A34", "#3A1A2C"));
        // Repeats the ground's upper edge as an open curve, to light only that edge; the two must
        // change together.
        canvas.Line(Shapes.Path($"M-20 {Rails - 10}Q{w * .3f} {Rails - 34} {w * .5f} {Rails - 14}T{w + 20} {Rails - 12}"), "#FFB86A", 6, .55f);
        Track(canvas, w);
        Veins(canvas, w, h);
    }

    static void Rocks(SKCanvas canvas, float w)
    {
        // The outline runs 20 past the top and sides of the scene. Its lower edge is drawn again
        // below as an open line, so both need the same numbers.
        var roof = Shapes.Path(
            $"M-20 -20V250Q60 300 90 210T190 190Q230 120 320 130T460 70H620Q700 130 780 120T900 190Q960 200 1000 260T{w + 20} 230V-20Z");
        canvas.Shadow(roof, 16, 16, .5f);
        canvas.Fill(roof, Fill.Down("#2E1430", "#4E2438"));
        canvas.Line(Shapes.Path($"M-20 250Q60 300 90 210T190 190Q230 120 320 130T460 70H620Q700 130 780 120T900 190Q960 200 1000 260T{w + 20} 230"),
            "#A85A3E", 7, .7f);
        foreach (var (x, y, size) in ((float, float, float)[])[(60, 90, 60), (240, 60, 44), (860, 70, 54), (1010, 120, 64),
            (420, 30, 30), (690, 40, 34)])
            canvas.Line(Shapes.Path($"M{x - size} {y}L{x - size * .3f} {y + size * .4f}L{x + size * .5f} {y + size * .1f}"), "#7A3A44", 6, .6f);
    }

    /// <summary>Draws a wooden post that holds the roof, with a lantern on it.</summary>
    static void Prop(SKCanvas canvas, float x, float h)
    {
        Wood.Plank(canvas, x - 27, 176, 54, h, 8, "#C98B52", "#6A3A22");
        Wood.Plank(canvas, x - 64, 176, 128, 42, 10, "#E3A363", "#8A5230");
        canvas.Look(new Lantern(), x - 40, 258, 80, 120);
    }

    static void Track(SKCanvas canvas, float w)
    {
        // Sleepers come first so that the rail overlaps their tops: they begin at Rails + 4, and
        // the rail ends at Rails + 6.
        for (var x = 14f; x < w; x += 86) canvas.Fill(Shapes.Round(x, Rails + 4, 46, 22, 5), Fill.Down("#A9602B", "#5B3220"));
        canvas.Fill(Shapes.Box(0, Rails - 6, w, 12), Fill.Down("#E8ECF8", "#7A7398"));
        canvas.Fill(Shapes.Box(0, Rails + 6, w, 5), Palette.Ink, .5f);
    }

    static void Veins(SKCanvas canvas, float w, float h)
    {
        // A fixed seed gives the same nuggets at each draw. One call more or less to chance in the
        // loop would move the nuggets that follow.
        var chance = new Xorshift(5);
        for (var i = 0; i < 34; i++)
        {
            // The first call picks a side and the second a place in the 90 units along it, which
            // keeps the middle free.
            float x = chance.Float(0, 1) < .5f ? chance.Float(0, 90) : chance.Float(w - 90, w), y = chance.Float(Rails + 60, h),
                size = chance.Float(9, 24);
            var nugget = Shapes.Path($"""
                M{x - size} {y}L{x - size * .3f} {y - size * .8f}L{x + size * .7f} {y - size * .6f}
                L{x + size} {y + size * .3f}L{x} {y + size * .7f}Z
                """);
            canvas.Fill(nugget, Fill.Down("#FFF08A", "#E08A12"));
            canvas.Line(nugget, "#5A2410", 3, .6f);
        }
    }
}
