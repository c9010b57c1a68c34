/*
 * Draws a thick round stone from stacked discs: the rim below and above, the lip as its side, then
 * the face and a darker field. It draws no number itself.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Round stone on a road or ladder that carries a number.</summary>
public sealed record Milestone(Hue Hue) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        // The stone sits at the top of the box. With 100 x 100, r is 50 and lip 8, so the lower
        // rim reaches y = 111, below the box.
        float x = w / 2, r = MathF.Min(w, h) / 2, lip = r * .16f;
        canvas.Shadow(Shapes.Oval(x, r + lip, r, r * .96f), 8, 6, .4f);
        canvas.Fill(Shapes.Circle(x, r + lip, r + 3), Hue.Rim);
        canvas.Fill(Shapes.Circle(x, r, r + 3), Hue.Rim);
        canvas.Fill(Shapes.Circle(x, r + lip * .6f, r - 3), Hue.Lip);
        var face = Shapes.Circle(x, r, r - 3);
        canvas.Fill(face, Hue.Face);
        canvas.Inner(face, SKColors.White, 5, 2.5f, .75f);
        var field = Shapes.Circle(x, r, r * .72f);
        canvas.Fill(field, Hue.Lip, .45f);
        canvas.Fill(Shapes.Oval(x, r * .42f, r * .6f, r * .2f), SKColors.White, .3f);
    }
}
