using System.Globalization;

namespace Marrowick;

/// <summary>A gift that comes again after some hours, so many times a day by the device's calendar.</summary>
/// <param name="last">Saved keys: when it was taken, how often on that day, and the day.</param>
public sealed class RepeatedGift(string last, string count, string day, float hours, int perDay)
{
    readonly SavedMoment m_Last = new(last, () => World.Current.Clock.UtcNow);

    static CloudSaveManager Save => CloudSaveManager.Ins;

    static string Today => World.Current.Clock.Now.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    int TakenToday => Save.LoadData<string>(day) == Today ? Save.LoadData<int>(count) : 0;

    /// <summary>There is none until tomorrow.</summary>
    public bool IsUsedUp => TakenToday >= perDay;

    public bool CanClaim => !IsUsedUp && Wait == TimeSpan.Zero;

    /// <summary>One that was taken while the clock was ahead keeps nobody waiting.</summary>
    public TimeSpan Wait => m_Last.Left(TimeSpan.FromHours(hours));

    /// <summary>Notes that it was taken; who gives it books it together with this.</summary>
    public void Take()
    {
        Save.SaveData(count, TakenToday + 1);
        Save.SaveData(day, Today);
        m_Last.Value = World.Current.Clock.UtcNow;
    }
}
