namespace Marrowick;

/// <summary>One card of a level, a deal or a saved board.</summary>
public sealed class DataImportLevel
{
    public bool TopicOder;
    public int IndexOder;
    public StateCard StateCard;
    public string? SelectedTopic;
    public Look? SelectedSprite;
    public string? NameSprite;
    public int NumberCardTopic;

    public DataImportLevel Clone() => (DataImportLevel)MemberwiseClone();
}
