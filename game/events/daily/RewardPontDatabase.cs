namespace Marrowick;

/// <summary>A chest that opens with the gift of one day.</summary>
public sealed class RewardPontDatabase
{
    /// <summary>Number of gifts in the round that opens the chest.</summary>
    public int LevelOpen;

    public List<Reward> Rewards = [];
}
