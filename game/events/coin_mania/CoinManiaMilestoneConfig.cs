namespace Marrowick;

/// <summary>A milestone of coin mania: the number of wins that it needs, and the coins that it brings.</summary>
public sealed class CoinManiaMilestoneConfig
{
    public int requiredScore = 1;
    public int coinReward;
}
