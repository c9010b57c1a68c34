namespace Marrowick;

/// <summary>The arena race: what wins in a row are worth, how good its simulated runners are, and the prizes.</summary>
public sealed class ArenaRaceDataConfig : EventConfig
{
    const int c_Bots = 49, c_FullDay = 1440;

    /// <summary>Most of them are slow.</summary>
    const float c_Curve = 1.5f;

    public int[] StreakMultiples = [1];

    public float TopBotScorePerDay = 1, BottomBotScorePerDay = 1;
    public int TopBotWinRate, BottomBotWinRate;
    public List<string> BotAllowedTokenNames = [];

    public int ChaseUserTopRank, ChaseScoreThresholdFloor;
    public int[][] ChaseScoreCaps = [];

    public List<List<Reward>> ArenaRaceRewards = [];

    /// <summary>Points of a win that follows so many others.</summary>
    public int GetMultiple(int streak) => StreakMultiples[Math.Clamp(streak, 0, StreakMultiples.Length - 1)];

    /// <summary>From the best to the last, each with the minutes that a game takes them and their wins in a hundred.</summary>
    public IEnumerable<(string Id, int Minutes, int WinRate)> Bots()
    {
        for (var i = 0; i < c_Bots; i++)
        {
            var place = i / (c_Bots - 1f);
            var points = BottomBotScorePerDay * MathF.Pow(TopBotScorePerDay / BottomBotScorePerDay, MathF.Pow(1 - place, c_Curve));
            var winRate = (int)MathF.Round(float.Lerp(TopBotWinRate, BottomBotWinRate, place));
            var games = MathF.Max(1, MathF.Round(points / PointsPerGame(winRate / 100f)));
            yield return ($"ArenaRace_Bot_{i}", Math.Clamp((int)MathF.Round(c_FullDay / games), 30, 180), winRate);
        }
    }

    /// <summary>In the long run, for somebody who wins with this chance.</summary>
    float PointsPerGame(float chance)
    {
        var (points, streak) = (0f, 1f);
        for (var i = 0; i < StreakMultiples.Length - 1; i++, streak *= chance) points += (1 - chance) * streak * StreakMultiples[i];
        return chance * (points + streak * StreakMultiples[^1]);
    }

    protected internal override string? Mistake() =>
        StreakMultiples.Length == 0 || StreakMultiples.Any(points => points < 1) ? "StreakMultiples: needs points above 0"
        : BottomBotScorePerDay <= 0 || TopBotScorePerDay < BottomBotScorePerDay
            ? "TopBotScorePerDay: must not be below BottomBotScorePerDay, and that above 0"
        : new[] { TopBotWinRate, BottomBotWinRate }.Any(rate => rate is < 1 or > 100) ? "TopBotWinRate, BottomBotWinRate: must lie between 1 and 100"
        : ChaseScoreCaps.Any(caps => caps is not [> 0 and var least, var most] || most < least)
            ? "ChaseScoreCaps: each needs the least and the most points"
        : !ArenaRaceRewards.TrueForAll(IsPrize) ? "ArenaRaceRewards: each place needs rewards, each with an Amount above 0"
        : null;
}
