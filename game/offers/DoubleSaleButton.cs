namespace Marrowick;

/// <summary>Home button of the double sale. It also stays while a free pack is unclaimed.</summary>
public class DoubleSaleButton() : FeatureButton(new TwinGifts(), 92)
{
    static DoubleSaleManager Sale => DoubleSaleManager.Ins;

    public override int Level => Sale.Config.LevelUnlock + 1;

    protected override FeatureSign? Sign => Sale.CanClaimFree() ? new FeatureSign(Texts.Get("Free"), Hue.Leaf) { Notice = "!" }
        : Sale.CanPurchase() ? FeatureSign.Until(Sale.GetRemainingTime()) : null;

    public override UICanvas Screen => UIManager.Ins.GetUI<DoubleSaleUI>();
}
