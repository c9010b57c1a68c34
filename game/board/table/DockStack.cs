namespace Marrowick;

/// <summary>Marks a dock whose cards all lie open in one pile.</summary>
public sealed class DockStack : Node;
