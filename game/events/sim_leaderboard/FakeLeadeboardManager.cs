namespace Marrowick;

/// <summary>
/// The weekly leaderboard against simulated players: a point for each won level, from Monday to Monday. A week that is over stays as it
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

    /// <summary>
    /// True if the player is still in another week than the one that runs. What they win doesn't count until they go on. A week without
    /// points, or that was paid before, doesn't wait for them.
    /// </summary>
    public bool IsWaitingForRecycle =>
        WeekRecord.Start is { } week && week != ThisWeek && week != WeekRecord.PaidWeek && WeekRecord.Score > 0;

    public DateTime GetCurrentWeekEnd() => ThisWeek.AddDays(Config.Days);

    static DateTime ThisWeek => WeekRecord.WeekOf(SeverTime.Now);

    protected override void OnEnabled() => this.Listen<OnCompleteLevel>(OnWin);

    void OnWin(OnCompleteLevel win) => AddScore(1);

    public override void Load()
    {
        WeekRecord.Heal();
        var known = m_Store.Load(Config.AllFakeUserData.Select(bot => bot.UserId));
        m_Bots = Config.AllFakeUserData.ConvertAll(bot => Meet(bot, known.GetValueOrDefault(bot.UserId)));
        CommitUserRankCache();
    }

    FakeUserData Meet(FakeUserData configured, FakeUserData? known)
    {
        var bot = known ?? configured.Copy(); // a copy, as another player on this device has yet to meet the original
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

    /// <summary>Begins the week that runs, unless the player has yet to see how theirs ended.</summary>
    public void TryRefreshEvent()
    {
        if (IsFeatureUnlocked() && WeekRecord.Start != ThisWeek && !IsWaitingForRecycle) BeginWeek();
    }

    /// <summary>Moves the player from a week that is over into the one that runs. Books their prize and returns it.</summary>
    public IReadOnlyList<Reward> OnContinueRecycle()
    {
        if (!IsWaitingForRecycle) return [];
        var rank = GetUserGlobalRank();
        AnalyticManager.LogEvent("weekly_end", ("rank", $"{rank}"), ("score", WeekRecord.Score));
        Log.Info($"[FakeLeaderboard] Week end snapshot rank={rank}, userScore={WeekRecord.Score}, weekStart={WeekRecord.Start:o}");
        var isOver = WeekRecord.Start < ThisWeek; // otherwise it lies ahead, because the clock was turned back
        var given = Rewards.Grant(isOver ? GetRewardDataForRank(rank)?.rewards ?? [] : [], "weekly_leaderboard");
        if (given.Count > 0) WeekRecord.PaidWeek = WeekRecord.Start;
        BeginWeek();
        return given;
    }

    void BeginWeek()
    {
        WeekRecord.Score = 0;
        WeekRecord.Start = ThisWeek;
        foreach (var bot in m_Bots) bot.WeekSyncedScore = 0;
        CommitUserRankCache();
        m_Store.Save(m_Bots);
        Log.Info("[FakeLeaderboard] Recycle complete — new week started");
    }

    /// <summary>Returns the prize for a rank, or null if it wins nothing.</summary>
    public FakeLeaderboardRewardData? GetRewardDataForRank(int rank) => Config.FakeLeaderboardRewards.Find(row => row.RankRequired == rank);

    // The board

    public void AddScore(int points)
    {
        if (!IsFeatureUnlocked()) return;
        TryRefreshEvent();
        if (IsWaitingForRecycle) return;
        WeekRecord.Score += points;
        GetTop();
        m_Store.Save(m_Bots);
    }

    /// <summary>
    /// Returns everybody, the best first and the player before their equals: as they stand now, or as the week ended if its end still waits
    /// for the player.
    /// </summary>
    public List<FakeUserData> GetTop()
    {
        TryRefreshEvent();
        var week = WeekRecord.Start ?? ThisWeek;
        var until = IsWaitingForRecycle ? week.AddDays(Config.Days).AddSeconds(-1) : SeverTime.Now;
        HashSet<string> names = [];
        foreach (var bot in m_Bots)
        {
            Reach(bot, PointsOf(bot, week, until));
            bot.DisplayName = NameGen.Next(BotSeed.Of(bot.UserId, week) ^ 0x4E11E, names);
        }
        User.Score = WeekRecord.Score;
        UserProfileManager.Ins.Describe(User);
        return [.. m_Bots.Prepend(User).OrderByDescending(entry => entry.Score)];
    }

    /// <summary>Moves a simulated player on to these points. Each point is also a won level.</summary>
    void Reach(FakeUserData bot, int points)
    {
        var wins = points - bot.WeekSyncedScore;
        bot.Score = bot.WeekSyncedScore = points;
        if (wins <= 0) return;
        bot.Level += wins;
        m_Profiles.Complete(bot);
    }

    /// <summary>
    /// Returns the points of a simulated player at this time. Chance decides only once a week how they are rounded, so they never fall, and
    /// are the same wherever they are counted.
    /// </summary>
    public static int PointsOf(FakeUserData bot, DateTime week, DateTime until)
    {
        var chances = Math.Max(0, (int)(until - week).TotalMinutes / bot.MinutePerUpdateScore);
        var expected = chances * bot.PercentWinRate / 100f;
        var whole = (int)expected;
        return new Xorshift(BotSeed.Of(bot.UserId, week)).Value() < expected - whole ? whole + 1 : whole;
    }

    /// <summary>Returns the player's rank, from 1.</summary>
    public int GetUserGlobalRank() => GetTop().IndexOf(User) + 1;

    /// <summary>True if the player has climbed since they last saw their rank.</summary>
    public bool HasRankImprovedSinceCache() => GetUserGlobalRank() < m_SeenRank;

    public void CommitUserRankCache() => m_SeenRank = GetUserGlobalRank();
}
