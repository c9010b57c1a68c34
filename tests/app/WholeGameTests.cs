using Marrowick.Soak;

namespace Marrowick.Tests;

/// <summary>Simulates a player who uses all that can be tapped. The soak tool does the same for as long as one likes.</summary>
public class WholeGameTests
{
    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 12)]
    [InlineData(3, 81)]
    public void NoTapLeadsIntoADeadEndOrCostsWhatItShouldnt(int seed, int level)
    {
        var complaints = Complaints.Hear();
        var life = new Life(seed, new LifePlan(level, level + 20));
        life.Live(() => life.Moves < 400);
        Assert.True(life.Trouble == null, $"{life.Trouble}\n{life.Story}");
        Assert.All(complaints, static line => Assert.Matches("network|Purchase failed", line)); // these two are expected
    }
}
