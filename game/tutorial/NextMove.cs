/*
 * Finds the first move that fits the board as it stands: runs of cards, then the row's last card,
 * are tried on topic docks, then on the other docks, and the pile comes last.
 */
namespace Marrowick;

/// <summary>A sensible next move on the board, for a hand to show.</summary>
sealed record NextMove(NextMove.Kind What, Vector2 From, Vector2 To)
{
    public enum Kind { OpenTopic, FillTopic, Stack, Draw }

    /// <summary>Open a topic, else fill one, else uncover something, else draw. Null when nothing helps.</summary>
    public static NextMove? Find()
    {
        var table = TableManager.Ins;
        var runs = table.ListDockUnlock.Where(dock => !dock.ModPossession).Select(DropRule.CollectPickRun).Where(run => run.Count > 0).ToList();
        var ready = DockPackManager.Ins.CardsInRow().LastOrDefault();
        // The order of docks decides: filling an earlier one wins over opening a later one.
        foreach (var topic in table.ListDockTopicUnlock.Where(dock => dock.CanDrop))
        {
            var kind = topic.HasTopic ? Kind.FillTopic : Kind.OpenTopic;
            if (runs.Find(run => DropRule.FitsTopicDock(run, topic)) is { } run) return new NextMove(kind, run[^1].WorldPosition, topic.WorldPosition);
            if (ready != null && DropRule.FitsTopicDockFromRow(ready, topic)) return new NextMove(kind, ready.WorldPosition, topic.WorldPosition);
        }
        foreach (var dock in table.ListDockUnlock)
        {
            // An empty dock has no top card to point at, so it's never suggested for stacking.
            if (dock.TopCard is not { } top) continue;
            if (runs.Find(run => Uncovers(run) && DropRule.FitsDock(run, dock)) is { } run) return new NextMove(Kind.Stack, run[^1].WorldPosition, top.WorldPosition);
            if (ready != null && DropRule.FitsDockFromRow(ready, dock)) return new NextMove(Kind.Stack, ready.WorldPosition, top.WorldPosition);
        }
        var pile = PackCardControl.Ins;
        // Both points are the same here, as nothing is dragged.
        return pile.ListData.Count > 0 || pile.CanShuffle ? new NextMove(Kind.Draw, pile.Pile.Top, pile.Pile.Top) : null;
    }

    /// <summary>
    /// Taking 2 of 5 cards leaves 3 and counts; taking all 5 uncovers nothing.
    /// </summary>
    static bool Uncovers(List<CardControler> run) => run[0].Dock is { } dock && dock.ListCard.Count > run.Count;
}
