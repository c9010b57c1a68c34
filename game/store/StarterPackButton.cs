namespace Marrowick;

/// <summary>The way to the starter pack while it is on offer. The gift of the day comes first.</summary>
public class StarterPackButton() : FeatureButton(FullCrate.Of(Hue.Leaf, IAPManager.Ins.GetRewards(IAPManager.StarterPack)), 98)
{
    public override int Level => 1;

    protected override FeatureSign? Sign => !DailyLoginManger.Ins.CanClaim && IAPManager.Ins.IsActiveStartedPack()
        ? FeatureSign.Until(IAPManager.Ins.StartedPackLeft) : null;

    public override UICanvas Screen => UIManager.Ins.GetUI<StartedPackUI>();
}
