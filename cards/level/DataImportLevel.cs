namespace Marrowick;

/// <summary>One card of a level, a deal or a saved board. Two cards are equal if they have the same kind, topic and picture.</summary>
public sealed class DataImportLevel
{
    /// <summary>True if the topic of the card must be collected in order.</summary>
    public bool TopicOder;

    /// <summary>Place in an ordered topic, from 1. Title cards have none.</summary>
    public int IndexOder;

    public StateCard StateCard;
    public string? SelectedTopic;
    public Look? SelectedSprite;
    public string? NameSprite;

    /// <summary>Number of other cards that complete the topic. Only title cards have it.</summary>
    public int NumberCardTopic;

    public DataImportLevel Clone() => (DataImportLevel)MemberwiseClone();

    public override bool Equals(object? other) => other is DataImportLevel card && card.StateCard == StateCard && card.SelectedTopic == SelectedTopic
        && Equals(card.SelectedSprite, SelectedSprite) && card.NumberCardTopic == NumberCardTopic && card.NameSprite == NameSprite;

    public override int GetHashCode() => HashCode.Combine(StateCard, SelectedTopic, SelectedSprite, NumberCardTopic, NameSprite);
}
