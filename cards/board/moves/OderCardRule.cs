namespace Marrowick;

/// <summary>Moves of cards whose topic must be collected in order: the title card first, then picture 1, 2, 3...</summary>
public static class OderCardRule
{
    /// <summary>Two neighbours of a dock move together. Ordered ones count down towards the top, where the title card may lie.</summary>
    public static bool IsRunLink(CardControler lower, CardControler upper)
    {
        if (!lower.OderCard) return !upper.OderCard;
        return lower.SelectedTopic == upper.SelectedTopic && lower.IndexSprite == Place(upper) + 1;
    }

    /// <summary>The lead may lie on this card as far as the order goes.</summary>
    public static bool CanStackOnCard(CardControler lead, CardControler target) =>
        !lead.StateCard.HasTopic || !target.StateCard.HasTopic || IsRunLink(target, lead);

    /// <summary>The cards come in the order that the topic dock waits for. Taken from the top, they must count up.</summary>
    public static bool CanEnterTopicDock(DockTopicControler topicDock, List<CardControler> cards)
    {
        var title = cards.Find(card => card.StateCard == StateCard.Icon);
        if (title == null ? !topicDock.OderTopicPlace : !title.OderCard) return true;
        var next = title == null ? topicDock.IndexOderTopicPlace + 1 : 1;
        for (var i = cards.Count - 1; i >= 0; i--)
            if (cards[i].StateCard == StateCard.Nomarl && (!cards[i].OderCard || cards[i].IndexSprite != next++)) return false;
        return true;
    }

    /// <summary>0 for the title card, then the place of the picture.</summary>
    static int Place(CardControler card) => card.StateCard == StateCard.Icon ? 0 : card.IndexSprite;
}
