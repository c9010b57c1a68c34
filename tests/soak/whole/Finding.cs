namespace Marrowick.Soak;

/// <summary>Something that must never happen did.</summary>
/// <param name="more">What differs from case to case.</param>
sealed class Finding(string message, string more = "") : Exception(message)
{
    public string More => more;
}
