using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>One of the colourful pictures, by name.</summary>
public sealed record Picture(string Name, bool Shadow = true) : Look
{
    public override void Draw(SKCanvas canvas, float width, float height) =>
        canvas.Picture(Name, width / 2, height / 2, MathF.Min(width, height), Shadow);
}
