namespace Marrowick;

/// <summary>
/// The weekly board against simulated players: a point for each won level, from Monday to Monday. A week that is over stays as it
/// ended until the player goes on; the first three win a prize.
/// </summary>
public sealed class FakeLeadeboardManager : EventBase<FakeLeadeboardManager, FakeLeaderboardDataConfig>
{
    readonly BotStore<FakeUserData> m_Store = new("FakeLB");
    readonly BotProfiles m_Profiles;
    List<FakeUserData> m_Bots = [];
    int m_SeenRank;

    public FakeLeadeboardManager() : base("weekly-board.json") =>
        m_Profiles = new BotProfiles(0x5A17F055, Config.BotAllowedTokenNames, tokenLevel: 150, tokenChance: .4f);

    /// <summary>The player's own entry.</summary>
    public FakeUserData User { get; } = new();

    /// <summary>The week is over, and the player hasn't gone on yet: what they win doesn't count.</summary>
    public bool IsWaitingForRecycle => WeekRecord.IsWaiting;

    public DateTime GetCurrentWeekEnd() => ThisWeek.AddDays(Config.Days);

    static DateTime ThisWeek => WeekRecord.WeekOf(SeverTime.Now);

    protected override void OnEnabled() => this.Listen<OnCompleteLevel>(OnWin);

    void OnWin(OnCompleteLevel win) => AddScore(1);

    public override void Load()
    {
        WeekRecord.Heal();
        var known = m_Store.Load(Config.AllFakeUserData.Select(bot => bot.UserId));
        m_Bots = Config.AllFakeUserData.ConvertAll(bot => Meet(bot, known.GetValueOrDefault(bot.UserId)));
        if (WeekRecord.WaitingWeek is { } week && week == WeekRecord.PaidWeek) BeginWeek();
        CommitUserRankCache();
    }

    FakeUserData Meet(FakeUserData configured, FakeUserData? known)
    {
        var bot = known ?? configured;
        bot.MinutePerUpdateScore = configured.MinutePerUpdateScore;
        bot.PercentWinRate = configured.PercentWinRate;
        bot.HasZeltoPass = configured.HasZeltoPass;
        bot.FirstTryPercent = configured.FirstTryPercent;
        bot.ZeltoPercent = configured.ZeltoPercent;
        bot.ClimbingPercent = configured.ClimbingPercent;
        bot.ZeltoRushPercent = configured.ZeltoRushPercent;
        bot.AlbumPercent = configured.AlbumPercent;
        if (!bot.HasPersistedProfile) (bot.Level, bot.HasPersistedProfile) = (Config.LevelUnlock + 2, true);
        m_Profiles.Complete(bot);
        return bot;
    }

    // The week

    /// <summary>Ends the week when its time is over, and begins the first one. Where the player has no points, there is no end to be seen.</summary>
    public void TryRefreshEvent()
    {
        if (!IsFeatureUnlocked()) return;
        if (WeekRecord.IsWaiting && WeekRecord.PrizeWeek == null && WeekRecord.WaitingWeek == ThisWeek) // only a wrong clock had ended it
            (WeekRecord.IsWaiting, WeekRecord.WaitingWeek) = (false, null);
        if (WeekRecord.IsWaiting) return;
        // The first two stay where news from another device lack that a week waits
        DateTime?[] weeks = [WeekRecord.WaitingWeek, WeekRecord.PrizeWeek, WeekRecord.Start];
        if (Array.Find(weeks, week => week != null && week != ThisWeek) is not { } ended) WeekRecord.Start = ThisWeek;
        else if (WeekRecord.Score == 0 && WeekRecord.PrizeWeek == null) BeginWeek();
        else EndWeek(ended);
    }

    /// <summary>With a turned clock one comes back that was paid before, or ends before its time: it wins nothing.</summary>
    void EndWeek(DateTime week)
    {
        WeekRecord.IsWaiting = true;
        WeekRecord.WaitingWeek = week;
        WeekRecord.Rank = GetUserGlobalRank();
        if (week < ThisWeek && week != WeekRecord.PaidWeek && GetRewardDataForRank(WeekRecord.Rank) != null)
            (WeekRecord.PrizeRank, WeekRecord.PrizeWeek) = (WeekRecord.Rank, week);
    }

