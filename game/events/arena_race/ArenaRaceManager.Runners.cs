namespace Marrowick;

/// <summary>The simulated runners, and the leaderboard on which they stand with the player.</summary>
public sealed partial class ArenaRaceManager
{
    /// <summary>Minutes by which each win of the player moves the other runners on, up to this share of the day.</summary>
    const int c_BoostPerWin = 6;
    const float c_MostBoost = .4f;

    readonly BotStore<ArenaRaceUserData> m_Store = new("ArenaRace");
    readonly BotProfiles m_Profiles;

    /// <summary>Simulated runners, in the order that holds among equals.</summary>
    List<ArenaRaceUserData> m_Bots = [];

    /// <summary>The player's own entry.</summary>
    public ArenaRaceUserData User { get; } = new();

    void MeetRunners()
    {
        var bots = Config.Bots().ToList();
        var known = m_Store.Load(bots.Select(bot => bot.Id));
        m_Bots = [.. bots.Select(bot => known.GetValueOrDefault(bot.Id) ?? new ArenaRaceUserData { UserId = bot.Id })
            .OrderBy(bot => bot.UserId, StringComparer.Ordinal)];
        foreach (var bot in m_Bots)
        {
            bot.HasZeltoPass = BotSeed.Of(bot.UserId) % 5 == 0;
            m_Profiles.Complete(bot);
        }
    }

    /// <summary>Sends all runners to the start of a new race. Their levels are close to the player's.</summary>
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
    }

    /// <summary>Answers a win of the player: all runners move on, and the fastest give chase if the player is among the first.</summary>
    void AnswerWin()
    {
        var isChased = Rank() <= Config.ChaseUserTopRank;
        s_Boost.Value = Math.Min(s_Boost.Value + c_BoostPerWin, (int)MathF.Round(m_Day!.Length * c_MostBoost));
        GetTop();
        if (isChased && Config.ChaseEnabled) Chase();
        m_Store.Save(m_Bots);
    }

    /// <summary>Gives the fastest runners a win or more, as far as they can get in a day.</summary>
    void Chase()
    {
        var wins = User.Score > m_Day!.ChaseThreshold ? Config.ChaseBotWinsAboveThreshold : World.Current.Random.Int(1, 3);
        foreach (var bot in m_Bots.Where(bot => m_Day.Chasers.Contains(bot.UserId)))
            for (var win = 0; win < wins && bot.Score < m_Day.CapOf(bot.UserId); win++)
                Reach(bot, bot.Score + Config.GetMultiple(bot.CurrentStreak), bot.DaySyncedWins + 1, bot.CurrentStreak + 1);
    }

    /// <summary>Returns all runners as they stand now, or as the day ended. The best is first, the player before their equals.</summary>
    public List<ArenaRaceUserData> GetTop()
    {
        if (Day is { } day)
        {
            // The server's clock also ends the day. In another time zone the day may end early for the player, but not before the others
            // have raced all day
            var minutes = MathF.Min((float)(SeverTime.Now - day.Start).TotalMinutes + s_Boost.Value, day.Length);
            foreach (var bot in m_Bots)
            {
                var (score, wins, streak) = day.Play(bot.UserId, minutes);
                Reach(bot, score, wins, score >= bot.DaySyncedScore ? streak : bot.CurrentStreak);
            }
        }
        User.Score = s_Score.Value;
        User.CurrentStreak = Math.Max(0, s_Streak.Value);
        UserProfileManager.Ins.Describe(User);
        return [.. m_Bots.Prepend(User).OrderByDescending(static entry => entry.Score)];
    }

    /// <summary>Moves a runner on. Nobody falls back, not even if a new version has lower limits. Each win also raises the level.</summary>
    void Reach(ArenaRaceUserData bot, int score, int wins, int streak)
    {
        bot.Score = bot.DaySyncedScore = Math.Max(bot.DaySyncedScore, Math.Min(score, m_Day!.CapOf(bot.UserId)));
        bot.CurrentStreak = streak;
        if (wins <= bot.DaySyncedWins) return;
        bot.Level += wins - bot.DaySyncedWins;
        bot.DaySyncedWins = wins;
        m_Profiles.Complete(bot);
    }

    /// <summary>Returns the player's rank, from 1.</summary>
    public int Rank() => GetTop().IndexOf(User) + 1;
}
