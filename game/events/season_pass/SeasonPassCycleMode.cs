namespace Marrowick;

/// <summary>How long a season is.</summary>
public enum SeasonPassCycleMode
{
    FixedDays,
    CalendarMonth,
}
