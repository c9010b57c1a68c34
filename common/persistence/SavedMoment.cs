using System.Globalization;

namespace Marrowick;

/// <summary>
/// A moment that is saved. Clocks get turned: one that lies further in the future than it may can only come from a wrong clock, and
/// counts as none.
/// </summary>
/// <param name="clock">The one that it goes by, and in whose time zone it is read.</param>
/// <param name="ahead">How far it may lie in the future.</param>
public sealed class SavedMoment(string key, Func<DateTime> clock, TimeSpan ahead = default) : SavedKey(key, typeof(string))
{
    /// <summary>To where each came back, by its key. The moment itself stays as it is: the clock of today may be the wrong one.</summary>
    static readonly SavedFamily<string> s_Back = new("MomentBack_*");

    Saved<string> Saved => new(Key) { StaysHere = StaysHere };

    /// <summary>One from a wrong clock comes back to the latest moment that it may be, so that the player loses nothing by it.</summary>
    public bool ComesBack { get; init; }

    /// <summary>As it is saved, whatever clock it comes from; "" for none.</summary>
    public string Text => Saved.Value;

    /// <summary>Something is saved.</summary>
    public bool IsSet => Text != "";

    /// <summary>Null if there is none, or none that can be read.</summary>
    public DateTime? Value
    {
        get
        {
            var latest = clock() + ahead;
            if (!(Moment(Text) > latest)) return Moment(Text);
            if (!ComesBack) return null;
            if (!(Moment(s_Back[Key].Value) <= latest)) s_Back[Key].Value = Write(latest);
            return Moment(s_Back[Key].Value);
        }
        set
        {
            Saved.Value = Write(value);
            if (ComesBack) s_Back[Key].Forget();
        }
    }

    DateTime? Moment(string text) => Read(text, clock().Kind) is not { } saved ? null
        : clock().Kind == DateTimeKind.Utc ? saved.UtcDateTime : saved.LocalDateTime;

    /// <summary>By the clock as it stood then: who has travelled since is still in the same day.</summary>
    public DateTime? Written => Value == null ? null : Read(Text, DateTimeKind.Local)?.DateTime;

    public DateTime? Day => Written?.Date;

    /// <summary>What is left of a time that began then; zero without one.</summary>
    public TimeSpan Left(TimeSpan length) => Value + length - clock() is { Ticks: > 0 } left ? left : TimeSpan.Zero;

    public override void Forget() => Saved.Forget();

    public static string Write(DateTime? moment) => moment?.ToString("o", CultureInfo.InvariantCulture) ?? "";

    public static DateTime? DayOf(string text) => Read(text, DateTimeKind.Local)?.Date;

    /// <param name="kind">Of a text that names no time zone.</param>
    static DateTimeOffset? Read(string? text, DateTimeKind kind)
    {
        var style = kind == DateTimeKind.Utc ? DateTimeStyles.AssumeUniversal : DateTimeStyles.AssumeLocal;
        return DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, style, out var moment) ? moment : null;
    }
}
