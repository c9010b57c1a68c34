using System.Globalization;

namespace Marrowick;

/// <summary>When the board is dressed for Halloween.</summary>
public sealed class HalloweenDays
{
    /// <summary>"on" and "off" hold on any day, "auto" goes by the days.</summary>
    public string Choice = "auto";

    /// <summary>
    /// First and last day, as month and day, in each year. If the last one comes before the first, the days go on over New Year.
    /// </summary>
    public string First = "10-24", Last = "11-02";

    public static bool IsChoice(string text) => text is "auto" or "on" or "off";

    public static bool IsDay(string text) => DateTime.TryParseExact("2028-" + text, "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out _);

    public bool Includes(DateTime time)
    {
        if (Choice != "auto") return Choice == "on";
        var day = time.ToString("MM-dd", CultureInfo.InvariantCulture);
        var (hasBegun, goesOn) = (string.CompareOrdinal(First, day) <= 0, string.CompareOrdinal(day, Last) <= 0);
        return string.CompareOrdinal(First, Last) <= 0 ? hasBegun && goesOn : hasBegun || goesOn;
    }
}
