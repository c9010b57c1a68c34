namespace Marrowick;

/// <summary>What a place on the weekly board is worth at the week's end.</summary>
public sealed class FakeLeaderboardRewardData
{
    public int RankRequired = 1;
    public List<Reward> rewards = [];
}
