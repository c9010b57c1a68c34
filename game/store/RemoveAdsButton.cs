namespace Marrowick;

/// <summary>Home button that sells the end of the ads. It appears after the first ad.</summary>
public class RemoveAdsButton() : FeatureButton(new NoAdsIcon(), 80)
{
    public override int Level => 1;

    protected override FeatureSign? Sign => AdsManager.Ins.FirstShowInter && !GameManager.RemoveAds ? new FeatureSign() : null;

    public override UICanvas Screen => UIManager.Ins.GetUI<RemoveAdsSingleUI>();
}
