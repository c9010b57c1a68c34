using System.Globalization;

namespace Marrowick;

/// <summary>
/// The last day, or the first day of the last week, on which something began that comes once in each. Clocks get turned: an earlier day
/// begins nothing, and none begins twice. Who comes back from more than a week ahead waits for the next one only.
/// </summary>
public sealed class SavedDay
{
    static readonly TimeSpan s_Week = TimeSpan.FromDays(7);

    /// <summary>Days that only a wrong clock has seen yet, by the key of the last one.</summary>
    static readonly SavedFamily<DateTime> s_Seen = new("SeenAhead_*");

    readonly Func<DateTime?> m_Read;
    readonly Action<DateTime> m_Write;
    readonly Saved<DateTime> m_Seen;

    // What is read is there from then on, or the day of a device that is behind would stay beside the progress that takes its place

    /// <param name="form">In which the day is written.</param>
    public SavedDay(Saved<string> text, string form)
    {
        m_Read = () => DateTime.TryParseExact(text.LoadOrWrite(""), form, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var day)
            ? day.Date : SavedMoment.DayOf(text.Value);
        m_Write = day => text.Value = day.ToString(form, CultureInfo.InvariantCulture);
        m_Seen = s_Seen[text.Key];
    }

    public SavedDay(Saved<DateTime> time)
    {
        m_Read = () => time.LoadOrWrite(default).Date;
        m_Write = day => time.Value = day;
        m_Seen = s_Seen[time.Key];
    }

    /// <summary>A new one can begin now.</summary>
    public bool IsOver(DateTime now)
    {
        if (m_Read() - now.Date > s_Week) Return(now);
        var untilSeen = m_Seen.Value - now.Date;
        return !(m_Read() >= now.Date) && (untilSeen < TimeSpan.Zero || untilSeen >= s_Week);
    }

    /// <summary>This day is the last one again. Those that only a wrong clock had begun stay in mind.</summary>
    public void Return(DateTime now)
    {
        if (m_Read() is { } last && last > now.Date) m_Seen.Value = last;
        m_Write(now);
    }

    /// <summary>It begins, unless it has before.</summary>
    public void Begin(DateTime now)
    {
        if (IsOver(now)) m_Write(now);
    }
}
