namespace Marrowick;

/// <summary>
/// The days of an event that comes back: months of the calendar, or rounds of one length, each behind the last. Whoever first meets rounds
/// of three days on a Friday is in one from Wednesday to Friday, from 23:00 on in one from Thursday to Saturday. Players stay in their
/// days, with all that they have reached there, until <see cref="GoOn"/>. Nothing marks days as over: a clock that stood wrong for a while
/// has ended none.
/// </summary>
/// <param name="own">The first of the player's days.</param>
/// <param name="days">Of a round; null for months.</param>
public sealed class EventWindow(Saved<string> own, int? days, Func<DateTime> clock)
{
    readonly SavedDay m_Own = new(own, "o");

    /// <summary>Names the player's days by the first of them; "" before they had any.</summary>
    public string Own => own.Value;

    /// <summary>The same of those that run now.</summary>
    public string Running => SavedMoment.Write(First);

    /// <summary>Of those that run now.</summary>
    public TimeSpan Left => EndOf(First) - clock();

    /// <summary>The player's days are over, and those that run now are new to them.</summary>
    public bool IsOver => Own != "" && m_Own.IsOver(First);

    DateTime First
    {
        get
        {
            var now = clock();
            if (days is not { } length) return StartOf(now);
            var first = StartOf(Own) ?? now.AddHours(1).Date.AddDays(1 - length);
            return first.AddDays(Math.Floor((now - first).TotalDays / length) * length);
        }
    }

    /// <summary>Of days that are named so. Null without a name.</summary>
    public (DateTime From, DateTime Until)? SpanOf(string name) => StartOf(name) is { } first ? (first, EndOf(first)) : null;

    /// <summary>From midnight, in whatever time zone it was written.</summary>
    DateTime? StartOf(string name) =>
        SavedMoment.DayOf(name) is { Year: < 9999 } day ? StartOf(DateTime.SpecifyKind(day, clock().Kind)) : null;

    /// <summary>A month counts from its first day.</summary>
    DateTime StartOf(DateTime day) => days == null ? day.Date.AddDays(1 - day.Day) : day;

    DateTime EndOf(DateTime first) => days is { } length ? first.AddDays(length) : first.AddMonths(1);

    /// <summary>The player is in the days that run now.</summary>
    public void GoOn() => m_Own.Begin(First);
}
