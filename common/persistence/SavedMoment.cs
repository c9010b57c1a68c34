using System.Globalization;

namespace Marrowick;

/// <summary>A saved moment. If it lies further in the future than it may, it comes from a wrong clock, and counts as none.</summary>
/// <param name="clock">Clock that the moment is compared with. It is read in the same time zone.</param>
/// <param name="ahead">How far the moment may lie in the future.</param>
public sealed class SavedMoment(string key, Func<DateTime> clock, TimeSpan ahead = default) : SavedKey(key, typeof(string))
{
    /// <summary>
    /// Moments that replace those of a wrong clock, by their keys. The saved ones stay as they are, as today's clock may be the wrong one.
    /// </summary>
    static readonly SavedFamily<string> s_Back = new("MomentBack_*");

    Saved<string> Saved => new(Key) { StaysHere = StaysHere };

    /// <summary>
    /// True if a moment from a clock that was ahead is replaced by the latest possible one, so that the player loses nothing.
    /// </summary>
    public bool ComesBack { get; init; }

    /// <summary>The text as which the moment is saved, or "" if there is none. The moment may come from a wrong clock.</summary>
    public string Text => Saved.Value;

    /// <summary>True if something is saved, even if it doesn't count.</summary>
    public bool IsSet => Text != "";

    /// <summary>The moment, or null if none is saved, or only one that can't be read or comes from a wrong clock.</summary>
    public DateTime? Value
    {
        get
        {
            var latest = clock() + ahead;
            var saved = Moment(Text);
            if (saved == null || saved <= latest) return saved;
            if (!ComesBack) return null;
            if (Moment(s_Back[Key].Value) is not { } back || back > latest) s_Back[Key].Value = Write(latest);
            return Moment(s_Back[Key].Value);
        }
        set
        {
            Saved.Value = Write(value);
            if (ComesBack) s_Back[Key].Forget();
        }
    }

    DateTime? Moment(string text)
    {
        var kind = clock().Kind;
        var saved = Read(text, kind);
        return kind == DateTimeKind.Utc ? saved?.UtcDateTime : saved?.LocalDateTime;
    }

    /// <summary>The moment in the time zone in which it was saved, so that a journey doesn't change its day.</summary>
    public DateTime? Written => Value == null ? null : Read(Text, DateTimeKind.Local)?.DateTime;

    public DateTime? Day => Written?.Date;

    /// <summary>Returns what is left of a time that began at this moment, or zero if there is none.</summary>
    public TimeSpan Left(TimeSpan length) => Value + length - clock() is { Ticks: > 0 } left ? left : TimeSpan.Zero;

    public override void Forget() => Saved.Forget();

    public static string Write(DateTime? moment) => moment?.ToString("o", CultureInfo.InvariantCulture) ?? "";

    public static DateTime? DayOf(string text) => Read(text, DateTimeKind.Local)?.Date;

    /// <param name="kind">Kind of time to assume if the text names no time zone.</param>
    static DateTimeOffset? Read(string? text, DateTimeKind kind)
    {
        var style = kind == DateTimeKind.Utc ? DateTimeStyles.AssumeUniversal : DateTimeStyles.AssumeLocal;
        return DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, style, out var moment) ? moment : null;
    }
}
