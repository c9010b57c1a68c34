namespace Marrowick;

/// <summary>
/// Daily gifts: a week of seven, which begins anew after a missed day. All gifts also count towards a round with four chests, which missed
/// days don't set back.
/// </summary>
public sealed class DailyLoginManger : Singleton<DailyLoginManger>
{
    public const int DaysInWeek = 7;

    const string c_Placement = "DailyLogin";

    static readonly Saved<DateTime> s_Last = new("KeyLastTimeLogin"), s_Today = new("KeyRealDateTime");
    static readonly SavedDay s_LastGift = new(s_Last);

    /// <summary>Hours that the clock was ahead of UTC when the last gift was taken.</summary>
    static readonly Saved<int> s_Zone = new("DailyLogin_Zone");

    static readonly Saved<int> s_InWeek = new("KeyAmountDayLoginInWeek"), s_InRound = new("KeyAmountDayLogin");

    /// <summary>True for each opened chest, by the number of gifts that opens it.</summary>
    static readonly SavedFamily<bool> s_Received = new("KeyAmountDayLoginPointReceived*");

    readonly DailyLoginDataBase m_Config = EventConfig.Read<DailyLoginDataBase>("daily-login.json");

    static bool KnowsTime => SeverTime.Initialized || GameManager.Ins.IsCheat;

    /// <summary>Time of the server, or of this device while that is unknown.</summary>
    static DateTime Now => KnowsTime ? SeverTime.Now : World.Current.Clock.Now;

    /// <summary>True if today's date is certain: the server was asked, now or earlier today. Until then there are no gifts.</summary>
    public bool LoadTimeSuccess => KnowsTime || s_Today.Value.Date == Now.Date;

    static DateTime LastDay => s_Last.Value.Date;

    static int Zone => (int)TimeZoneInfo.Local.GetUtcOffset(Now).TotalHours;

    /// <summary>True if the player has missed a day. Days that a flight over the date line skips or repeats don't count.</summary>
    static bool HasMissedDay => LastDay + s_LastGift.UntilNext(LastDay) + TimeSpan.FromDays(Zone - s_Zone.Value > 12 ? 1 : 0) < Now.Date;

    /// <summary>Gifts of the seven days, for players with or without an album.</summary>
    public List<List<Reward>> Week =>
        Rewards.HasAlbum ? m_Config.DataRewardDailyLogin_UseWhenCollectionActive : m_Config.DataRewardDailyLogin_UseWhenCollectionNotActive;

    public List<RewardPontDatabase> Chests => m_Config.DataRewardLoginPoint;

    /// <summary>Number of gifts taken in this round.</summary>
    public int AmountDayLogin { get => Math.Max(0, s_InRound.Value); set => s_InRound.Value = value; }

    /// <summary>Index of the next gift in the week. Equals <see cref="DaysInWeek"/> once the last gift was taken today.</summary>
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

    /// <summary>Begins a new round if the old one is over. If nobody knows when the last gift was taken, it counts as today's.</summary>
    public void RefreshIfNewDay()
    {
        if (KnowsTime && s_Today.Value.Date != Now.Date) s_Today.Value = Now;
        if (!LoadTimeSuccess) return;
        if (IsRoundOver) BeginRound(); // a new version may have moved its chests closer
        if (s_LastGift.IsOver(Now) && LastDay == default && s_InWeek.Value > 0) s_Last.Value = Now;
    }

    /// <summary>Books today's gift and the chest that it opens. Returns null if there is no gift to take.</summary>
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
