namespace Marrowick;

/// <summary>The way to the holiday party.</summary>
public sealed class HolidayPartyButton() : FeatureButton(new Picture("christmas-tree"), 104)
{
    static HolidayPartyManager Party => HolidayPartyManager.Ins;

    public override int Level => Party.Config.LevelUnlock + 1;

    protected override FeatureSign? Sign =>
        Party.IsEventActive() ? FeatureSign.Until(Party.TimeLeft) with { Waiting = Party.CountClaimableMilestones() } : null;

    public override UICanvas Screen => UIManager.Ins.GetUI<HolidayPartyUI>();
}
