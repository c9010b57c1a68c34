namespace Marrowick;

/// <summary>One step of the season pass.</summary>
public sealed class SeasonPassTierConfig
{
    /// <summary>Number of the month's coins that lead to the step, from the start of the season.</summary>
    public int requiredResource;

    public List<Reward> Free = [];
    public List<Reward> Premium = [];

    public List<Reward> this[SeasonPassType track] => track == SeasonPassType.Free ? Free : Premium;
}
