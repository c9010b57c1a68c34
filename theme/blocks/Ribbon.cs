/*
 * Paints a title band whose edges curve upwards in the middle, with a tail from Tail and a dark
 * fold at each end. Shadow and rim are made from tails and band joined, so no rim crosses where
 * they meet. The band is filled after tails and folds and hides their inner ends.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Arched band for a title. Its box is the band; swallow tails reach out on both sides, by 62 % of the height.</summary>
public sealed record Ribbon(Hue Hue) : Look
{
    public override float Margin => 120;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        float middle = w / 2, arch = h * .16f;
        // A quadratic curve gets only halfway to its control point: with h = 100 the upper edge
        // rises from 4 at the ends to -6 in the middle.
        var band = Shapes.Path($"M0 4Q{middle} {-arch} {w} 4L{w} {h}Q{middle} {h - arch} 0 {h}Z");
        var tails = Shapes.Join(Tail(w, h, -1), Tail(w, h, 1));
        var folds = Shapes.Path($"M{h * .16f} {h}L{h * .16f} {h * 1.2f}L1 {h - 2}ZM{w - h * .16f} {h}L{w - h * .16f} {h * 1.2f}L{w - 1} {h - 2}Z");
        var all = Shapes.Join(tails, band);
        canvas.Shadow(all, 12, 8, .35f);
        canvas.Fat(all, Hue.Rim, 12);
        canvas.Fill(tails, Fill.Down(Hue.Lip, Hue.Mid));
        canvas.Fill(folds, Hue.Rim);
        canvas.Fill(band, Hue.Face);
        canvas.Line(band, Hue.Mid, 4);
        canvas.Within(band, () =>
        {
            canvas.Line(Shapes.Path($"M0 12Q{middle} {8 - arch} {w} 12"), SKColors.White, 5, .7f);
            canvas.Line(Shapes.Path($"M0 {h - 9}Q{middle} {h - arch - 9} {w} {h - 9}"), Hue.Lip, 5, .55f);
        });
    }

    /// <summary>
    /// Side is -1 for left, 1 for right. With h = 100 the left tail runs from x = 16 to -62, and
    /// its notch cuts back to about -36.
    /// </summary>
    static SKPath Tail(float w, float h, int side)
    {
        float t = h * .62f, near = side < 0 ? h * .16f : w - h * .16f, far = side < 0 ? -t : w + t;
        return Shapes.Path($"M{near} {h * .26f}L{far} {h * .2f}L{far - side * t * .42f} {h * .72f}L{far} {h * 1.24f}L{near} {h * 1.2f}Z");
    }
}
