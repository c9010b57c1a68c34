using System.Globalization;

namespace Marrowick;

/// <summary>
/// Last day of something that comes once a day, or first day of what comes once a week. A clock that is turned back brings nothing twice.
/// For example, back from Friday to Wednesday: Wednesday brings nothing, Thursday only what it hasn't brought before, and Friday nothing.
/// </summary>
public sealed class SavedDay
{
    const int c_Kept = 7;

    /// <summary>Days that had their turn before the last one, for each saved day by its key.</summary>
    static readonly SavedFamily<string> s_Had = new("DaysHad_*");

    readonly Func<DateTime?> m_Read;
    readonly Action<DateTime> m_Write;
    readonly Saved<string> m_Had;

    /// <param name="form">Format in which the day is saved.</param>
    public SavedDay(Saved<string> text, string form)
    {
        m_Read = () => SavedMoment.DayOf(text.LoadOrWrite(""))
            ?? (DateTime.TryParseExact(text.Value, form, CultureInfo.InvariantCulture, DateTimeStyles.None, out var day) ? day : null);
        m_Write = day => text.Value = day.ToString(form, CultureInfo.InvariantCulture);
        m_Had = s_Had[text.Key];
    }

    public SavedDay(Saved<DateTime> time)
    {
        m_Read = () => time.LoadOrWrite(default) is { Ticks: > 0 } day ? day.Date : null;
        m_Write = day => time.Value = day;
        m_Had = s_Had[time.Key];
    }

    /// <summary>Returns true if a new day can begin now. If not, this day counts as the last one from here on.</summary>
    public bool IsOver(DateTime now)
    {
        if (m_Read() is not { } last || last < now.Date && !Had.Contains(Name(now))) return true;
        if (last != now.Date) GoTo(now);
        return false;
    }

    /// <summary>Returns the time until the next day that can begin.</summary>
    public TimeSpan UntilNext(DateTime now)
    {
        var next = now.Date.AddDays(1);
        while (Had.Contains(Name(next))) next = next.AddDays(1);
        return next - now;
    }

    /// <summary>Begins this day. Returns false if it had its turn before.</summary>
    public bool Begin(DateTime now)
    {
        if (!IsOver(now)) return false;
        GoTo(now);
        return true;
    }

    void GoTo(DateTime now)
    {
        m_Had.Value = string.Join(' ', (m_Read() is { } last ? Had.Prepend(Name(last)) : Had).Distinct().Take(c_Kept));
        m_Write(now);
    }

    /// <summary>Days that had their turn, the latest first.</summary>
    string[] Had => m_Had.Value.Split(' ');

    static string Name(DateTime day) => day.ToString("yyyyMMdd", CultureInfo.InvariantCulture);
}
