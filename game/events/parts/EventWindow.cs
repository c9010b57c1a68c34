namespace Marrowick;

/// <summary>
/// The days of an event that comes back, by the device's clock: rounds of one length, each behind the last, the first of which ends
/// at the coming midnight, or a day later if that is less than an hour away. With a second value the player's old round is kept until they
/// have taken their prizes and go on.
/// </summary>
public sealed class EventWindow(Saved<string> start, int days, Saved<bool>? waiting)
{
    readonly TimeSpan m_Length = TimeSpan.FromDays(days);

    readonly SavedMoment m_Start = new(start.Key, () => Now, ahead: TimeSpan.FromDays(days));

    readonly SavedDay m_Begun = new(start, "o");

    public TimeSpan Left => m_Start.Left(m_Length);

    public bool IsActive => Left > TimeSpan.Zero;

    /// <summary>A new round runs already, but what the player won in the old one still stands.</summary>
    public bool IsWaiting => waiting?.Value == true;

    /// <summary>The player has had a round, or is in the first one.</summary>
    public bool HasBegun => m_Start.IsSet;

    static DateTime Now => World.Current.Clock.Now;

    public void Load()
    {
        start.LoadOrWrite("");
        waiting?.LoadOrWrite(false);
    }

    /// <summary>
    /// Begins the round that holds the present moment; those that nobody saw are left out. False where a turned clock leads back into one that
    /// the player has had: it goes on as it stands.
    /// </summary>
    public bool Next()
    {
        var old = m_Start.Value?.Date; // where summer time begins at midnight, it was one o'clock
        var rounds = old == null ? 0 : Math.Max(1, (Now - old.Value).Ticks / m_Length.Ticks);
        var next = (old ?? Now.AddHours(1).Date.AddDays(1) - m_Length) + rounds * m_Length;
        if (!m_Begun.Begin(next)) return false;
        if (old != null) Wait(true);
        return true;
    }

    /// <summary>The player has done with the old round.</summary>
    public void GoOn() => Wait(false);

    void Wait(bool on)
    {
        if (waiting != null) waiting.Value = on;
    }
}
