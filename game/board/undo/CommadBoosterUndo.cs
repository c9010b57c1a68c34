namespace Marrowick;

/// <summary>
/// Writes each move down before it changes the board. Only the last move is kept, and none after a move that completes a
/// topic or a booster's move.
/// </summary>
public sealed class CommadBoosterUndo : Singleton<CommadBoosterUndo>
{
    DataActionDo m_Recorded = new();

    public SnapshotDataBaseCommad DataBase { get; private set; } = new();

    static TableManager Table => TableManager.Ins;

    /// <summary>Cards are about to be dropped on a dock or, when there is none, into a topic dock.</summary>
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
        if (topicDock != null && topicDock.CompletesWith(cards)) Add(new ActionDo { ActionSource = ActionType.CompleteTopic });
        CloseCommad();
    }

    /// <summary>The pile's next card is about to be drawn.</summary>
    public void RecordDraw()
    {
        OpenCommad();
        Add(new ActionDo { ActionSource = ActionType.Pack, IndexCard = DockPackManager.Ins.IndexOfReady(null) });
        CloseCommad();
    }

    /// <summary>The ready row and what waits behind it are about to become the pile again.</summary>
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

    /// <summary>Keeps the move in place of the one before, unless it can't be undone.</summary>
    void CloseCommad() => LoadData(new SnapshotDataBaseCommad { DataBaseCommad = [m_Recorded] });

    /// <summary>After a booster's move nothing can be undone.</summary>
    public void ClearHistory() => LoadData(null);

    /// <summary>Takes over a history, as far as it can be undone.</summary>
    public void LoadData(SnapshotDataBaseCommad? data)
    {
        GamePlayManager.Ins.SaveSoon();
        DataBase = new SnapshotDataBaseCommad();
        if (data?.DataBaseCommad?.LastOrDefault() is { } last && !IsNoUndoCommand(last)) DataBase.DataBaseCommad.Add(last);
    }

    static bool IsNoUndoCommand(DataActionDo command) =>
        command.ListActionDo.Exists(action => action.ActionSource is ActionType.CompleteTopic or ActionType.Joker);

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

    /// <summary>What leaving cards uncover: a face-down card, or a key and with it all locks of its colour.</summary>
    void SnapShotTakeFromDocks(List<CardControler> taken)
    {
        if (taken[0].Dock is not { } dock || dock.ListCard.FindLast(card => !taken.Contains(card)) is not { } top) return;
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
