namespace Marrowick;

/// <summary>
/// The level editor without its screen. The open level is a copy: only saving, copying and swapping levels change the game. Unsaved work is
/// kept in files of its own. A method that returns a text has failed and written nothing: the text tells why. NewLevelEditer.Mistakes.cs
/// finds out why nobody could win a level.
/// </summary>
public sealed partial class NewLevelEditer
{
    string m_Stored = "";

    /// <summary>Opens the level on which the designer has worked last.</summary>
    public NewLevelEditer() => Open(Unfinished.Append(LevelManager.Ins.RealIndexLevel).First());

    /// <summary>Index of the open level in the game.</summary>
    public int Index { get; private set; }

    public LevelDataBase Level { get; private set; } = new();

    /// <summary>True if the open level has unsaved changes.</summary>
    public bool IsChanged => JsonText.Write(Level) != m_Stored;

    /// <summary>All cards of the level: those in the docks, in the topic docks and in the pile.</summary>
    public List<DataImportLevel> Cards => [.. Docks.SelectMany(dock => dock.ListDataInDock), .. Level.ListCardInPack];

    public static int Count => LevelManager.Ins.ListLevelBase.AllLevelData.Count;

    static TopicCatalogue Topics => DataGameManager.Ins.Catalogue;

    IEnumerable<ArrayCard> Docks => Level.ListDock.Concat(Level.ListDockTopic);

    /// <summary>The cards of each column, and those of the pile.</summary>
    IEnumerable<List<DataImportLevel>> Places => Docks.Select(dock => dock.ListDataInDock).Append(Level.ListCardInPack);

    /// <summary>Opens a level, together with its unsaved changes.</summary>
    public void Open(int index)
    {
        Index = Math.Clamp(index, 0, Math.Max(0, Count - 1));
        ReadStored();
        if ((ReadUnfinished(Index) ?? ReadLeftAside(Index)) is { } unfinished) Level = unfinished;
        LevelManager.Ins.Draft = null;
    }

    /// <summary>Reads the saved level and completes it as saving does. Otherwise merely trying a level would count as a change.</summary>
    void ReadStored()
    {
        Level = Stored(Index);
        CheckEndConfix();
        m_Stored = JsonText.Write(Level);
    }

    // Unsaved changes

    internal static string UnfinishedFolder => Path.Combine(World.Current.Get<StartOptions>().Data, "Unfinished");

    static string UnfinishedPath(int index) => Path.Combine(UnfinishedFolder, LevelDataJsonUtility.GetLevelJsonNameByIndex(index) + ".json");

    static bool IsUnfinished(int index) => File.Exists(UnfinishedPath(index));

    /// <summary>Returns a level with its unsaved changes, or null if it has none.</summary>
    internal static LevelDataBase? ReadUnfinished(int index) =>
        IsUnfinished(index) ? JsonText.ReadFile<LevelDataBase>(UnfinishedPath(index), _ => null) : null;

    /// <summary>Returns a saved level that the game skips because of a mistake, so that it can be mended. Null if it plays.</summary>
    static LevelDataBase? ReadLeftAside(int index)
    {
        var name = LevelDataJsonUtility.GetLevelJsonNameByIndex(index);
        var path = LevelDataJsonUtility.GetPersistentLevelJsonPath(name);
        return File.Exists(path) && LevelDataJsonUtility.TryLoadLevelByName(name) == null ? JsonText.ReadFile<LevelDataBase>(path, static _ => null) : null;
    }

    /// <summary>Indices of the levels with unsaved changes, the latest first.</summary>
    public static List<int> Unfinished =>
        [.. Enumerable.Range(0, Count).Where(IsUnfinished).OrderByDescending(index => File.GetLastWriteTimeUtc(UnfinishedPath(index)))];

    /// <summary>Stores unsaved changes in a file of their own. Called after each change, so that nothing is lost.</summary>
    public string? Keep() => Try(() =>
    {
        if (IsChanged) JsonText.WriteFile(UnfinishedPath(Index), Level);
        else if (IsUnfinished(Index)) File.Delete(UnfinishedPath(Index));
    });

    /// <summary>Discards the unsaved changes of the open level.</summary>
    public string? Reload() => Try(() =>
    {
        if (IsUnfinished(Index)) File.Delete(UnfinishedPath(Index));
        Open(Index);
    });

    static LevelDataBase Stored(int index)
    {
        var level = LevelDataJsonUtility.CloneLevel(LevelManager.Ins.StoredLevel(index) ?? new LevelDataBase());
        level.LevelName = LevelDataJsonUtility.GetLevelJsonNameByIndex(index);
        while (level.ListDockTopic.Count < level.numberDockTopic) level.ListDockTopic.Add(new ArrayCard());
        return level;
    }

