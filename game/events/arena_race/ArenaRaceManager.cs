namespace Marrowick;

/// <summary>
/// The race of a day against simulated runners: each win in a row counts more than the last. It begins with the player's first win and
/// ends at midnight; its result stays until the player has seen it and taken the prize.
/// </summary>
public sealed class ArenaRaceManager : EventBase<ArenaRaceManager, ArenaRaceDataConfig>
{
    /// <summary>However far it lies ahead: its day tells whether the race was begun by a wrong clock. Nobody's clock stands a thousand years ahead.</summary>
    static readonly SavedMoment s_Start = new("ArenaRace_DayEventStart", () => SeverTime.Now, ahead: TimeSpan.FromDays(365_000));

    static readonly Saved<bool> s_IsOver = new("ArenaRace_WaitingForRecycle");
    static readonly Saved<int> s_Rank = new("ArenaRace_PendingDayRewardRank"), s_Boost = new("ArenaRace_BotBoostMinutes");
    static readonly Saved<int> s_Score = new("ArenaRace_UserScore"), s_Streak = new("ArenaRace_UserStreak");
    static readonly Saved<bool> s_KnowsRace = new("ArenaRace_HasSeenTutorial"), s_KnowsRules = new("ArenaRace_HasSeenInfo");

    /// <summary>The day of the last race that has paid its prize.</summary>
    static readonly Saved<string> s_PaidDay = new("ArenaRace_GrantedDayRewardDay");
    static readonly SavedDay s_Paid = new(s_PaidDay, "o");

    public static readonly Saved<bool> HasEverWon = new("ArenaRace_EverRank1");

    // Only earlier versions read them, on another device of the player
    static readonly Saved<bool> s_WaitsForStart = new("ArenaRace_WaitingForStart");
    static readonly Saved<string> s_PrizeDay = new("ArenaRace_PendingDayRewardDay");

    /// <summary>Each win of the player moves the others on by so many minutes, up to this share of the day.</summary>
    const int c_BoostPerWin = 6;
    const float c_MostBoost = .4f;

    const int c_ReminderHour = 20;

    readonly BotStore<ArenaRaceUserData> m_Store = new("ArenaRace");
    readonly BotProfiles m_Profiles;

    /// <summary>In the order that holds among equals.</summary>
    List<ArenaRaceUserData> m_Bots = [];

    ArenaDay? m_Day;

    /// <summary>Of the last win that came while the end of a race waited.</summary>
    DateTime m_EarlyWin;

    public ArenaRaceManager() : base("arena-race.json") =>
        m_Profiles = new BotProfiles(unchecked((int)0xA17ACE55), Config.BotAllowedTokenNames, tokenLevel: 200, tokenChance: .1f);

    /// <summary>The player's own entry.</summary>
    public ArenaRaceUserData User { get; } = new();

    /// <summary>Points of the last wins that home still has to show.</summary>
    public int ScoreWaitingForAnimation { get; set; }

    /// <summary>Home invites to the race: the next win joins it, and until then none counts.</summary>
    public bool NeedShowTutorial => AllowUserToJoin && !s_KnowsRace.Value;

    /// <summary>The day is over, and the player hasn't seen its end.</summary>
    public bool IsWaitingForRecycle => s_IsOver.Value;

    public bool IsEventActive() => m_Day != null && !IsWaitingForRecycle && SeverTime.Now < m_Day.End;

    /// <summary>Once a day, and not in its last hour.</summary>
    public bool AllowUserToJoin => IsFeatureUnlocked() && m_Day == null && SeverTime.Now.Hour < 23 && s_Paid.IsOver(SeverTime.Now);

    public TimeSpan GetRemainingTime() => IsEventActive() ? m_Day!.End - SeverTime.Now : TimeSpan.Zero;

    /// <summary>The end of a race that the player would join now.</summary>
    public static TimeSpan UntilMidnight => SeverTime.Now.Date.AddDays(1) - SeverTime.Now;

