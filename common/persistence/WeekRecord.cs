namespace Marrowick;

/// <summary>
/// The player's week on the weekly leaderboard, saved twice: for all of the player's devices and for this one. So news from another device
/// neither ends an unfinished week nor takes points away: the earlier week and the larger score count.
/// </summary>
public static class WeekRecord
{
    static readonly Saved<string> s_Start = new("FakeLB_WeekEventStart"), s_PaidWeek = new("FakeLB_GrantedWeekRewardWeek");
    static readonly Saved<int> s_Score = new("FakeLB_UserScore");

    /// <summary>This device's own copies of the week, the score and the paid week.</summary>
    static readonly SavedFamily<string> s_Copies = new("FakeLB_Local_*") { LeavesWithPlayer = true };

    static Saved<T> CopyOf<T>(Saved<T> saved) where T : notnull => new(saved.Key.Replace("FakeLB_", "FakeLB_Local_")) { LeavesWithPlayer = true };

    /// <summary>Monday of the week that the player is in, until they go on to the next one.</summary>
    public static DateTime? Start { get => Week(s_Start); set => Set(s_Start, value); }

    public static int Score { get => s_Score.Value; set => Set(s_Score, value); }

    /// <summary>Monday of the last week that has paid a prize.</summary>
    public static DateTime? PaidWeek { get => Week(s_PaidWeek); set => Set(s_PaidWeek, value); }

    /// <summary>Merges this device's copies with the values of all devices.</summary>
    public static void Heal()
    {
        var (start, paid, score) = IsSettled ? (Start, PaidWeek, Score) // the news may lack what this device knew of its week
            : (Both(s_Start).Min(), Both(s_PaidWeek).Max(), Math.Max(Score, CopyOf(s_Score).Value));
        s_Copies.Forget(); // copies of earlier versions also say that a week is over, and would end this one there
        (Start, PaidWeek, Score) = (start, paid, score);
    }

    /// <summary>
    /// Takes over points from another device in the same week, even if its progress isn't taken. Returns true if they are more than here.
    /// </summary>
    public static bool Note(IReadOnlyDictionary<string, object> side)
    {
        var week = Parse(side.GetValueOrDefault(s_Start.Key) as string ?? "");
        if (week == null || week != Start || side.GetValueOrDefault(s_Score.Key) is not int score || score <= Score) return false;
        CopyOf(s_Score).Value = score;
        return true;
    }

    /// <summary>True if the player has gone on to a later week on another device, and not because that device's clock is ahead.</summary>
    static bool IsSettled => Start is { } week && week > Week(CopyOf(s_Start)) && week <= SeverTime.Now;

    static DateTime?[] Both(Saved<string> week) => [Week(week), Week(CopyOf(week))];

    static DateTime? Week(Saved<string> week) => Parse(week.Value);

    /// <summary>
    /// Returns the Monday of a saved week, or null if there is none. The last year of the calendar
    /// counts as none, because weeks have to end within it.
    /// </summary>
    static DateTime? Parse(string text) => SavedMoment.DayOf(text) is { Year: < 9999 } day ? WeekOf(day) : null;

    /// <summary>Returns the Monday on or before this day.</summary>
    public static DateTime WeekOf(DateTime day) => day.Date.AddDays(-((int)day.DayOfWeek + 6) % 7);

    static void Set(Saved<string> saved, DateTime? week) =>
        Set(saved, SavedMoment.Write(week is { } monday ? DateTime.SpecifyKind(monday, SeverTime.Now.Kind) : null));

    static void Set<T>(Saved<T> saved, T value) where T : notnull
    {
        saved.Change(value);
        CopyOf(saved).Value = value;
    }
}
