namespace Marrowick;

/// <summary>Home button of the endless offer. It counts the gifts that can be taken right now.</summary>
public class EndlessOfferButton() : FeatureButton(new Frog(), 88)
{
    static EndlessOfferManager Offer => EndlessOfferManager.Ins;

    public override int Level => Offer.Config.LevelUnlock + 1;

    protected override void BringUpToDate() => Offer.RefreshEventIfExpired();

    protected override FeatureSign? Sign =>
        !Offer.ShouldShowHomeIcon() ? null : Offer.HasClaimedAllStepsThisWeek() ? new FeatureSign(Texts.Get("Finished"))
        : FeatureSign.Until(Offer.GetWeekRemainingTime()) with { Waiting = Offer.GetFreeStepCount() };

    public override UICanvas Screen => UIManager.Ins.GetUI<EndLessUI>();
}
