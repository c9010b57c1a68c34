namespace Marrowick.Engine;

/// <summary>Thrown if another running game holds the save.</summary>
public sealed class InUseException(string message, Exception cause) : IOException(message, cause);
