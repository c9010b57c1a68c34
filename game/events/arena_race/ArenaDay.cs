namespace Marrowick;

/// <summary>
/// One day of the arena race as its simulated runners play it: in sittings, with breaks, good hours and bad ones. All of it follows from
/// the time at which the day began, so a restart changes nothing.
/// </summary>
public sealed class ArenaDay
{
    const int c_FewestGames = 8;

    /// <summary>Minutes between two games of a sitting.</summary>
    const float c_Gap = 4;

    /// <summary>Minutes that runners spend on games, by the minutes left when the race begins. With less time they play faster.</summary>
    static readonly (float Left, float Games)[] s_Pace = [(120, 560), (240, 770), (360, 910), (480, 1050), (840, 1225), (1080, 1295), (1440, 1435)];

    readonly ArenaRaceDataConfig m_Config;
    readonly Dictionary<string, (int Minutes, int WinRate)> m_Strength;
    readonly Dictionary<string, int> m_Caps = [];
    readonly Dictionary<string, string> m_Names = [];
    readonly Lazy<int> m_Threshold;

    public ArenaDay(ArenaRaceDataConfig config, DateTime start)
    {
        m_Config = config;
        Start = start;
        var bots = config.Bots().ToList();
        HashSet<string> taken = [];
        foreach (var (id, _, _) in bots) m_Names[id] = NameGen.Next(SeedOf(id) ^ 0xA11CE, taken);
        var strengths = bots.ConvertAll(bot => (bot.Minutes, bot.WinRate));
        new Xorshift(SeedOf("strength")).Shuffle(strengths);
        m_Strength = bots.Zip(strengths).ToDictionary(pair => pair.First.Id, pair => pair.Second);
        Chasers = [.. m_Strength.OrderBy(bot => bot.Value.Minutes).ThenBy(bot => bot.Key, StringComparer.Ordinal)
            .Select(bot => bot.Key).Take(config.ChaseScoreCaps.Length)];
        foreach (var (id, caps) in Chasers.Zip(config.ChaseScoreCaps))
            m_Caps[id] = new Xorshift(SeedOf(id + "cap")).Int(caps.Min(), caps.Max() + 1);
        m_Threshold = new(() => Chasers.Select(id => (int)MathF.Round(config.ChaseThresholdRatio * Play(id, Length).Score))
            .Append(config.ChaseScoreThresholdFloor).Max());
    }

    public DateTime Start { get; }

    public DateTime End => EndOf(Start);

    /// <summary>Returns the end of a race that begins at this time, which is the next midnight.</summary>
    public static DateTime EndOf(DateTime start) => start.Date.AddDays(1);

    /// <summary>Length of the race in minutes.</summary>
    public float Length => (float)(End - Start).TotalMinutes;

    /// <summary>Ids of the fastest runners, who try to keep up with a player among the first.</summary>
    public IReadOnlyList<string> Chasers { get; }

    /// <summary>Score of the player beyond which the fastest runners chase harder. Follows from what they would reach alone.</summary>
    public int ChaseThreshold => m_Threshold.Value;

    public int CapOf(string id) => m_Caps.GetValueOrDefault(id, int.MaxValue);

    public string NameOf(string id) => m_Names[id];

    int SeedOf(string id) => BotSeed.Spread(BotSeed.Of(id, Start) ^ (Start.Hour * 60 + Start.Minute));

    /// <summary>Returns what a runner has won after this number of minutes.</summary>
    public (int Score, int Wins, int Streak) Play(string id, float minutes)
    {
        var (each, winRate) = m_Strength[id];
        var wins = (BotSeed.Of(id) & 3) ^ 1; // some runners have begun before the player
        var score = Enumerable.Range(0, wins).Sum(m_Config.GetMultiple);
        var streak = 0;
        var games = Math.Max(c_FewestGames, (int)MathF.Round(TimeToPlay() / each));
        var chance = new Xorshift(SeedOf(id));
        var sittings = Math.Min(chance.Int(8, 13), games);
        var length = Length / sittings;
        var most = (games + sittings - 1) / sittings;
        var gap = MathF.Min(length / most, c_Gap);
        for (var sitting = 0; sitting < sittings; sitting++)
        {
            var begin = length * sitting + chance.Float(0, MathF.Max(0, length - gap * (most - 1)));
            for (var game = 0; game < games / sittings + (sitting < games % sittings ? 1 : 0); game++)
            {
                if (begin + gap * game > minutes) return (score, wins, streak);
                if (chance.Int(0, 100) < winRate)
                {
                    score += m_Config.GetMultiple(streak++);
                    wins++;
                }
                else streak = 0;
            }
        }
        return (score, wins, streak);
    }

    float TimeToPlay()
    {
        var left = Math.Clamp(Length, s_Pace[0].Left, s_Pace[^1].Left);
        var next = Math.Max(1, Array.FindIndex(s_Pace, pace => pace.Left >= left));
        var (from, to) = (s_Pace[next - 1], s_Pace[next]);
        return float.Lerp(from.Games, to.Games, (left - from.Left) / (to.Left - from.Left));
    }
}
