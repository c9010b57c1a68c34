namespace Marrowick.Engine;

/// <summary>Shape to which a rectangle's children are clipped.</summary>
public readonly record struct Clip(Clip.Kind Shape, float Radius = 0)
{
    public static readonly Clip Box = new(Kind.Box);

    /// <summary>Shows the children only outside of a circle that fills the box.</summary>
    public static readonly Clip Hole = new(Kind.Hole);

    public static Clip Round(float radius) => new(Kind.Round, radius);

    public enum Kind { None, Box, Round, Hole }
}
