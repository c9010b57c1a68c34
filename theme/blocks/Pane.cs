using SkiaSharp;

namespace Marrowick;

/// <summary>The glass over a picture: two streaks of light, and the shade of its frame.</summary>
public sealed record Pane(float Radius) : Look
{
    public override void Draw(SKCanvas canvas, float w, float h)
    {
        var glass = Shapes.Round(0, 0, w, h, Radius);
        canvas.Within(glass, () => canvas.Fill(Shapes.Path($"""
            M{w * .05f} {h}L{w * .36f} 0H{w * .5f}L{w * .19f} {h}Z
            M{w * .25f} {h}L{w * .56f} 0H{w * .6f}L{w * .29f} {h}Z
            """), SKColors.White, .1f));
        canvas.Inner(glass, Palette.Ink, 9, 5, .4f);
    }
}
