namespace Marrowick;

/// <summary>
/// What is saved of the weekly board, twice: for all devices of the player and for this one. News from another device neither cuts
/// an unfinished week short nor takes points away: of two weeks the earlier one holds, of two numbers the larger one.
/// </summary>
public static class WeekRecord
{
    static readonly Saved<string> s_Start = new("FakeLB_WeekEventStart"), s_WaitingWeek = new("FakeLB_RecycleFromWeekStart");
    static readonly Saved<string> s_PrizeWeek = new("FakeLB_PendingWeekRewardWeek"), s_PaidWeek = new("FakeLB_GrantedWeekRewardWeek");
    static readonly Saved<bool> s_IsWaiting = new("FakeLB_WaitingForRecycle");
    static readonly Saved<int> s_Score = new("FakeLB_UserScore"), s_Rank = new("FakeLB_PreviousWeekUserRank");
    static readonly Saved<int> s_PrizeRank = new("FakeLB_PendingWeekRewardRank");

    /// <summary>Of all these.</summary>
    static readonly SavedFamily<string> s_Copies = new("FakeLB_Local_*") { LeavesWithPlayer = true };

    static Saved<T> CopyOf<T>(Saved<T> saved) where T : notnull => new(saved.Key.Replace("FakeLB_", "FakeLB_Local_")) { LeavesWithPlayer = true };

    /// <summary>The running week, or the last one that the player has taken part in.</summary>
    public static DateTime? Start { get => Week(s_Start); set => Set(s_Start, value); }

    /// <summary>It is over, and its result waits for the player.</summary>
    public static bool IsWaiting { get => s_IsWaiting.Value; set => Set(s_IsWaiting, value); }

    public static DateTime? WaitingWeek { get => Week(s_WaitingWeek); set => Set(s_WaitingWeek, value); }

    public static int Score { get => s_Score.Value; set => Set(s_Score, value); }

    /// <summary>In the week that waits.</summary>
    public static int Rank { get => s_Rank.Value; set => Set(s_Rank, value); }

    /// <summary>That has won a prize which isn't paid yet; 0 for none.</summary>
    public static int PrizeRank { get => s_PrizeRank.Value; set => Set(s_PrizeRank, value); }

    public static DateTime? PrizeWeek { get => Week(s_PrizeWeek); set => Set(s_PrizeWeek, value); }

    /// <summary>Earlier versions pay a prize first and end its week later.</summary>
    public static DateTime? PaidWeek { get => Week(s_PaidWeek); set => Set(s_PaidWeek, value); }

    /// <summary>Brings both copies together.</summary>
    public static void Heal()
    {
        if (IsSettled) Forget();
        Start = Earlier(s_Start);
        PaidWeek = Both(s_PaidWeek).Max();
        PrizeWeek = Earlier(s_PrizeWeek);
        var isPaid = PaidWeek is { } paid && (paid == WaitingWeek || paid == Week(CopyOf(s_WaitingWeek)));
        IsWaiting = !isPaid && (IsWaiting || CopyOf(s_IsWaiting).Value);
        WaitingWeek = isPaid ? WaitingWeek : Earlier(s_WaitingWeek);
        foreach (var number in (Saved<int>[])[s_Score, s_PrizeRank, s_Rank]) Set(number, Math.Max(number.Value, CopyOf(number).Value));
    }

    /// <summary>Points from another device in the same week, where that one's progress isn't taken. True if they are more than here.</summary>
    public static bool Note(IReadOnlyDictionary<string, object> side)
    {
        var week = Parse(side.GetValueOrDefault(s_Start.Key) as string ?? "");
        if (IsWaiting || week == null || week != Start || side.GetValueOrDefault(s_Score.Key) is not int score || score <= Score) return false;
        CopyOf(s_Score).Value = score;
        return true;
    }

    /// <summary>On another device the player has left the week of this one for a later one, and not because its clock stands ahead.</summary>
    static bool IsSettled => Start is { } week && week > Week(CopyOf(s_Start)) && week <= SeverTime.Now;

    /// <summary>What this device knew of its week, also how that ended: the news may be silent about it.</summary>
    static void Forget()
    {
        foreach (var key in World.Current.Prefs.Keys.Where(s_Copies.Holds).ToList()) World.Current.Prefs.Delete(key);
        if (WaitingWeek < Start) (IsWaiting, WaitingWeek) = (false, null);
        if (PrizeWeek < Start) (PrizeRank, PrizeWeek) = (0, null);
    }

    static DateTime?[] Both(Saved<string> week) => [Week(week), Week(CopyOf(week))];

    static DateTime? Earlier(Saved<string> week) => Both(week).Min();

    static DateTime? Week(Saved<string> week) => Parse(week.Value);

    /// <summary>Null also for the last days that a calendar knows: no week ends behind them.</summary>
    static DateTime? Parse(string text) => SavedMoment.DayOf(text) is { Year: < 9999 } day ? WeekOf(day) : null;

    /// <summary>The Monday on or before this day.</summary>
    public static DateTime WeekOf(DateTime day) => day.Date.AddDays(-((int)day.DayOfWeek + 6) % 7);

    static void Set(Saved<string> saved, DateTime? week)
    {
        if (Week(saved) == week && Week(CopyOf(saved)) == week) return;
        Set(saved, SavedMoment.Write(week is { } monday ? DateTime.SpecifyKind(monday, SeverTime.Now.Kind) : null));
    }

    static void Set<T>(Saved<T> saved, T value) where T : notnull
    {
        saved.Change(value);
        CopyOf(saved).Value = value;
    }
}
