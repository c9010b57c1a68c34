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

    protected internal override void Settle(Action<string> complain) =>
        FirstTryMultiplier = Sound(FirstTryMultiplier, FirstTryMultiplier > 0, 1, "must be above 0", complain);

    protected internal override string? Mistake()
    {
        if (EventId == "") return "EventId is missing";
        if (TopicPoints < 1) return "TopicPoints must be at least 1";
        return MistakeOn(Milestones, static row => row.ThresholdCumulative, static row => [row.Reward]);
    }
}
