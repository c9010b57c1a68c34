namespace Marrowick;

/// <summary>A stage of the journey: a gift, or a new place for home.</summary>
/// <param name="LevelRequirement">So many levels have to be won.</param>
/// <param name="Place">Null at a gift.</param>
public sealed record JourneyData(int Index, int LevelRequirement, Scenery? Place, IReadOnlyList<Reward> Rewards)
{
    /// <summary>The journey begins at the first place.</summary>
    /// <param name="levels">Won until then.</param>
    public bool IsReachedWith(int levels) => LevelRequirement <= levels || Index == 0;
}
