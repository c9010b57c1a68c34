using SkiaSharp;

namespace Marrowick;

/// <summary>A colour in the four tones of raised things: light and mid on the face, lip below, rim around them and their letters.</summary>
public sealed record Hue(SKColor Light, SKColor Mid, SKColor Lip, SKColor Rim)
{
    public static readonly Hue Leaf = new("#B6F55A", "#5CCB2C", "#1F8B2C", "#0F4F24");
    public static readonly Hue Gold = new("#FFE36B", "#FFB21C", "#D96F06", "#7A3403");
    public static readonly Hue Coral = new("#FF9A85", "#F5504F", "#B9233F", "#6B1030");
    public static readonly Hue Lagoon = new("#7BEBF0", "#26B4D2", "#0C7299", "#0A3E63");
    public static readonly Hue Plum = new("#B98CFF", "#7E4BDA", "#4E2599", "#2B1259");
    public static readonly Hue Rose = new("#FFA9D3", "#EC4C9C", "#A61F69", "#560C3C");
    public static readonly Hue Cream = new("#FFFDF5", "#FFEBC2", "#D9A765", "#7A4A22");
    public static readonly Hue Grey = new("#E3DFEA", "#B5AFC2", "#827B93", "#4C465C");
    public static readonly Hue Silver = new("#FFFFFF", "#B9C6E8", "#7B8AB4", "#39446B");
    public static readonly Hue Bronze = new("#FFCB9C", "#E5843F", "#A9511D", "#5B2410");

    public Hue(string light, string mid, string lip, string rim)
        : this(SKColor.Parse(light), SKColor.Parse(mid), SKColor.Parse(lip), SKColor.Parse(rim)) { }

    /// <summary>Gradient from light to mid, for the upper side of anything in this colour.</summary>
    public Fill Face => Fill.Down(Light, Mid);

    /// <summary>Returns gold, silver and bronze for the first three places, and cream for all others.</summary>
    public static Hue OfRank(int rank) => rank switch { 1 => Gold, 2 => Silver, 3 => Bronze, _ => Cream };
}
