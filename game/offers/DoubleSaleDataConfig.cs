using System.Globalization;

namespace Marrowick;

public sealed class DoubleSaleDataConfig : EventConfig
{
    const int c_Popups = 2;

    /// <summary>Month and day on which the sale begins in each year: "11-25".</summary>
    public List<string> DateActiveSale = [];

    /// <summary>So often a day it shows itself.</summary>
    public int MaxAutoPopupsPerDay = c_Popups;

    /// <summary>Comes along with the pack that was paid for.</summary>
    public List<Reward> FreeRewards = [];

    /// <summary>First day of the sale that goes on at this moment, by UTC. Of two at a time the first in the list counts.</summary>
    public DateTime? StartOf(DateTime now) =>
        DateActiveSale.SelectMany(day => new[] { DayIn(now.Year, day), DayIn(now.Year - 1, day) })
            .FirstOrDefault(start => start <= now && now < start?.AddDays(Days));

    /// <summary>Null for a day that this year doesn't have.</summary>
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
