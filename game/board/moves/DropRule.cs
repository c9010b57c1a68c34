namespace Marrowick;

/// <summary>What a run of cards may do. Asks only, changes nothing.</summary>
public static class DropRule
{
    /// <summary>The cards that move together when the top of a dock is taken, lowest first.</summary>
    public static List<CardControler> CollectPickRun(DockControler? dock)
    {
        var run = new List<CardControler>();
        if (dock?.TopCard is not { } top) return run;
        if (top.StateCard == StateCard.Joker) return [top];
        if (string.IsNullOrEmpty(top.SelectedTopic)) return run;
        if (dock.StackCard) return [top];
        for (var i = dock.ListCard.Count - 1; i >= 0; i--)
        {
            var card = dock.ListCard[i];
            if (card.Hidden || card.StateCard == StateCard.Joker || card.SelectedTopic != top.SelectedTopic) break;
            if (run.Count > 0 && !OderCardRule.IsRunLink(card, run[^1])) break;
            run.Add(card);
        }
        run.Reverse();
        return run;
    }

    /// <summary>An empty dock, the same topic or a joker: the lead may lie there as far as topics go.</summary>
    public static bool FitsTopic(CardControler lead, DockControler dock) =>
        dock.TopCard is not { } top || top.StateCard == StateCard.Joker || top.SelectedTopic == lead.SelectedTopic;

    /// <summary>A run from a dock onto another one. A title card also lies on a joker, and a joker on anything.</summary>
    public static bool FitsDock(List<CardControler> run, DockControler dock)
    {
        var lead = run[0];
        if (dock.StackCard || dock == lead.Dock) return false;
        return lead.StateCard == StateCard.Joker || FitsOpenTop(lead, dock);
    }

    /// <summary>A card from the ready row onto a dock.</summary>
    public static bool FitsDockFromRow(CardControler card, DockControler dock) => !dock.StackCard && FitsOpenTop(card, dock);

    static bool FitsOpenTop(CardControler lead, DockControler dock) =>
        dock.TopCard is not { } top
        || FitsTopic(lead, dock) && !top.Hidden && top.StateCard != StateCard.Icon && OderCardRule.CanStackOnCard(lead, top);

    /// <summary>A run from a dock into a topic dock: cards of its topic, or a topic's title card into a free one.</summary>
    public static bool FitsTopicDock(List<CardControler> run, DockTopicControler dock)
    {
        if (dock.LockGlass || run.Exists(card => card.StateCard == StateCard.Joker) || !OderCardRule.CanEnterTopicDock(dock, run)) return false;
        return IsOfTopic(run[0], dock) || !dock.HasTopic && run.Exists(card => card.StateCard == StateCard.Icon);
    }

    /// <summary>A card from the ready row into a topic dock. Pictures of its topic enter even under ice.</summary>
    public static bool FitsTopicDockFromRow(CardControler card, DockTopicControler dock) =>
        OderCardRule.CanEnterTopicDock(dock, [card])
        && (IsOfTopic(card, dock) || card.StateCard == StateCard.Icon && !dock.LockGlass && !dock.HasTopic);

    static bool IsOfTopic(CardControler lead, DockTopicControler dock) =>
        lead.StateCard == StateCard.Nomarl && dock.HasTopic && lead.SelectedTopic == dock.TopicIndock!.TopicName;

    /// <summary>Layers of ice that these cards break when they enter a topic dock: one for each picture.</summary>
    public static int IceHits(List<CardControler> cards) => cards.Count(card => card.StateCard == StateCard.Nomarl);

    /// <summary>Key of the text that tells why a dock refuses; null if nothing needs to be said.</summary>
    public static string? WhyNotDock(CardControler lead, DockControler dock, string titleText)
    {
        if (dock.TopCard is not { } top) return null;
        if (!FitsTopic(lead, dock))
        {
            if (lead.StateCard == StateCard.Icon) return titleText;
            return top.InfoMode.Mode == TypeMode.Lock ? "NotiGamePlay5" : "NotiGamePlay2";
        }
        if (top.StateCard == StateCard.Icon) return "NotiGamePlay4";
        return !dock.StackCard && !OderCardRule.CanStackOnCard(lead, top) ? "NotiGamePlayOder2" : null;
    }

    /// <summary>The same for a topic dock.</summary>
    public static string? WhyNotTopicDock(List<CardControler> cards, DockTopicControler dock)
    {
        var lead = cards[0];
        if (dock.LockGlass) return "NotiGamePlay6";
        if (dock.HasTopic) return lead.OderCard && IsOfTopic(lead, dock) ? "NotiGamePlayOder2" : null;
        return lead.OderCard && !cards.Exists(card => card.StateCard == StateCard.Icon) ? "NotiGamePlayOder1" : "NotiGamePlay1";
    }
}
