namespace Marrowick;

/// <summary>A card that a booster may take: on the board already, or still a record in the draw pile.</summary>
sealed class Candidate(CardControler? card, DataImportLevel? data, CardControler? swapTarget = null)
{
    public CardControler? Card = card;
    public DataImportLevel? Data = data;

    /// <summary>For a hidden lock card: the card that takes its picture and flies in its place, so that the lock stays.</summary>
    public CardControler? SwapTarget = swapTarget;

    /// <summary>Place in an ordered topic, -1 without one.</summary>
    public int OderIndex => Card != null ? Card.OderCard ? Card.IndexSprite : -1 : Data is { TopicOder: true } ? Data.IndexOder : -1;
}
