namespace Marrowick;

/// <summary>Home button of the starter pack while it is on sale. Hidden until the gift of the day is claimed.</summary>
public class StarterPackButton() : FeatureButton(FullCrate.Of(Hue.Leaf, IAPManager.Ins.GetRewards(IAPManager.StarterPack)), 98)
{
    public override int Level => 1;

    protected override FeatureSign? Sign => !DailyLoginManger.Ins.CanClaim && IAPManager.Ins.IsActiveStartedPack()
        ? FeatureSign.Until(IAPManager.Ins.StartedPackLeft) : null;

    public override UICanvas Screen => UIManager.Ins.GetUI<StartedPackUI>();
}
