namespace Marrowick;

/// <summary>Grass that grows on a dock while the ladybug sits there.</summary>
public sealed class DockGrass : Node;
