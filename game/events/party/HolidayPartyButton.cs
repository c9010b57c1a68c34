namespace Marrowick;

/// <summary>The way to the holiday party, and to presents that wait after its end.</summary>
public sealed class HolidayPartyButton() : FeatureButton(new Picture("christmas-tree"), 104)
{
    static HolidayPartyManager Party => HolidayPartyManager.Ins;

    public override int Level => Party.Config.LevelUnlock + 1;

    /// <summary>Stays until the last present that was won is open.</summary>
    protected override FeatureSign? Sign
    {
        get
        {
            var sign = Party.IsEventActive() ? FeatureSign.Until(Party.TimeLeft) : Party.CanClaimMilestone() ? FeatureSign.Finished : null;
            return sign == null ? null : sign with { Waiting = Party.CountClaimableMilestones() };
        }
    }

    public override UICanvas Screen => UIManager.Ins.GetUI<HolidayPartyUI>();

    protected override void Enter()
    {
        if (Party.CanShowIntro) UIManager.Ins.OpenUI<HolidayPartyIntroUI>();
        else base.Enter();
    }
}
