/*
 * Joins round puffs and a flat bar into one shape and fills it twice, first in blue 9 units lower,
 * so that a shaded underside shows beneath the white.
 */
using SkiaSharp;

namespace Marrowick;

public sealed record Cloud : Look
{
    static readonly (float X, float Y, float Radius)[] s_Puffs = [(0, 0, 60), (-62, 16, 42), (60, 14, 46), (-22, -30, 44), (30, -26, 38),
        (104, 28, 28), (-104, 30, 26)];

    /// <summary>
    /// Only the width sets the scale: 132 gives .5, however low the box is.
    /// </summary>
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h * .6f, w / 264, () =>
    {
        var puffs = Shapes.Join(Shapes.Puffs(s_Puffs), Shapes.Round(-128, 10, 260, 46, 23));
        canvas.At(0, 9, 1, () => canvas.Fill(puffs, "#BFE6F5"));
        canvas.Fill(puffs, Fill.Between(-80, 60, SKColors.White, SKColors.White, "#E3F6FF"));
    });
}
