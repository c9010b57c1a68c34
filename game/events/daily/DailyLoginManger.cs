namespace Marrowick;

/// <summary>
/// A gift for each day on which the player comes back: seven in a row, which begin anew after a day that was missed. All of them also
/// count for a round with four chests, which no missed day takes back.
/// </summary>
public sealed class DailyLoginManger : Singleton<DailyLoginManger>
{
    public const int DaysInWeek = 7;

    const string c_Placement = "DailyLogin";

    static readonly Saved<DateTime> s_Last = new("KeyLastTimeLogin"), s_Today = new("KeyRealDateTime");
    static readonly SavedDay s_LastGift = new(s_Last);

    /// <summary>Of the last gift: hours that its clock was ahead of UTC.</summary>
    static readonly Saved<int> s_Zone = new("DailyLogin_Zone");

    static readonly Saved<int> s_InWeek = new("KeyAmountDayLoginInWeek"), s_InRound = new("KeyAmountDayLogin");

    /// <summary>Chests, by the number of gifts that opens them.</summary>
    static readonly SavedFamily<bool> s_Received = new("KeyAmountDayLoginPointReceived*");

    readonly DailyLoginDataBase m_Config = EventConfig.Read<DailyLoginDataBase>("daily-login.json");

    static bool KnowsTime => SeverTime.Initialized || GameManager.Ins.IsCheat;

    /// <summary>Without a network, the day on which there was one last goes on until midnight.</summary>
    static DateTime Now => KnowsTime ? SeverTime.Now : World.Current.Clock.Now;

    /// <summary>The date is known; until then there are no gifts.</summary>
    public bool LoadTimeSuccess => KnowsTime || s_Today.Value.Date == Now.Date;

    static DateTime LastDay => s_Last.Value.Date;

    static int Zone => (int)TimeZoneInfo.Local.GetUtcOffset(Now).TotalHours;

    /// <summary>A flight over the date line leaves out a day of the calendar, or brings back one that had its gift: neither was missed.</summary>
    static bool HasMissedDay => LastDay + s_LastGift.UntilNext(LastDay) + TimeSpan.FromDays(Zone - s_Zone.Value > 12 ? 1 : 0) < Now.Date;

    /// <summary>The gifts of seven days.</summary>
    public List<List<Reward>> Week =>
        Rewards.HasAlbum ? m_Config.DataRewardDailyLogin_UseWhenCollectionActive : m_Config.DataRewardDailyLogin_UseWhenCollectionNotActive;

    public List<RewardPontDatabase> Chests => m_Config.DataRewardLoginPoint;

    /// <summary>Gifts taken in this round.</summary>
    public int AmountDayLogin { get => Math.Max(0, s_InRound.Value); set => s_InRound.Value = value; }

    /// <summary>Index of the next gift. Behind the last one once that was taken today.</summary>
    public int AmountDayLoginInWeek
    {
        get
        {
            var next = Math.Max(0, s_InWeek.Value);
            return LastDay >= Now.Date || !HasMissedDay && next < DaysInWeek ? next : 0;
        }
    }

    public bool CanClaim => LoadTimeSuccess && s_LastGift.IsOver(Now) && Week.Count > 0;

    public TimeSpan UntilTomorrow => s_LastGift.UntilNext(Now);

    public bool IsReceived(int chest) => Received(chest).Value;

    public override void Load()
    {
        s_Last.LoadOrWrite(default);
        s_Zone.LoadOrWrite(Zone);
        s_InWeek.LoadOrWrite(0);
        s_InRound.LoadOrWrite(0);
        for (var chest = 0; chest < Chests.Count; chest++) Received(chest).LoadOrWrite(false);
    }

    /// <summary>A gift that was taken nobody knows when counts as today's.</summary>
    public void RefreshIfNewDay()
    {
        if (KnowsTime && s_Today.Value.Date != Now.Date) s_Today.Value = Now;
        if (!LoadTimeSuccess) return;
        if (IsRoundOver) BeginRound(); // its chests may have come closer since
        if (s_LastGift.IsOver(Now) && LastDay == default && s_InWeek.Value > 0) s_Last.Value = Now;
    }

    /// <summary>Books today's gift, and the chest to which it leads. Null if there is none to take.</summary>
    public DailyGift? LoginClaimDay()
    {
        if (!CanClaim) return null;
        var day = AmountDayLoginInWeek;
        var given = Rewards.Grant(Week[day], c_Placement, boosters: c_Placement);
        s_LastGift.Begin(Now);
        s_Zone.Value = Zone;
        s_InWeek.Value = day + 1;
        var number = ++AmountDayLogin;
        var open = Enumerable.Range(0, Chests.Count).Where(chest => Chests[chest].LevelOpen <= number && !IsReceived(chest)).ToList();
        var fromChest = Rewards.Grant(open.SelectMany(chest => Chests[chest].Rewards), c_Placement, boosters: c_Placement);
        foreach (var chest in open) Received(chest).Value = true;
        if (IsRoundOver) BeginRound();
        return new DailyGift(number, given, open.Count > 0 ? open[^1] : -1, fromChest);
    }

    bool IsRoundOver => Chests.Count > 0 && AmountDayLogin >= Chests[^1].LevelOpen;

    void BeginRound()
    {
        AmountDayLogin = 0;
        for (var chest = 0; chest < Chests.Count; chest++) Received(chest).Value = false;
    }

    Saved<bool> Received(int chest) => s_Received[Chests[chest].LevelOpen];
}