    // Docks and cards

    /// <param name="dock">Null for the pile.</param>
    public List<DataImportLevel> CardsOf(ArrayCard? dock) => dock?.ListDataInDock ?? Level.ListCardInPack;

    public string NameOf(ArrayCard? dock) =>
        dock == null ? Texts.Get("Editor_Pile")
        : Level.ListDock.Contains(dock) ? Texts.Get("Editor_Dock", Level.ListDock.IndexOf(dock) + 1)
        : Texts.Get("Editor_TopicDock", Level.ListDockTopic.IndexOf(dock) + 1);

    /// <param name="docks">Either the docks or the topic docks of the level.</param>
    public static void AddDock(List<ArrayCard> docks)
    {
        if (docks.Count < LevelDataBase.MostDocks) docks.Add(new ArrayCard());
    }

    /// <summary>Removes an empty dock. Returns false if it has cards.</summary>
    public static bool RemoveDock(List<ArrayCard> docks, ArrayCard dock) => dock.ListDataInDock.Count == 0 && docks.Remove(dock);

    /// <summary>Covers a dock with this many layers of ice. 0 removes the ice.</summary>
    public static void SetIce(ArrayCard dock, int layers) => (dock.LockGlass, dock.NumberLockGlass) = (layers > 0, Math.Max(0, layers));

    /// <summary>Returns the cards of a topic that the level doesn't use yet, the title card last.</summary>
    public List<DataImportLevel> LoadCardInTopic(string? name)
    {
        if (Topics.Find(name) is not { } topic) return [];
        var used = Cards.FindAll(card => card.SelectedTopic == name);
        var isOrdered = Topics.FindOrdered(name) != null;
        return [.. topic.ListImageTopic.Select((_, i) => LevelRecipe.Picture(topic, i, isOrdered))
            .Append(new DataImportLevel { StateCard = StateCard.Icon, SelectedTopic = name, TopicOder = isOrdered })
            .Where(card => !used.Exists(other => other.StateCard == card.StateCard
                && (card.StateCard == StateCard.Icon || other.NameSprite == card.NameSprite)))];
    }

    /// <summary>Empties the level, except for its number of moves. Cards will stay wherever the designer lays them.</summary>
    public void Clear()
    {
        Level = new LevelDataBase { LevelName = Level.LevelName, NumberStep = Level.NumberStep, DontSF = true };
        Level.ListDock.AddRange(Enumerable.Range(0, Level.numberDockNomarl).Select(_ => new ArrayCard()));
        Level.ListDockTopic.AddRange(Enumerable.Range(0, Level.numberDockTopic).Select(_ => new ArrayCard()));
    }

    /// <summary>Lays all cards out as stairs: this many in the first dock, one more in each further dock, the rest in the pile.</summary>
    public void ChangeStyletable(int number)
    {
        Level.NumberCardInNormalDock = number;
        var cards = new Queue<DataImportLevel>(Cards);
        foreach (var dock in Docks) dock.ListDataInDock.Clear();
        foreach (var dock in Level.ListDock)
        {
            for (var i = 0; i < number && cards.Count > 0; i++) dock.ListDataInDock.Add(cards.Dequeue());
            number++;
        }
        Level.ListCardInPack = [.. cards];
    }

    // Topics

    /// <summary>Adds a topic to the level, or removes it. Returns false if its cards are in use.</summary>
    public bool ToggleTopic(string topic)
    {
        if (Cards.Exists(card => card.SelectedTopic == topic)) return false;
        if (!Level.ListNameTopic.Remove(topic)) Level.ListNameTopic.Add(topic);
        return true;
    }

    /// <summary>Removes all cards of a topic. The topic itself stays in the level.</summary>
    public void ClearTopic(string topic)
    {
        foreach (var cards in Places) cards.RemoveAll(card => card.SelectedTopic == topic);
    }

