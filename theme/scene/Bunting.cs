/*
 * Spaces the flags evenly along a sagging curve and draws the string last, over their upper edges.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>String of coloured flags between the upper corners of its box.</summary>
public sealed record Bunting : Look
{
    const int c_Flags = 9;
    const float c_Sag = .6f;

    static readonly string[] s_Colours = ["#FF6F61", "#FFC42E", "#35C9D6", "#8FE04A", "#B88BFF"];

    public override float Margin => 30;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var deep = h * c_Sag;
        for (var i = 0; i < c_Flags; i++)
        {
            // A flag fills the middle .76 of its ninth; the first runs from .013 to .098 of the
            // width.
            var (a, b) = ((i + .12f) / c_Flags, (i + .88f) / c_Flags);
            var flag = Shapes.Path($"M{w * a} {Hang(a, deep)}L{w * b} {Hang(b, deep)}L{w * (a + b) / 2} {Hang((a + b) / 2, deep) + h * (1 - c_Sag)}Z");
            canvas.Shadow(flag, 5, 4, .25f);
            canvas.Rimmed(flag, s_Colours[i % s_Colours.Length], Palette.Cocoa, 7);
            canvas.Inner(flag, SKColors.White, 3, 2, .55f);
        }
        // With its control point at twice the depth, this curve equals Hang: both reach deep at
        // the middle.
        canvas.Line(Shapes.Path($"M0 0Q{w / 2} {deep * 2} {w} 0"), Palette.Cocoa, 6);
    }

    /// <summary>
    /// The factor 4 makes the result deep at .5 and zero at both ends.
    /// </summary>
    static float Hang(float at, float deep) => 4 * deep * at * (1 - at);
}
