namespace Marrowick;

/// <summary>Introduces frozen topic docks, once.</summary>
public sealed class LockIceIntrol : IntrolUI;
