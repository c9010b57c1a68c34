/*
 * Builds the ice from back to front: shadow, icicles, translucent block, streaks of light, cracks,
 * outlines and at last the disc for the count. Draw sizes the block, icicles and cracks from the
 * box it gets, while strokes and corners keep fixed widths. The crack table is cumulative, so a
 * higher count keeps the earlier cracks and adds the next ones. Crack turns one stroke of that
 * table into an open path.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Ice over a dock. The count stands on the blue disc, 55 % down. Cracks spread as layers are lost.</summary>
public sealed record IceBlock(int Cracks = 2) : Look
{
    /// <summary>Strokes of each crack, by their corners as shares of width and height.</summary>
    static readonly (float X, float Y)[][][] s_Cracks =
    [
        [[(.1f, 0), (.3f, .2f), (.22f, .36f), (.44f, .5f)], [(.3f, .2f), (.52f, .14f)]],
        [[(1, .62f), (.78f, .7f), (.7f, .9f)], [(.78f, .7f), (.62f, .62f)]],
        [[(.86f, 0), (.76f, .16f), (.9f, .3f), (.8f, .42f)], [(.76f, .16f), (.62f, .24f)]],
        [[(0, .74f), (.16f, .78f), (.3f, .7f)], [(.16f, .78f), (.24f, .92f), (.38f, .98f)]],
        [[(0, .42f), (.14f, .48f), (.2f, .6f)], [(.44f, .5f), (.6f, .4f), (.8f, .42f)]],
        [[(.44f, .98f), (.5f, .84f), (.62f, .8f), (.7f, .9f)], [(.5f, .84f), (.38f, .76f), (.3f, .7f)]],
        [[(1, .3f), (.9f, .3f)], [(.6f, .4f), (.66f, .52f), (.62f, .62f)], [(.52f, .14f), (.56f, 0)]],
    ];

    /// <summary>
    /// Follows the table, so a crack added there raises the limit by itself.
    /// </summary>
    public static int MostCracks => s_Cracks.Length;

    /// <summary>
    /// At is the tip's place as a share of the width, Length its drop as a share of the height. At
    /// a height of 258 the longest ends 6 + 51.6 = 57.6 below the box, within the margin of 70.
    /// </summary>
    static readonly (float At, float Length)[] s_Icicles = [(.14f, .12f), (.3f, .2f), (.5f, .1f), (.7f, .17f), (.86f, .11f)];

    public override float Margin => 70;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var block = Shapes.Loaf(-2, -4, w + 4, h + 10, 30, 3);
        canvas.Shadow(block, 9, 7, .4f);
        var icicles = Shapes.Join(s_Icicles.Select(icicle =>
            Shapes.Path($"M{w * icicle.At - 13} {h + 6}L{w * icicle.At} {h + 6 + h * icicle.Length}L{w * icicle.At + 13} {h + 6}Z")));
        canvas.Fill(icicles, Fill.Down("#D8F6FF", "#7CCBF5"));
        canvas.Line(icicles, SKColors.White, 3);
        canvas.Fill(block, Fill.Down(("#F2FDFF", 0, .93f), ("#A9E4FF", .45f, .82f), ("#5DB6F2", 1, .9f)));
        canvas.Inner(block, SKColors.White, 12, 0, .95f);
        canvas.Within(block, () =>
        {
            canvas.Fill(Shapes.Path($"M-20 {h * .55f}L{w * .7f} -20H{w * .95f}L-20 {h * .82f}Z"), SKColors.White, .4f);
            canvas.Fill(Shapes.Path($"M{w * .4f} {h * 1.1f}L{w * 1.1f} {h * .45f}V{h * .56f}L{w * .54f} {h * 1.1f}Z"), SKColors.White, .35f);
        });
        if (Cracks > 0)
        {
            // Order in the table matters, since later strokes start where earlier ones end: the
            // fifth crack goes on from (.44, .5), the end of the first. Take accepts a count above
            // the table's length and then gives all cracks.
            var cracks = Shapes.Join(s_Cracks.Take(Cracks).SelectMany(crack => crack).Select(stroke => Crack(stroke, w, h)));
            canvas.Line(cracks, "#3F8FD0", 3.5f, .55f);
            // The same path again in white, shifted by 2 and 3, gives each crack a bright lower
            // lip.
            canvas.At(2, 3, 1, () => canvas.Line(cracks, SKColors.White, 3, .8f));
        }
        canvas.Line(block, SKColors.White, 5);
        canvas.Line(Shapes.Loaf(-5, -7, w + 10, h + 16, 33, 3), "#2C74BE", 3, .7f);
        canvas.Fill(Shapes.Circle(w / 2, h * .55f, w * .24f), "#1B5EA8");
        canvas.Fill(Shapes.Circle(w / 2, h * .55f, w * .205f), Fill.Down("#5CC4FF", "#1F7FD6"));
        // The white ring covers the seam between the two discs, as .222 is about midway between
        // .205 and .24.
        canvas.Line(Shapes.Circle(w / 2, h * .55f, w * .222f), SKColors.White, 5);
    }

    /// <summary>
    /// Needs at least one corner, for it reads the first without a check.
    /// </summary>
    static SKPath Crack((float X, float Y)[] corners, float w, float h)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(corners[0].X * w, corners[0].Y * h);
        foreach (var (x, y) in corners.Skip(1)) builder.LineTo(x * w, y * h);
        return builder.Detach();
    }
}