    public override void Load()
    {
        using var together = World.Current.Prefs.Batch();
        var bots = Config.Bots().ToList();
        var known = m_Store.Load(bots.Select(bot => bot.Id));
        m_Bots = [.. bots.Select(bot => known.GetValueOrDefault(bot.Id) ?? new ArenaRaceUserData { UserId = bot.Id })
            .OrderBy(bot => bot.UserId, StringComparer.Ordinal)];
        foreach (var bot in m_Bots)
        {
            bot.HasZeltoPass = BotSeed.Of(bot.UserId) % 5 == 0;
            m_Profiles.Complete(bot);
        }
        m_Day = s_Start.Written is { } start ? new ArenaDay(Config, start) : null;
        if (m_Day != null && m_Bots.Exists(bot => bot.DisplayName != m_Day.NameOf(bot.UserId))) LineUp(); // another device has begun this race
        TryRefreshEvent();
    }

    protected override void OnEnabled()
    {
        this.Listen<OnCompleteLevel>(OnWin);
        this.Listen<OnLoseLevel>(OnLose);
    }

    // The day

    /// <summary>Ends the race at midnight. One that was begun while the clock was ahead is forgotten.</summary>
    public void TryRefreshEvent()
    {
        if (m_Day == null || IsWaitingForRecycle) return;
        if (SeverTime.Now.Date < s_Start.Value?.Date) Begin(null);
        else if (SeverTime.Now >= m_Day.End) End();
    }

    void End()
    {
        using var together = World.Current.Prefs.Batch();
        s_IsOver.Value = true;
        var rank = Rank();
        s_Rank.Value = rank;
        s_PrizeDay.Value = s_Start.Text;
        m_Store.Save(m_Bots);
        AnalyticManager.LogEvent("arena_race_end", ("rank", $"{rank}"), ("score", s_Score.Value));
    }

    /// <summary>
    /// The player has seen how the day ended. Books their prize, and tells it for the screen. The next win begins a new race, or did so
    /// already: most players see the end after the first win of the next day.
    /// </summary>
    public IReadOnlyList<Reward> OnContinueNextEvent()
    {
        TryRefreshEvent();
        if (!IsWaitingForRecycle) return [];
        using var together = World.Current.Prefs.Batch();
        var given = Rewards.Grant(PrizesOf(s_Rank.Value), "arena_race");
        if (s_Rank.Value == 1)
        {
            HasEverWon.Value = true;
            UserProfileManager.Ins.EarnFrame("Frame9");
        }
        if (m_Day != null) s_Paid.Begin(m_Day.Start);
        Begin(null);
        if (m_EarlyWin.Date == SeverTime.Now.Date) CountWin();
        return given;
    }

    void Begin(ArenaDay? day)
    {
        using var together = World.Current.Prefs.Batch();
        m_Day = day;
        s_Start.Value = day?.Start;
        s_IsOver.Value = false;
        s_WaitsForStart.Value = day == null;
        s_PrizeDay.Value = "";
        s_Rank.Value = s_Score.Value = s_Streak.Value = s_Boost.Value = 0;
        LineUp();
    }

    /// <summary>Nobody has won yet, and all are about as far in the game as the player.</summary>
    void LineUp()
    {
        foreach (var bot in m_Bots)
        {
            bot.Score = bot.CurrentStreak = bot.DaySyncedScore = bot.DaySyncedWins = 0;
            if (m_Day == null) continue;
            bot.Level = Math.Max(1, LevelManager.Ins.Number + new Xorshift(BotSeed.Spread(BotSeed.Of(bot.UserId) ^ 0x1EE1)).Int(-8, 13));
            bot.DisplayName = m_Day.NameOf(bot.UserId);
            m_Profiles.Complete(bot);
        }
        m_Store.Save(m_Bots);
    }

    /// <summary>Empty for a place that wins nothing.</summary>
    public IReadOnlyList<Reward> PrizesOf(int rank) => Rewards.Now(Config.ResolveArenaRaceRewards(Rewards.HasAlbum).ElementAtOrDefault(rank - 1) ?? []);

    // Wins and losses

    public void OnWin(OnCompleteLevel win)
    {
        if (!IsFeatureUnlocked()) return;
        using var together = World.Current.Prefs.Batch();
        TryRefreshEvent();
        if (IsWaitingForRecycle) m_EarlyWin = SeverTime.Now;
        else if (!NeedShowTutorial) CountWin();
    }

