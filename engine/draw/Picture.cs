using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>One of the colourful pictures, by name.</summary>
public sealed record Picture(string Name, bool Shadow = true) : Look
{
    /// <summary>Width and height compared with the picture's place. Its foot stays where it was.</summary>
    public Vector2 Scale { get; init; } = Vector2.One;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        canvas.Save();
        canvas.Scale(Scale.X, Scale.Y, width / 2, height);
        canvas.Picture(Name, width / 2, height / 2, MathF.Min(width, height), Shadow);
        canvas.Restore();
    }
}
