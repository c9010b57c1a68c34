namespace Marrowick;

/// <summary>Popup of the limited pack, which is on sale for some time after lost levels.</summary>
public sealed class LimitedPackUI() : PackUI(IAPManager.LimitedPack, "popup_LimitedPack", Hue.Plum, null, () => IAPManager.Ins.LimitedPackLeft);
