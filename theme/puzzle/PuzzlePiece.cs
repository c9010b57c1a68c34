/*
 * Draws a single tilted jigsaw piece as a symbol, scaled from a 200-unit square around the middle
 * of its box.
 */
using SkiaSharp;

namespace Marrowick;

public sealed record PuzzlePiece : Look
{
    public override float Margin => 30;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 200, () => canvas.Turned(-12, 0, 0, () =>
    {
        // Knobs on top and right are joined on and a socket is cut from the left, giving one path
        // that shadow and rim can follow.
        var piece = Shapes.Join(Shapes.Round(-64, -44, 118, 118, 14)).Op(Shapes.Circle(-4, -56, 25),
            SKPathOp.Union).Op(Shapes.Circle(64, 14, 25), SKPathOp.Union)
            .Op(Shapes.Circle(-58, 16, 22), SKPathOp.Difference);
        canvas.Shadow(piece, 8, 6, .35f);
        canvas.Rimmed(piece, Hue.Lagoon.Face, Hue.Lagoon.Rim, 14);
        canvas.Inner(piece, Hue.Lagoon.Lip, 8, -6, .6f);
        canvas.Inner(piece, SKColors.White, 6, 4, .8f);
    }));
}
