using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>How something is drawn. A value: equal looks of equal size share one ready bitmap.</summary>
public abstract record Look
{
    /// <summary>Room around the box that shadows and outlines need.</summary>
    public virtual float Margin => 24;

    /// <summary>Draws into a box whose upper left corner is the origin, y pointing down.</summary>
    public abstract void Draw(SKCanvas canvas, float width, float height);
}
