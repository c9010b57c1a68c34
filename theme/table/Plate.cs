using SkiaSharp;

namespace Marrowick;

/// <summary>Faint shade in the ground on which a column of cards starts.</summary>
public sealed record Plate(SKColor Colour, bool Sunken = false) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var field = Shapes.Round(0, 0, w, h, Sunken ? 44 : 34);
        canvas.Fill(field, Colour, Sunken ? .34f : .3f);
        if (!Sunken) return;
        canvas.Inner(field, SKColors.Black, 12, 6, .3f);
        canvas.Line(Shapes.Round(0, 2, w, h, 44), SKColors.White, 3, .3f);
    }
}
