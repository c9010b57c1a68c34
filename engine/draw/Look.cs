using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>How something is drawn. It is a value: equal looks of equal size share one ready bitmap.</summary>
public abstract record Look
{
    protected Look() { }

    protected Look(Look other) { }

    /// <summary>Bitmap that was drawn last, which saves the search for it in every frame.</summary>
    internal Baked? Last { get; set; }

    /// <summary>Most room around the box that shadows and outlines need.</summary>
    public virtual float Margin => 24;

    /// <summary>
    /// Number of bitmap pixels per pixel of the window. Soft light needs only half as many each way, and is ready four times as soon.
    /// </summary>
    public virtual float Detail => 1;

    /// <summary>
    /// True if the picture is mirrored where the language is read from the right, because it points
    /// forward or back, or has its place at one side.
    /// </summary>
    public virtual bool FollowsReader => false;

    /// <summary>Draws into a box whose upper left corner is the origin, y pointing down.</summary>
    public abstract void Draw(SKCanvas canvas, float width, float height);

    public virtual bool Equals(Look? other) => other != null && EqualityContract == other.EqualityContract;

    public override int GetHashCode() => EqualityContract.GetHashCode();
}
