namespace Marrowick;

/// <summary>Shows the time that an event has left, and that it is over when none is left.</summary>
public class EventClock : Counter
{
    readonly Func<TimeSpan> m_Left;

    public EventClock(Func<TimeSpan> left, float width = 250) : base(new Picture("alarm-clock"), width, 74) => m_Left = left;

    protected override void OnEnabled() => this.EverySecond(() => Label.Text = Help.FormatTimeSpanFull(m_Left()));
}
