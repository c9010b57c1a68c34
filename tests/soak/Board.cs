namespace Marrowick.Soak;

/// <summary>The board of a complete game that runs without a window.</summary>
sealed class Board : Table
{
    /// <summary>Number of moves between two checks of the whole board.</summary>
    const int c_CheckEvery = 50;

    /// <summary>Most moves that are played in a level. No level needs as many.</summary>
    public const int MostMoves = 300;

    readonly World m_World = World.Headless();

    public Board()
    {
        m_World.Watched = false;
        m_World.OnFault = fault => throw new InvalidOperationException(fault.Message, fault);
        App.StartAtHome(m_World, 1);
        m_World.Run(1);
        Game.SetActive(true);
    }

    /// <summary>Plays levels on several boards at a time. Each board takes the next level as soon as it is free.</summary>
    public static void ForEach(int first, int last, int cores, Action<Board, int> play)
    {
        var next = first - 1;
        Task.WaitAll([.. Enumerable.Range(0, cores).Select(_ => Task.Factory.StartNew(PlayOn, TaskCreationOptions.LongRunning))]);

        void PlayOn()
        {
            var board = new Board();
            for (int number; (number = Interlocked.Increment(ref next)) <= last;) play(board, number);
        }
    }

    /// <summary>Deals a level. The same seed brings the same deal.</summary>
    public void Start(LevelDataBase level, int number, int retries, int seed)
    {
        m_World.MakeCurrent();
        UIManager.Ins.CloseUI<OutOfMoveUI>(); // the last level may have ended with this screen
        m_World.Seed(seed);
        m_World.Prefs.Set($"{number}retry", retries);
        var levels = LevelManager.Ins;
        levels.ListLevelBase.AllLevelData[number - 1] = level;
        levels.IndexLevel = number - 1;
        Game.LoadLevel(number - 1, false);
        Game.ChangeState(StateGamePlay.Play);
        GameManager.Ins.ChangeState(GameState.Play);
        Settle();
    }

    /// <summary>
    /// Plays without a limit of moves until the level is won or the player finds nothing useful. Returns the number of topics left at the
    /// start and after each move, without the useless moves at the end.
    /// </summary>
    public List<int> Play(Player player)
    {
        Game.PlayWithoutEnd();
        var left = new List<int> { Game.Counts.NumberTopic };
        while (left[^1] > 0 && left.Count <= MostMoves)
        {
            if (Game.Counts.MoveUse % c_CheckEvery == 0) Check();
            if (player.Choose() is not { } move) return left[..^Math.Min(player.Idle, left.Count - 1)];
            Do(move);
            left.Add(Game.Counts.NumberTopic);
        }
        return left;
    }

    void Do(Move move)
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
            if (!PackCardControl.Ins.ShuffleDeckEvent()) throw new InvalidOperationException("the empty pile can't be filled up again");
            Settle();
        }
        if (!Game.Hand.DrawCard()) throw new InvalidOperationException("the pile gives no card");
    }

    void Drop(Move move)
    {
        var cards = move.Run!.Count;
        if (!(move.IsFromRow ? Game.Hand.PickFromRow(move.Run[0]) : Game.Hand.PickFromDock(move.Run[0].Dock!)))
            throw new InvalidOperationException("a free card can't be picked");
        if (Game.Hand.CardSelect.Count != cards) throw new InvalidOperationException("another run was picked than the one that is free");
        var moves = Game.Counts.MoveUse;
        Game.Hand.DropOn(move.Dock ?? (Node?)move.Topic);
        if (Game.Counts.MoveUse != moves + 1) throw new InvalidOperationException("a good move was refused");
    }

    /// <summary>Waits until the board is at rest, or the level is over.</summary>
    void Settle()
    {
        for (var i = 0; i < 100; i++)
        {
            m_World.Step(.5f);
            if (Game.TriggerWin || !Game.BlockUndo) return;
        }
        throw new InvalidOperationException("the board never comes to rest");
    }
}
