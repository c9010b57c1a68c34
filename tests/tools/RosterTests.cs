/*
 * Checks how often simulated players play, and that the leaderboard accepts the rows drawn for
 * them.
 */
using System.Text.Json;
using Marrowick.Soak;

namespace Marrowick.Tests;

public class RosterTests
{
    /// <summary>
    /// Minutes follow 1440 × win rate / points: 1440 × 0.75 / 15 = 72. The other rows would give
    /// 1440 and 0, and are held to 720 and 30.
    /// </summary>
    [Theory]
    [InlineData(75, 15, 72)]
    [InlineData(5, .05, 720)]
    [InlineData(0, .5, 30)]
    public void WhoWinsMoreRarelyPlaysMoreOftenForTheSamePoints(int winRate, double pointsPerDay, int minutes) =>
        Assert.Equal(minutes, Roster.Minutes(winRate, pointsPerDay));

    [Fact]
    public void TheWeeklyBoardTakesWhomItDraws()
    {
        var roster = new Roster(new Random(1));
        // The rows are JSON text, so they are read back as the board's own type before its check
        // runs.
        var rows = Enumerable.Range(0, 49).Select(i => roster.Draw(i).Row);
        var players = JsonSerializer.Deserialize<List<FakeUserData>>($"[{string.Join(',', rows)}]", new JsonSerializerOptions { IncludeFields = true })!;
        Assert.Null(new FakeLeaderboardDataConfig { AllFakeUserData = players }.Mistake());
        Assert.InRange(players.Count(player => player.PercentWinRate >= 65), 3, 20);
    }
}
