namespace Marrowick;

/// <summary>Tells which topics of a level should be replaced, so that all of them fit together.</summary>
public sealed class TopicRepairResult
{
    /// <summary>True if all topics fit together once the replacements are made.</summary>
    public bool Success;

    /// <summary>Names of the new topics, by those of the old ones.</summary>
    public Dictionary<string, string> Replacements = [];

    public List<(string, string)> ViolationsBefore = [];

    /// <summary>Number of cards that get other pictures.</summary>
    public int CardsChanged;

    public string Message = "";
}