    /// <summary>The player leaves the week that is over for the one that runs. Books what they won, and tells it for the screen.</summary>
    public IReadOnlyList<Reward> OnContinueRecycle()
    {
        if (!WeekRecord.IsWaiting) return [];
        AnalyticManager.LogEvent("weekly_end", ("rank", $"{WeekRecord.Rank}"), ("score", WeekRecord.Score));
        var given = Rewards.Grant(GetRewardDataForRank(WeekRecord.PrizeRank)?.rewards ?? [], "weekly_leaderboard");
        WeekRecord.PaidWeek = WeekRecord.PrizeWeek ?? WeekRecord.PaidWeek;
        BeginWeek();
        return given;
    }

    void BeginWeek()
    {
        WeekRecord.IsWaiting = false;
        WeekRecord.WaitingWeek = WeekRecord.PrizeWeek = null;
        WeekRecord.Score = WeekRecord.Rank = WeekRecord.PrizeRank = 0;
        WeekRecord.Start = ThisWeek;
        foreach (var bot in m_Bots) bot.WeekSyncedScore = 0;
        CommitUserRankCache();
        m_Store.Save(m_Bots);
    }

    /// <summary>Null where nothing is won.</summary>
    public FakeLeaderboardRewardData? GetRewardDataForRank(int rank) => Config.FakeLeaderboardRewards.Find(row => row.RankRequired == rank);

    // The board

    public void AddScore(int points)
    {
        if (!IsFeatureUnlocked()) return;
        TryRefreshEvent();
        if (WeekRecord.IsWaiting) return;
        WeekRecord.Score += points;
        GetTop();
        m_Store.Save(m_Bots);
    }

    /// <summary>Everybody, the best first and the player before their equals: as it is now, or as the week ended that waits.</summary>
    public List<FakeUserData> GetTop()
    {
        TryRefreshEvent();
        var week = WeekRecord.IsWaiting ? WeekRecord.WaitingWeek ?? ThisWeek : ThisWeek;
        HashSet<string> names = [];
        foreach (var bot in m_Bots)
        {
            Reach(bot, PointsOf(bot, week, WeekRecord.IsWaiting ? week.AddDays(Config.Days).AddSeconds(-1) : SeverTime.Now));
            bot.DisplayName = NameGen.Next(BotSeed.Of(bot.UserId, week) ^ 0x4E11E, names);
        }
        User.Score = WeekRecord.Score;
        UserProfileManager.Ins.Describe(User);
        return [.. m_Bots.Prepend(User).OrderByDescending(entry => entry.Score)];
    }

    /// <summary>Each point is a won level.</summary>
    static void Reach(FakeUserData bot, int points)
    {
        bot.Level += Math.Max(0, points - bot.WeekSyncedScore);
        bot.Score = bot.WeekSyncedScore = points;
        BotProfiles.Count(bot);
    }

    /// <summary>Chance decides once a week, about the broken part: points never fall, and are the same wherever they are counted.</summary>
    public static int PointsOf(FakeUserData bot, DateTime week, DateTime until)
    {
        var chances = Math.Max(0, (int)(until - week).TotalMinutes / bot.MinutePerUpdateScore);
        var expected = chances * bot.PercentWinRate / 100f;
        var whole = (int)expected;
        return new Xorshift(BotSeed.Of(bot.UserId, week)).Value() < expected - whole ? whole + 1 : whole;
    }

    /// <summary>From 1.</summary>
    public int GetUserGlobalRank() => GetTop().IndexOf(User) + 1;

    /// <summary>The player has climbed since they last saw their rank.</summary>
    public bool HasRankImprovedSinceCache() => GetUserGlobalRank() < m_SeenRank;

    public void CommitUserRankCache() => m_SeenRank = GetUserGlobalRank();
}
