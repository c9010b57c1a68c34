namespace Marrowick.Soak;

/// <summary>
/// Draws simulated players for the weekly leaderboard: many weak ones, some that win each day, and a few that nobody catches easily.
/// </summary>
sealed class Roster(Random random)
{
    const int c_Players = 49;

    /// <summary>Chance that a player has the season pass.</summary>
    const double c_PassChance = .25;

    /// <summary>Kinds of players: name, upper end of their range in a draw from 0 to 1, wins in percent, and points a day.</summary>
    static readonly (string Name, double Until, int[] Wins, double[] Points)[] s_Kinds =
    [
        ("superWeak", .2, [0, 5], [0, 1]), ("weak", .5, [20, 40], [2, 4]), ("normal", .8, [40, 60], [5, 7]), ("strong", 1, [65, 85], [10, 25]),
    ];

    /// <summary>Prints the rows for content/events/weekly-board.json.</summary>
    public void Print()
    {
        var players = Enumerable.Range(0, c_Players).Select(Draw).ToList();
        Console.WriteLine(string.Join(",\n", players.Select(player => "    " + player.Row)));
        Console.WriteLine($"Generated {c_Players} bots — "
            + string.Join(' ', s_Kinds.Select(kind => $"{kind.Name}:{players.Count(player => player.Kind == kind.Name)}")));
    }

    internal (string Kind, string Row) Draw(int number)
    {
        var luck = random.NextDouble();
        var (name, _, wins, points) = s_Kinds.First(kind => luck < kind.Until);
        var perDay = points[0] + random.NextDouble() * (points[1] - points[0]);
        var rate = random.Next(wins[0], wins[1] + 1);
        var pass = random.NextDouble() < c_PassChance ? ", \"HasZeltoPass\": true" : "";
        return (name, $$"""{ "UserId": "FakeLB_Bot_{{number}}", "MinutePerUpdateScore": {{Minutes(rate, perDay)}}, "PercentWinRate": {{rate}}{{pass}} }""");
    }

    /// <summary>Returns the minutes between two games of a player with this win rate in percent and these points a day.</summary>
    internal static int Minutes(int winRate, double pointsPerDay) =>
        Math.Clamp((int)Math.Round(winRate * 14.4 / Math.Max(pointsPerDay, .1)), 30, 720);
}
