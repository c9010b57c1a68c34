namespace Marrowick.Engine;

/// <summary>All time of a world: game seconds, real seconds and the device's date. Tests set and move it by hand.</summary>
public sealed class Clock
{
    DateTime? m_Set;
    double m_SetAt;

    /// <summary>Game seconds since the start.</summary>
    public double Time { get; private set; }

    /// <summary>Game seconds of this frame.</summary>
    public float Delta { get; private set; }

    /// <summary>Real seconds since the start.</summary>
    public double RealTime { get; private set; }

    public float RealDelta { get; private set; }

    /// <summary>Real seconds since the player started the game, also through times without frames: minimised, asleep, or in one long step.</summary>
    public double Uptime => m_Set == null ? Engine.Uptime.Seconds : RealTime;

    /// <summary>Game seconds per real second.</summary>
    public float Scale { get; set; } = 1;

    public int Frame { get; private set; }

    /// <summary>How far testers have turned the date from that of the device.</summary>
    public TimeSpan Turned { get; set; }

    /// <summary>Date and time of the device, in its own time zone.</summary>
    public DateTime Now => (m_Set is { } set ? set.AddSeconds(RealTime - m_SetAt) : DateTime.Now) + Turned;

    public DateTime UtcNow => m_Set == null ? DateTime.UtcNow + Turned : Now.ToUniversalTime();

    /// <summary>Sets the date, which then runs on with the frames. A time without a zone is local.</summary>
    public void Set(DateTime now)
    {
        m_Set = now.Kind == DateTimeKind.Utc ? now.ToLocalTime() : DateTime.SpecifyKind(now, DateTimeKind.Local);
        m_SetAt = RealTime;
    }

    internal void Advance(float seconds)
    {
        Frame++;
        RealDelta = seconds;
        RealTime += seconds;
        Delta = seconds * Scale;
        Time += Delta;
    }
}
