namespace Marrowick;

/// <summary>A chest that comes with the gift of one day.</summary>
public sealed class RewardPontDatabase
{
    /// <summary>So many gifts of the round lead to it.</summary>
    public int LevelOpen;

    public List<Reward> Rewards = [];
}
