using SkiaSharp;

namespace Marrowick;

/// <summary>Colours of locks and keys. Lock and key also share a shape, for players who can't tell the colours apart.</summary>
/// <param name="Shape">Outline of the lock's body and the key's head, by its middle and half its width.</param>
public sealed record KeyHue(SKColor Light, SKColor Mid, SKColor Rim, Func<float, float, float, SKPath> Shape)
{
    public static readonly KeyHue Red = new("#FF8C7A", "#DE2F45", "#6B0F2A", (x, y, r) => Shapes.Circle(x, y, r * .9f));
    public static readonly KeyHue Yellow = new("#FFE36B", "#F59A12", "#7A3403", (x, y, r) =>
        Shapes.Round(x - r, y - r * .76f, r * 2, r * 1.52f, r * .37f));
    public static readonly KeyHue Blue = new("#7BD8FF", "#2378E0", "#0C2F7A", Heart);

    /// <summary>Gradient from light to mid, for the upper side of whatever has this colour.</summary>
    public Fill Face => Fill.Down(Light, Mid);

    public static KeyHue Of(TypeModeLockKey colour) => colour switch
    {
        TypeModeLockKey.Red => Red,
        TypeModeLockKey.Yellow => Yellow,
        _ => Blue,
    };

    KeyHue(string light, string mid, string rim, Func<float, float, float, SKPath> shape)
        : this(SKColor.Parse(light), SKColor.Parse(mid), SKColor.Parse(rim), shape) { }

    static SKPath Heart(float x, float y, float r) => Shapes.Path($"""
        M{x} {y + r * .95f}Q{x - r} {y + r * .35f} {x - r} {y - r * .3f}C{x - r} {y - r * .95f} {x - r * .3f} {y - r * .95f} {x} {y - r * .55f}
        C{x + r * .3f} {y - r * .95f} {x + r} {y - r * .95f} {x + r} {y - r * .3f}Q{x + r} {y + r * .35f} {x} {y + r * .95f}Z
        """);
}
