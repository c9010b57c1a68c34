using SkiaSharp;

namespace Marrowick;

/// <summary>Light that comes in from the edges of the screen.</summary>
sealed record UndoGlow : Backdrop
{
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.Inner(Shapes.Box(0, 0, w, h), Hue.Lagoon.Light, 90, 0, .75f);
}
