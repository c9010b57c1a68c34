namespace Marrowick;

/// <summary>What a run of cards may do. Asks only, changes nothing.</summary>
public static class DropRule
{
    /// <summary>Texts that tell why a move is refused.</summary>
    const string c_TitleFirst = "NotiGamePlay1", c_OtherTopic = "NotiGamePlay2", c_TitleNeedsItsCards = "NotiGamePlay3", c_OnTitle = "NotiGamePlay4",
        c_OrderStartsWithTitle = "NotiGamePlayOder1", c_OutOfOrder = "NotiGamePlayOder2";

    /// <summary>The same of what can't be opened yet.</summary>
    public const string Locked = "NotiGamePlay5", Frozen = "NotiGamePlay6";

    /// <summary>And of a dead end: a joker leads out, where players have met him, and sometimes the extra dock.</summary>
    public static string NothingFits => (BoosterManager.Ins.GetBooster(BoosterType.Joker) is { Unlock: true }, TableManager.Ins.DockBonus.LeadsOut) switch
    {
        (true, true) => "JokerOrPlaceHelps",
        (true, false) => "NothingFits",
        (false, true) => "PlaceHelps",
        _ => "NothingFitsYet",
    };

    /// <summary>The cards that move together when the top of a dock is taken, lowest first.</summary>
    public static List<CardControler> CollectPickRun(DockControler? dock)
    {
        var run = new List<CardControler>();
        if (dock?.TopCard is not { CanLeave: true } top) return run;
        if (!top.StateCard.HasTopic) return [top];
        if (string.IsNullOrEmpty(top.SelectedTopic)) return run;
        if (dock.StackCard) return [top];
        for (var i = dock.ListCard.Count - 1; i >= 0; i--)
        {
            var card = dock.ListCard[i];
            if (!card.CanLeave || !card.StateCard.HasTopic || card.SelectedTopic != top.SelectedTopic) break;
            if (run.Count > 0 && !OderCardRule.IsRunLink(card, run[^1])) break;
            run.Add(card);
        }
        run.Reverse();
        return run;
    }

    /// <summary>What a run lies on in its dock, and uncovers by leaving.</summary>
    public static CardControler? CardBelow(List<CardControler> run) =>
        run[0].Dock is { } dock ? dock.ListCard.ElementAtOrDefault(dock.ListCard.IndexOf(run[0]) - 1) : null;

    /// <summary>An empty dock, the same topic or a joker: the lead may lie there as far as topics go.</summary>
    static bool FitsTopic(CardControler lead, DockControler dock) =>
        dock.TopCard is not { } top || !top.StateCard.HasTopic || top.SelectedTopic == lead.SelectedTopic;

    /// <summary>A run may lie on cards of its topic and on a joker, a joker on anything.</summary>
    public static bool FitsDock(List<CardControler> run, DockControler dock)
    {
        var lead = run[0];
        if (dock.StackCard || dock == lead.Dock) return false;
        if (lead.StateCard == StateCard.Joker || dock.TopCard is not { } top) return true;
        return FitsTopic(lead, dock) && !top.Hidden && top.StateCard != StateCard.Icon && OderCardRule.CanStackOnCard(lead, top);
    }

    /// <summary>
    /// Cards enter the topic dock of their topic, or with their title card a free one; a full one is as good as free. Ice lets in only what
    /// comes from the ready row.
    /// </summary>
    public static bool FitsTopicDock(List<CardControler> run, DockTopicControler dock)
    {
        if (run.Exists(card => !card.StateCard.HasTopic) || !OderCardRule.CanEnterTopicDock(dock, run)) return false;
        if (IsOfTopic(run[0], dock)) return !dock.LockGlass || run[0].CardInDockReady;
        return !dock.LockGlass && (!dock.HasTopic || dock.IsComplete) && run.Exists(card => card.StateCard == StateCard.Icon);
    }

    /// <summary>The topic that is open there is the card's own.</summary>
    public static bool IsOfTopic(CardControler lead, DockTopicControler dock) =>
        lead.StateCard == StateCard.Nomarl && dock.HasTopic && lead.SelectedTopic == dock.TopicIndock!.TopicName;

    /// <summary>False in a dead end: no run fits anywhere, and no card that can still be drawn. The ladybug moves on, so it counts for nothing.</summary>
    public static bool IsAnyMoveLeft() => IsAnyRun(FitsSomewhere);

    /// <summary>One of the same cards fits into this topic dock, on the board or not.</summary>
    public static bool IsAnyMoveTo(DockTopicControler dock) => IsAnyRun(run => FitsTopicDock(run, dock));

    static bool IsAnyRun(Predicate<List<CardControler>> fits)
    {
        var row = DockPackManager.Ins;
        return TableManager.Ins.ListDockUnlock.ConvertAll(CollectPickRun).Exists(run => run.Count > 0 && fits(run))
            || row.CardsInRow().Concat(row.ListCardWait).Any(card => fits([card])) || PackCardControl.Ins.ListData.Exists(FitsOnceDrawn);

        bool FitsOnceDrawn(DataImportLevel data)
        {
            var card = CardControler.Make(data);
            var isFit = fits([card]);
            card.Return();
            return isFit;
        }
    }

    /// <summary>All cards of a dock gain nothing in an empty one: a topic under ice goes on waiting for some from the ready row.</summary>
    static bool FitsSomewhere(List<CardControler> run) =>
        TableManager.Ins.ListDockUnlock.Exists(dock => FitsDock(run, dock) && (dock.ListCard.Count > 0 || run.Count != run[0].Dock?.ListCard.Count))
        || TableManager.Ins.ListDockTopicUnlock.Exists(dock => FitsTopicDock(run, dock));

    /// <summary>Layers of ice that these cards break when they enter a topic dock: one for each picture.</summary>
    public static int IceHits(List<CardControler> cards) => cards.Count(card => card.StateCard == StateCard.Nomarl);

    static bool HasFreePlace(CardControler title) => TableManager.Ins.ListDockTopicUnlock.Exists(dock => FitsTopicDock([title], dock));

    /// <summary>Key of the text that tells why a dock refuses; null if nothing needs to be said.</summary>
    public static string? WhyNotDock(CardControler lead, DockControler dock)
    {
        if (dock.TopCard is not { } top) return null;
        if (dock.StackCard) return "OpenPileOnlyGives";
        if (top.IsLocked) return Locked; // whatever lies face down there
        if (!FitsTopic(lead, dock))
            return lead.StateCard != StateCard.Icon ? c_OtherTopic : lead.CardInDockReady && HasFreePlace(lead) ? c_TitleFirst : c_TitleNeedsItsCards;
        if (top.StateCard == StateCard.Icon) return c_OnTitle;
        return !OderCardRule.CanStackOnCard(lead, top) ? "OrderBelow" : null;
    }

    /// <summary>The same for a topic dock.</summary>
    public static string? WhyNotTopicDock(List<CardControler> cards, DockTopicControler dock)
    {
        var lead = cards[0];
        if (lead.StateCard == StateCard.Joker) return "JokerStaysBelow";
        if (dock.LockGlass) return Frozen;
        if (dock.HasTopic) return lead.OderCard && IsOfTopic(lead, dock) ? c_OutOfOrder : null;
        return lead.OderCard && !cards.Exists(card => card.StateCard == StateCard.Icon) ? c_OrderStartsWithTitle : c_TitleFirst;
    }
}
