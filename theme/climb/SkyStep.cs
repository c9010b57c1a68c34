/*
 * Draws a jagged rock and then lays a sheet of snow over its upper edge. Deep splits the box: the
 * snow's surface lies above that height, the rock hangs from it down to the foot of the box. Draw
 * shades the rock inside its own outline and calls Snow last, because the snow has to hide the
 * rock's flat top.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Floating rock with snow on top: one step of the climb.</summary>
/// <param name="Deep">Depth of the snow on which teams stand, from its far edge to the near one.</param>
public sealed record SkyStep(float Deep) : Look
{
    public override float Margin => 40;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        // Rock corners are shares of r, the height left under the snow. With h 200 and Deep 80, r
        // is 120 and the left shoulder lies at 80 + .34 * 120 = 120.8.
        float t = Deep, r = h - t;
        var rock = Shapes.Path($"""
            M{w * .03f} {t}L{w * .07f} {t + r * .34f}L{w * .17f} {t + r * .44f}L{w * .24f} {t + r * .7f}
            L{w * .37f} {t + r * .76f}L{w * .48f} {h}L{w * .6f} {t + r * .78f}
            L{w * .72f} {t + r * .72f}L{w * .8f} {t + r * .46f}L{w * .92f} {t + r * .38f}L{w * .97f} {t}Z
            """);
        canvas.Shadow(rock, 20, 16, .28f);
        canvas.Rimmed(rock, Fill.Down("#A9C2F6", "#6E8CDC", "#4560B4"), "#1E3A7E", 12);
        // The facets start at height 0, far above the rock, and rely on this clip to end at its
        // outline.
        canvas.Within(rock, () =>
        {
            canvas.Fill(Shapes.Path($"M{w * .24f} 0L{w * .3f} {t + r * .38f}L{w * .24f} {t + r * .72f}L0 {h * .8f}V0Z"), SKColors.White, .2f);
            canvas.Fill(Shapes.Path($"M{w * .62f} 0L{w * .56f} {t + r * .34f}L{w * .62f} {t + r * .8f}L{w * .48f} {h}L{w} {h}V0Z"), "#1E3A7E", .2f);
            canvas.Fill(Shapes.Path($"M{w * .82f} 0L{w * .78f} {t + r * .7f}L{w} {t + r * .7f}V0Z"), "#1E3A7E", .16f);
            canvas.Line(Shapes.Path($"""
                M{w * .3f} {t + r * .38f}L{w * .37f} {t + r * .76f}
                M{w * .56f} {t + r * .34f}L{w * .48f} {t + r * .6f}
                """), "#2F4A9A", 4, .35f);
        });
        Snow(canvas, w);
    }

    /// <summary>Draws the snow, which hangs over the rock in soft drops of different length.</summary>
    void Snow(SKCanvas canvas, float w)
    {
        // About one drop for each 62 of width, rounded down: 400 gives 6. The minimum of 4 also
        // keeps the division below from meeting zero on a narrow step.
        var drops = Math.Max(4, (int)(w / 62));
        float width = w / drops, foot = Deep + 4;
        using var edge = new SKPathBuilder();
        edge.MoveTo(0, foot - 14);
        edge.CubicTo(0, Deep * .15f, w * .1f, 0, w * .26f, 0);
        edge.LineTo(w * .74f, 0);
        edge.CubicTo(w * .9f, 0, w, Deep * .15f, w, foot - 14);
        // Runs from right to left, because the outline has just come down the right side; the
        // other direction would make it cross itself.
        for (var i = drops - 1; i >= 0; i--)
        {
            // The remainder varies the drops without chance, so each redraw looks the same: 0, 7,
            // 14, 21, 4, 11 for the first six.
            float x = i * width, low = foot + 16 + i * 31 % 24;
            edge.LineTo(x + width, foot);
            edge.CubicTo(x + width, low + 10, x, low + 10, x, foot);
        }
        edge.Close();
        var snow = edge.Detach();
        // A curve reaches three quarters of the way to its control points, at most .75 * 49, about
        // 37 below foot, so the gradient's 40 covers the longest drop.
        canvas.Rimmed(snow, Fill.Between(0, foot + 40, "#FFFFFF", "#DFF4FF", "#9FD4F5"), "#1E3A7E", 12);
        canvas.Fill(Shapes.Oval(w / 2, Deep * .5f, w * .45f, Deep * .4f), SKColors.White, .9f);
        canvas.Inner(snow, "#6DB8EA", 6, -4, .45f);
    }
}
