using SkiaSharp;

namespace Marrowick;

/// <summary>Colours of a title card. Topics take them in turn, by their place in the catalogue.</summary>
public sealed record TopicHue(SKColor Light, SKColor Mid, SKColor Band)
{
    public static readonly TopicHue Coral = new("#FF9678", "#E9484D", "#7C1735");
    public static readonly TopicHue Gold = new("#FFD54A", "#F59A12", "#7A3403");
    public static readonly TopicHue Leaf = new("#8FE04A", "#3FA92C", "#175E25");
    public static readonly TopicHue Lagoon = new("#5FDDEA", "#1A9CC4", "#0A4A70");
    public static readonly TopicHue Plum = new("#B88BFF", "#7644D2", "#2F1466");
    public static readonly TopicHue Rose = new("#FF9CCB", "#E3509A", "#6E1449");

    public static readonly IReadOnlyList<TopicHue> All = [Coral, Gold, Leaf, Lagoon, Plum, Rose];

    TopicHue(string light, string mid, string band) : this(SKColor.Parse(light), SKColor.Parse(mid), SKColor.Parse(band)) { }

    /// <summary>From light to mid: the upper side of whatever has this colour.</summary>
    public Fill Face => Fill.Down(Light, Mid);

    /// <summary>For whatever is raised, in the colour of its topic.</summary>
    public Hue Raised => new(Light, Mid, Mid, Band);

    public static TopicHue Of(int place) => All[place % All.Count];
}
