namespace Marrowick;

/// <summary>A card that a booster may take: on the board already, or still a record in the draw pile.</summary>
/// <param name="SwapTarget">For a hidden lock card: the card that takes its picture and flies in its place, so that the lock stays.</param>
sealed record Candidate(CardControler? Card, DataImportLevel? Data, CardControler? SwapTarget = null)
{
    /// <summary>Place of the card in an ordered topic, or -1 without one.</summary>
    public int OderIndex
    {
        get
        {
            if (Card != null) return Card.OderCard ? Card.IndexSprite : -1;
            return Data is { TopicOder: true } ? Data.IndexOder : -1;
        }
    }
}
