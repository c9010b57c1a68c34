namespace Marrowick;

/// <summary>A row of the journey's table.</summary>
public sealed class JourneyDataBase
{
    /// <summary>So many levels have to be won.</summary>
    public int levelRequirement;

    /// <summary>None at a new place.</summary>
    public List<Reward> rewards = [];
}
