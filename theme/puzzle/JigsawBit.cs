using SkiaSharp;

namespace Marrowick;

/// <summary>One piece of a picture, at its place in the picture's box.</summary>
public sealed record JigsawBit(Look View, int Piece) : Look
{
    public override float Margin => 20;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var outline = Jigsaw.Piece(Piece, w, h);
        canvas.Shadow(outline, 6, 6, .4f);
        canvas.Within(outline, () => canvas.Look(View, 0, 0, w, h));
        canvas.Inner(outline, SKColors.White, 4, 2, .55f);
        canvas.Line(outline, Palette.Ink, 3, .4f);
    }
}
