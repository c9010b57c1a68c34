namespace Marrowick;

/// <summary>Finds a useful move on the board as it lies now. The first rule that knows one wins.</summary>
static class SuggestedMove
{
    static TableManager Table => TableManager.Ins;

    static IEnumerable<DockTopicControler> OpenTopics => Table.ListDockTopicUnlock.Where(static dock => !dock.LockGlass);

    /// <summary>Columns that take cards of any topic: the empty ones first, then those with a joker on top.</summary>
    static IEnumerable<DockControler> FreeDocks =>
        Table.ListDockUnlock.Where(static dock => dock.TopCard is not { StateCard.HasTopic: true }).OrderBy(static dock => dock.ListCard.Count);

    /// <summary>Returns a move, or null if there is none to suggest. In a dead end a draw would only cost a move.</summary>
    public static ShownMove? Find()
    {
        if (!DropRule.IsAnyMoveLeft()) return null;
        var alike = Table.ListDockUnlock.Where(static dock => dock is { ModPossession: false, TopCard.StateCard: StateCard.Nomarl })
            .GroupBy(static dock => dock.TopCard!.SelectedTopic).Select(static docks => docks.ToList()).ToList();
        return First(alike.SelectMany(Pairs))
            ?? First(OpenTopics.SelectMany(topic => IntoTopic(topic, alike)))
            ?? First(FromRow())
            ?? First(Titles())
            ?? First(ToFreeDocks())
            ?? (PackCardControl.Ins.Gives ? new ShownMove(PackCardControl.Ins) : null);
    }

    static ShownMove? First(IEnumerable<ShownMove> moves) =>
        moves.FirstOrDefault(static move => !IsLockOrKeyTop(move.From) && !IsLockOrKeyTop(move.To) && move.IsPossible);

    /// <summary>True if a lock or key lies on top of this column. Such moves are left to the player.</summary>
    static bool IsLockOrKeyTop(Node? place) => place is DockControler { TopCard.InfoMode.Mode: not TypeMode.Normal };

    /// <summary>Returns moves between docks of one topic: between the first two, or between all if the topic is ordered.</summary>
    static IEnumerable<ShownMove> Pairs(List<DockControler> docks) => docks is [{ TopCard.OderCard: false } first, var second, ..]
        ? [new ShownMove(first, second), new ShownMove(second, first)]
        : docks.SelectMany(from => docks.Select(to => new ShownMove(from, to)));

    /// <summary>Returns moves to a topic dock: from the first column of its topic, or from all of them if the topic is ordered.</summary>
    static IEnumerable<ShownMove> IntoTopic(DockTopicControler topic, List<List<DockControler>> alike)
    {
        var docks = alike.Find(docks => docks[0].TopCard!.SelectedTopic == topic.TopicIndock?.TopicName) ?? [];
        var sources = docks is [{ TopCard.OderCard: false }, ..] ? docks[..1] : docks;
        return sources.Select(dock => new ShownMove(dock, topic));
    }

    /// <summary>Returns moves of the ready card: onto a card of its topic, into its topic dock or into a free one.</summary>
    static IEnumerable<ShownMove> FromRow()
    {
        var row = DockPackManager.Ins;
        if (row.DockRealyClick?.CardReady is not { } card) return [];
        return Table.ListDockUnlock.Where(dock => dock.TopCard?.SelectedTopic == card.SelectedTopic).Concat<Node>(OpenTopics)
            .Select(place => new ShownMove(row, place));
    }

    /// <summary>Returns moves of title cards in columns: up to a topic dock, or else onto more cards of their topic.</summary>
    static IEnumerable<ShownMove> Titles()
    {
        var titles = Table.ListDockUnlock.FindAll(static dock => dock is { ModPossession: false, TopCard.StateCard: StateCard.Icon });
        return titles.SelectMany(static from => OpenTopics.Select(to => new ShownMove(from, to)))
            .Concat(titles.SelectMany(static from => Table.ListDockUnlock.Where(to => to.TopCard?.SelectedTopic == from.TopCard!.SelectedTopic)
                .Select(to => new ShownMove(from, to))));
    }

    /// <summary>Returns moves to free columns: of cards that cover others, or else of the ready picture.</summary>
    static IEnumerable<ShownMove> ToFreeDocks()
    {
        var row = DockPackManager.Ins;
        return Table.ListDockUnlock.SelectMany(Uncover)
            .Concat(row.DockRealyClick is { CardReady.StateCard: StateCard.Nomarl } ? FreeDocks.Select(to => new ShownMove(row, to)) : []);
    }

    /// <summary>Returns moves that uncover cards. A run on a joker only goes where it covers none, or it would go to and fro.</summary>
    static IEnumerable<ShownMove> Uncover(DockControler from)
    {
        var run = DropRule.CollectPickRun(from);
        if (from.ModPossession || run.Count == 0) return [];
        var below = from.ListCard[..^run.Count];
        if (!below.Exists(HasTopic)) return [];
        return FreeDocks.Where(to => HasTopic(below[^1]) || !to.ListCard.Exists(HasTopic)).Select(to => new ShownMove(from, to));
    }

    static bool HasTopic(CardControler card) => card.StateCard.HasTopic;
}