    /// <summary>The first one joins the race, and counts.</summary>
    void CountWin()
    {
        if (AllowUserToJoin) Begin(new ArenaDay(Config, SeverTime.Now));
        if (IsEventActive()) AddScore();
    }

    void AddScore()
    {
        var points = PointsOfNextWin;
        ScoreWaitingForAnimation += points;
        s_Score.Value += points;
        s_Streak.Value++;
        var isChased = Rank() <= Config.ChaseUserTopRank;
        s_Boost.Value = Math.Min(s_Boost.Value + c_BoostPerWin, (int)MathF.Round(m_Day!.Length * c_MostBoost));
        GetTop();
        if (isChased && Config.ChaseEnabled) Chase();
        m_Store.Save(m_Bots);
    }

    /// <summary>The fastest answer with a win or two of their own, as far as they can get on a day.</summary>
    void Chase()
    {
        var wins = User.Score > m_Day!.ChaseThreshold ? Config.ChaseBotWinsAboveThreshold : World.Current.Random.Int(1, 3);
        foreach (var bot in m_Bots.Where(bot => m_Day.Chasers.Contains(bot.UserId)))
            for (var win = 0; win < wins && bot.Score < m_Day.CapOf(bot.UserId); win++)
                Reach(bot, bot.Score + Config.GetMultiple(bot.CurrentStreak), bot.DaySyncedWins + 1, bot.CurrentStreak + 1);
    }

    /// <summary>They grow with each win in a row.</summary>
    public int PointsOfNextWin => Config.GetMultiple(s_Streak.Value);

    /// <summary>A loss would make the next win count less.</summary>
    public bool CanShowLoseSectionOnPopup() => IsEventActive() && PointsOfNextWin > Config.GetMultiple(0);

    public void OnLose(OnLoseLevel loss)
    {
        TryRefreshEvent();
        if (IsEventActive()) s_Streak.Value = 0;
    }

    /// <summary>The player sees the board for the first time. Says so once.</summary>
    public bool IsFirstLook() => s_KnowsRules.Change(true);

    public void MarkTutorialSeen() => s_KnowsRace.Value = true;

    // The board

    /// <summary>Everybody, the best first and the player before their equals: as it is now, or as the day ended.</summary>
    public List<ArenaRaceUserData> GetTop()
    {
        TryRefreshEvent();
        if (m_Day != null)
        {
            var minutes = MathF.Min((float)((SeverTime.Now - s_Start.Value)?.TotalMinutes ?? 0) + s_Boost.Value, m_Day.Length);
            foreach (var bot in m_Bots)
            {
                var (score, wins, streak) = m_Day.Play(bot.UserId, minutes);
                Reach(bot, score, wins, score >= bot.DaySyncedScore ? streak : bot.CurrentStreak);
            }
        }
        User.Score = s_Score.Value;
        User.CurrentStreak = Math.Max(0, s_Streak.Value);
        UserProfileManager.Ins.Describe(User);
        return [.. m_Bots.Prepend(User).OrderByDescending(static entry => entry.Score)];
    }

    /// <summary>Nobody falls back, not even when a new version brings lower caps, and each win is a level.</summary>
    void Reach(ArenaRaceUserData bot, int score, int wins, int streak)
    {
        bot.Score = bot.DaySyncedScore = Math.Max(bot.DaySyncedScore, Math.Min(score, m_Day!.CapOf(bot.UserId)));
        bot.CurrentStreak = streak;
        bot.Level += Math.Max(0, wins - bot.DaySyncedWins);
        bot.DaySyncedWins = Math.Max(wins, bot.DaySyncedWins);
        BotProfiles.Count(bot);
    }

    /// <summary>The player's, from 1.</summary>
    public int Rank() => GetTop().IndexOf(User) + 1;

    /// <summary>This evening, if the race still runs then, by the device's clock.</summary>
    public bool TryGetEndReminderNotificationTarget(out DateTime fireAt)
    {
        var now = World.Current.Clock.Now;
        fireAt = now.Date.AddHours(c_ReminderHour);
        return IsEventActive() && fireAt > now && GetRemainingTime() > fireAt - now;
    }
}
