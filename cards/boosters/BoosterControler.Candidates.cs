namespace Marrowick;

/// <summary>Which cards of a topic a booster may take, wherever they lie, and how they leave their places.</summary>
public sealed partial class BoosterControler
{
    static TableManager Table => TableManager.Ins;
    static PackCardControl Pack => PackCardControl.Ins;
    static DockPackManager Row => DockPackManager.Ins;

    /// <summary>True if there is a card that can come into this topic now.</summary>
    static bool CanServe(DockTopicControler dock) => dock is { HasTopic: true, LockGlass: false } && dock.CurrenNamberTopic < dock.MaxNumberTopic
        && Choose(dock, CollectTopicCandidates(dock.TopicIndock!.TopicName)) != null;

    /// <summary>True if the ladybug sits on a card that an open topic waits for.</summary>
    public static bool IsUnderLadybug => Table.ListDockUnlock.Exists(dock => dock.ModPossession
        && dock.ListCard.Exists(card => Table.ListDockTopicUnlock.Exists(topic => DropRule.IsOfTopic(card, topic))));

    /// <summary>Returns the next card for an ordered topic, or a random one for others. Null if there is none.</summary>
    static Candidate? Choose(DockTopicControler dock, List<Candidate> candidates) =>
        dock.OderTopicPlace ? FindCandidateByOderIndex(candidates, dock.IndexOderTopicPlace + 1) : World.Current.Random.Of(candidates);

    /// <summary>Returns the cards of a topic by their places: hidden in docks, waiting, ready, in the pile, open in docks.</summary>
    static List<Candidate> CollectTopicCandidates(string topic) => CollectTopicCandidates(topic, topic, []);

    static List<Candidate> CollectTopicCandidates(string topic, string otherTopic, HashSet<CardControler> reserved)
    {
        var found = new List<Candidate>();
        foreach (var card in CardsInFreeDocks())
        {
            if (!card.Hidden || !IsOf(card, topic)) continue;
            var target = card.IsLocked ? FindLockSwapTarget(topic, otherTopic, reserved) : null;
            if (!card.IsLocked || target != null) found.Add(new Candidate(card, null, target));
        }
        foreach (var card in Row.ListCardWait)
            if (IsOf(card, topic)) found.Add(new Candidate(card, null));
        foreach (var slot in Row.ListCardready)
            if (slot.CardReady is { } card && IsOf(card, topic)) found.Add(new Candidate(card, null));
        foreach (var data in Pack.ListData)
            if (data.StateCard == StateCard.Nomarl && data.SelectedTopic == topic) found.Add(new Candidate(null, data));
        foreach (var card in CardsInFreeDocks())
            if (card.CanLeave && IsOf(card, topic)) found.Add(new Candidate(card, null));
        return found;
    }

    /// <summary>All cards in docks without the ladybug, dock by dock, from the bottom up.</summary>
    static IEnumerable<CardControler> CardsInFreeDocks() => Table.ListDockUnlock.Where(dock => !dock.ModPossession).SelectMany(dock => dock.ListCard);

    static bool IsOf(CardControler card, string topic) => card.StateCard == StateCard.Nomarl && card.SelectedTopic == topic;

    static Candidate? FindCandidateByOderIndex(List<Candidate> list, int index) => list.Find(candidate => candidate.OderIndex == index);

    /// <summary>Returns a hidden card of another topic that can swap pictures with a locked one, or null. Each serves one lock.</summary>
    static CardControler? FindLockSwapTarget(string topic1, string topic2, HashSet<CardControler> reserved)
    {
        var targets = CardsInFreeDocks().Where(card => card is { Hidden: true, StateCard: StateCard.Nomarl, IsLocked: false }
            && card.SelectedTopic != topic1 && card.SelectedTopic != topic2 && !reserved.Contains(card)).ToList();
        var target = World.Current.Random.Of(targets);
        if (target != null) reserved.Add(target);
        return target;
    }

    /// <summary>Returns the card that flies. A locked card stays, and swaps pictures with another one that flies in its place.</summary>
    static CardControler? ApplyLockSwap(Candidate candidate)
    {
        if (candidate is { Card: { } locked, SwapTarget: { } target }) TableManager.SwitchCardInDock(locked, target);
        return candidate.SwapTarget ?? candidate.Card;
    }

    /// <summary>
    /// Takes the card from wherever it lies to a place above the board. A card from the pile is created now. A key that lay under it is
    /// used at once, and so is a key on the card itself.
    /// </summary>
    CardControler Take(Candidate candidate)
    {
        var card = ApplyLockSwap(candidate) ?? MakeFromPile(candidate.Data!);
        Row.ListCardWait.Remove(card);
        if (Row.ListCardready.Find(slot => slot.CardReady == card) is { } place) place.CardReady = null;
        card.KillTweens(); // a running tween would move it to a place in its dock
        card.SetParent(Stage.Flights);
        card.SetActive(true);
        if (card.Hidden)
        {
            card.Hidden = false;
            card.Effect.ChangeFaceInstant(false);
            card.Effect.ChangeFaceIn(DockPackManager.c_DrawTime, sound: false);
        }
        card.Effect.ChangeStateIconNoAnim(true);
        card.Effect.ActiveShadowFaceACard(false, animate: true);
        card.Effect.CardRenderP.Glows = true;
        card.Dock?.SetupDock(DockSetupMode.Normal, false);
        card.Dock = null;
        GamePlayManager.TriggerKeyIfNeeded(card);
        return card;
    }

    CardControler MakeFromPile(DataImportLevel data)
    {
        Pack.ListData.Remove(data);
        var card = CardControler.Make(data);
        card.Hidden = true;
        card.SetParent(Stage.Flights, keepWorld: false);
        card.WorldPosition = Pack.Pile.Top;
        return card;
    }

    /// <summary>Closes the gaps that taken cards have left in the ready row and in the pile.</summary>
    static void CloseGaps()
    {
        Row.SetupCardReady();
        Pack.UpdateNumberCount();
        Pack.AllowShuffleSoon();
    }

    /// <summary>Counts a topic that this move completes, before anything is shown. The last one wins the level.</summary>
    static void CountCompleted(DockTopicControler dock)
    {
        if (dock.IsComplete) Board.CountTopic();
    }
}
