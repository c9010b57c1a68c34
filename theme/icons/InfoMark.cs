using SkiaSharp;

namespace Marrowick;

/// <summary>Small sign on something that explains itself when tapped. The tap target around it is larger.</summary>
public sealed record InfoMark : Look
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 100, () =>
    {
        canvas.Shadow(Shapes.Circle(0, 0, 50), 5, 4, .35f);
        canvas.Fill(Shapes.Circle(0, 0, 50), SKColors.White);
        canvas.Fill(Shapes.Circle(0, 0, 42), Hue.Lagoon.Face);
        canvas.Look(new GlyphIcon(Glyph.Info, Hue.Lagoon), -32, -32, 64, 64);
    });
}
