namespace Marrowick;

/// <summary>Knows where the player stands and puts a level on the board.</summary>
public sealed class LevelManager : Singleton<LevelManager>
{
    /// <summary>With the levels through, those behind this index come again and again.</summary>
    const int c_Evergreen = 101;

    /// <summary>How often a level, by its number, was lost or begun again.</summary>
    static readonly SavedFamily<int> s_Retries = new("*retry") { WaitsForPlayer = true };

    /// <summary>Earlier versions taught locks on their own.</summary>
    static readonly Saved<bool> s_KnowsLocks = new("TutorialModeLockkey");

    AllLevelDataBase? m_ListLevelBase;

    /// <summary>Levels won, so the index of the next one.</summary>
    public int IndexLevel { get => Save.IndexLevel; set => Save.IndexLevel = value; }

    /// <summary>Index of the level on the board. Past the end of the list it differs from the progress.</summary>
    public int RealIndexLevel
    {
        get => IndexLevel < ListLevelBase.AllLevelData.Count ? IndexLevel : Save.RealIndexLevel;
        set => Save.RealIndexLevel = value;
    }

    static GameSave Save => GameSave.Ins;

    /// <summary>Number of the next level, as players count them.</summary>
    public int Number => Save.Number;

    /// <summary>The same for reports.</summary>
    public string NumberText => Save.NumberText;

    public LevelDataBase? CurrenLevel { get; set; }

    /// <summary>Colours of a title card. The topics of a level take them in turn, so that those side by side are told apart.</summary>
    public TopicHue HueOf(string? topic)
    {
        var place = CurrenLevel?.ListData.Where(card => card.StateCard == StateCard.Icon).ToList().FindIndex(card => card.SelectedTopic == topic) ?? -1;
        return place < 0 ? DataGameManager.Ins.GetTopicByname(topic).Hue : TopicHue.Of(place);
    }

    /// <summary>How hard the level on the board is.</summary>
    public TypeLevel CurrenType => CurrenLevel?.Type ?? TypeLevel.Normal;

    /// <summary>How hard the next level is, seen from home.</summary>
    public TypeLevel NextType => LevelAt(RealIndexLevel)?.Type ?? TypeLevel.Normal;

    /// <summary>Levels come from the level editor's files where there are some.</summary>
    public bool BuildSave { get; set; } = World.Current.Get<StartOptions>().Editor;

    /// <summary>A level that its designer tries before saving it. It is played in place of the stored one.</summary>
    public LevelDataBase? Draft { get; set; }

    /// <summary>The levels that the game comes with. One that was made in the level editor takes the place of its recipe.</summary>
    public AllLevelDataBase ListLevelBase
    {
        get => m_ListLevelBase ??= new AllLevelDataBase
        {
            AllLevelData = [.. LevelRecipe.Shipped.Select(static (level, index) => Edited(index)?.InPlaceOf(level) ?? level)],
        };
        set => m_ListLevelBase = value;
    }

    /// <summary>Whoever edits it reads it anew each time: it may be gone by then.</summary>
    static LevelDataBase? Edited(int index) => World.Current.Get<StartOptions>().EditsGame ? null
        : LevelDataJsonUtility.TryLoadShippedLevel(LevelDataJsonUtility.GetLevelJsonNameByIndex(index));

    /// <summary>False when their file, or that of the topics, can't be read.</summary>
    public bool HasLevels => ListLevelBase.AllLevelData.Exists(level => level.NumberStep > 0);

    /// <summary>As the level editor has stored it, else as the game comes with it; null past the end.</summary>
    public LevelDataBase? StoredLevel(int index)
    {
        var own = ListLevelBase.AllLevelData.ElementAtOrDefault(index);
        return (BuildSave ? LevelDataJsonUtility.TryLoadLevelByName(LevelDataJsonUtility.GetLevelJsonNameByIndex(index)) : null)?.InPlaceOf(own) ?? own;
    }

    /// <summary>As it is played now.</summary>
    public LevelDataBase? LevelAt(int index) =>
        Draft?.LevelName == LevelDataJsonUtility.GetLevelJsonNameByIndex(index) ? Draft.InPlaceOf(StoredLevel(index)) : StoredLevel(index);

    /// <summary>The level that is played for this progress.</summary>
    public static int RealIndex(int index, int count)
    {
        if (index < count) return index;
        return count > c_Evergreen ? (index - c_Evergreen) % (count - c_Evergreen) + c_Evergreen : index % count;
    }

    public static int Retries(int number) => s_Retries[number].Value;

    /// <summary>It is won, or another one now.</summary>
    public static void ForgetRetries(int number) => s_Retries[number].Forget();

    /// <summary>The next deal of this level will be kinder.</summary>
    public static void CountRetry() => s_Retries[Ins.Number].Value++;

    /// <summary>Lays this level out on the cleared board, dealt anew. A replayed tutorial leaves the progress alone.</summary>
    public void ExportDataLevel(int index, bool isTutorial)
    {
        if (!isTutorial) RealIndexLevel = index;
        if (LevelAt(index) is not { } level)
        {
            Log.Error($"LevelDataBase tại index {index} không tồn tại!");
            return;
        }
        if (BuildSave) DataGameManager.Ins.DataLockKey = DataFormModeJsonUtility.Load();
        ApplyLoadedLevelData(level, index + 1);
    }

    /// <summary>Levels that were given other numbers from afar.</summary>
    static List<RemoteConfigLevel> Tuned => FirebaseManager.Ins.remoteConfigLevelList?.cards ?? [];

    void ApplyLoadedLevelData(LevelDataBase level, int number)
    {
        CurrenLevel = level;
        var tuned = Tuned.Find(card => card.LevelName == number);
        GamePlayManager.Ins.BeginCounts(level.NumberTopic, tuned is { Move: > 0 } ? tuned.Move : level.NumberStep);
        var deal = NewDeal(level);
        if (!level.DontSF) deal.Run();
        TableManager.Ins.LayOut(level, deal.Docks, deal.Pack);
    }

    /// <summary>A deal of this level as it stands for the player's progress: kinder after each lost try, arranged for a lesson to come.</summary>
    Deal NewDeal(LevelDataBase level)
    {
        var number = Number;
        return new Deal(level, DataGameManager.Ins.DataLockKey.Find(level.NameModKeyLock))
        {
            Retries = Retries(number),
            CardInDock = Tuned.Find(card => card.LevelName == number && card.CardInDock > 0)?.CardInDock ?? 0,
            Lesson = Lesson,
            LessonAhead = IsLessonAhead,
        };
    }

    /// <summary>What the player's level teaches to who plays it for the first time.</summary>
    public ModeLesson Lesson => IndexLevel == GameSetting.Ins.LevelTutorialModeLockkey ? ModeLesson.KeyLock
        : IndexLevel == GameSetting.Ins.LevelTutorialModeLockice ? ModeLesson.Ice
        : Number == GameSetting.Ins.LevelTutorialModeLockOder ? ModeLesson.Order : ModeLesson.None;

    /// <summary>The player hasn't been taught it to the end.</summary>
    public bool IsLessonAhead =>
        Lesson != ModeLesson.None && !Lesson.IsDone().Value && !(Lesson == ModeLesson.KeyLock && s_KnowsLocks.Value);

    /// <summary>Takes everything off the board.</summary>
    public void DeleteAllCurrentData() => GamePlayManager.Ins.ClearBoard();
}
