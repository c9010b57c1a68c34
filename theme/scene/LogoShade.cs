/*
 * Joins the enlarged outlines of the letter cards into one dark shape, so that overlapping cards
 * share a single shadow. Logo.PlaceOf supplies the places for both cards and backing, which keeps
 * them aligned.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>The dark backing of the logo's letters, for a box as large as the logo's.</summary>
public sealed record LogoShade : Look
{
    public override float Margin => 60;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h * .514f, w / 900, () =>
    {
        var backing = Shapes.Join(Enumerable.Range(0, Logo.LetterCount).Select(Outline));
        canvas.Shadow(backing, 32, 14, .5f);
        canvas.At(0, 10, 1, () => canvas.Fill(backing, Palette.Ink));
    });

    static SKPath Outline(int letter)
    {
        var (x, y, turn) = Logo.PlaceOf(letter);
        var outline = Shapes.Round(x - LogoTile.Width / 2 - 13, y - LogoTile.Height / 2 - 13, LogoTile.Width + 26, LogoTile.Height + 26, 45);
        // Turns about the card's own middle, leaving that point in place.
        outline.Transform(SKMatrix.CreateRotationDegrees(turn, x, y));
        return outline;
    }
}
