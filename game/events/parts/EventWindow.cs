using System.Globalization;

namespace Marrowick;

/// <summary>
/// The days of an event that comes back, by the device's clock: rounds of one length, each behind the last, the first of which ends
/// at the coming midnight. With a second key the player's old round is kept until they have taken their prizes and go on.
/// </summary>
public sealed class EventWindow(string startKey, int days, string? waitingKey = null)
{
    readonly TimeSpan m_Length = TimeSpan.FromDays(days);

    DateTime? m_Start;

    /// <summary>Null: there has been no round yet, or it began while the clock stood far ahead, which must not keep it from ending.</summary>
    public DateTime? Start => m_Start <= Now + m_Length ? m_Start : null;

    public TimeSpan Left => Start is { } start && start + m_Length > Now ? start + m_Length - Now : TimeSpan.Zero;

    public bool IsActive => Left > TimeSpan.Zero;

    /// <summary>A new round runs already, but what the player won in the old one still stands.</summary>
    public bool IsWaiting { get; private set; }

    /// <summary>When the round ends, the player keeps it until they go on.</summary>
    public bool Waits => waitingKey != null && m_Start != null;

    static DateTime Now => World.Current.Clock.Now;

    static CloudSaveManager Save => CloudSaveManager.Ins;

    public void Load()
    {
        var isDate = DateTime.TryParse(Save.LoadOrWrite(startKey, ""), CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out var start);
        m_Start = isDate ? start : null;
        IsWaiting = waitingKey != null && Save.LoadOrWrite(waitingKey, false);
    }

    /// <summary>Begins the round that holds the present moment; those that nobody saw are left out.</summary>
    public void Next()
    {
        if (Start != null) Wait(true);
        var rounds = Start is { } old ? Math.Max(1, (Now - old).Ticks / m_Length.Ticks) : 0;
        var next = (Start ?? Now.Date.AddDays(1) - m_Length) + rounds * m_Length;
        m_Start = next;
        Save.SaveData(startKey, next.ToString("o", CultureInfo.InvariantCulture));
    }

    /// <summary>The player has done with the old round.</summary>
    public void GoOn() => Wait(false);

    /// <summary>As before the event opened.</summary>
    public void Forget()
    {
        m_Start = null;
        IsWaiting = false;
        foreach (var key in (string?[])[startKey, waitingKey])
            if (key != null && Save.HasKey(key)) Save.RemoveKey(key);
    }

    void Wait(bool on)
    {
        if (waitingKey != null) Save.SaveData(waitingKey, IsWaiting = on);
    }
}
