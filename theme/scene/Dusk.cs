using SkiaSharp;

namespace Marrowick;

/// <summary>Shade at the foot of a bright picture, so that text can be read on it.</summary>
public sealed record Dusk : Backdrop
{
    public override void Draw(SKCanvas canvas, float w, float h) =>
        canvas.Fill(Shapes.Box(0, 0, w, h), Fill.Down(("#123D2A", 0, 0), ("#0D2F3A", 1, .75f)));
}
