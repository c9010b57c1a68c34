namespace Marrowick;

/// <summary>One prize of the card streak.</summary>
public sealed class CardStreakDataBase
{
    /// <summary>Number of points that the prize costs.</summary>
    public int exp = 1;

    public Reward reward = new(RewardType.Coin, 1);
}
