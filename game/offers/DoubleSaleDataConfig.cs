using System.Globalization;

namespace Marrowick;

public sealed class DoubleSaleDataConfig : EventConfig
{
    /// <summary>Month and day on which the sale begins in each year: "11-25".</summary>
    public List<string> DateActiveSale = [];

    /// <summary>So often a day it shows itself.</summary>
    public int MaxAutoPopupsPerDay = 2;

    /// <summary>Comes along with the pack that was paid for.</summary>
    public List<Reward> FreeRewards = [];

    /// <summary>First day of the sale that goes on at this moment, by UTC. Of two at a time the first in the list counts.</summary>
    public DateTime? StartOf(DateTime now) =>
        DateActiveSale.SelectMany(day => new[] { DayIn(now.Year, day), DayIn(now.Year - 1, day) })
            .FirstOrDefault(start => start <= now && now < start?.AddDays(Days));

    /// <summary>Null for a day that this year doesn't have.</summary>
    static DateTime? DayIn(int year, string day)
    {
        const DateTimeStyles utc = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;
        return DateTime.TryParseExact($"{year}-{day}", "yyyy-MM-dd", CultureInfo.InvariantCulture, utc, out var start) ? start : null;
    }

    protected internal override string? Mistake()
    {
        const int leapYear = 2028;
        if (DateActiveSale.Find(day => DayIn(leapYear, day) == null) is { } wrong)
            return $"DateActiveSale: '{wrong}' is no month and day such as 11-25";
        if (Days < 1) return "Days must be at least 1";
        return IsPrize(FreeRewards) ? null : "FreeRewards needs rewards, each with an Amount above 0";
    }
}
