namespace Marrowick;

/// <summary>Prize for a rank on the weekly board when the week is over.</summary>
public sealed class FakeLeaderboardRewardData
{
    public int RankRequired = 1;
    public List<Reward> rewards = [];
}
