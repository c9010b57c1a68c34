namespace Marrowick;

/// <summary>
/// What is saved of the weekly board, twice: for all devices of the player and for this one. News from another device neither cuts
/// an unfinished week short nor takes points away: of two weeks the earlier one holds, of two numbers the larger one.
/// </summary>
public static class WeekRecord
{
    static readonly Saved<string> s_Start = new("FakeLB_WeekEventStart"), s_PaidWeek = new("FakeLB_GrantedWeekRewardWeek");
    static readonly Saved<int> s_Score = new("FakeLB_UserScore");

    /// <summary>Of all these.</summary>
    static readonly SavedFamily<string> s_Copies = new("FakeLB_Local_*") { LeavesWithPlayer = true };

    static Saved<T> CopyOf<T>(Saved<T> saved) where T : notnull => new(saved.Key.Replace("FakeLB_", "FakeLB_Local_")) { LeavesWithPlayer = true };

    /// <summary>The one that the player is in, until they go on.</summary>
    public static DateTime? Start { get => Week(s_Start); set => Set(s_Start, value); }

    public static int Score { get => s_Score.Value; set => Set(s_Score, value); }

    /// <summary>The last one that has paid a prize.</summary>
    public static DateTime? PaidWeek { get => Week(s_PaidWeek); set => Set(s_PaidWeek, value); }

    /// <summary>Brings both copies together.</summary>
    public static void Heal()
    {
        var (start, paid, score) = IsSettled ? (Start, PaidWeek, Score) // the news may be silent about what this device knew of its week
            : (Both(s_Start).Min(), Both(s_PaidWeek).Max(), Math.Max(Score, CopyOf(s_Score).Value));
        s_Copies.Forget(); // those of earlier versions also say that a week is over, and would end this one there
        (Start, PaidWeek, Score) = (start, paid, score);
    }

    /// <summary>Points from another device in the same week, where that one's progress isn't taken. True if they are more than here.</summary>
    public static bool Note(IReadOnlyDictionary<string, object> side)
    {
        var week = Parse(side.GetValueOrDefault(s_Start.Key) as string ?? "");
        if (week == null || week != Start || side.GetValueOrDefault(s_Score.Key) is not int score || score <= Score) return false;
        CopyOf(s_Score).Value = score;
        return true;
    }

    /// <summary>On another device the player has left the week of this one for a later one, and not because its clock stands ahead.</summary>
    static bool IsSettled => Start is { } week && week > Week(CopyOf(s_Start)) && week <= SeverTime.Now;

    static DateTime?[] Both(Saved<string> week) => [Week(week), Week(CopyOf(week))];

    static DateTime? Week(Saved<string> week) => Parse(week.Value);

    /// <summary>Null also for the last days that a calendar knows: no week ends behind them.</summary>
    static DateTime? Parse(string text) => SavedMoment.DayOf(text) is { Year: < 9999 } day ? WeekOf(day) : null;

    /// <summary>The Monday on or before this day.</summary>
    public static DateTime WeekOf(DateTime day) => day.Date.AddDays(-((int)day.DayOfWeek + 6) % 7);

    static void Set(Saved<string> saved, DateTime? week) =>
        Set(saved, SavedMoment.Write(week is { } monday ? DateTime.SpecifyKind(monday, SeverTime.Now.Kind) : null));

    static void Set<T>(Saved<T> saved, T value) where T : notnull
    {
        saved.Change(value);
        CopyOf(saved).Value = value;
    }
}
