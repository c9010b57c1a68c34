namespace Marrowick;

/// <summary>
/// The rounds of an event that comes back: the months of the calendar, or rounds of a fixed number of days. With a fixed number, a new
/// player's first round ends at the next midnight, or from 23:00 on at the one after. Players stay in their round, with all that they have
/// reached there, until <see cref="GoOn"/> is called. That a round is over is never saved, so that a clock that was wrong for a while ends
/// none.
/// </summary>
/// <param name="own">First day of the round that the player is in.</param>
/// <param name="days">Length of a round. Null for months.</param>
public sealed class EventWindow(Saved<string> own, int? days, Func<DateTime> clock)
{
    readonly SavedDay m_Own = new(own, "o");

    /// <summary>First day of the round that the player is in, as it is saved. Empty before the first round.</summary>
    public string Own => own.Value;

    /// <summary>First day of the round that runs now, written as it would be saved.</summary>
    public string Running => SavedMoment.Write(First);

    /// <summary>Time until the round that runs now ends.</summary>
    public TimeSpan Left => EndOf(First) - clock();

    /// <summary>True if the player's round is over and another one runs.</summary>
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

    /// <summary>Returns start and end of the round that is saved under this name. Null if the name is no date.</summary>
    public (DateTime From, DateTime Until)? SpanOf(string name) => StartOf(name) is { } first ? (first, EndOf(first)) : null;

    /// <summary>Returns the start of the round that is saved under this name: midnight here, whatever time zone wrote it.</summary>
    DateTime? StartOf(string name) =>
        SavedMoment.DayOf(name) is { Year: < 9999 } day ? StartOf(DateTime.SpecifyKind(day, clock().Kind)) : null;

    /// <summary>Returns the first day of the month if rounds are months, otherwise the day itself.</summary>
    DateTime StartOf(DateTime day) => days == null ? day.Date.AddDays(1 - day.Day) : day;

    DateTime EndOf(DateTime first) => days is { } length ? first.AddDays(length) : first.AddMonths(1);

    /// <summary>Moves the player into the round that runs now.</summary>
    public void GoOn() => m_Own.Begin(First);
}
