namespace Marrowick;

/// <summary>The rules for moving a run of cards. They only answer, and change nothing.</summary>
public static class DropRule
{
    /// <summary>Keys of the texts that tell why a move is refused.</summary>
    const string c_TitleFirst = "NotiGamePlay1", c_OtherTopic = "NotiGamePlay2", c_TitleNeedsItsCards = "NotiGamePlay3", c_OnTitle = "NotiGamePlay4",
        c_OrderStartsWithTitle = "NotiGamePlayOder1", c_OutOfOrder = "NotiGamePlayOder2", c_TitleOpensTopic = "Tip_1",
        c_PlacesTaken = "PlacesTaken";

    /// <summary>Keys of the texts for a locked card and for a topic dock under ice.</summary>
    public const string Locked = "NotiGamePlay5", Frozen = "NotiGamePlay6";

    /// <summary>Key of the text for a dead end. It names the joker, if it is unlocked, and the extra dock, if that helps.</summary>
    public static string NothingFits => (BoosterManager.Ins.GetBooster(BoosterType.Joker) is { Unlock: true }, TableManager.Ins.DockBonus.LeadsOut) switch
    {
        (true, true) => "JokerOrPlaceHelps",
        (true, false) => "NothingFits",
        (false, true) => "PlaceHelps",
        _ => "NothingFitsYet",
    };

    /// <summary>Returns the cards that move together when the top card of a dock is taken, lowest first, or an empty list.</summary>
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

    /// <summary>Returns the card under a run in its dock, which is uncovered when the run leaves, or null.</summary>
    public static CardControler? CardBelow(List<CardControler> run) =>
        run[0].Dock is { } dock ? dock.ListCard.ElementAtOrDefault(dock.ListCard.IndexOf(run[0]) - 1) : null;

    /// <summary>True if topics allow the lead onto this dock: it is empty, or its top card is of the same topic or a joker.</summary>
    static bool FitsTopic(CardControler lead, DockControler dock) =>
        dock.TopCard is not { } top || !top.StateCard.HasTopic || top.SelectedTopic == lead.SelectedTopic;

    /// <summary>True if the run may lie on this dock: on an empty one, its own topic or a joker. A joker may lie on anything.</summary>
    public static bool FitsDock(List<CardControler> run, DockControler dock)
    {
        var lead = run[0];
        if (dock.StackCard || dock == lead.Dock) return false;
        if (lead.StateCard == StateCard.Joker || dock.TopCard is not { } top) return true;
        return FitsTopic(lead, dock) && !top.Hidden && top.StateCard != StateCard.Icon && OderCardRule.CanStackOnCard(lead, top);
    }

    /// <summary>
    /// True if the cards may enter this topic dock: that of their own topic or, with their title card, a free or full one.
    /// Ice lets in only cards from the ready row.
    /// </summary>
    public static bool FitsTopicDock(List<CardControler> run, DockTopicControler dock)
    {
        if (run.Exists(card => !card.StateCard.HasTopic) || !OderCardRule.CanEnterTopicDock(dock, run)) return false;
        if (IsOfTopic(run[0], dock)) return !dock.LockGlass || run[0].CardInDockReady;
        return !dock.LockGlass && (!dock.HasTopic || dock.IsComplete) && run.Exists(card => card.StateCard == StateCard.Icon);
    }

    /// <summary>True if this picture belongs to the topic that the dock collects.</summary>
    public static bool IsOfTopic(CardControler lead, DockTopicControler dock) =>
        lead.StateCard == StateCard.Nomarl && dock.HasTopic && lead.SelectedTopic == dock.TopicIndock!.TopicName;

    /// <summary>False in a dead end: neither a run nor a card still to be drawn fits anywhere. The ladybug doesn't count.</summary>
    public static bool IsAnyMoveLeft() => IsAnyRun(FitsSomewhere);

    /// <summary>True if any card that can be moved or drawn fits into this topic dock, even if the dock isn't open yet.</summary>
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

    /// <summary>True if the run has a useful move. Moving a whole dock to an empty one is none: its cards gain nothing there.</summary>
    static bool FitsSomewhere(List<CardControler> run)
    {
        var isWholeDock = run.Count == run[0].Dock?.ListCard.Count;
        return TableManager.Ins.ListDockUnlock.Exists(dock => FitsDock(run, dock) && !(isWholeDock && dock.ListCard.Count == 0))
            || TableManager.Ins.ListDockTopicUnlock.Exists(dock => FitsTopicDock(run, dock));
    }

    /// <summary>Layers of ice that these cards break when they enter a topic dock: one for each picture.</summary>
    public static int IceHits(List<CardControler> cards) => cards.Count(card => card.StateCard == StateCard.Nomarl);

    static bool HasFreePlace(CardControler title) => TableManager.Ins.ListDockTopicUnlock.Exists(dock => FitsTopicDock([title], dock));

    /// <summary>Key of the text that tells why a dock refuses; null if nothing needs to be said.</summary>
    public static string? WhyNotDock(CardControler lead, DockControler dock)
    {
        if (dock.TopCard is not { } top) return null;
        if (dock.StackCard) return "OpenPileOnlyGives";
        if (top.IsLocked) return Locked; // even if its topic would fit
        if (!FitsTopic(lead, dock))
        {
            if (lead.StateCard != StateCard.Icon) return c_OtherTopic;
            return lead.CardInDockReady && HasFreePlace(lead) ? c_TitleFirst : c_TitleNeedsItsCards;
        }
        if (top.StateCard == StateCard.Icon) return c_OnTitle;
        return OderCardRule.CanStackOnCard(lead, top) ? null : "OrderBelow";
    }

    /// <summary>Key of the text that tells why a topic dock refuses the cards; null if nothing needs to be said.</summary>
    public static string? WhyNotTopicDock(List<CardControler> cards, DockTopicControler dock)
    {
        var lead = cards[0];
        if (lead.StateCard == StateCard.Joker) return "JokerStaysBelow";
        if (dock.LockGlass) return Frozen;
        if (dock.HasTopic) return lead.OderCard && IsOfTopic(lead, dock) ? c_OutOfOrder : null;
        return lead.OderCard && !cards.Exists(card => card.StateCard == StateCard.Icon) ? c_OrderStartsWithTitle : c_TitleFirst;
    }

    /// <summary>Key of the text that tells why a double click leaves the cards where they are, as no topic dock takes them.</summary>
    public static string WhyNotUp(List<CardControler> cards)
    {
        var isTitle = cards.Exists(card => card.StateCard == StateCard.Icon);
        var nearest = TableManager.Ins.ListDockTopicUnlock.OrderByDescending(IsFree).ThenBy(dock => dock.LockGlass).First();
        return WhyNotTopicDock(cards, nearest) ?? (isTitle ? c_PlacesTaken : c_TitleOpensTopic);

        bool IsFree(DockTopicControler dock) => !dock.HasTopic && (isTitle || !dock.LockGlass); // ice on a free dock only matters to title cards
    }
}
