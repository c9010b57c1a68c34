/*
 * Connects a home button with the sale's manager, which supplies the unlock level, the refresh of
 * an expired cycle and the countdown sign, null while no sale is active.
 */
namespace Marrowick;

/// <summary>Home button of the sale of three packs.</summary>
public class IAP3SaleButton() : FeatureButton(FullCrate.Of(Hue.Plum, IAPManager.Ins.GetRewards(IAP3SaleManager.Packs[^1])), 98)
{
    static IAP3SaleManager Sale => IAP3SaleManager.Ins;

    public override int Level => Sale.Config.LevelUnlock + 1;

    protected override void BringUpToDate() => Sale.RefreshCycleIfExpired();

    protected override FeatureSign? Sign => Sale.IsActive() ? FeatureSign.Until(Sale.GetRemainingTime()) : null;

    public override UICanvas Screen => UIManager.Ins.GetUI<IAP3SaleUI>();
}
