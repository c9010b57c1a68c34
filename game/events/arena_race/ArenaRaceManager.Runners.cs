namespace Marrowick;

/// <summary>The other runners, and the board with all of them.</summary>
public sealed partial class ArenaRaceManager
{
    /// <summary>Each win of the player moves the others on by so many minutes, up to this share of the day.</summary>
    const int c_BoostPerWin = 6;
    const float c_MostBoost = .4f;

    readonly BotStore<ArenaRaceUserData> m_Store = new("ArenaRace");
    readonly BotProfiles m_Profiles;

    /// <summary>In the order that holds among equals.</summary>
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
    }

    /// <summary>Each win of the player moves all of them on, and wakes the fastest where the player is among the first.</summary>
    void AnswerWin()
    {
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

    /// <summary>Everybody, the best first and the player before their equals: as it is now, or as the day ended.</summary>
    public List<ArenaRaceUserData> GetTop()
    {
        if (Day is { } day)
        {
            // By the same clock as the day's end: in another time zone that may come early, but not before the others have raced all day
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

    /// <summary>Nobody falls back, not even when a new version brings lower caps, and each win is a level.</summary>
    void Reach(ArenaRaceUserData bot, int score, int wins, int streak)
    {
        bot.Score = bot.DaySyncedScore = Math.Max(bot.DaySyncedScore, Math.Min(score, m_Day!.CapOf(bot.UserId)));
        bot.CurrentStreak = streak;
        if (wins <= bot.DaySyncedWins) return;
        bot.Level += wins - bot.DaySyncedWins;
        bot.DaySyncedWins = wins;
        m_Profiles.Complete(bot);
    }

    /// <summary>The player's, from 1.</summary>
    public int Rank() => GetTop().IndexOf(User) + 1;
}
