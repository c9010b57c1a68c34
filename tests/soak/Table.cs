namespace Marrowick.Soak;

/// <summary>Reads the board of the current world: what lies there, what may be moved, and whether all cards are there.</summary>
class Table
{
    public GamePlayManager Game => GamePlayManager.Ins;
    public List<DockControler> Docks => TableManager.Ins.ListDockUnlock;
    public List<DockTopicControler> TopicDocks => TableManager.Ins.ListDockTopicUnlock;
    public List<DataImportLevel> Pile => PackCardControl.Ins.ListData;

    /// <summary>Cards that wait behind the ready row, then the row itself, the newest card last.</summary>
    public List<CardControler> Row => [.. DockPackManager.Ins.ListCardWait, .. DockPackManager.Ins.CardsInRow()];

    public List<Move> Moves()
    {
        var moves = new List<Move>();
        if (Game.Lessons.Only is { } only)
        {
            if (only.IsPossible) moves.Add(only.To == null ? new Move() : new Move(only.Cards, only.To as DockControler, only.To as DockTopicControler));
            return moves;
        }
        foreach (var dock in Docks)
            if (!dock.ModPossession && DropRule.CollectPickRun(dock) is [_, ..] run) AddMoves(run);
        if (Row is [.., var newest]) AddMoves([newest]);
        if (Pile.Count > 0 || Row.Count > 0) moves.Add(new Move());
        return moves;

        void AddMoves(List<CardControler> run)
        {
            foreach (var dock in Docks)
                if (dock.CanDrop && DropRule.FitsDock(run, dock)) moves.Add(new Move(run, dock));
            foreach (var topic in TopicDocks)
                if (topic.CanDrop && DropRule.FitsTopicDock(run, topic)) moves.Add(new Move(run, null, topic));
        }
    }

    /// <summary>Checks that each topic has its title card and all its cards once, and that the board could be saved and restored.</summary>
    public void Check()
    {
        var board = BoardSave.ReadBoard();
        var topics = SavedBoardCheck.AllCards(board).Where(card => card.StateCard.HasTopic).GroupBy(card => card.SelectedTopic).ToList();
        foreach (var topic in topics)
        {
            var titles = topic.Where(card => card.StateCard == StateCard.Icon).ToList();
            if (titles.Count != 1) throw new InvalidOperationException($"{topic.Key} has {titles.Count} title cards");
            if (topic.DistinctBy(card => card.NameSprite).Count() != topic.Count() || topic.Count() != titles[0].NumberCardTopic + 1)
                throw new InvalidOperationException(
                    $"{topic.Key} should have {titles[0].NumberCardTopic} different cards: {string.Join(", ", topic.Select(card => card.NameSprite))}");
        }
        if (topics.Count != Game.Counts.NumberTopic)
            throw new InvalidOperationException($"{topics.Count} topics lie on the board, {Game.Counts.NumberTopic} are counted");
        if (!new SavedBoardCheck(JsonText.Read<CurrenStateGame>(JsonText.Write(board))!).Passes())
            throw new InvalidOperationException("the saved board would be refused");
    }
}
