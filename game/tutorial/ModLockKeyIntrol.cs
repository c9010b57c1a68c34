namespace Marrowick;

/// <summary>Introduces keys and locks, once.</summary>
public sealed class ModLockKeyIntrol : IntrolUI;
