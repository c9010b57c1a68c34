/*
 * Plans device notifications from the game's state at the moment the player leaves. Pausing and
 * quitting both lead to ScheduleAll, resuming leads to CancelAll, and a start clears what an
 * earlier run left. m_IsAllowed holds the system's permission as last read in OnStarted or
 * SendRequest, and ScheduleAll does nothing without it.
 */
namespace Marrowick;

/// <summary>Schedules reminders when the player leaves, and cancels them when the player comes back.</summary>
public sealed class NotificationManager : Singleton<NotificationManager>
{
    static readonly Saved<bool> s_HasAsked = new("IsAskNotify");

    bool m_IsAllowed;

    static INotifications Notifications => Services.Current.Notifications;
    static DateTime Now => World.Current.Clock.Now;

    protected override void OnEnabled()
    {
        World.Current.Paused += ScheduleAll;
        World.Current.Quitting += ScheduleAll;
        World.Current.Resumed += CancelAll;
    }

    /// <summary>
    /// Mirrors OnEnabled, or the world's events would go on calling a disabled object.
    /// </summary>
    protected override void OnDisabled()
    {
        World.Current.Paused -= ScheduleAll;
        World.Current.Quitting -= ScheduleAll;
        World.Current.Resumed -= CancelAll;
    }

    protected override void OnStarted()
    {
        Notifications.CancelAll();
        m_IsAllowed = Notifications.IsAllowed;
    }

    /// <summary>Asks the player once whether reminders are welcome.</summary>
    public void SendRequest()
    {
        if (s_HasAsked.Value) return;
        Notifications.Ask(isAllowed =>
        {
            Log.Info("Request for access finished.");
            Log.Info("Notification access status: " + isAllowed);
            // Set in the answer, so a request that never got one can be made again.
            s_HasAsked.Value = true;
        });
        m_IsAllowed = Notifications.IsAllowed;
    }

    /// <summary>
    /// While the loading screen exists, leaving schedules nothing and returning cancels nothing.
    /// </summary>
    static bool IsLoading => World.Current.Find<LoadScence>() != null;

    static void CancelAll()
    {
        if (!IsLoading) Notifications.CancelAll();
    }

    /// <summary>Schedules all reminders. Whoever makes levels gets none.</summary>
    void ScheduleAll()
    {
        if (IsLoading || !m_IsAllowed || !GameSave.Ins.Reminders || World.Current.Get<StartOptions>().Editor) return;
        // One reminder for each of 14 days, at the present hour and minute. The day is part of the
        // name, so each has its own.
        for (var day = 1; day <= 14; day++) Schedule($"{day}DaysNotLogin", TextAfter(day), WholeMinute(Now.AddDays(day)));
        // Counts from tomorrow's midnight, so the hour of leaving doesn't matter; the random hour
        // and minute vary the evening.
        var evening = Now.Date.AddDays(1).AddHours(World.Current.Random.Int(19, 21)).AddMinutes(World.Current.Random.Int(0, 60));
        Schedule("NightAfter1Day", "NightAfter1Day", evening);
        // Dropping the seconds shortens the wait: leaving at 14:07:45 gives 14:09:00, 75 seconds
        // later.
        Schedule("OutWhenPlaying", "OutWhenPlaying", WholeMinute(Now.AddMinutes(2)));
        Schedule("LunchAtDay3Out", "LunchAtDay3", Now.Date.AddDays(3).AddHours(12));
        ScheduleRaces();
    }

    /// <summary>
    /// Each race reminder depends on its race: the rematch needs a cooldown still running, the
    /// other two a target time from their manager.
    /// </summary>
    static void ScheduleRaces()
    {
        var (climb, arena) = (RaceStreakManager.Ins, ArenaRaceManager.Ins);
        var rest = climb.GetRematchCooldownRemainingTime();
        if (rest > TimeSpan.Zero) Schedule("RaceStreakRematchReady", "RaceStreakRematchReady", Now + rest);
        if (climb.TryGetRoundHalfTimeNotificationTarget(out var half)) Schedule("RaceStreakHalfTime", "RaceStreakHalfTime", half);
        if (arena.TryGetEndReminderNotificationTarget(out var end)) Schedule("ArenaRaceEndReminder", "ArenaRaceEnd", end);
    }

    /// <summary>
    /// The first match wins, so the arms must stay in rising order: 3 to 5 share a text, then 6 and
    /// 7, then the rest.
    /// </summary>
    static string TextAfter(int days) => days switch
    {
        1 => "OneDay",
        2 => "TwoDays",
        <= 5 => "ThreeToFiveDays",
        <= 7 => "SixToSevenDays",
        _ => "Day8To14",
    };

    static DateTime WholeMinute(DateTime time) => time.Date.AddHours(time.Hour).AddMinutes(time.Minute);

    static void Schedule(string noticeName, string text, DateTime time) =>
        Notifications.Schedule(noticeName, Texts.Get($"NotiDevice_{text}_Title"), Texts.Get($"NotiDevice_{text}_Body"), time);
}
