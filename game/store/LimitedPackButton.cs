namespace Marrowick;

/// <summary>Home button of the limited pack while it is on sale. Hidden until the gift of the day is claimed.</summary>
public class LimitedPackButton() : FeatureButton(FullCrate.Of(null, IAPManager.Ins.GetRewards(IAPManager.LimitedPack)), 98)
{
    public override int Level => 1;

    protected override FeatureSign? Sign => !DailyLoginManger.Ins.CanClaim && IAPManager.Ins.IsActiveLimitedPack()
        ? FeatureSign.Until(IAPManager.Ins.LimitedPackLeft) : null;

    public override UICanvas Screen => UIManager.Ins.GetUI<LimitedPackUI>();
}
