/*
 * Draws a gold seal with a scalloped edge and a green field, and leaves the check mark to
 * GlyphIcon. The layers lie from the shadow up, so their order matters.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Seal that is stamped on whatever is finished, claimed or chosen.</summary>
public sealed record DoneSeal : Look
{
    public override float Margin => 30;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 200, () =>
    {
        // The radius swings between 84 and 96. The cosine repeats after 8 of the 120 steps, which
        // gives 15 scallops.
        var seal = Shapes.Around(120, i => 90 + 6 * MathF.Cos(i * MathF.Tau / 8));
        var field = Shapes.Circle(0, 1, 72);
        canvas.Shadow(seal, 10, 8, .45f);
        canvas.At(0, 7, 1, () => canvas.Fat(seal, Hue.Leaf.Rim, 8));
        canvas.Rimmed(seal, Fill.Down("#FFF08A", "#FFB21C"), Hue.Leaf.Rim, 8);
        canvas.Fill(Shapes.Circle(0, 0, 77), Hue.Leaf.Rim);
        canvas.Fill(field, Hue.Leaf.Face);
        canvas.Inner(field, SKColors.White, 5, 3, .7f);
        canvas.Look(new GlyphIcon(Glyph.Check, Hue.Leaf), -62, -62, 124, 124);
    });
}
