namespace Marrowick;

/// <summary>What stands on a feature's button now.</summary>
/// <param name="Tag">Mostly a time.</param>
/// <param name="Hue">Of the tag: green for what can be had right now, none for a time.</param>
public sealed record FeatureSign(string Tag = "", Hue? Hue = null)
{
    public static FeatureSign Start => new(Texts.Get("StartButton"), Hue.Leaf) { Notice = "!" };

    /// <summary>Over, and what was won there waits to be collected.</summary>
    public static FeatureSign Finished => new(Texts.Get("Finished"), Hue.Gold);

    /// <summary>For a button whose picture changes.</summary>
    public Look? Picture { get; init; }

    /// <summary>At the upper corner: something new waits inside.</summary>
    public string Notice { get; init; } = "";

    /// <summary>So many things wait inside.</summary>
    public int Waiting { init => Notice = value > 0 ? $"{value}" : ""; }

    /// <summary>Rank or step, in a golden disc.</summary>
    public string Mark { get; init; } = "";

    public static FeatureSign Until(TimeSpan left) => new(Help.FormatTimeSpanFull(left));
}
