/*
 * Paints a gold ticket in a space of 200 x 130 units around the middle of the box, scaled by the
 * tighter side, with each layer laid over the one before.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Ticket for one turn of the lucky wheel.</summary>
public sealed record Ticket : Look
{
    public override float Margin => 30;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w / 200, h / 130), () =>
    {
        // Both arcs have radius 16 and span 32, which makes half circles; their sweep of 0 turns
        // them inwards as notches.
        var paper = Shapes.Path(
            $"M-82 -50H82Q94 -50 94 -38V-16A16 16 0 0 0 94 16V38Q94 50 82 50H-82Q-94 50 -94 38V16A16 16 0 0 0 -94 -16V-38Q-94 -50 -82 -50Z");
        canvas.Shadow(paper, 7, 5, .35f);
        canvas.Rimmed(paper, Hue.Gold.Face, Hue.Gold.Rim, 13);
        canvas.Within(paper, () => canvas.Fill(Shapes.Path($"M-100 -50H100V-14Q0 8 -100 -14Z"), SKColors.White, .28f));
        canvas.Inner(paper, SKColors.White, 4, 2.5f, .8f);
        canvas.Line(Shapes.Round(-76, -36, 152, 72, 10), SKColors.White, 4, .75f, dashes: [10, 9]);
        canvas.Look(new StarIcon(), -33, -34, 66, 66);
    });
}
