namespace Marrowick;

/// <summary>
/// The arena race: one day against simulated runners, in which each win in a row counts more than the last. It begins with the player's
/// first win and ends at midnight. The result stays until the player has seen it and taken the prize.
/// </summary>
public sealed partial class ArenaRaceManager : EventBase<ArenaRaceManager, ArenaRaceDataConfig>
{
    /// <summary>Start of the race. It may lie any time ahead, since its day tells whether a wrong clock has begun the race.</summary>
    static readonly SavedMoment s_Start = new("ArenaRace_DayEventStart", () => SeverTime.Now, ahead: TimeSpan.FromDays(365_000));

    static readonly Saved<int> s_Score = new("ArenaRace_UserScore"), s_Streak = new("ArenaRace_UserStreak");
    static readonly Saved<int> s_Boost = new("ArenaRace_BotBoostMinutes");
    static readonly Saved<bool> s_KnowsRace = new("ArenaRace_HasSeenTutorial"), s_KnowsRules = new("ArenaRace_HasSeenInfo");

    /// <summary>The day of the last race that has paid its prize.</summary>
    static readonly Saved<string> s_PaidDay = new("ArenaRace_GrantedDayRewardDay");
    static readonly SavedDay s_Paid = new(s_PaidDay, "o");

    public static readonly Saved<bool> HasEverWon = new("ArenaRace_EverRank1");

    const int c_ReminderHour = 20;

    /// <summary>Number of wins in one day that came while the end of the last race still waited. They count in the next race.</summary>
    static readonly Saved<int> s_EarlyWins = new("ArenaRace_EarlyWins");
    static readonly SavedMoment s_LastEarlyWin = new("ArenaRace_LastEarlyWin", () => SeverTime.Now);

    ArenaDay? m_Day;

    /// <summary>The player's race. Null if there is none, or if it lies ahead of the clock: the next win then begins another one.</summary>
    ArenaDay? Day => SeverTime.Now.Date < s_Start.Value?.Date ? null : m_Day;

    public ArenaRaceManager() : base("arena-race.json") =>
        m_Profiles = new BotProfiles(unchecked((int)0xA17ACE55), Config.BotAllowedTokenNames, tokenLevel: 200, tokenChance: .1f);

    /// <summary>Points of the last wins that home still has to show.</summary>
    public int ScoreWaitingForAnimation { get; set; }

    /// <summary>True if home still has to invite the player to the race for the first time. No win counts until then.</summary>
    public bool NeedShowTutorial => AllowUserToJoin && !s_KnowsRace.Value;

    /// <summary>True if the race is over and the player hasn't seen its end yet.</summary>
    public bool IsWaitingForRecycle => SeverTime.Now >= Day?.End;

    /// <summary>True if the end of the race shows as the game starts: a prize waits, or a level was won since.</summary>
    public bool IsEndAwaited => IsWaitingForRecycle && (s_EarlyWins.Value > 0 || PrizesOf(Rank()).Count > 0);

    public bool IsEventActive() => SeverTime.Now < Day?.End;

    /// <summary>True if the next win joins a race. That is possible once a day, and not in its last hour.</summary>
    public bool AllowUserToJoin => IsFeatureUnlocked() && Day == null && LeftToday > TimeSpan.FromHours(1) && s_Paid.IsOver(SeverTime.Now);

    public TimeSpan GetRemainingTime() => IsEventActive() ? m_Day!.End - SeverTime.Now : TimeSpan.Zero;

    /// <summary>Time until the end of a race that the player would join now.</summary>
    public static TimeSpan LeftToday => ArenaDay.EndOf(SeverTime.Now) - SeverTime.Now;

    public override void Load()
    {
        MeetRunners();
        m_Day = s_Start.Written is { } start ? new ArenaDay(Config, start) : null;
        // If most names differ, another device has begun this race. A new version may have renamed a few
        if (m_Day != null && m_Bots.Count(bot => bot.DisplayName == m_Day.NameOf(bot.UserId)) < m_Bots.Count / 2) LineUp();
    }

