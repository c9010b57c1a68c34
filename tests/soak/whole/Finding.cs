namespace Marrowick.Soak;

/// <summary>Something that must never happen did.</summary>
sealed class Finding(string message) : Exception(message);
