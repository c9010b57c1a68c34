namespace Marrowick;

/// <summary>Times as short texts, in the letters of the player's language, and a random offset.</summary>
public static class Help
{
    public static string Days => Texts.Get("Unit_Days");
    public static string Hours => Texts.Get("Unit_Hours");
    public static string Minutes => Texts.Get("Unit_Minutes");
    public static string Seconds => Texts.Get("Unit_Seconds");

    /// <summary>Returns a time as 59s, 59m, 1h or 1h1m.</summary>
    public static string FormatTimeDisplay(int seconds) => seconds switch
    {
        < 1 => $"0{Seconds}",
        < 60 => $"{seconds}{Seconds}",
        < 3600 => $"{seconds / 60}{Minutes}",
        _ when seconds % 3600 < 60 => $"{seconds / 3600}{Hours}",
        _ => $"{seconds / 3600}{Hours}{seconds % 3600 / 60}{Minutes}",
    };

    /// <summary>Returns the time left as 1d 05h, 5h 03m, 3m 07s or 42s. If none is left, returns the word for "finished".</summary>
    public static string FormatTimeSpanFull(TimeSpan remaining)
    {
        if (remaining <= TimeSpan.Zero) return Texts.Get("Finished");
        if (remaining.Days > 0) return Texts.Get("Time_Days", remaining.Days, remaining.Hours);
        if (remaining.Hours > 0) return Texts.Get("Time_Hours", remaining.Hours, remaining.Minutes);
        return remaining.Minutes > 0 ? Texts.Get("Time_Minutes", remaining.Minutes, remaining.Seconds) : $"{remaining.Seconds}{Seconds}";
    }

    /// <summary>Returns a random offset in whole numbers, up to 100 in each direction.</summary>
    public static Vector2 Random100() => new(World.Current.Random.Int(-100, 100), World.Current.Random.Int(-100, 100));
}
