namespace Marrowick;

/// <summary>A gift that comes again after some hours, a limited number of times each day of the device's calendar.</summary>
/// <param name="last">Time in UTC at which the gift was last taken.</param>
/// <param name="count">Number of gifts taken on that day.</param>
public sealed class RepeatedGift(SavedMoment last, Saved<int> count, Saved<string> day, float hours, int perDay)
{
    readonly SavedDay m_Day = new(day, "yyyy-MM-dd");

    int TakenToday => m_Day.IsOver(World.Current.Clock.Now) ? 0 : count.Value;

    /// <summary>True if there is no further gift until tomorrow.</summary>
    public bool IsUsedUp => TakenToday >= perDay;

    public bool CanClaim => !IsUsedUp && Wait == TimeSpan.Zero;

    /// <summary>Time until the next gift. Zero if the last one was saved by a clock that was ahead, or in a replaced progress.</summary>
    public TimeSpan Wait => day.Value == "" ? TimeSpan.Zero : last.Left(TimeSpan.FromHours(hours));

    /// <summary>Notes that the gift was taken. The caller books its rewards in the same frame.</summary>
    public void Take()
    {
        count.Value = TakenToday + 1;
        m_Day.Begin(World.Current.Clock.Now);
        last.Value = World.Current.Clock.UtcNow;
    }
}
