namespace Marrowick.Soak;

/// <summary>Thrown when something happens that must never happen.</summary>
/// <param name="more">Details that differ from case to case.</param>
sealed class Finding(string message, string more = "") : Exception(message)
{
    public string More => more;
}
