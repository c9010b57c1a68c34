namespace Marrowick;

/// <summary>Popup of the starter pack, which is on sale for some days.</summary>
public sealed class StartedPackUI() : PackUI(IAPManager.StarterPack, "popup_StartedPack", Hue.Leaf, Hue.Leaf, () => IAPManager.Ins.StartedPackLeft);
