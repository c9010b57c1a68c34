namespace Marrowick;

/// <summary>Colour of a key or lock.</summary>
public enum TypeModeLockKey { Red = 0, Yellow = 1, Blue = 2 }
