namespace Marrowick;

/// <summary>
/// The level editor without its screen. The open level is a copy that shares nothing with what is played: only saving, copying
/// and exchanging levels write there. What isn't saved yet is kept apart. What answers with a text was refused, and has written nothing.
/// Why nobody could win a level is found in NewLevelEditer.Mistakes.cs.
/// </summary>
public sealed partial class NewLevelEditer
{
    string m_Stored = "";

    /// <summary>Begins where the designer has worked last.</summary>
    public NewLevelEditer() => Open(Unfinished.Append(LevelManager.Ins.RealIndexLevel).First());

    /// <summary>The open level's place in the game, from 0.</summary>
    public int Index { get; private set; }

    public LevelDataBase Level { get; private set; } = new();

    /// <summary>Something isn't saved yet.</summary>
    public bool IsChanged => JsonText.Write(Level) != m_Stored;

    /// <summary>Of the docks, of the topic docks, of the pile.</summary>
    public List<DataImportLevel> Cards => [.. Docks.SelectMany(dock => dock.ListDataInDock), .. Level.ListCardInPack];

    public static int Count => LevelManager.Ins.ListLevelBase.AllLevelData.Count;

    static TopicCatalogue Topics => DataGameManager.Ins.Catalogue;

    IEnumerable<ArrayCard> Docks => Level.ListDock.Concat(Level.ListDockTopic);

    /// <summary>The cards of each column, and those of the pile.</summary>
    IEnumerable<List<DataImportLevel>> Places => Docks.Select(dock => dock.ListDataInDock).Append(Level.ListCardInPack);

    /// <summary>Opens a level as its designer has left it.</summary>
    public void Open(int index)
    {
        Index = Math.Clamp(index, 0, Math.Max(0, Count - 1));
        ReadStored();
        if ((ReadUnfinished(Index) ?? ReadLeftAside(Index)) is { } unfinished) Level = unfinished;
        LevelManager.Ins.Draft = null;
    }

    /// <summary>Completed as saving does it, or a level that was only tried would count as changed.</summary>
    void ReadStored()
    {
        Level = Stored(Index);
        CheckEndConfix();
        m_Stored = JsonText.Write(Level);
    }

    // What isn't saved yet

    internal static string UnfinishedFolder => Path.Combine(World.Current.Get<StartOptions>().Data, "Unfinished");

    static string UnfinishedPath(int index) => Path.Combine(UnfinishedFolder, LevelDataJsonUtility.GetLevelJsonNameByIndex(index) + ".json");

    static bool IsUnfinished(int index) => File.Exists(UnfinishedPath(index));

    /// <summary>A level with all that isn't saved yet; null if there is nothing.</summary>
    internal static LevelDataBase? ReadUnfinished(int index) =>
        IsUnfinished(index) ? JsonText.ReadFile<LevelDataBase>(UnfinishedPath(index), _ => null) : null;

    /// <summary>A stored level that the game doesn't play for a mistake, say a topic that has gone: here it can be mended. Null if there is none.</summary>
    static LevelDataBase? ReadLeftAside(int index)
    {
        var name = LevelDataJsonUtility.GetLevelJsonNameByIndex(index);
        var path = LevelDataJsonUtility.GetPersistentLevelJsonPath(name);
        return File.Exists(path) && LevelDataJsonUtility.TryLoadLevelByName(name) == null ? JsonText.ReadFile<LevelDataBase>(path, static _ => null) : null;
    }

    /// <summary>Places of the levels with work that isn't saved, the latest first.</summary>
    public static List<int> Unfinished =>
        [.. Enumerable.Range(0, Count).Where(IsUnfinished).OrderByDescending(index => File.GetLastWriteTimeUtc(UnfinishedPath(index)))];

    /// <summary>After each change, so that nothing is lost however the editor is left.</summary>
    public string? Keep() => Try(() =>
    {
        if (IsChanged) JsonText.WriteFile(UnfinishedPath(Index), Level);
        else if (IsUnfinished(Index)) File.Delete(UnfinishedPath(Index));
    });

