namespace Marrowick;

/// <summary>The starter pack, for its first days.</summary>
public sealed class StartedPackUI() : PackUI(IAPManager.StarterPack, "popup_StartedPack", Hue.Leaf, Hue.Leaf, () => IAPManager.Ins.StartedPackLeft);
