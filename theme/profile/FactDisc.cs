/*
 * Stacks circles about the middle of the box, in units of a hundredth of its shorter side, and
 * sets the picture on top.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Coloured disc with the picture of something the player has achieved.</summary>
public sealed record FactDisc(Look Picture, Hue Hue) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 100, () =>
    {
        canvas.Shadow(Shapes.Circle(0, 0, 48), 4, 3, .3f);
        // Lying 2 lower than the white disc, the rim shows 1 above it and 5 below, which gives the
        // disc its thickness.
        canvas.Fill(Shapes.Circle(0, 2, 50), Hue.Rim);
        canvas.Fill(Shapes.Circle(0, 0, 47), SKColors.White);
        var field = Shapes.Circle(0, 0, 42);
        canvas.Fill(field, Hue.Face);
        canvas.Within(field, () => canvas.Rays(0, 0, 60, 12, .35f));
        canvas.Inner(field, Hue.Lip, 4, 2, .4f);
        canvas.Look(Picture, -32, -32, 64, 64);
    });
}
