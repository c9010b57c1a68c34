namespace Marrowick;

/// <summary>
/// Which season runs, by the trusted time in UTC. One that is over keeps what the player has reached in it until they have taken their
/// prizes and go on.
/// </summary>
public sealed class SeasonCycle(SeasonPassDataConfig config)
{
    const string c_StartKey = "SeasonPass_EventStartTime";
    const string c_WaitingKey = "SeasonPass_WaitingForRecycle";
    const string c_EndedKey = "SeasonPass_EndedMonth";

    /// <summary>Beginning of the season that the player is still in, once another one has begun by itself.</summary>
    const string c_LeftKey = "SeasonPass_LeftStartTime";

    readonly SavedMoment m_Start = new(c_StartKey, () => Now);

    public TimeSpan Left => m_Start.Value is { } start && EndOf(start) > Now ? EndOf(start) - Now : TimeSpan.Zero;

    /// <summary>Beginning and end of the season that the player is in.</summary>
    public (DateTime From, DateTime Until) Own =>
        new SavedMoment(IsWaiting ? c_LeftKey : c_StartKey, () => Now).Value is { } start ? (start, EndOf(start)) : default;

    /// <summary>The next season runs already, but the player hasn't gone on.</summary>
    public bool IsWaiting { get; private set; }

    /// <summary>1 to 12, of the season that the player is in.</summary>
    public int Month => !IsWaiting ? (m_Start.Value ?? Now).Month
        : Save.LoadData<int>(c_EndedKey) is >= 1 and <= 12 and var ended ? ended : Now.AddMonths(-1).Month;

    static DateTime Now => SeverTime.UtcNow;

    static CloudSaveManager Save => CloudSaveManager.Ins;

    bool IsByMonth => config.CycleMode == SeasonPassCycleMode.CalendarMonth;

    DateTime EndOf(DateTime start) => IsByMonth ? start.AddMonths(1) : start.AddDays(config.Days);

    /// <summary>Beginning of the season that holds the present moment. The first one of fixed length ends at the coming midnight.</summary>
    DateTime StartOfNow()
    {
        if (IsByMonth) return new DateTime(Now.Year, Now.Month, 1, 0, 0, 0, DateTimeKind.Utc);
        var start = m_Start.Value ?? Now.Date.AddDays(1 - config.Days);
        return start.AddDays((Now - start).Days / config.Days * config.Days);
    }

    public void Load() => IsWaiting = Save.LoadData<bool>(c_WaitingKey);

    /// <summary>Ends a season whose time is over. One from a clock that stood ahead goes on as the present one.</summary>
    public void Refresh()
    {
        if (m_Start.Value != null && (IsWaiting || Left > TimeSpan.Zero)) return;
        var ended = m_Start.Value;
        if (Save.LoadData<string>(c_LeftKey) == "") Save.SaveData(c_LeftKey, Save.LoadData<string>(c_StartKey));
        Begin();
        if (Save.LoadData<string>(c_LeftKey) == Save.LoadData<string>(c_StartKey)) // only a wrong clock had ended it
        {
            Save.SaveData(c_LeftKey, "");
            Wait(false);
        }
        else if (ended != null && !IsWaiting)
        {
            Save.SaveData(c_EndedKey, ended.Value.Month);
            Wait(true);
        }
    }

    /// <summary>The player has done with the old season.</summary>
    public void GoOn()
    {
        Begin();
        Wait(false);
        Save.SaveData(c_LeftKey, "");
        Save.SaveData("SeasonPass_LastRecyclePeriodId", Now.Year * 100 + Now.Month); // earlier versions look for it
    }

    void Begin() => m_Start.Value = StartOfNow();

    void Wait(bool on) => Save.SaveData(c_WaitingKey, IsWaiting = on);
}
