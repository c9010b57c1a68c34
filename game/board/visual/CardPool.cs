namespace Marrowick;

/// <summary>Cards that are off the board, to be used again.</summary>
public sealed class CardPool
{
    readonly Stack<CardControler> m_Cards = new();

    public CardControler Take() => m_Cards.Count > 0 ? m_Cards.Pop() : new CardControler();

    public void Add(CardControler card) => m_Cards.Push(card);
}
