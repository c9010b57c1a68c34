namespace Marrowick;

/// <summary>Records each move before it changes the board, for <see cref="CommadGoBack"/> to undo it. Only the last move is kept.</summary>
public sealed class CommadBoosterUndo : Singleton<CommadBoosterUndo>
{
    DataActionDo m_Recorded = new();

    /// <summary>The move that can be taken back; null if there is none.</summary>
    public DataActionDo? Last { get; private set; }

    /// <summary>The move that can be taken back, in the form in which it is saved.</summary>
    public SnapshotDataBaseCommad DataBase => new() { DataBaseCommad = Last == null ? [] : [Last] };

    static TableManager Table => TableManager.Ins;

    /// <summary>Records that cards are about to be dropped on a dock or, if that is null, into a topic dock.</summary>
    public void RecordDrop(List<CardControler> cards, DockControler? dock, DockTopicControler? topicDock)
    {
        var lead = cards[0];
        OpenCommad();
        Add(new ActionDo
        {
            ActionSource = lead.Dock != null ? ActionType.Dock : ActionType.DockPack,
            ActionDestination = dock != null ? ActionType.Dock : ActionType.DockTopic,
            ListCard = cards.ConvertAll(card => card.ExportData()),
            IndexSource = lead.Dock != null ? Table.ListDock.IndexOf(lead.Dock) : DockPackManager.Ins.IndexOfReady(lead),
            IndexCard = lead.Dock?.ListCard.IndexOf(lead) ?? -1,
            IndexDestination = dock != null ? Table.ListDock.IndexOf(dock) : Table.ListDockTopic.IndexOf(topicDock!),
            IsDockBonus = topicDock != null && topicDock == Table.DockBonus,
        });
        if (topicDock != null && DropRule.IceHits(cards) > 0) SnapShotLockIce();
        SnapShotTakeFromDocks(cards);
        if (topicDock != null && topicDock.CompletesWith(cards)) ClearHistory();
        else CloseCommad();
    }

    /// <summary>Records that the pile's next card is about to be drawn.</summary>
    public void RecordDraw()
    {
        OpenCommad();
        Add(new ActionDo { ActionSource = ActionType.Pack, IndexCard = DockPackManager.Ins.IndexOfReady(null) });
        CloseCommad();
    }

    /// <summary>Records that all drawn cards are about to go back to the pile.</summary>
    public void RecordShuffle()
    {
        var row = DockPackManager.Ins.CardsInRow();
        OpenCommad();
        Add(new ActionDo
        {
            ActionSource = ActionType.Shuffle,
            ListCard = [.. row.Concat(DockPackManager.Ins.ListCardWait).Select(card => card.ExportData())],
            IndexCard = row.Count,
        });
        CloseCommad();
    }

    void OpenCommad()
    {
        var level = GamePlayManager.Ins;
        m_Recorded = new DataActionDo();
        Add(new ActionDo
        {
            ActionSource = ActionType.GamePlay,
            CurrenStep = level.Counts.currentStep,
            MoveUse = level.Counts.MoveUse,
            NumberTopic = level.Counts.NumberTopic,
            CountCheckWin = level.Boxes.CountCheckWin,
        });
    }

    void Add(ActionDo action) => m_Recorded.ListActionDo.Add(action);

    void CloseCommad() => Keep(m_Recorded);

    /// <summary>Forgets the last move, because it can't be undone any more, as after a complete topic or a booster.</summary>
    public void ClearHistory() => Keep(null);

    /// <summary>Loads the saved move, unless it speaks of cards that the board doesn't have.</summary>
    public void LoadData(SnapshotDataBaseCommad? data) =>
        Keep(data?.DataBaseCommad?.LastOrDefault() is { } last && CommadGoBack.Fits(last) ? last : null);

    /// <summary>Sets the move that can be undone, or null, and has the board saved: every move and every booster ends here.</summary>
    void Keep(DataActionDo? command)
    {
        Last = command;
        GamePlayManager.Ins.SaveSoon();
    }

    // Side effects of a move

    void SnapShotLockIce()
    {
        foreach (var dock in Table.ListDockTopicLockGlass)
            Add(new ActionDo
            {
                ActionSource = ActionType.LockIceAction,
                IndexDestination = Table.ListDockTopic.IndexOf(dock),
                NumberLockIce = dock.NumberLockGlass,
            });
    }

    /// <summary>Records what the leaving cards uncover: a face-down card, or a key and with it all locks of its colour.</summary>
    void SnapShotTakeFromDocks(List<CardControler> taken)
    {
        if (DropRule.CardBelow(taken) is not { } top) return;
        if (top is { Hidden: true, IsLocked: false }) Add(ActionOn(ActionType.FlipCard, top));
        if (top.InfoMode.Mode != TypeMode.Key) return;
        Add(ActionOn(ActionType.TriggerKey, top));
        foreach (var card in Table.CardsWith(TypeMode.Lock, top.InfoMode.TypeModeLockKey))
        {
            var action = ActionOn(ActionType.TriggerLock, card);
            action.NumberLock = card.InfoMode.NumberLockKey;
            Add(action);
        }
    }

    static ActionDo ActionOn(ActionType type, CardControler card) => new()
    {
        ActionSource = type,
        IndexSource = Table.ListDock.IndexOf(card.Dock!),
        IndexCard = card.Dock!.ListCard.IndexOf(card),
        TypeMode = card.InfoMode.TypeModeLockKey,
    };
}
