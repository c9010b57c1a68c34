namespace Marrowick;

/// <summary>Keeps the board of a level in progress, on this device only.</summary>
public sealed class BoardSave : Singleton<BoardSave>
{
    static readonly Saved<string> NEW_KEY_STATE_GAME_JSON = new("STATE_GAME_JSON") { WaitsForPlayer = true };

    /// <summary>The board that was last saved or loaded.</summary>
    public CurrenStateGame NewStategame { get; private set; } = new();

    /// <summary>Saves the whole board when the player goes home or leaves the game. A level that is won isn't saved.</summary>
    public void SaveStateGame(bool SaveHome, bool SaveQuit)
    {
        if (GamePlayManager.Ins is { TutorialRetry: true } or { Counts.NumberTopic: < 1 }) return;
        TimmerGamePlay.Ins.PauseTimer();
        GamePlayManager.Ins.AdBreaks.ApplyAdsCountdownPauseFloor();
        Write(SaveHome, SaveQuit);
    }

    /// <summary>Saves the board after a move, so that even a game that is killed goes on from there.</summary>
    public void SaveMove() => Write(SaveHome: false, SaveQuit: true);

    void Write(bool SaveHome, bool SaveQuit)
    {
        NewStategame = ReadBoard();
        NewStategame.SaveHome = SaveHome;
        NewStategame.SaveQuit = SaveQuit;
        NEW_KEY_STATE_GAME_JSON.Value = JsonText.Write(NewStategame);
        TimmerGamePlay.Ins.SaveTimers();
    }

    /// <summary>Returns the board as it is now, ready to be saved. A topic dock that has just become full counts as free.</summary>
    public static CurrenStateGame ReadBoard()
    {
        var level = GamePlayManager.Ins;
        var table = TableManager.Ins;
        var row = DockPackManager.Ins;
        var streak = StreakManager.Ins;
        var board = new CurrenStateGame
        {
            CurrenIndexGame = level.BoardNumber - 1,
            RealIndexGame = LevelManager.Ins.RealIndexLevel,
            Counts = level.Counts,
            CoinStreak = streak.CoinStrick,
            CurrenlevelStreak = streak.CurrenlevelStreak,
            CurrenStreak = streak.CurrenStreak,
            StreakLevel = streak.StrickLevel,
            CheckAdsMove = level.AdBreaks.StartShowInter,
            MoveAdsTime = (int)level.AdBreaks.AdTimeAfterBreak,
            DataLockKey = ReadLocksAndKeys(table),
            ListDataInDockPack = row.CardsInRow().ConvertAll(card => card.ExportData()),
            ListDataWait = row.ListCardWait.ConvertAll(card => card.ExportData()),
            ListCardInPack = [.. PackCardControl.Ins.ListData],
            OpenBonus = !table.DockBonus.DockBonus,
            ListStateCardInDock = table.ListDockUnlock.ConvertAll(ReadDock),
            ListDataInDockTopic = [.. table.ListDockTopicUnlock.Where(dock => dock != table.DockBonus).Select(ReadTopicDock)],
            UndoData = CommadBoosterUndo.Ins.DataBase,
        };
        if (board.OpenBonus) board.DockBonus = ReadTopicDock(table.DockBonus);
        return board;
    }

    static DockState ReadDock(DockControler dock) => new()
    {
        StackCard = dock.StackCard,
        ListCardInDock = dock.ListCard.ConvertAll(card => new StateCardInDock { Open = !card.Hidden, Data = card.ExportData() }),
    };

    static DockTopicState ReadTopicDock(DockTopicControler dock)
    {
        var state = new DockTopicState();
        if (dock.LockGlass)
        {
            state.LockGlass = true;
            state.MaxNumberLockGlass = dock.MaxNumberLockGlass;
            state.NumberLockGlass = dock.NumberLockGlass;
        }
        if (!dock.HasTopic || dock.IsComplete) return state;
        state.TopicIndock = dock.TopicIndock;
        state.MaxNumberTopic = dock.MaxNumberTopic;
        state.CurrenNamberTopic = dock.CurrenNamberTopic;
        state.ListCardInDock = dock.ListCardInDock.ConvertAll(card => new StateCardInDock { Data = card.ExportData() });
        state.OderTopicPlace = dock.OderTopicPlace;
        state.IndexOderTopicPlace = dock.IndexOderTopicPlace;
        return state;
    }

    static List<DataLockKeyState> ReadLocksAndKeys(TableManager table)
    {
        var found = new List<DataLockKeyState>();
        for (var i = 0; i < table.ListDockUnlock.Count; i++)
            for (var k = 0; k < table.ListDockUnlock[i].ListCard.Count; k++)
            {
                var mode = table.ListDockUnlock[i].ListCard[k].InfoMode;
                if (mode.Mode == TypeMode.Normal) continue;
                found.Add(new DataLockKeyState
                {
                    IndexDock = i,
                    IndexCard = k,
                    MaxNumberLockKey = mode.MaxNumberLockKey,
                    CurrenNumberLockKey = mode.MaxNumberLockKey - mode.NumberLockKey,
                    TypeModeLockKey = mode.TypeModeLockKey,
                    Mode = mode.Mode,
                });
            }
        return found;
    }

    /// <summary>Loads the saved board, or an empty one if there is none that can be read.</summary>
    public void loadStateGame() =>
        NewStategame = JsonText.Read<CurrenStateGame>(NEW_KEY_STATE_GAME_JSON.Value,
            static fault => Log.Error("Failed to load CurrenStateGame: " + fault)) ?? new CurrenStateGame();

    /// <summary>True if the loaded board belongs to this level and can be played, perhaps after repairs.</summary>
    public bool ValidateDataGameSave(int NumberLevel) =>
        NumberLevel != 0 && NumberLevel == NewStategame.RealIndexGame && new SavedBoardCheck(NewStategame).Passes();

    /// <summary>Gives moves to the level that waits to be continued, if it has none left.</summary>
    public void AddMoveSilentGameplay(int amount)
    {
        if (!CheckLocalDataGameSave() || NewStategame.CurrenStepMove > 0) return;
        NewStategame.CurrenStepMove = amount;
        NEW_KEY_STATE_GAME_JSON.Value = JsonText.Write(NewStategame);
    }

    /// <summary>Deletes the saved board and the undo history, because the level is over.</summary>
    public void DeleteStateGame()
    {
        NEW_KEY_STATE_GAME_JSON.Forget();
        CommadBoosterUndo.Ins.ClearHistory();
    }

    /// <summary>Loads the saved board, and returns true if a level past the first one waits to be continued.</summary>
    public bool CheckLocalDataGameSave()
    {
        loadStateGame();
        return NewStategame.RealIndexGame != 0 && NewStategame.CurrenIndexGame != 0 && NewStategame.CurrenIndexGame == LevelManager.Ins.IndexLevel;
    }
}