    /// <summary>Replaces a topic and its cards by those of a new one, preferably with pictures that players haven't just seen.</summary>
    /// <returns>Number of cards that were lost because the new topic has too few pictures. Null if it can't be used here.</returns>
    public int? ChangeTopicInLevel(string old, string next)
    {
        var place = Level.ListNameTopic.IndexOf(old);
        if (place < 0 || Level.ListNameTopic.Contains(next) || Topics.Find(next) is not { } topic || Topics.FindOrdered(next) != null) return null;
        Level.ListNameTopic[place] = next;
        var seen = GetSpritesUsedInPreviousLevel(next);
        var pictures = new Queue<string>(topic.ListImageTopic.Select(picture => picture.Name).OrderBy(seen.IndexOf)); // unseen ones first, with -1
        foreach (var card in Cards.FindAll(card => card.SelectedTopic == old))
        {
            (card.SelectedTopic, card.SelectedSprite, card.TopicOder, card.IndexOder) = (next, null, false, 0);
            if (card.StateCard == StateCard.Nomarl) card.NameSprite = pictures.TryDequeue(out var picture) ? picture : null;
        }
        Log.Info($"[NewLevelEditer] Đã đổi Topic: {old} => {next} (chưa lưu, bấm Save để lưu).");
        return RemoveBlank();
    }

    int RemoveBlank() => Places.Sum(cards => cards.RemoveAll(card => card is { StateCard: StateCard.Nomarl, NameSprite: null }));

    /// <summary>Returns the pictures of a topic in the nearest earlier level that has it.</summary>
    public List<string?> GetSpritesUsedInPreviousLevel(string topic)
    {
        for (var i = Index - 1; i >= 0; i--)
        {
            if (LevelManager.Ins.StoredLevel(i) is not { } level || !level.ListNameTopic.Contains(topic)) continue;
            var pictures = level.ListData.FindAll(card => card.SelectedTopic == topic && card.StateCard == StateCard.Nomarl);
            if (pictures.Count > 0) return pictures.ConvertAll(card => card.NameSprite);
        }
        return [];
    }

    /// <summary>Returns a selector that seldom picks topics of the previous or the next level.</summary>
    TopicSelector Selector()
    {
        var selector = TopicSelector.Of(Topics);
        foreach (var near in (int[])[Index - 1, Index + 1]) selector.RecentTopics.UnionWith(LevelManager.Ins.StoredLevel(near)?.ListNameTopic ?? []);
        return selector;
    }

    /// <summary>Returns a random topic that players can't mix up with the others of the level, or null if there is none.</summary>
    /// <param name="old">Topic that it should replace, or null.</param>
    public string? GetRandomTopic(string? old) =>
        Selector().PickRandomTopic(Level.ListNameTopic.FindAll(topic => topic != old), Pictures(old), Level.ListNameTopic);

    int Pictures(string? topic) => Cards.Count(card => card.SelectedTopic == topic && card.StateCard == StateCard.Nomarl);

    /// <summary>Replaces topics that players would mix up, as few as possible. Ordered topics stay.</summary>
    public TopicRepairResult RepairTopics()
    {
        var repair = Selector().RepairLevel(Level.ListNameTopic, Level.ListNameTopic.Distinct().ToDictionary(topic => topic, Pictures),
            [.. Topics.ListTopicOder.Select(topic => topic.TopicName)]);
        foreach (var (old, next) in repair.Replacements) ChangeTopicInLevel(old, next);
        return repair;
    }

    // Storing

    /// <summary>Updates everything in the level that follows from its cards.</summary>
    /// <returns>Reason why nobody could win the level, with the column where it lies, or null if it can be won.</returns>
    public string? CheckEndConfix()
    {
        var (cards, topics) = (Cards, Level.ListNameTopic);
        foreach (var card in cards)
        {
            if (Topics.FindOrdered(card.SelectedTopic) is { } ordered)
                (card.TopicOder, card.IndexOder) = (true, ordered.ListImageTopic.Find(picture => picture.Sprite?.Name == card.NameSprite)?.Index ?? 0);
            if (card.StateCard == StateCard.Icon) card.NumberCardTopic = Pictures(card.SelectedTopic);
        }
        foreach (var dock in Level.ListDockTopic)
            dock.ListDataInDock.Sort((a, b) => (a.StateCard, a.IndexOder).CompareTo((b.StateCard, b.IndexOder)));
        Level.ListData = cards;
        Level.ListDataBase = [.. cards];
        Level.ListNameTopic = Level.GetToppic();
        Level.NumberTopic = Level.ListNameTopic.Count;
        Level.NumberCardInDock = cards.Count;
        Level.numberDockNomarl = Level.ListDock.Count;
        Level.numberDockTopic = Level.ListDockTopic.Count;
        var form = DataFormModeJsonUtility.Load().Find(Level.NameModKeyLock);
        var mistake = CardMistake() ?? LevelDataJsonUtility.Mistake(Level) ?? DealMistake(Level, form);
        if (mistake != null) Level.ListNameTopic = topics; // keeps topics that have no title card yet
        return mistake;
    }

    public string? SaveData() => CheckEndConfix() ?? Try(() => Replace(Level));

