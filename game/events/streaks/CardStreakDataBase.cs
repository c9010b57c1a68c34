namespace Marrowick;

/// <summary>One prize of the card streak.</summary>
public sealed class CardStreakDataBase
{
    /// <summary>The points that it uses up.</summary>
    public int exp = 1;

    public Reward reward = new(RewardType.Coin, 1);
}
