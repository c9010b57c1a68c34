namespace Marrowick;

/// <summary>
/// Which season runs, by the trusted time in UTC. One that is over keeps what the player has reached in it until they have taken their
/// prizes and go on.
/// </summary>
public sealed class SeasonCycle(SeasonPassDataConfig config)
{
    static readonly SavedMoment s_Start = new("SeasonPass_EventStartTime", () => Now);

    /// <summary>Beginning of the season that the player is still in, once another one has begun by itself.</summary>
    static readonly SavedMoment s_Left = new("SeasonPass_LeftStartTime", () => Now);

    static readonly Saved<bool> s_IsWaiting = new("SeasonPass_WaitingForRecycle");
    static readonly Saved<int> s_EndedMonth = new("SeasonPass_EndedMonth");

    /// <summary>Earlier versions look for it.</summary>
    static readonly Saved<int> s_Period = new("SeasonPass_LastRecyclePeriodId");

    public TimeSpan Left => s_Start.Value is { } start && EndOf(start) > Now ? EndOf(start) - Now : TimeSpan.Zero;

    /// <summary>Beginning and end of the season that the player is in.</summary>
    public (DateTime From, DateTime Until) Own =>
        (IsWaiting ? s_Left : s_Start).Value is { } start ? (start, EndOf(start)) : default;

    /// <summary>The same of one that is named so. Null without a name.</summary>
    public (DateTime From, DateTime Until)? SpanOf(string id) => SavedMoment.DayOf(id) is { } start ? (start, EndOf(start)) : null;

    /// <summary>Names the season that the player is in by its beginning.</summary>
    public string Id => (IsWaiting ? s_Left : s_Start).Text;

    /// <summary>The same of the one that runs now.</summary>
    public string Running => SavedMoment.Write(StartOfNow());

    /// <summary>The next season runs already, but the player hasn't gone on.</summary>
    public bool IsWaiting { get => s_IsWaiting.Value; private set => s_IsWaiting.Value = value; }

    /// <summary>1 to 12, of the season that the player is in.</summary>
    public int Month => !IsWaiting ? (s_Start.Value ?? Now).Month
        : s_EndedMonth.Value is >= 1 and <= 12 and var ended ? ended : Now.AddMonths(-1).Month;

    static DateTime Now => SeverTime.UtcNow;

    bool IsByMonth => config.CycleMode == SeasonPassCycleMode.CalendarMonth;

    DateTime EndOf(DateTime start) => IsByMonth ? start.AddMonths(1) : start.AddDays(config.Days);

    /// <summary>Beginning of the season that holds the present moment. The first one of fixed length ends at the coming midnight.</summary>
    DateTime StartOfNow()
    {
        if (IsByMonth) return FirstOf(Now);
        var start = s_Start.Value ?? Now.Date.AddDays(1 - config.Days);
        return start.AddDays((Now - start).Days / config.Days * config.Days);
    }

    static DateTime FirstOf(DateTime day) => new(day.Year, day.Month, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>A month counts from its first day, on whatever day and in whatever time zone its beginning was written.</summary>
    public void Load()
    {
        if (IsByMonth && SavedMoment.DayOf(s_Start.Text) is { } day) s_Start.Value = FirstOf(day);
    }

    /// <summary>Ends a season whose time is over. One from a clock that stood ahead goes on as the present one.</summary>
    public void Refresh()
    {
        if (s_Start.Value != null && (IsWaiting || Left > TimeSpan.Zero)) return;
        var ended = s_Start.Value;
        if (!s_Left.IsSet) s_Left.Text = s_Start.Text;
        Begin();
        if (s_Left.Text == s_Start.Text) // only a wrong clock had ended it
        {
            s_Left.Value = null;
            IsWaiting = false;
        }
        else if (ended != null && !IsWaiting)
        {
            s_EndedMonth.Value = ended.Value.Month;
            IsWaiting = true;
        }
    }

    /// <summary>The player has done with the old season.</summary>
    public void GoOn()
    {
        Begin();
        IsWaiting = false;
        s_Left.Value = null;
        s_Period.Value = Now.Year * 100 + Now.Month;
    }

    void Begin() => s_Start.Value = StartOfNow();
}