    /// <summary>Throws away what isn't saved.</summary>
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

    /// <param name="dock">null is the pile</param>
    public List<DataImportLevel> CardsOf(ArrayCard? dock) => dock?.ListDataInDock ?? Level.ListCardInPack;

    public string NameOf(ArrayCard? dock) =>
        dock == null ? Texts.Get("Editor_Pile")
        : Level.ListDock.Contains(dock) ? Texts.Get("Editor_Dock", Level.ListDock.IndexOf(dock) + 1)
        : Texts.Get("Editor_TopicDock", Level.ListDockTopic.IndexOf(dock) + 1);

    /// <param name="docks">Those of the level, or its topic docks.</param>
    public static void AddDock(List<ArrayCard> docks)
    {
        if (docks.Count < LevelDataBase.MostDocks) docks.Add(new ArrayCard());
    }

    /// <summary>One with cards stays.</summary>
    public static bool RemoveDock(List<ArrayCard> docks, ArrayCard dock) => dock.ListDataInDock.Count == 0 && docks.Remove(dock);

    /// <summary>0 layers take the ice away.</summary>
    public static void SetIce(ArrayCard dock, int layers) => (dock.LockGlass, dock.NumberLockGlass) = (layers > 0, Math.Max(0, layers));

    /// <summary>Cards of a topic that the level doesn't use yet, the title card last.</summary>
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

    /// <summary>An empty page, with as many moves as before. What is laid there by hand stays where it lies.</summary>
    public void Clear()
    {
        Level = new LevelDataBase { LevelName = Level.LevelName, NumberStep = Level.NumberStep, DontSF = true };
        Level.ListDock.AddRange(Enumerable.Range(0, Level.numberDockNomarl).Select(_ => new ArrayCard()));
        Level.ListDockTopic.AddRange(Enumerable.Range(0, Level.numberDockTopic).Select(_ => new ArrayCard()));
    }

    /// <summary>Lays all cards out as stairs: so many in the first dock, one more in each that follows, the rest in the pile.</summary>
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

    /// <summary>Into the level, or out of it again; one whose cards are in use stays.</summary>
    public bool ToggleTopic(string topic)
    {
        if (Cards.Exists(card => card.SelectedTopic == topic)) return false;
        if (!Level.ListNameTopic.Remove(topic)) Level.ListNameTopic.Add(topic);
        return true;
    }

    /// <summary>Takes away all its cards; the topic stays.</summary>
    public void ClearTopic(string topic)
    {
        foreach (var cards in Places) cards.RemoveAll(card => card.SelectedTopic == topic);
    }

    /// <summary>Gives the place and the cards of a topic to a new one, with pictures that players haven't just seen as far as there are any.</summary>
    /// <returns>How many cards are gone for want of a picture; null if the new topic is in the level already, or an ordered one.</returns>
    public int? ChangeTopicInLevel(string old, string next)
    {
        var place = Level.ListNameTopic.IndexOf(old);
        if (place < 0 || Level.ListNameTopic.Contains(next) || Topics.Find(next) is not { } topic || Topics.FindOrdered(next) != null) return null;
        Level.ListNameTopic[place] = next;
        var seen = GetSpritesUsedInPreviousLevel(next);
        var pictures = new Queue<string>(topic.ListImageTopic.Select(picture => picture.Name).OrderBy(seen.IndexOf)); // those not seen have -1
        foreach (var card in Cards.FindAll(card => card.SelectedTopic == old))
        {
            (card.SelectedTopic, card.SelectedSprite, card.TopicOder, card.IndexOder) = (next, null, false, 0);
            if (card.StateCard == StateCard.Nomarl) card.NameSprite = pictures.TryDequeue(out var picture) ? picture : null;
        }
        Log.Info($"[NewLevelEditer] Đã đổi Topic: {old} => {next} (chưa lưu, bấm Save để lưu).");
        return RemoveBlank();
    }

