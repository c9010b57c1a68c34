/*
 * Draws one of a few fixed outlines, scaled by the width alone.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Splinter of broken ice, in one of three shapes.</summary>
public sealed record IceShard(int Shape) : Look
{
    /// <summary>
    /// Points lie in a square of side 1, so the line width below is a share too.
    /// </summary>
    static readonly string[] s_Shapes = ["M.1 .3L.6 .05L.95 .55L.4 .95Z", "M.2 .1L.9 .3L.5 .95Z", "M.05 .5L.5 .1L.95 .4L.8 .85L.3 .8Z"];

    public override float Margin => 4;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(0, 0, w, () =>
    {
        // Shape wraps around, 3 being 0 again, but must not be negative.
        using var shard = SKPath.ParseSvgPathData(s_Shapes[Shape % s_Shapes.Length]);
        canvas.Fill(shard, Fill.Down("#F2FDFF", "#7CCBF5"), .92f);
        canvas.Line(shard, SKColors.White, .06f);
    });
}
