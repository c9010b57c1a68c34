namespace Marrowick;

/// <summary>
/// A gift for each day on which the player comes back: seven in a row, which begin anew after a day that was missed. All of them also
/// count for a round with four chests, which no missed day takes back.
/// </summary>
public sealed class DailyLoginManger : Singleton<DailyLoginManger>
{
    public const int DaysInWeek = 7;

    const string c_Placement = "DailyLogin";
    const string c_Last = "KeyLastTimeLogin", c_Today = "KeyRealDateTime";
    const string c_InWeek = "KeyAmountDayLoginInWeek", c_InRound = "KeyAmountDayLogin", c_Received = "KeyAmountDayLoginPointReceived";

    readonly DailyLoginDataBase m_Config = EventConfig.Read<DailyLoginDataBase>("daily-login.json");

    static CloudSaveManager Save => CloudSaveManager.Ins;

    static bool KnowsTime => SeverTime.Initialized || GameManager.Ins.IsCheat;

    /// <summary>Without a network, the day on which there was one last goes on until midnight.</summary>
    static DateTime Now => KnowsTime ? SeverTime.Now : World.Current.Clock.Now;

    /// <summary>The date is known; until then there are no gifts.</summary>
    public bool LoadTimeSuccess => KnowsTime || Save.LoadData<DateTime>(c_Today).Date == Now.Date;

    static DateTime LastDay => Save.LoadData<DateTime>(c_Last).Date;

    /// <summary>The gifts of seven days.</summary>
    public List<List<Reward>> Week =>
        Rewards.HasAlbum ? m_Config.DataRewardDailyLogin_UseWhenCollectionActive : m_Config.DataRewardDailyLogin_UseWhenCollectionNotActive;

    public List<RewardPontDatabase> Chests => m_Config.DataRewardLoginPoint;

    /// <summary>Gifts taken in this round.</summary>
    public int AmountDayLogin => Math.Max(0, Save.LoadData<int>(c_InRound));

    /// <summary>Index of the next gift. Behind the last one once that was taken today.</summary>
    public int AmountDayLoginInWeek
    {
        get
        {
            var next = Math.Max(0, Save.LoadData<int>(c_InWeek));
            return LastDay == Now.Date || LastDay == Now.Date.AddDays(-1) && next < DaysInWeek ? next : 0;
        }
    }

    public bool CanClaim => LoadTimeSuccess && LastDay < Now.Date && Week.Count > 0;

    public TimeSpan UntilTomorrow => Now.Date.AddDays(1) - Now;

    public bool IsReceived(int chest) => Save.LoadData<bool>(KeyOf(chest));

    /// <summary>A gift that was taken on a day to come, or nobody knows when, counts as today's: the clock was wrong then.</summary>
    public void RefreshIfNewDay()
    {
        if (KnowsTime && Save.LoadData<DateTime>(c_Today).Date != Now.Date) Save.SaveData(c_Today, Now);
        if (LoadTimeSuccess && (LastDay > Now.Date || LastDay == default && Save.LoadData<int>(c_InWeek) > 0)) Save.SaveData(c_Last, Now);
    }

    /// <summary>Books today's gift, and the chest to which it leads. Null if there is none to take.</summary>
    public DailyGift? LoginClaimDay()
    {
        if (!CanClaim) return null;
        using var together = World.Current.Prefs.Batch();
        var day = AmountDayLoginInWeek;
        var given = Rewards.Grant(Week[day], c_Placement);
        Save.SaveData(c_Last, Now);
        Save.SaveData(c_InWeek, day + 1);
        var number = AmountDayLogin + 1;
        Save.SaveData(c_InRound, number);
        var open = Enumerable.Range(0, Chests.Count).Where(chest => Chests[chest].LevelOpen <= number && !IsReceived(chest)).ToList();
        var fromChest = Rewards.Grant(open.SelectMany(chest => Chests[chest].Rewards), c_Placement);
        foreach (var chest in open) Save.SaveData(KeyOf(chest), true);
        if (number >= Chests[^1].LevelOpen) BeginRound();
        return new DailyGift(number, given, open.Count > 0 ? open[^1] : -1, fromChest);
    }

    void BeginRound()
    {
        Save.SaveData(c_InRound, 0);
        for (var chest = 0; chest < Chests.Count; chest++) Save.SaveData(KeyOf(chest), false);
    }

    string KeyOf(int chest) => $"{c_Received}{Chests[chest].LevelOpen}";
}
