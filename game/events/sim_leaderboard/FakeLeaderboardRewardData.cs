namespace Marrowick;

/// <summary>Prize for a rank on the weekly leaderboard when the week is over.</summary>
public sealed class FakeLeaderboardRewardData
{
    public int RankRequired = 1;
    public List<Reward> rewards = [];
}
