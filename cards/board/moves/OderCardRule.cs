namespace Marrowick;

/// <summary>Moves of cards whose topic must be collected in order: the title card first, then picture 1, 2, 3...</summary>
public static class OderCardRule
{
    /// <summary>True if two neighbours in a dock move together. Ordered cards count down towards the top and end with the title.</summary>
    public static bool IsRunLink(CardControler lower, CardControler upper)
    {
        if (!lower.OderCard) return !upper.OderCard;
        return lower.SelectedTopic == upper.SelectedTopic && lower.IndexSprite == Place(upper) + 1;
    }

    /// <summary>True if the order of the topic allows the lead to lie on this card.</summary>
    public static bool CanStackOnCard(CardControler lead, CardControler target) =>
        !lead.StateCard.HasTopic || !target.StateCard.HasTopic || IsRunLink(target, lead);

    /// <summary>True if the cards come in the order that the topic dock needs. They enter from the top, so they must count up.</summary>
    public static bool CanEnterTopicDock(DockTopicControler topicDock, List<CardControler> cards)
    {
        var title = cards.Find(card => card.StateCard == StateCard.Icon);
        var isOrdered = title?.OderCard ?? topicDock.OderTopicPlace;
        if (!isOrdered) return true;
        var last = title == null ? topicDock.IndexOderTopicPlace : 0;
        for (var i = cards.Count - 1; i >= 0; i--)
        {
            if (cards[i].StateCard != StateCard.Nomarl) continue;
            if (!cards[i].OderCard || cards[i].IndexSprite != last + 1) return false;
            last++;
        }
        return true;
    }

    /// <summary>Place of a card in its order: 0 for the title card, pictures from 1.</summary>
    static int Place(CardControler card) => card.StateCard == StateCard.Icon ? 0 : card.IndexSprite;
}
