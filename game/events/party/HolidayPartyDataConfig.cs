namespace Marrowick;

public sealed class HolidayPartyDataConfig : EventConfig
{
    /// <summary>Names this year's party. Under a new name everybody begins without points.</summary>
    public string EventId = "";

    /// <summary>Without it no party comes, and one that runs is over. Presents that were won still wait.</summary>
    public bool EventEnabled = true;

    /// <summary>Without an end of its own it goes on for its days.</summary>
    public DateTime EventStartUtc, EventEndUtc;

    /// <summary>For each topic of a won level.</summary>
    public int TopicPoints = 5;

    /// <summary>For a level won at the first try.</summary>
    public int FirstTryMultiplier = 2;

    /// <summary>In the order in which they open.</summary>
    public List<HolidayPartyMilestoneEntry> Milestones = [];

    protected internal override void Settle(Action<string> complain)
    {
        (EventStartUtc, EventEndUtc) = (InUtc(EventStartUtc), InUtc(EventEndUtc));
        FirstTryMultiplier = Sound(FirstTryMultiplier, FirstTryMultiplier > 0, 1, "must be above 0", complain);
    }

    /// <summary>One that is written with a time zone arrives as a local time.</summary>
    static DateTime InUtc(DateTime moment) => moment.Kind == DateTimeKind.Local ? moment.ToUniversalTime() : moment;

    protected internal override string? Mistake()
    {
        if (EventId == "") return "EventId is missing";
        if (EventEndUtc != default && EventEndUtc <= EventStartUtc) return "EventEndUtc must lie behind EventStartUtc";
        if (TopicPoints < 1) return "TopicPoints must be at least 1";
        return MistakeOn(Milestones, static row => row.ThresholdCumulative, static row => [row.Reward]);
    }
}
