using SkiaSharp;

namespace Marrowick;

/// <summary>Colours of a title card. Topics take them in turn, and no level has more topics than there are colours.</summary>
public sealed record TopicHue(SKColor Light, SKColor Mid, SKColor Band)
{
    public static readonly TopicHue Coral = new("#FF9678", "#E9484D", "#7C1735");
    public static readonly TopicHue Gold = new("#FFD54A", "#F59A12", "#7A3403");
    public static readonly TopicHue Leaf = new("#8FE04A", "#3FA92C", "#175E25");
    public static readonly TopicHue Lagoon = new("#5FDDEA", "#1A9CC4", "#0A4A70");
    public static readonly TopicHue Plum = new("#B88BFF", "#7644D2", "#2F1466");
    public static readonly TopicHue Rose = new("#FF9CCB", "#E3509A", "#6E1449");
    public static readonly TopicHue Cocoa = new("#DDA882", "#9C5C36", "#4A2410");
    public static readonly TopicHue Mint = new("#A5F5D3", "#2FB893", "#0B5146");
    public static readonly TopicHue Night = new("#7F9BF0", "#2F49B0", "#121C5C");
    public static readonly TopicHue Olive = new("#E3E56A", "#98A01C", "#4A4D08");
    public static readonly TopicHue Stone = new("#D5DCE8", "#7F8AA3", "#363F56");
    public static readonly TopicHue Wine = new("#D0709C", "#8B1E55", "#420829");
    public static readonly TopicHue Coal = new("#8A8599", "#403B52", "#181423");

    public static readonly IReadOnlyList<TopicHue> All =
        [Coral, Gold, Leaf, Lagoon, Plum, Rose, Cocoa, Mint, Night, Olive, Stone, Wine, Coal];

    TopicHue(string light, string mid, string band) : this(SKColor.Parse(light), SKColor.Parse(mid), SKColor.Parse(band)) { }

    /// <summary>Gradient from light to mid, for the upper side of whatever has this colour.</summary>
    public Fill Face => Fill.Down(Light, Mid);

    /// <summary>The same colours as a <see cref="Hue"/>, for raised things of this topic.</summary>
    public Hue Raised => new(Light, Mid, Mid, Band);

    public static TopicHue Of(int place) => All[place % All.Count];
}
