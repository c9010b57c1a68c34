namespace Marrowick;

/// <summary>The way to the starter pack while it is on offer.</summary>
public class StarterPackButton() : FeatureButton(FullCrate.Of(Hue.Leaf, IAPManager.Ins.GetRewards(IAPManager.StarterPack)), 112)
{
    public override int Level => 1;

    protected override FeatureSign? Sign => IAPManager.Ins.IsActiveStartedPack() ? FeatureSign.Until(IAPManager.Ins.StartedPackLeft) : null;

    public override UICanvas Screen => UIManager.Ins.GetUI<StartedPackUI>();
}
