namespace Marrowick;

/// <summary>A move that the player is shown.</summary>
/// <param name="From">A dock, the ready row or the pile.</param>
/// <param name="To">A dock or topic dock; null for a draw.</param>
public sealed record ShownMove(Node From, Node? To = null)
{
    /// <summary>Cards that move, lowest first. None for a draw.</summary>
    public List<CardControler> Cards => From switch
    {
        DockControler dock => DropRule.CollectPickRun(dock),
        DockPackManager { DockRealyClick.CardReady: { } card } => [card],
        _ => [],
    };

    /// <summary>True if the move is possible on the board as it lies now.</summary>
    public bool IsPossible => From is PackCardControl pile ? pile.ListData.Count > 0 : Cards is { Count: > 0 } cards && To switch
    {
        DockControler dock => dock.CanDrop && DropRule.FitsDock(cards, dock),
        DockTopicControler topic => topic.CanDrop && DropRule.FitsTopicDock(cards, topic),
        _ => false,
    };

    /// <summary>Cards and places on the board that belong to the move.</summary>
    public IEnumerable<Node> Places
    {
        get
        {
            IEnumerable<Node> from = From is PackCardControl pile ? [pile.Pile] : Cards;
            return To == null ? from : from.Concat(To is DockControler { TopCard: not null } dock ? DropRule.CollectPickRun(dock) : [To]);
        }
    }

    /// <summary>Point where the hand takes hold: the card that lies on top.</summary>
    public Vector2 Start => From is PackCardControl pile ? pile.Pile.Top : Cards[^1].WorldPosition;

    public Vector2 End => To is DockControler { TopCard: { } top } ? top.WorldPosition : To?.WorldPosition ?? Start;
}
