namespace Marrowick;

/// <summary>Configuration of the arena race: what wins in a row are worth, how good the simulated runners are, and the prizes.</summary>
public sealed class ArenaRaceDataConfig : EventConfig
{
    const int c_Bots = 49, c_FullDay = 1440;

    // Defaults for settings that can't be right
    const float c_Curve = 1.5f;
    const int c_Answers = 2;

    public int[] StreakMultiples = [1, 2, 3, 5, 10];

    public float TopBotScorePerDay = 1, BottomBotScorePerDay = 1;
    public int TopBotWinRate, BottomBotWinRate;

    /// <summary>Shape of the ranking: above 1 most runners are slow, below 1 most are fast.</summary>
    public float ScoreLadderCurve = c_Curve;

    public List<string> BotAllowedTokenNames = [];

    /// <summary>True if the fastest runners answer the player's wins with wins of their own.</summary>
    public bool ChaseEnabled = true;

    public int ChaseUserTopRank = 1, ChaseScoreThresholdFloor;

    /// <summary>Share of the fastest runners' usual score beyond which they answer with <see cref="ChaseBotWinsAboveThreshold"/>.</summary>
    public float ChaseThresholdRatio = 1;
    public int ChaseBotWinsAboveThreshold = c_Answers;

    public int[][] ChaseScoreCaps = [];

    public List<List<Reward>> ArenaRaceRewards = [];

    /// <summary>Prizes for players without an album. Empty if <see cref="ArenaRaceRewards"/> holds for them, too.</summary>
    public List<List<Reward>> ArenaRaceRewards_UseWhenCollectionNotActive = [];

    /// <summary>Returns the points of a win after this number of wins in a row.</summary>
    public int GetMultiple(int streak) => StreakMultiples[Math.Clamp(streak, 0, StreakMultiples.Length - 1)];

    /// <summary>Returns all simulated runners, the best first, with the minutes that a game takes them and their wins in percent.</summary>
    public IEnumerable<(string Id, int Minutes, int WinRate)> Bots()
    {
        for (var i = 0; i < c_Bots; i++)
        {
            var place = i / (c_Bots - 1f);
            var points = BottomBotScorePerDay * MathF.Pow(TopBotScorePerDay / BottomBotScorePerDay, MathF.Pow(1 - place, ScoreLadderCurve));
            var winRate = (int)MathF.Round(float.Lerp(TopBotWinRate, BottomBotWinRate, place));
            var games = MathF.Max(1, MathF.Round(points / PointsPerGame(winRate / 100f)));
            yield return ($"ArenaRace_Bot_{i}", Math.Clamp((int)MathF.Round(c_FullDay / games), 30, 180), winRate);
        }
    }

    /// <summary>Returns the average points for each game of a runner who wins with this chance.</summary>
    float PointsPerGame(float chance)
    {
        var (points, streak) = (0f, 1f);
        for (var i = 0; i < StreakMultiples.Length - 1; i++, streak *= chance) points += (1 - chance) * streak * StreakMultiples[i];
        return chance * (points + streak * StreakMultiples[^1]);
    }

    public List<List<Reward>> ResolveArenaRaceRewards(bool hasAlbum) =>
        hasAlbum && ArenaRaceRewards.Count > 0 || ArenaRaceRewards_UseWhenCollectionNotActive.Count == 0
            ? ArenaRaceRewards : ArenaRaceRewards_UseWhenCollectionNotActive;

    protected internal override void Settle(Action<string> complain)
    {
        KeepKnown(BotAllowedTokenNames, UserPofileData.Shipped.IsToken, "token", complain);
        ScoreLadderCurve = Sound(ScoreLadderCurve, ScoreLadderCurve > 0, c_Curve, "must be above 0", complain);
        ChaseUserTopRank = Sound(ChaseUserTopRank, ChaseUserTopRank > 0, 1, "must be above 0", complain);
        ChaseThresholdRatio = Sound(ChaseThresholdRatio, ChaseThresholdRatio > 0, 1, "must be above 0", complain);
        ChaseBotWinsAboveThreshold = Sound(ChaseBotWinsAboveThreshold, ChaseBotWinsAboveThreshold > 0, c_Answers, "must be above 0", complain);
        ChaseScoreCaps = Sound(ChaseScoreCaps, Array.TrueForAll(ChaseScoreCaps, static caps => caps is [> 0, > 0]), [],
            "needs the least and the most points of each, above 0", complain);
        ArenaRaceRewards_UseWhenCollectionNotActive = Sound(ArenaRaceRewards_UseWhenCollectionNotActive,
            ArenaRaceRewards_UseWhenCollectionNotActive.TrueForAll(IsPrize), [], "needs rewards for each place, each with an Amount above 0", complain);
    }

    protected internal override string? Mistake()
    {
        if (StreakMultiples.Length == 0 || StreakMultiples.Any(points => points < 1)) return "StreakMultiples: needs points above 0";
        if (BottomBotScorePerDay <= 0 || TopBotScorePerDay < BottomBotScorePerDay)
            return "TopBotScorePerDay: must not be below BottomBotScorePerDay, and that above 0";
        if (TopBotWinRate is < 1 or > 100 || BottomBotWinRate is < 1 or > 100) return "TopBotWinRate, BottomBotWinRate: must lie between 1 and 100";
        return ArenaRaceRewards.TrueForAll(IsPrize) ? null : "ArenaRaceRewards: each place needs rewards, each with an Amount above 0";
    }
}
