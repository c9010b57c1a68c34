using System.Diagnostics;

namespace Marrowick.Platform;

/// <summary>Reminders that the system shows while the game isn't.</summary>
public interface INotifications
{
    /// <summary>True if the system shows reminders.</summary>
    bool IsAllowed { get; }

    void Ask(Action<bool> answered);

    /// <summary>Schedules a reminder for a local date and time. It replaces an earlier one with the same id.</summary>
    void Schedule(string id, string title, string body, DateTime time);

    void CancelAll();
}

/// <summary>
/// Shows reminders while the game is minimised; once it has ended, it can't. Those that fell due while the computer slept no longer come,
/// as they may not be true by then.
/// </summary>
/// <param name="show">Called with title and text to show a reminder. Null: reminders are only logged.</param>
public sealed class LocalNotifications(Services services, Action<string, string>? show) : INotifications
{
    /// <summary>Seconds between two looks at the clock.</summary>
    const int c_Look = 20;

    /// <summary>Minutes after which a reminder no longer comes.</summary>
    const int c_Late = 2;

    readonly Dictionary<string, (string Title, string Body, DateTime Time)> m_Due = [];
    Timer? m_Watch;

    public bool IsAllowed => OperatingSystem.IsLinux(); // other systems have no notify-send

    public void Ask(Action<bool> answered) => services.Answer(_ => answered(IsAllowed));

    public void Schedule(string id, string title, string body, DateTime time)
    {
        Log.Info($"[reminder] {time:yyyy-MM-dd HH:mm} {id}: {title} | {body}");
        if (show == null) return;
        lock (m_Due) m_Due[id] = (title, body, time);
        var clock = World.Current.Clock;
        var look = TimeSpan.FromSeconds(c_Look); // a timer of its own for each reminder would stand still while the computer sleeps
        m_Watch ??= new Timer(_ => ShowDue(clock.Now), null, look, look);
    }

    /// <summary>Shows the reminders that are due. Can be called from any thread.</summary>
    public void ShowDue(DateTime now)
    {
        lock (m_Due)
        {
            foreach (var (id, (title, body, time)) in m_Due.Where(notice => notice.Value.Time <= now).ToList())
            {
                m_Due.Remove(id);
                if (now - time < TimeSpan.FromMinutes(c_Late)) show!(title, body);
            }
        }
    }

    public void CancelAll()
    {
        m_Watch?.Dispose();
        m_Watch = null;
        lock (m_Due) m_Due.Clear();
    }

    public static void ShowOnDesktop(string title, string body)
    {
        try
        {
            using var process = Process.Start(new ProcessStartInfo("notify-send", ["--app-name", "Zelto Marrowick", title, body]));
        }
        catch (Exception fault)
        {
            Log.Info($"[reminder] now: {title} | {body} ({fault.Message})");
        }
    }
}
