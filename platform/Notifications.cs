using System.Diagnostics;

namespace Marrowick.Platform;

/// <summary>Reminders that the system shows while the game isn't.</summary>
public interface INotifications
{
    /// <summary>The player said yes.</summary>
    bool IsAllowed { get; }

    void Ask(Action<bool> answered);

    /// <summary>At a local date and time. The same id replaces what it held.</summary>
    void Schedule(string id, string title, string body, DateTime time);

    void CancelAll();
}

/// <summary>Only a game that is minimised, not one that has ended, can show them. Without the system's help the log lists them.</summary>
public sealed class LocalNotifications(Services services, bool isShown) : INotifications
{
    readonly Dictionary<string, Timer> m_Due = [];

    public bool IsAllowed => true;

    public void Ask(Action<bool> answered) => services.Answer(_ => answered(IsAllowed));

    public void Schedule(string id, string title, string body, DateTime time)
    {
        Log.Info($"[reminder] {time:yyyy-MM-dd HH:mm} {id}: {title} | {body}");
        if (!isShown) return;
        if (m_Due.Remove(id, out var old)) old.Dispose();
        var wait = time - World.Current.Clock.Now;
        if (wait > TimeSpan.Zero) m_Due[id] = new Timer(_ => Show(title, body), null, wait, Timeout.InfiniteTimeSpan);
    }

    static void Show(string title, string body)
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

    public void CancelAll()
    {
        foreach (var timer in m_Due.Values) timer.Dispose();
        m_Due.Clear();
    }
}
