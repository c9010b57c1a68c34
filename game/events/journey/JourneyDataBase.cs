namespace Marrowick;

/// <summary>A row of the journey's table.</summary>
public sealed class JourneyDataBase
{
    /// <summary>Number of levels that must be won to reach the row.</summary>
    public int levelRequirement;

    /// <summary>Rewards of a gift. Empty for a new place.</summary>
    public List<Reward> rewards = [];
}
