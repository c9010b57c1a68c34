namespace Marrowick;

/// <summary>So many wins bring so many coins.</summary>
public sealed class CoinManiaMilestoneConfig
{
    public int requiredScore = 1;
    public int coinReward;
}
