namespace Marrowick;

/// <summary>One present of the holiday party, and the points of the whole party that open it.</summary>
public sealed class HolidayPartyMilestoneEntry
{
    public int ThresholdCumulative = 1;
    public Reward Reward = new(RewardType.None, 0);
}