    protected override void OnEnabled()
    {
        this.Listen<OnCompleteLevel>(OnWin);
        this.Listen<OnLoseLevel>(OnLose);
    }

    // The day

    static int EarlyWinsToday => s_LastEarlyWin.Day == SeverTime.Now.Date ? s_EarlyWins.Value : 0;

    /// <summary>
    /// Ends the race after the player has seen its result. Books and returns the prize. Wins that came today while the end waited count in
    /// the next race, which begins with them.
    /// </summary>
    public IReadOnlyList<Reward> OnContinueNextEvent()
    {
        if (!IsWaitingForRecycle) return [];
        var rank = Rank();
        AnalyticManager.LogEvent("arena_race_end", ("rank", $"{rank}"), ("score", s_Score.Value));
        Log.Info($"[ArenaRace] Day end snapshot rank={rank}, userScore={s_Score.Value}, day={m_Day!.Start:o}");
        var given = Rewards.Grant(PrizesOf(rank), "arena_race");
        if (rank == 1)
        {
            HasEverWon.Value = true;
            UserProfileManager.Ins.EarnFrame("Frame9");
        }
        s_Paid.Begin(m_Day.Start);
        var wins = EarlyWinsToday;
        Begin(null);
        Log.Info("[ArenaRace] Continue → waiting for next start.");
        for (; wins > 0; wins--) CountWin();
        return given;
    }

    void Begin(ArenaDay? day)
    {
        m_Day = day;
        s_Start.Value = day?.Start;
        s_Score.Value = s_Streak.Value = s_Boost.Value = s_EarlyWins.Value = 0;
        LineUp();
    }

    /// <summary>Returns the prizes for a rank. Empty if it wins nothing.</summary>
    public IReadOnlyList<Reward> PrizesOf(int rank) => Rewards.Now(Config.ResolveArenaRaceRewards(Rewards.HasAlbum).ElementAtOrDefault(rank - 1) ?? []);

    // Wins and losses

    public void OnWin(OnCompleteLevel win)
    {
        if (!IsFeatureUnlocked()) return;
        if (IsWaitingForRecycle) (s_EarlyWins.Value, s_LastEarlyWin.Value) = (EarlyWinsToday + 1, SeverTime.Now);
        else if (!NeedShowTutorial) CountWin();
    }

    /// <summary>Counts a win. The first one of the day also joins the race.</summary>
    void CountWin()
    {
        if (AllowUserToJoin)
        {
            Begin(new ArenaDay(Config, SeverTime.Now));
            Log.Info("[ArenaRace] Start → cycle until midnight began.");
        }
        if (IsEventActive()) AddScore();
    }

    void AddScore()
    {
        var points = PointsOfNextWin;
        ScoreWaitingForAnimation += points;
        s_Score.Value += points;
        s_Streak.Value++;
        AnswerWin();
    }

    /// <summary>Points that the next win earns. They grow with each win in a row.</summary>
    public int PointsOfNextWin => Config.GetMultiple(s_Streak.Value);

    /// <summary>True if a loss would make the next win count less.</summary>
    public bool CanShowLoseSectionOnPopup() => IsEventActive() && PointsOfNextWin > Config.GetMultiple(0);

    public void OnLose(OnLoseLevel loss)
    {
        if (IsEventActive()) s_Streak.Value = 0;
    }

    /// <summary>Returns true if the player hasn't seen the rules yet. Further calls return false.</summary>
    public bool IsFirstLook() => s_KnowsRules.Change(true);

    public void MarkTutorialSeen() => s_KnowsRace.Value = true;

    /// <summary>Tells when to remind the player this evening, by the device's clock. Returns false if the race doesn't run then.</summary>
    public bool TryGetEndReminderNotificationTarget(out DateTime fireAt)
    {
        var now = World.Current.Clock.Now;
        fireAt = now.Date.AddHours(c_ReminderHour);
        return IsEventActive() && fireAt > now && GetRemainingTime() > fireAt - now;
    }
}
