namespace Marrowick;

/// <summary>What stands on a feature's button now.</summary>
/// <param name="Tag">Text on the tag, mostly a time.</param>
/// <param name="Hue">Colour of the tag: green for what can be had right now, null for a time.</param>
public sealed record FeatureSign(string Tag = "", Hue? Hue = null)
{
    public static FeatureSign Start => new(Texts.Get("StartButton"), Hue.Leaf) { Notice = "!" };

    /// <summary>Sign of an event that is over, while what was won there waits to be collected.</summary>
    public static FeatureSign Finished => new(Texts.Get("Finished"), Hue.Gold);

    /// <summary>Replaces the button's picture. Null leaves it as it is.</summary>
    public Look? Picture { get; init; }

    /// <summary>Text of the badge at the upper corner, which says that something new waits inside. Empty for no badge.</summary>
    public string Notice { get; init; } = "";

    /// <summary>Number of things that wait inside. Shown in the badge.</summary>
    public int Waiting { init => Notice = value > 0 ? $"{value}" : ""; }

    /// <summary>Rank or step of the player, shown in a golden disc.</summary>
    public string Mark { get; init; } = "";

    public static FeatureSign Until(TimeSpan left) => new(Help.FormatTimeSpanFull(left));
}
