using SkiaSharp;

namespace Marrowick.Engine;

/// <summary>How something is drawn. A value: equal looks of equal size share one ready bitmap.</summary>
public abstract record Look
{
    protected Look() { }

    protected Look(Look other) { }

    /// <summary>The bitmap that was drawn last: spares the search for it in every frame.</summary>
    internal Baked? Last { get; set; }

    /// <summary>Room around the box that shadows and outlines need at most.</summary>
    public virtual float Margin => 24;

    /// <summary>Pixels for each of the window's: soft light needs only half as many each way, and is there four times as soon.</summary>
    public virtual float Detail => 1;

    /// <summary>Says 'on' or 'back', or has a place at one side: shown the other way round to readers who come from the right.</summary>
    public virtual bool FollowsReader => false;

    /// <summary>Draws into a box whose upper left corner is the origin, y pointing down.</summary>
    public abstract void Draw(SKCanvas canvas, float width, float height);

    public virtual bool Equals(Look? other) => other != null && EqualityContract == other.EqualityContract;

    public override int GetHashCode() => EqualityContract.GetHashCode();
}
