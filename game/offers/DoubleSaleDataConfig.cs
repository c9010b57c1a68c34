using System.Globalization;

namespace Marrowick;

public sealed class DoubleSaleDataConfig : EventConfig
{
    const int c_Popups = 2;

    /// <summary>Month and day on which the sale begins in each year: "11-25".</summary>
    public List<string> DateActiveSale = [];

    /// <summary>Number of times a day that the sale may open by itself.</summary>
    public int MaxAutoPopupsPerDay = c_Popups;

    /// <summary>Rewards of the free pack that comes with the paid one.</summary>
    public List<Reward> FreeRewards = [];

    /// <summary>Returns the first day (UTC) of the sale running at this time, or null. If two overlap, the first listed counts.</summary>
    public DateTime? StartOf(DateTime now) =>
        DateActiveSale.SelectMany(day => new[] { DayIn(now.Year, day), DayIn(now.Year - 1, day) })
            .FirstOrDefault(start => start <= now && now < start?.AddDays(Days));

    /// <summary>Returns this day in the given year, or null if the year doesn't have it.</summary>
    static DateTime? DayIn(int year, string day)
    {
        const DateTimeStyles utc = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal | DateTimeStyles.AllowWhiteSpaces;
        return DateTime.TryParseExact($"{year}-{day}", "yyyy-M-d", CultureInfo.InvariantCulture, utc, out var start) ? start : null;
    }

    protected internal override void Settle(Action<string> complain)
    {
        const int leapYear = 2028;
        foreach (var wrong in DateActiveSale.Where(static day => DayIn(leapYear, day) == null).ToList())
        {
            complain($"DateActiveSale: '{wrong}' is no month and day such as 11-25");
            DateActiveSale.Remove(wrong);
        }
        MaxAutoPopupsPerDay = Sound(MaxAutoPopupsPerDay, MaxAutoPopupsPerDay > 0, c_Popups, "must be above 0", complain);
    }

    protected internal override string? Mistake() => IsPrize(FreeRewards) ? null : "FreeRewards needs rewards, each with an Amount above 0";
}