    /// <summary>Plays the open level as it is now, so that it can be tried before it is saved.</summary>
    public string? PlayDraft()
    {
        var topics = Level.ListNameTopic;
        if (CheckEndConfix() is { } mistake) return mistake;
        LevelManager.Ins.Draft = LevelDataJsonUtility.CloneLevel(Level);
        Level.ListNameTopic = topics; // keeps topics that have no cards yet
        LevelManager.ForgetRetries(Index + 1); // players don't begin with a kinder deal either
        CurrencyManager.Ins.BeginInfinityHeart(86_400); // designers never wait for hearts
        AdsManager.Ins.AdsType = AdsType.None; // designers see no ads
        GamePlayManager.Ins.OpenLevelAt(Index);
        return null;
    }

    /// <summary>Stores another level in the place of the open one.</summary>
    public string? CopySelectedLevelToCurrent(int source)
    {
        if (source == Index) return Texts.Get("Editor_SameLevel");
        if (IsChanged) return Texts.Get("Editor_SaveFirst");
        return Try(() =>
        {
            Replace(Stored(source));
            Log.Info($"[NewLevelEditer] Đã copy data: {LevelDataJsonUtility.GetLevelJsonNameByIndex(source)} => {Level.LevelName}");
        });
    }

    /// <summary>Swaps the open level, with its unsaved changes, with another one. If that fails half-way, both stay as they were.</summary>
    public string? SwapCurrentLevelWithSelected(int other)
    {
        if (other == Index) return Texts.Get("Editor_SameLevel");
        if (IsUnfinished(other) || ReadLeftAside(other) != null) return Texts.Get("Editor_OtherUnfinished", other + 1);
        return CheckEndConfix() ?? Try(() =>
        {
            var theirs = Stored(other);
            var path = LevelDataJsonUtility.GetPersistentLevelJsonPath(theirs.LevelName);
            var before = File.Exists(path) ? File.ReadAllBytes(path) : null;
            Write(LevelDataJsonUtility.CloneLevel(Level), other);
            try
            {
                Replace(theirs);
            }
            catch
            {
                if (before == null) File.Delete(path);
                else File.WriteAllBytes(path, before);
                throw;
            }
            Log.Info($"[NewLevelEditer] Đã swap data: {Level.LevelName} <=> {LevelDataJsonUtility.GetLevelJsonNameByIndex(other)}");
        });
    }

    /// <summary>Writes every level as it is played now, for other programs.</summary>
    public static string? ExportAllLevelsToJson(string folder) => Try(() =>
    {
        for (var i = 0; i < Count; i++)
            JsonText.WriteFile(Path.Combine(folder, "Level", LevelDataJsonUtility.GetLevelJsonNameByIndex(i) + ".json"), Stored(i));
        Log.Info($"[NewLevelEditer] Exported {Count} level(s) → {folder}");
    });

    public bool IsInGame => File.Exists(LevelDataJsonUtility.GetPersistentLevelJsonPath(Level.LevelName));

    /// <summary>Deletes the saved level, so that the game plays its own again. The level stays open and can be saved again.</summary>
    public string? TakeOut() => Forget(() => File.Delete(LevelDataJsonUtility.GetPersistentLevelJsonPath(Level.LevelName)));

    /// <summary>Deletes all saved levels, so that the game plays its own again.</summary>
    public string? DeleteAllPersistentLevelData() => Forget(() =>
    {
        var count = LevelDataJsonUtility.DeleteAllPersistentLevels();
        Log.Info($"[NewLevelEditer] Deleted {count} level JSON file(s) → {LevelDataJsonUtility.GetPersistentLevelFolderFullPath()}");
    });

    string? Forget(Action delete) => Try(() =>
    {
        var open = Level;
        delete();
        ReadStored();
        Level = open;
    });

    /// <summary>Saves a level in the place of the open one, and opens it.</summary>
    void Replace(LevelDataBase level)
    {
        Write(level, Index);
        if (IsUnfinished(Index)) File.Delete(UnfinishedPath(Index));
        Open(Index);
    }

    static void Write(LevelDataBase level, int index)
    {
        LevelDataJsonUtility.WriteLevelByName(level, LevelDataJsonUtility.GetLevelJsonNameByIndex(index));
        Log.Info("[NewLevelEditer] Saved JSON → " + LevelDataJsonUtility.GetPersistentLevelJsonPath(level.LevelName));
    }

    internal static string? Try(Action write)
    {
        try
        {
            write();
            return null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error(fault.Message);
            return fault.Message;
        }
    }
}
