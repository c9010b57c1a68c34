namespace Marrowick;

/// <summary>
/// What is saved of the weekly board, twice: for all devices of the player and for this one. News from another device neither cuts
/// an unfinished week short nor takes points away: of two weeks the earlier one holds, of two numbers the larger one.
/// </summary>
static class WeekRecord
{
    const string c_Prefix = "FakeLB_", c_LocalPrefix = "FakeLB_Local_";

    static CloudSaveManager Cloud => CloudSaveManager.Ins;
    static Preferences Prefs => World.Current.Prefs;

    /// <summary>The running week, or the last one that the player has taken part in.</summary>
    public static DateTime? Start { get => Week("WeekEventStart"); set => Set("WeekEventStart", value); }

    /// <summary>It is over, and its result waits for the player.</summary>
    public static bool IsWaiting { get => Cloud.LoadData<bool>(c_Prefix + "WaitingForRecycle"); set => Set("WaitingForRecycle", value); }

    public static DateTime? WaitingWeek { get => Week("RecycleFromWeekStart"); set => Set("RecycleFromWeekStart", value); }

    public static int Score { get => Number("UserScore"); set => Set("UserScore", value); }

    /// <summary>In the week that waits.</summary>
    public static int Rank { get => Number("PreviousWeekUserRank"); set => Set("PreviousWeekUserRank", value); }

    /// <summary>That has won a prize which isn't paid yet; 0 for none.</summary>
    public static int PrizeRank { get => Number("PendingWeekRewardRank"); set => Set("PendingWeekRewardRank", value); }

    public static DateTime? PrizeWeek { get => Week("PendingWeekRewardWeek"); set => Set("PendingWeekRewardWeek", value); }

    /// <summary>Earlier versions pay a prize first and end its week later.</summary>
    public static DateTime? PaidWeek { get => Week("GrantedWeekRewardWeek"); set => Set("GrantedWeekRewardWeek", value); }

    /// <summary>Brings both copies together.</summary>
    public static void Heal()
    {
        using var saves = Prefs.Batch();
        if (IsSettled) Forget();
        Start = Earlier("WeekEventStart");
        PaidWeek = Both("GrantedWeekRewardWeek").Max();
        PrizeWeek = Earlier("PendingWeekRewardWeek");
        var isPaid = PaidWeek is { } paid && (paid == WaitingWeek || paid == LocalWeek("RecycleFromWeekStart"));
        IsWaiting = !isPaid && (IsWaiting || Prefs.GetBool(c_LocalPrefix + "WaitingForRecycle"));
        WaitingWeek = isPaid ? WaitingWeek : Earlier("RecycleFromWeekStart");
        foreach (var name in (string[])["UserScore", "PendingWeekRewardRank", "PreviousWeekUserRank"])
            Set(name, Math.Max(Number(name), Prefs.GetInt(c_LocalPrefix + name)));
    }

    /// <summary>Points from another device in the same week, where that one's progress isn't taken. True if they are more than here.</summary>
    public static bool Note(IReadOnlyDictionary<string, object> side)
    {
        var week = Parse(side.GetValueOrDefault(c_Prefix + "WeekEventStart") as string ?? "");
        if (IsWaiting || week == null || week != Start || side.GetValueOrDefault(c_Prefix + "UserScore") is not int score || score <= Score) return false;
        Prefs.Set(c_LocalPrefix + "UserScore", score);
        return true;
    }

    /// <summary>On another device the player has left the week of this one for a later one, and not because its clock stands ahead.</summary>
    static bool IsSettled => Week("WeekEventStart") is { } week && week > LocalWeek("WeekEventStart") && week <= SeverTime.Now;

    /// <summary>What this device knew of its week, also how that ended: the news may be silent about it.</summary>
    static void Forget()
    {
        foreach (var key in Prefs.Keys.Where(static key => key.StartsWith(c_LocalPrefix, StringComparison.Ordinal)).ToList()) Prefs.Delete(key);
        if (WaitingWeek < Start) (IsWaiting, WaitingWeek) = (false, null);
        if (PrizeWeek < Start) (PrizeRank, PrizeWeek) = (0, null);
    }

    static DateTime?[] Both(string name) => [Week(name), LocalWeek(name)];

    static DateTime? Earlier(string name) => Both(name).Min();

    static int Number(string name) => Cloud.LoadData<int>(c_Prefix + name);

    static DateTime? Week(string name) => Parse(Cloud.LoadData<string>(c_Prefix + name));

    static DateTime? LocalWeek(string name) => Parse(Prefs.GetString(c_LocalPrefix + name));

    static DateTime? Parse(string text) => SavedMoment.DayOf(text) is { } day ? WeekOf(day) : null;

    /// <summary>The Monday on or before this day.</summary>
    public static DateTime WeekOf(DateTime day) => day.Date.AddDays(-((int)day.DayOfWeek + 6) % 7);

    static void Set(string name, DateTime? week)
    {
        if (Week(name) == week && LocalWeek(name) == week) return;
        var text = SavedMoment.Write(week is { } monday ? DateTime.SpecifyKind(monday, SeverTime.Now.Kind) : null);
        Write(name, text);
        Prefs.Set(c_LocalPrefix + name, text);
    }

    static void Set(string name, int number)
    {
        Write(name, number);
        Prefs.Set(c_LocalPrefix + name, number);
    }

    static void Set(string name, bool on)
    {
        Write(name, on);
        Prefs.Set(c_LocalPrefix + name, on);
    }

    static void Write<T>(string name, T value) where T : notnull
    {
        if (!Cloud.LoadData<T>(c_Prefix + name).Equals(value)) Cloud.SaveData(c_Prefix + name, value);
    }
}
