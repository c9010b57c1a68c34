namespace Marrowick;

/// <summary>Checks whether a saved board can be played, after <see cref="SavedBoardRepair"/> has mended what it can.</summary>
public sealed class SavedBoardCheck(CurrenStateGame board)
{
    /// <summary>Most moves that a saved board may have: more than anyone plays or buys in a level.</summary>
    const int c_MostMoves = 99_999;

    /// <summary>Returns the cards that are still to be played, without those on topic docks.</summary>
    public static List<DataImportLevel> CardsInPlay(CurrenStateGame board) =>
    [
        .. board.ListStateCardInDock.SelectMany(dock => dock.ListCardInDock).Select(card => card.Data!),
        .. board.ListDataInDockPack, .. board.ListDataWait, .. board.ListCardInPack,
    ];

    public static List<DataImportLevel> AllCards(CurrenStateGame board) =>
        [.. CardsInPlay(board), .. TopicDocks(board).SelectMany(dock => dock.ListCardInDock).Select(card => card.Data!)];

    public static List<DockTopicState> TopicDocks(CurrenStateGame board) =>
        board.OpenBonus ? [.. board.ListDataInDockTopic, board.DockBonus] : board.ListDataInDockTopic;

    public bool Passes()
    {
        board.OpenBonus |= board.DockBonus.ListCardInDock.Count > 0;
        if (!HasItsPlaces()) return false;
        ForgetForeignStacks();
        foreach (var dock in TopicDocks(board)) Straighten(dock);
        if (HasTooManyCards() || !new SavedBoardRepair(board).Repair()) return false;
        var cards = AllCards(board);
        cards.ForEach(PutInOrder);
        if (!cards.TrueForAll(IsKnown) || HasTwins(cards) || !CanBeCompleted(cards)) return false;
        if (!TopicDocks(board).TrueForAll(IsInOrder) || !KeysFitLocks()) return false;
        board.NumberTopic = cards.Count(card => card.StateCard == StateCard.Icon);
        return board.NumberTopic > 0;
    }

    /// <summary>True if the numbers in the record are possible on a board. A damaged or edited record may hold others.</summary>
    bool HasItsPlaces()
    {
        var docks = board.ListStateCardInDock;
        return docks.Count is > 0 and <= LevelDataBase.MostDocks
            && board.ListDataInDockTopic.Count is > 0 and <= LevelDataBase.MostDocks
            && board.ListDataInDockPack.Count <= DockPackManager.Slots
            && board.CurrenStepMove is >= 0 and <= c_MostMoves && board.MoveUse is >= 0 and <= c_MostMoves
            && AllCards(board).TrueForAll(IsCard)
            && board.DataLockKey.TrueForAll(mode => mode.IndexDock >= 0 && mode.IndexDock < docks.Count
                && mode.IndexCard >= 0 && mode.IndexCard < docks[mode.IndexDock].ListCardInDock.Count);
    }

    /// <summary>Turns open piles that the level doesn't have into ordinary docks. Only levels make them.</summary>
    void ForgetForeignStacks()
    {
        var level = LevelManager.Ins.ListLevelBase.AllLevelData.ElementAtOrDefault(board.RealIndexGame);
        for (var i = 0; i < level?.ListDock.Count && i < board.ListStateCardInDock.Count; i++)
            board.ListStateCardInDock[i].StackCard &= level.ListDock[i].StackCard;
    }

    static bool IsCard(DataImportLevel? card) =>
        card is { StateCard: not StateCard.None } && Enum.IsDefined(card.StateCard) && (!card.StateCard.HasTopic || card.SelectedTopic is { Length: > 0 });

    /// <summary>Corrects the numbers of a saved topic dock, so that they agree with the cards on it.</summary>
    static void Straighten(DockTopicState dock)
    {
        var cards = dock.ListCardInDock;
        if (cards.Find(card => card.Data!.StateCard == StateCard.Icon)?.Data is { } title)
        {
            dock.MaxNumberTopic = title.NumberCardTopic;
            dock.CurrenNamberTopic = cards.Count - 1;
        }
        dock.NumberLockGlass = Math.Min(dock.NumberLockGlass, dock.MaxNumberLockGlass);
        dock.LockGlass &= dock.NumberLockGlass > 0;
    }

    bool HasTooManyCards()
    {
        var cards = CardsInPlay(board);
        foreach (var dock in TopicDocks(board))
        {
            if (dock.TopicIndock?.TopicName is not { Length: > 0 } name) continue;
            var count = cards.Count(card => card.StateCard.HasTopic && card.SelectedTopic == name);
            if (count <= dock.MaxNumberTopic - dock.CurrenNamberTopic) continue;
            Log.Warn($"Thừa card topic :{name} - {count} - {dock.MaxNumberTopic - dock.CurrenNamberTopic}");
            return true;
        }
        return false;
    }

