namespace Marrowick;

/// <summary>Which topics of a level should make way for others, so that all go together.</summary>
public sealed class TopicRepairResult
{
    /// <summary>Nothing is left that must not meet, once the replacements are made.</summary>
    public bool Success;

    /// <summary>The new topic of each old one.</summary>
    public Dictionary<string, string> Replacements = [];

    public List<(string, string)> ViolationsBefore = [];

    /// <summary>Cards that get other pictures.</summary>
    public int CardsChanged;

    public string Message = "";
}
