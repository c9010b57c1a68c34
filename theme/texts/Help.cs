namespace Marrowick;

/// <summary>Times as short texts, and a random offset.</summary>
public static class Help
{
    /// <summary>59s, 59m, 1h, 1h1m.</summary>
    public static string FormatTimeDisplay(int seconds) => seconds switch
    {
        < 1 => "0s",
        < 60 => $"{seconds}s",
        < 3600 => $"{seconds / 60}m",
        _ when seconds % 3600 < 60 => $"{seconds / 3600}h",
        _ => $"{seconds / 3600}h{seconds % 3600 / 60}m",
    };

    /// <summary>1d 05h, 5h 03m, 3m 07s, 42s; and that it is over when nothing is left.</summary>
    public static string FormatTimeSpanFull(TimeSpan remaining)
    {
        if (remaining <= TimeSpan.Zero) return Texts.Get("Finished");
        if (remaining.Days > 0) return $"{remaining.Days}d {remaining.Hours:D2}h";
        if (remaining.Hours > 0) return $"{remaining.Hours}h {remaining.Minutes:D2}m";
        return remaining.Minutes > 0 ? $"{remaining.Minutes}m {remaining.Seconds:D2}s" : $"{remaining.Seconds}s";
    }

    /// <summary>A random whole offset of up to a hundred units each way.</summary>
    public static Vector2 Random100() => new(World.Current.Random.Int(-100, 100), World.Current.Random.Int(-100, 100));
}
