namespace Marrowick;

/// <summary>Text that is asked again each second of real time, and says once when its time is over.</summary>
public class Countdown : Label
{
    readonly Func<TimeSpan> m_Left;
    readonly Func<TimeSpan, string> m_Format;
    bool m_Over;

    public Countdown(TextLook look, Func<TimeSpan> left, Func<TimeSpan, string>? format = null, float width = 0) : base(look, "", width)
    {
        m_Left = left;
        m_Format = format ?? Clock;
    }

    public event Action? Over;

    /// <summary>"2d 04h", "3:07:21", "11:48".</summary>
    public static string Clock(TimeSpan left) =>
        left.TotalDays >= 1 ? $"{left.Days}d {left.Hours:00}h" : left.TotalHours >= 1 ? $"{left.Hours}:{left.Minutes:00}:{left.Seconds:00}"
            : $"{left.Minutes:00}:{left.Seconds:00}";

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_Over = false;
        this.EverySecond(Tick);
    }

    void Tick()
    {
        var left = m_Left();
        Text = m_Format(left > TimeSpan.Zero ? left : TimeSpan.Zero);
        if (left > TimeSpan.Zero || m_Over) return;
        m_Over = true;
        Over?.Invoke();
    }
}
