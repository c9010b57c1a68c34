namespace Marrowick;

/// <summary>A stage of the journey: a gift, or a new place for home.</summary>
/// <param name="LevelRequirement">Number of levels that must be won to reach the stage.</param>
/// <param name="Place">Place that home can move to. Null for a gift.</param>
public sealed record JourneyData(int Index, int LevelRequirement, Scenery? Place, IReadOnlyList<Reward> Rewards)
{
    /// <summary>True if the stage is reached with this number of won levels. The first place always is: the journey begins there.</summary>
    public bool IsReachedWith(int levels) => LevelRequirement <= levels || Index == 0;
}
