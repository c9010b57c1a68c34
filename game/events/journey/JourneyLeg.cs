namespace Marrowick;

/// <summary>A part of the journey: a place, and the way from there to the next one.</summary>
/// <param name="Next">Number of levels that must be won to reach the next place.</param>
public sealed record JourneyLeg(JourneyData Place, IReadOnlyList<JourneyData> Gifts, int Next)
{
    public int FirstLevel => Place.Index == 0 ? 1 : Place.LevelRequirement + 1;
}
