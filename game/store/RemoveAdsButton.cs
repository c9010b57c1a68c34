namespace Marrowick;

/// <summary>The way to be rid of ads, for whoever has met the first one.</summary>
public class RemoveAdsButton() : FeatureButton(new NoAdsIcon(), 80)
{
    public override int Level => 1;

    protected override FeatureSign? Sign => AdsManager.Ins.FirstShowInter && !GameManager.RemoveAds ? new FeatureSign() : null;

    public override UICanvas Screen => UIManager.Ins.GetUI<RemoveAdsSingleUI>();
}
