namespace Marrowick;

/// <summary>Finds a useful move on the board as it lies now. The first rule that knows one wins.</summary>
static class SuggestedMove
{
    static TableManager Table => TableManager.Ins;

    static IEnumerable<DockTopicControler> OpenTopics => Table.ListDockTopicUnlock.Where(static dock => !dock.LockGlass);

    /// <summary>Null when there is nothing to suggest.</summary>
    public static ShownMove? Find()
    {
        var alike = Table.ListDockUnlock.Where(static dock => dock is { ModPossession: false, TopCard.StateCard: StateCard.Nomarl })
            .GroupBy(static dock => dock.TopCard!.SelectedTopic).Select(static docks => docks.ToList()).ToList();
        return First(alike.SelectMany(Pairs))
            ?? First(OpenTopics.SelectMany(topic => alike.Where(docks => docks[0].TopCard!.SelectedTopic == topic.TopicIndock?.TopicName)
                .SelectMany(Sources).Select(dock => new ShownMove(dock, topic))))
            ?? First(FromRow())
            ?? (PackCardControl.Ins is { ListData.Count: > 0 } or { OffersShuffle: true } ? new ShownMove(PackCardControl.Ins) : null);
    }

    static ShownMove? First(IEnumerable<ShownMove> moves) =>
        moves.FirstOrDefault(static move => !IsLockOrKeyTop(move.From) && !IsLockOrKeyTop(move.To) && move.IsPossible);

    /// <summary>Locks and keys are left to the player.</summary>
    static bool IsLockOrKeyTop(Node? place) => place is DockControler { TopCard.InfoMode.Mode: not TypeMode.Normal };

    /// <summary>Of docks with one topic the first goes onto the second; in an ordered topic whichever fits.</summary>
    static IEnumerable<ShownMove> Pairs(List<DockControler> docks) => docks is [{ TopCard.OderCard: false } first, var second, ..]
        ? [new ShownMove(first, second), new ShownMove(second, first)]
        : docks.SelectMany(from => docks.Select(to => new ShownMove(from, to)));

    static IEnumerable<DockControler> Sources(List<DockControler> docks) => docks[0].TopCard!.OderCard ? docks : docks.Take(1);

    /// <summary>The ready card goes onto its like, into its topic, and else to a free place.</summary>
    static IEnumerable<ShownMove> FromRow()
    {
        var row = DockPackManager.Ins;
        if (row.DockRealyClick?.CardReady is not { } card) return [];
        return Table.ListDockUnlock.Where(dock => dock.TopCard?.SelectedTopic == card.SelectedTopic).Concat<Node>(OpenTopics)
            .Concat(card.StateCard == StateCard.Nomarl ? Table.ListDockUnlock.Where(static dock => dock.ListCard.Count == 0) : [])
            .Select(place => new ShownMove(row, place));
    }
}
