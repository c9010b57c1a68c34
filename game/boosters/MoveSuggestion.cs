/*
 * Searches the board for one helpful move, reading the docks and topic places from TableManager,
 * the ready card from DockPackManager and the draw pile from PackCardControl. Find groups the open
 * docks by the topic of their top card, then tries a pair of docks, a topic in play, the ready
 * card and finally the pile; each search returns null to hand over to the next. FindFirst puts
 * opening and filling topics ahead of that chain. The result lists the nodes to move and the nodes
 * to reach, and From and To take the last node of each list.
 */
namespace Marrowick;

/// <summary>A useful move on the board as it lies now. The first rule that finds one wins.</summary>
public sealed record MoveSuggestion(MoveSuggestion.Kind What, IReadOnlyList<Node> Source, IReadOnlyList<Node> Target)
{
    public enum Kind { Stack, FillTopic, OpenTopic, Draw }

    /// <summary>Where a hand takes hold: the card that lies on top.</summary>
    public Vector2 From => Source[^1].WorldPosition;

    public Vector2 To => Target[^1].WorldPosition;

    static TableManager Table => TableManager.Ins;

    /// <summary>
    /// Docks without a top card are dropped here, which is why the searches below may use TopCard
    /// without a null check.
    /// </summary>
    static IEnumerable<DockControler> OpenDocks => Table.ListDockUnlock.Where(dock => dock is { ModPossession: false, TopCard: not null });

    /// <summary>Null when there is nothing to suggest.</summary>
    public static MoveSuggestion? Find()
    {
        var groups = GroupByTopic();
        return FindPair(groups) ?? FindIntoTopic(groups) ?? FindForReadyCard() ?? FindDraw();
    }

    /// <summary>For a new player: the topics come before everything else.</summary>
    public static MoveSuggestion? FindFirst() => FindTitle() ?? FindIntoTopic(GroupByTopic()) ?? Find();

    /// <summary>
    /// A group holds at least one dock, so group[0] exists. Title cards are left out, but lock and
    /// key cards are not, so the searches must test for them.
    /// </summary>
    static List<List<DockControler>> GroupByTopic() =>
        [.. OpenDocks.Where(dock => dock.TopCard is { StateCard: StateCard.Nomarl } top && !string.IsNullOrEmpty(top.SelectedTopic))
            .GroupBy(dock => dock.TopCard!.SelectedTopic).Select(group => group.ToList())];

    /// <summary>A title card that can open a topic.</summary>
    static MoveSuggestion? FindTitle()
    {
        // Without a free topic place no title can be played, so neither the docks nor the ready
        // card are looked at.
        if (Table.ListDockTopicUnlock.Find(topic => topic is { HasTopic: false, CanDrop: true, LockGlass: false }) is not { } free) return null;
        if (OpenDocks.FirstOrDefault(dock => dock.TopCard!.StateCard == StateCard.Icon && !IsLockOrKey(dock)) is { } title)
            return new MoveSuggestion(Kind.OpenTopic, Run(title), [free]);
        return DockPackManager.Ins.DockRealyClick?.CardReady is { StateCard: StateCard.Icon } ready ? new MoveSuggestion(Kind.OpenTopic, [ready], [free]) : null;
    }

    /// <summary>Two docks with the same topic on top.</summary>
    static MoveSuggestion? FindPair(List<List<DockControler>> groups)
    {
        foreach (var group in groups.Where(group => group.Count > 1))
        {
            var (from, to) = group[0].TopCard!.OderCard ? FindOrderedPair(group) : (group[0], group[1]);
            if (from != null && to != null && !IsLockOrKey(from) && !IsLockOrKey(to)) return new MoveSuggestion(Kind.Stack, Run(from), Run(to));
        }
        return null;
    }

    /// <summary>
    /// Tries the docks as source in turn, since in an ordered topic it matters which run goes onto
    /// which. The first card of the run decides, as it would touch the target's top card. The
    /// default result is a pair of nulls, which FindPair takes as no move.
    /// </summary>
    static (DockControler? From, DockControler? To) FindOrderedPair(List<DockControler> group)
    {
        foreach (var from in group.Where(dock => !IsLockOrKey(dock)))
            if (Run(from) is [var lowest, ..] && group.Find(to => to != from && !IsLockOrKey(to) && OderCardRule.CanStackOnCard(lowest, to.TopCard!)) is { } target)
                return (from, target);
        return default;
    }

    static MoveSuggestion? FindIntoTopic(List<List<DockControler>> groups)
    {
        foreach (var topic in Table.ListDockTopicUnlock.Where(topic => topic is { HasTopic: true, LockGlass: false }))
        {
            var group = groups.Find(group => group[0].TopCard!.SelectedTopic == topic.TopicIndock!.TopicName);
            // An ordered topic needs a dock whose whole run may enter; otherwise the group's first
            // dock is taken. No group for this topic leaves null.
            var from = topic.OderTopicPlace ? group?.Find(dock => !IsLockOrKey(dock) && OderCardRule.CanEnterTopicDock(topic, Run(dock))) : group?[0];
            if (from != null && !IsLockOrKey(from)) return new MoveSuggestion(Kind.FillTopic, Run(from), [topic]);
        }
        return null;
    }

    /// <summary>
    /// Tries the ready card on a dock with the same topic, then on the topic places, then on an
    /// empty dock.
    /// </summary>
    static MoveSuggestion? FindForReadyCard()
    {
        if (DockPackManager.Ins.DockRealyClick?.CardReady is not { } card) return null;
        var onto = OpenDocks.FirstOrDefault(dock => dock.TopCard!.StateCard != StateCard.Icon && dock.TopCard.SelectedTopic == card.SelectedTopic
            && !IsLockOrKey(dock) && OderCardRule.CanStackOnCard(card, dock.TopCard));
        if (onto != null) return new MoveSuggestion(Kind.Stack, [card], Run(onto));
        foreach (var topic in Table.ListDockTopicUnlock.Where(topic => !topic.LockGlass))
        {
            if (topic.HasTopic && topic.TopicIndock!.TopicName == card.SelectedTopic && OderCardRule.CanEnterTopicDock(topic, [card]))
                return new MoveSuggestion(Kind.FillTopic, [card], [topic]);
            if (!topic.HasTopic && card.StateCard == StateCard.Icon) return new MoveSuggestion(Kind.OpenTopic, [card], [topic]);
        }
        // Searches the unlocked docks directly, because OpenDocks leaves out the empty ones.
        var empty = Table.ListDockUnlock.Find(dock => dock.ListCard.Count == 0);
        return card.StateCard == StateCard.Nomarl && empty != null ? new MoveSuggestion(Kind.Stack, [card], [empty]) : null;
    }

    /// <summary>
    /// An empty pile still counts as a move while it can be shuffled. Source and target are both
    /// the pile, so From equals To.
    /// </summary>
    public static MoveSuggestion? FindDraw()
    {
        var pile = PackCardControl.Ins;
        return pile.ListData.Count > 0 || pile.CanShuffle ? new MoveSuggestion(Kind.Draw, [pile.Pile], [pile.Pile]) : null;
    }

    static List<CardControler> Run(DockControler dock) => DropRule.CollectPickRun(dock);

    static bool IsLockOrKey(DockControler dock) => dock.TopCard!.InfoMode.Mode != TypeMode.Normal;
}