    int RemoveBlank() => Places.Sum(cards => cards.RemoveAll(card => card is { StateCard: StateCard.Nomarl, NameSprite: null }));

    /// <summary>Pictures of a topic in the nearest level before this one that has it.</summary>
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

    /// <summary>Topics of the levels beside this one come seldom.</summary>
    TopicSelector Selector()
    {
        var selector = TopicSelector.Of(Topics);
        foreach (var near in (int[])[Index - 1, Index + 1]) selector.RecentTopics.UnionWith(LevelManager.Ins.StoredLevel(near)?.ListNameTopic ?? []);
        return selector;
    }

    /// <summary>A topic that players can tell from the others of the level; null if there is none.</summary>
    /// <param name="old">the one whose place and cards it should take, if any</param>
    public string? GetRandomTopic(string? old) =>
        Selector().PickRandomTopic(Level.ListNameTopic.FindAll(topic => topic != old), Pictures(old), Level.ListNameTopic);

    int Pictures(string? topic) => Cards.Count(card => card.SelectedTopic == topic && card.StateCard == StateCard.Nomarl);

    /// <summary>Topics that players would mix up make way for others, as few as possible. Ordered ones stay.</summary>
    public TopicRepairResult RepairTopics()
    {
        var repair = Selector().RepairLevel(Level.ListNameTopic, Level.ListNameTopic.Distinct().ToDictionary(topic => topic, Pictures),
            [.. Topics.ListTopicOder.Select(topic => topic.TopicName)]);
        foreach (var (old, next) in repair.Replacements) ChangeTopicInLevel(old, next);
        return repair;
    }

    // Storing

    /// <summary>Brings all that follows from the cards up to date.</summary>
    /// <returns>Why nobody could win the level, and in which column; null when it is fine.</returns>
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
        if (mistake != null) Level.ListNameTopic = topics; // those without a title card are still to get it
        return mistake;
    }

    public string? SaveData() => CheckEndConfix() ?? Try(() => Replace(Level));

    /// <summary>The open level, as it is now, for a try before it is saved.</summary>
    public string? PlayDraft()
    {
        var topics = Level.ListNameTopic;
        if (CheckEndConfix() is { } mistake) return mistake;
        LevelManager.Ins.Draft = LevelDataJsonUtility.CloneLevel(Level);
        Level.ListNameTopic = topics; // also those whose cards are still to come
        LevelManager.ForgetRetries(Index + 1); // players don't begin with a kinder deal either
        CurrencyManager.Ins.BeginInfinityHeart(86_400); // nobody waits for hearts to try a level once more,
        AdsManager.Ins.AdsType = AdsType.None; // nor for ads
        GamePlayManager.Ins.OpenLevelAt(Index);
        return null;
    }

    /// <summary>Stores another level in the place of the open one.</summary>
    public string? CopySelectedLevelToCurrent(int source) =>
        source == Index ? Texts.Get("Editor_SameLevel") : IsChanged ? Texts.Get("Editor_SaveFirst") : Try(() =>
        {
            Replace(Stored(source));
            Log.Info($"[NewLevelEditer] Đã copy data: {LevelDataJsonUtility.GetLevelJsonNameByIndex(source)} => {Level.LevelName}");
        });

    /// <summary>The open level, with what wasn't saved, and another one take each other's place. Where that fails half-way, all stays as it was.</summary>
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

    /// <summary>The game plays its own level again. This one stays open, and can be saved again.</summary>
    public string? TakeOut() => Forget(() => File.Delete(LevelDataJsonUtility.GetPersistentLevelJsonPath(Level.LevelName)));

    /// <summary>The same for all levels.</summary>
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

    /// <summary>Into the place of the open level, which then shows what is stored.</summary>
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