    /// <summary>Sets the card's place in an ordered topic by the catalogue, which knows best which topics are ordered, and how.</summary>
    static void PutInOrder(DataImportLevel card)
    {
        var topic = DataGameManager.Ins.GetTopicOderByname(card.SelectedTopic);
        card.TopicOder = topic.TopicName != "";
        if (card.StateCard == StateCard.Icon) card.NameSprite = "";
        card.IndexOder = topic.ListImageTopic.Find(entry => entry.Sprite!.Name == card.NameSprite)?.Index ?? 0;
    }

    /// <summary>True if the catalogue still has what the card shows.</summary>
    public static bool IsKnown(DataImportLevel card) => card.StateCard switch
    {
        StateCard.Icon => DataGameManager.Ins.GetIconTopic(card.SelectedTopic) != null,
        StateCard.Nomarl => DataGameManager.Ins.GetSprite(card.SelectedTopic, card.NameSprite) != null,
        _ => true,
    };

    static bool HasTwins(List<DataImportLevel> cards)
    {
        var titles = new HashSet<string?>();
        var pictures = new HashSet<string?>();
        foreach (var card in cards)
        {
            var isNew = card.StateCard switch
            {
                StateCard.Icon => titles.Add(card.SelectedTopic),
                StateCard.Nomarl => pictures.Add(card.NameSprite),
                _ => true,
            };
            if (isNew) continue;
            Log.Warn((card.StateCard == StateCard.Icon ? "Trùng icon topic :" : "Trùng nomarl topic :") + card.SelectedTopic);
            return true;
        }
        return false;
    }

    /// <summary>True if every topic has its title card and as many pictures as that needs. An ordered one needs the first ones.</summary>
    static bool CanBeCompleted(List<DataImportLevel> cards)
    {
        foreach (var topic in cards.Where(card => card.StateCard.HasTopic).GroupBy(card => card.SelectedTopic))
        {
            var pictures = topic.Count() - 1;
            var title = topic.FirstOrDefault(card => card.StateCard == StateCard.Icon);
            if (title?.NumberCardTopic == pictures && topic.All(card => card.IndexOder <= pictures)) continue;
            Log.Warn("Không đủ icon topic :" + topic.Key);
            return false;
        }
        return true;
    }

    /// <summary>True if no ordered picture is missing on the dock, which takes them from the first on.</summary>
    static bool IsInOrder(DockTopicState dock) => dock.ListCardInDock.TrueForAll(card => card.Data!.IndexOder < dock.ListCardInDock.Count);

    /// <summary>True if no colour has two locks, and each lock has exactly the keys that it still needs, all of them in reach.</summary>
    bool KeysFitLocks()
    {
        var locks = board.DataLockKey.FindAll(mode => mode.Mode == TypeMode.Lock);
        foreach (var lockState in locks)
        {
            if (locks.Count(other => other.TypeModeLockKey == lockState.TypeModeLockKey) > 1)
            {
                Log.Warn($"Trùng lock key :{lockState.IndexDock} - {lockState.IndexCard}");
                return false;
            }
            var keys = KeysOf(lockState).Count;
            if (keys > 0 && keys == lockState.MaxNumberLockKey - lockState.CurrenNumberLockKey) continue;
            Log.Warn("Không đủ key :" + lockState.TypeModeLockKey);
            return false;
        }
        return CanBeOpened(locks);
    }

    List<DataLockKeyState> KeysOf(DataLockKeyState lockState) =>
        board.DataLockKey.FindAll(mode => mode.Mode == TypeMode.Key && mode.TypeModeLockKey == lockState.TypeModeLockKey);

    /// <summary>True if every key can be uncovered: it must lie face down under others, and not under a lock that waits for it.</summary>
    bool CanBeOpened(List<DataLockKeyState> locks)
    {
        var closed = locks.ToList();
        while (closed.Find(next => KeysOf(next).TrueForAll(IsInReach)) is { } opened) closed.Remove(opened);
        if (closed.Count == 0) return true;
        Log.Warn($"a key of the {closed[0].TypeModeLockKey} lock lies open or can't be reached");
        return false;

        bool IsInReach(DataLockKeyState key)
        {
            var cards = board.ListStateCardInDock[key.IndexDock].ListCardInDock;
            var isHidden = key.IndexCard < cards.Count - 1 && !cards[key.IndexCard].Open;
            var isUnderLock = closed.Exists(other => other.IndexDock == key.IndexDock && other.IndexCard >= key.IndexCard);
            return isHidden && !isUnderLock;
        }
    }
}
