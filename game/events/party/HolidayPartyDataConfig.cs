namespace Marrowick;

public sealed class HolidayPartyDataConfig : EventConfig
{
    /// <summary>Names this year's party. Under a new name everybody begins without points.</summary>
    public string EventId = "";

    public DateTime EventStartUtc;

    /// <summary>For each topic of a won level.</summary>
    public int TopicPoints = 5;

    /// <summary>For a level won at the first try.</summary>
    public int FirstTryMultiplier = 2;

    /// <summary>In the order in which they open.</summary>
    public List<HolidayPartyMilestoneEntry> Milestones = [];

    protected internal override string? Mistake()
    {
        if (EventId == "") return "EventId is missing";
        if (TopicPoints < 1 || FirstTryMultiplier < 1) return "TopicPoints and FirstTryMultiplier must be at least 1";
        for (var i = 0; i < Milestones.Count; i++)
        {
            if (Milestones[i].ThresholdCumulative <= (i == 0 ? 0 : Milestones[i - 1].ThresholdCumulative))
                return $"Milestones, row {i + 1}: each ThresholdCumulative must be higher than the one before";
            if (Milestones[i].Reward is not { Type: not RewardType.None, Amount: > 0 }) return $"Milestones, row {i + 1}: needs a Reward with an Amount above 0";
        }
        return Milestones.Count > 0 ? null : "Milestones is empty";
    }
}
