namespace Marrowick;

/// <summary>Button at home that leads to the holiday party, and to presents that still wait. A ring shows how far the next is.</summary>
public sealed class HolidayPartyButton() : FeatureButton(s_Tree, 92)
{
    static readonly Picture s_Tree = new("christmas-tree");

    static HolidayPartyManager Party => HolidayPartyManager.Ins;

    public override int Level => Party.Config.LevelUnlock + 1;

    /// <summary>Keeps the button at home until the last present that was won is open.</summary>
    protected override FeatureSign? Sign
    {
        get
        {
            var sign = Party.IsEventActive() ? FeatureSign.Until(Party.GetRemainingTime()) : Party.CanClaimMilestone() ? FeatureSign.Finished : null;
            var (points, required) = Party.Progress;
            return sign == null ? null : sign with
            {
                Waiting = Party.CountClaimableMilestones(),
                Picture = required > 0 ? new RingedCoin(s_Tree, (float)points / required) : s_Tree,
            };
        }
    }

    public override UICanvas Screen => UIManager.Ins.GetUI<HolidayPartyUI>();

    /// <summary>Shows the points of the last wins as they hop into the button.</summary>
    public void Receive()
    {
        var points = Party.PointsToShow;
        Party.PointsToShow = 0;
        Receive(new Picture("star"), points);
    }

    protected override void Enter()
    {
        if (Party.CanShowIntro) UIManager.Ins.OpenUI<HolidayPartyIntroUI>();
        else base.Enter();
    }
}
