using SkiaSharp;

namespace Marrowick;

/// <summary>Colours of the locks and the keys that open them.</summary>
public sealed record KeyHue(SKColor Light, SKColor Mid, SKColor Rim)
{
    public static readonly KeyHue Red = new("#FF8C7A", "#DE2F45", "#6B0F2A");
    public static readonly KeyHue Yellow = new("#FFE36B", "#F59A12", "#7A3403");
    public static readonly KeyHue Blue = new("#7BD8FF", "#2378E0", "#0C2F7A");

    /// <summary>From light to mid: the upper side of whatever has this colour.</summary>
    public Fill Face => Fill.Down(Light, Mid);

    public static KeyHue Of(TypeModeLockKey colour) => colour switch
    {
        TypeModeLockKey.Red => Red,
        TypeModeLockKey.Yellow => Yellow,
        _ => Blue,
    };

    KeyHue(string light, string mid, string rim) : this(SKColor.Parse(light), SKColor.Parse(mid), SKColor.Parse(rim)) { }
}
