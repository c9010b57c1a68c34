namespace Marrowick;

/// <summary>A gift that comes again after some hours, so many times a day by the device's calendar.</summary>
/// <param name="last">When it was taken, by the clock in UTC.</param>
/// <param name="count">How often on that day.</param>
public sealed class RepeatedGift(SavedMoment last, Saved<int> count, Saved<string> day, float hours, int perDay)
{
    readonly SavedDay m_Day = new(day, "yyyy-MM-dd");

    int TakenToday => m_Day.IsOver(World.Current.Clock.Now) ? 0 : count.Value;

    /// <summary>There is none until tomorrow.</summary>
    public bool IsUsedUp => TakenToday >= perDay;

    public bool CanClaim => !IsUsedUp && Wait == TimeSpan.Zero;

    /// <summary>One that was taken while the clock was ahead keeps nobody waiting, nor one of a device that was behind this progress.</summary>
    public TimeSpan Wait => day.Value == "" ? TimeSpan.Zero : last.Left(TimeSpan.FromHours(hours));

    /// <summary>Notes that it was taken; who gives it books it together with this.</summary>
    public void Take()
    {
        count.Value = TakenToday + 1;
        m_Day.Begin(World.Current.Clock.Now);
        last.Value = World.Current.Clock.UtcNow;
    }
}
