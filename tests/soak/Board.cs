using Marrowick;
using Marrowick.Engine;

namespace Marrowick.Soak;

/// <summary>The board of a whole running game, which nobody looks at.</summary>
sealed class Board
{
    readonly World m_World = World.Headless();

    public Board()
    {
        m_World.Watched = false;
        m_World.OnFault = fault => throw new InvalidOperationException(fault.Message, fault);
        m_World.Prefs.Set("CurrenIndexLevel", 1);
        App.StartAtHome(m_World);
        m_World.Run(1);
        Game.SetActive(true);
    }

    public GamePlayManager Game => GamePlayManager.Ins;
    public List<DockControler> Docks => TableManager.Ins.ListDockUnlock;
    public List<DockTopicControler> TopicDocks => TableManager.Ins.ListDockTopicUnlock;
    public List<DataImportLevel> Pile => PackCardControl.Ins.ListData;

    /// <summary>The ready row, the newest card last, and what waits behind it.</summary>
    public List<CardControler> Row => [.. DockPackManager.Ins.ListCardWait, .. DockPackManager.Ins.CardsInRow()];

    /// <summary>Deals a level. The same seed brings the same deal.</summary>
    public void Start(LevelDataBase level, int number, int retries, int seed)
    {
        m_World.MakeCurrent();
        m_World.Seed(seed);
        m_World.Prefs.Set($"{number}retry", retries);
        var levels = LevelManager.Ins;
        levels.ListLevelBase.AllLevelData[number - 1] = level;
        levels.IndexLevel = number - 1;
        Game.LoadLevel(number - 1, false);
        Game.ChangeState(StateGamePlay.Play);
        GameManager.Ins.ChangeState(GameState.Play);
        UIManager.Ins.IsBlockRay = false;
        Settle();
    }

    public List<Move> Moves()
    {
        var moves = new List<Move>();
        foreach (var dock in Docks)
            if (!dock.ModPossession && dock.TopCard is { Hidden: false }) AddMoves(DropRule.CollectPickRun(dock));
        if (Row is [.., var newest]) AddMoves([newest]);
        if (Pile.Count > 0 || Row.Count > 0) moves.Add(new Move());
        return moves;

        void AddMoves(List<CardControler> run)
        {
            var fromRow = run[0].CardInDockReady;
            foreach (var dock in Docks)
                if (dock.CanDrop && !dock.ModPossession && (fromRow ? DropRule.FitsDockFromRow(run[0], dock) : DropRule.FitsDock(run, dock)))
                    moves.Add(new Move(run, dock));
            foreach (var topic in TopicDocks)
                if (topic.CanDrop && (fromRow ? DropRule.FitsTopicDockFromRow(run[0], topic) : DropRule.FitsTopicDock(run, topic)))
                    moves.Add(new Move(run, null, topic));
        }
    }

    public void Do(Move move)
    {
        if (move.IsDraw) Draw();
        else Drop(move);
        Settle();
    }

    void Draw()
    {
        if (Pile.Count == 0)
        {
            for (var i = 0; i < 20 && !PackCardControl.Ins.CanShuffle; i++) m_World.Step(.1f);
            if (!PackCardControl.Ins.Recycle()) throw new InvalidOperationException("the empty pile can't be filled up again");
            Settle();
        }
        if (!Game.DrawCard()) throw new InvalidOperationException("the pile gives no card");
    }

    void Drop(Move move)
    {
        var cards = move.Run!.Count;
        if (!(move.IsFromRow ? Game.PickFromRow(move.Run[0]) : Game.PickFromDock(move.Run[0].Dock!))) throw new InvalidOperationException("a free card can't be picked");
        if (Game.CardSelect.Count != cards) throw new InvalidOperationException("another run was picked than the one that is free");
        var moves = Game.MoveUse;
        Game.DockSelect = move.Dock;
        Game.DockTopicSelect = move.Topic;
        if (move.IsFromRow) Game.ButtonUpCardInPack();
        else Game.EndSelection();
        if (Game.MoveUse != moves + 1) throw new InvalidOperationException("a good move was refused");
    }

    /// <summary>Lets everything come to rest, unless the level is over.</summary>
    void Settle()
    {
        for (var i = 0; i < 100; i++)
        {
            m_World.Step(.2f);
            if (Game.TriggerWin || Game.currentStep < 1 || !Game.BlockUndo) return;
        }
        throw new InvalidOperationException("the board never comes to rest");
    }

    /// <summary>Each topic left has its title card and all its pictures once, and the board could be saved and resumed.</summary>
    public void Check()
    {
        var board = GameSave.ReadBoard();
        var topics = SavedBoardCheck.CardsInPlay(board)
            .Concat(SavedBoardCheck.TopicDocks(board).SelectMany(dock => dock.ListCardInDock).Select(card => card.Data!))
            .GroupBy(card => card.SelectedTopic).ToList();
        foreach (var topic in topics)
        {
            var titles = topic.Where(card => card.StateCard == StateCard.Icon).ToList();
            if (titles.Count != 1) throw new InvalidOperationException($"{topic.Key} has {titles.Count} title cards");
            if (topic.DistinctBy(card => card.NameSprite).Count() != topic.Count() || topic.Count() != titles[0].NumberCardTopic + 1)
                throw new InvalidOperationException($"{topic.Key} should have {titles[0].NumberCardTopic} different cards: {string.Join(", ", topic.Select(card => card.NameSprite))}");
        }
        if (topics.Count != Game.NumberTopic) throw new InvalidOperationException($"{topics.Count} topics lie on the board, {Game.NumberTopic} are counted");
        if (!new SavedBoardCheck(JsonText.Read<CurrenStateGame>(JsonText.Write(board))!).Passes()) throw new InvalidOperationException("the saved board would be refused");
    }
}
