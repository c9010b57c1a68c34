namespace Marrowick;

public sealed class HolidayPartyDataConfig : EventConfig
{
    /// <summary>Names this year's party. Under a new name everybody begins without points.</summary>
    public string EventId = "";

    /// <summary>False if there is no party, or the running one ends at once. Presents that were won still wait for the player.</summary>
    public bool EventEnabled = true;

    /// <summary>Start and end of the party. Without an end it lasts for <see cref="EventConfig.Days"/>.</summary>
    public DateTime EventStartUtc, EventEndUtc;

    /// <summary>Points for each topic of a won level.</summary>
    public int TopicPoints = 5;

    /// <summary>Factor for the points of a level that was won at the first try.</summary>
    public int FirstTryMultiplier = 2;

    /// <summary>Presents, in the order in which they open.</summary>
    public List<HolidayPartyMilestoneEntry> Milestones = [];

    protected internal override void Settle(Action<string> complain)
    {
        (EventStartUtc, EventEndUtc) = (InUtc(EventStartUtc), InUtc(EventEndUtc));
        FirstTryMultiplier = Sound(FirstTryMultiplier, FirstTryMultiplier > 0, 1, "must be above 0", complain);
    }

    /// <summary>Returns the moment in UTC. Content that names a time zone is read as local time.</summary>
    static DateTime InUtc(DateTime moment) => moment.Kind == DateTimeKind.Local ? moment.ToUniversalTime() : moment;

    protected internal override string? Mistake()
    {
        if (EventId == "") return "EventId is missing";
        if (EventEndUtc != default && EventEndUtc <= EventStartUtc) return "EventEndUtc must lie behind EventStartUtc";
        if (TopicPoints < 1) return "TopicPoints must be at least 1";
        return MistakeOn(Milestones, static row => row.ThresholdCumulative, static row => [row.Reward]);
    }
}
