namespace Marrowick;

/// <summary>Cards that are off the board, to be used again.</summary>
public sealed class CardPool
{
    readonly Stack<CardControler> m_Cards = new();

    public CardControler Take() => m_Cards.Count > 0 ? m_Cards.Pop() : new CardControler();

    /// <summary>Returns a card to the pool. A card that comes back twice is refused, because it would lie in two places later.</summary>
    public void Add(CardControler card)
    {
        if (m_Cards.Contains(card)) Log.Error($"{card.SelectedTopic} {card.NameSprite} left the board twice");
        else m_Cards.Push(card);
    }
}
