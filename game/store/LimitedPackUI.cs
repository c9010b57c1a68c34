namespace Marrowick;

/// <summary>The pack that comes for a time after lost levels.</summary>
public sealed class LimitedPackUI() : PackUI(IAPManager.LimitedPack, "popup_LimitedPack", Hue.Plum, null, () => IAPManager.Ins.LimitedPackLeft);
