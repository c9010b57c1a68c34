namespace Marrowick;

/// <summary>Turns of the lucky wheel: three a day by the device's calendar. What a turn wins is booked before the wheel moves.</summary>
public sealed class LuckySpin
{
    public const int MaxSpinsPerDay = 3;

    const int c_Fields = 8;

    static readonly Saved<string> s_Date = new("LastSpinDate");
    static readonly Saved<int> s_Count = new("SpinCountToday");
    static readonly SavedDay s_Day = new(s_Date, "yyyyMMdd");

    readonly Field[] m_Fields = Content.Read<Table>("wheel.json").Fields;

    public LuckySpin()
    {
        Prizes = [.. m_Fields.Select(field => new Reward(field.Type, field.Amount))];
        IsWhole = m_Fields.Length == c_Fields && Array.TrueForAll(m_Fields, static field => field is { Type: not RewardType.None, Amount: > 0, Weight: > 0 });
        if (!IsWhole) Log.Error($"content/wheel.json: needs {c_Fields} Fields, each with a Type, an Amount and a Weight above 0; the wheel isn't offered");
    }

    /// <summary>Prizes on the wheel, the first one at the top, the others to the left of it.</summary>
    public IReadOnlyList<Reward> Prizes { get; }

    /// <summary>True if no field lacks anything. A wheel with a gap isn't offered.</summary>
    public bool IsWhole { get; }

    public static LuckySpin Ins => World.Current.Get<LuckySpin>();

    static DateTime Now => World.Current.Clock.Now;

    static int UsedToday => s_Day.IsOver(Now) ? 0 : s_Count.Value;

    public static int SpinsLeftToday => Math.Max(0, MaxSpinsPerDay - UsedToday);

    public static TimeSpan TimeUntilDailyReset => s_Day.UntilNext(Now);

    /// <summary>Takes one turn, and books its prize together with it.</summary>
    /// <returns>The number of the field that has to win, and what was booked.</returns>
    public (int Field, IReadOnlyList<Reward> Prize) Spin()
    {
        s_Count.Value = UsedToday + 1;
        s_Day.Begin(Now);
        var field = Pick();
        var prize = Rewards.Grant([Prizes[field]], "spin", boosters: "Spinning");
        EventManager.Trigger(new OnCompleteLuckSpin());
        return (field, prize);
    }

    int Pick()
    {
        var weights = Array.ConvertAll(m_Fields, static field => (double)field.Weight);
        return weights.Pick(World.Current.Random.Float(0, (float)weights.Sum()));
    }

    sealed class Table
    {
        public Field[] Fields = [];
    }

    sealed record Field(RewardType Type, int Amount, float Weight);
}
