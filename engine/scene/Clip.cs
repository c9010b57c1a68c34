namespace Marrowick.Engine;

/// <summary>What of a rectangle's children can be seen.</summary>
public readonly record struct Clip(Clip.Kind Shape, float Radius = 0)
{
    public static readonly Clip Box = new(Kind.Box);

    /// <summary>All but a circle that fills the box: a hole.</summary>
    public static readonly Clip Hole = new(Kind.Hole);

    public static Clip Round(float radius) => new(Kind.Round, radius);

    public enum Kind { None, Box, Round, Hole }
}
