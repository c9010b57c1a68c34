namespace Marrowick;

/// <summary>Knows where the player stands and puts a level on the board.</summary>
public sealed class LevelManager : Singleton<LevelManager>
{
    /// <summary>Index of the first level that comes again and again when all levels have been won.</summary>
    const int c_Evergreen = 101;

    /// <summary>How often a level was lost or begun again, by the number of the level.</summary>
    static readonly SavedFamily<int> s_Retries = new("*retry") { WaitsForPlayer = true };

    /// <summary>True if the player learned about locks in an earlier version, which saved that in a value of its own.</summary>
    static readonly Saved<bool> s_KnowsLocks = new("TutorialModeLockkey");

    AllLevelDataBase? m_ListLevelBase;

    /// <summary>Number of levels won, which is also the index of the next one.</summary>
    public int IndexLevel { get => Save.IndexLevel; set => Save.IndexLevel = value; }

    /// <summary>Index of the level on the board. Behind the end of the list it differs from the player's progress.</summary>
    public int RealIndexLevel
    {
        get => IndexLevel < ListLevelBase.AllLevelData.Count ? IndexLevel : Save.RealIndexLevel;
        set => Save.RealIndexLevel = value;
    }

    static GameSave Save => GameSave.Ins;

    /// <summary>Number of the next level, as players count them.</summary>
    public int Number => Save.Number;

    /// <summary>Number of the next level as text, for analytics.</summary>
    public string NumberText => Save.NumberText;

    public LevelDataBase? CurrenLevel { get; set; }

    /// <summary>Returns the colours of a title card. A level's topics take them in turn, so that neighbours can be told apart.</summary>
    public TopicHue HueOf(string? topic)
    {
        var place = CurrenLevel?.ListData.Where(card => card.StateCard == StateCard.Icon).ToList().FindIndex(card => card.SelectedTopic == topic) ?? -1;
        return place < 0 ? DataGameManager.Ins.GetTopicByname(topic).Hue : TopicHue.Of(place);
    }

    /// <summary>How hard the level on the board is.</summary>
    public TypeLevel CurrenType => CurrenLevel?.Type ?? TypeLevel.Normal;

    /// <summary>How hard the next level is, seen from home.</summary>
    public TypeLevel NextType => LevelAt(RealIndexLevel)?.Type ?? TypeLevel.Normal;

    /// <summary>True if levels are loaded from the level editor's files where there are some.</summary>
    public bool BuildSave { get; set; } = World.Current.Get<StartOptions>().Editor;

    /// <summary>A level that its designer tries before saving it. It is played in place of the stored one.</summary>
    public LevelDataBase? Draft { get; set; }

    /// <summary>
    /// The levels that the game comes with. A level that was made in the level editor replaces the recipe of that number.
    /// </summary>
    public AllLevelDataBase ListLevelBase
    {
        get => m_ListLevelBase ??= new AllLevelDataBase
        {
            AllLevelData = [.. LevelRecipe.Shipped.Select(static (level, index) => Edited(index)?.InPlaceOf(level) ?? level)],
        };
        set => m_ListLevelBase = value;
    }

    /// <summary>Returns a level that was made in the editor, or null. The editor reads it each time, as the file may be deleted.</summary>
    static LevelDataBase? Edited(int index) => World.Current.Get<StartOptions>().EditsGame ? null
        : LevelDataJsonUtility.TryLoadShippedLevel(LevelDataJsonUtility.GetLevelJsonNameByIndex(index));

    /// <summary>False if the file of the levels, or that of the topics, can't be read.</summary>
    public bool HasLevels => ListLevelBase.AllLevelData.Exists(level => level.NumberStep > 0);

    /// <summary>Returns a level as the level editor stored it, else as the game comes with it. Null behind the end of the list.</summary>
    public LevelDataBase? StoredLevel(int index)
    {
        var own = ListLevelBase.AllLevelData.ElementAtOrDefault(index);
        if (!BuildSave) return own;
        return LevelDataJsonUtility.TryLoadLevelByName(LevelDataJsonUtility.GetLevelJsonNameByIndex(index))?.InPlaceOf(own) ?? own;
    }

    /// <summary>Returns a level as it is played now: its designer's draft, or the stored one. Null behind the end of the list.</summary>
    public LevelDataBase? LevelAt(int index) =>
        Draft?.LevelName == LevelDataJsonUtility.GetLevelJsonNameByIndex(index) ? Draft.InPlaceOf(StoredLevel(index)) : StoredLevel(index);

    /// <summary>Returns the index of the level that is played for this progress. Behind the end, earlier levels come again.</summary>
    public static int RealIndex(int index, int count)
    {
        if (index < count) return index;
        return count > c_Evergreen ? (index - c_Evergreen) % (count - c_Evergreen) + c_Evergreen : index % count;
    }

    public static int Retries(int number) => s_Retries[number].Value;

    /// <summary>Forgets the lost tries of a level, because it was won or changed in the editor.</summary>
    public static void ForgetRetries(int number) => s_Retries[number].Forget();

    /// <summary>Counts a lost try, which makes the next deal of this level kinder.</summary>
    public static void CountRetry() => s_Retries[Ins.Number].Value++;

    /// <summary>Deals this level and lays it out on the cleared board. A replayed tutorial leaves the progress alone.</summary>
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

    /// <summary>Levels whose moves or cards were changed from afar.</summary>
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

    /// <summary>Returns a deal of this level for the player's progress: kinder after each lost try, and arranged for a lesson.</summary>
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

    /// <summary>Lesson of the player's level, for those who play it for the first time.</summary>
    public ModeLesson Lesson => IndexLevel == GameSetting.Ins.LevelTutorialModeLockkey ? ModeLesson.KeyLock
        : IndexLevel == GameSetting.Ins.LevelTutorialModeLockice ? ModeLesson.Ice
        : Number == GameSetting.Ins.LevelTutorialModeLockOder ? ModeLesson.Order : ModeLesson.None;

    /// <summary>True if the player hasn't finished the lesson of this level yet.</summary>
    public bool IsLessonAhead =>
        Lesson != ModeLesson.None && !Lesson.IsDone().Value && !(Lesson == ModeLesson.KeyLock && s_KnowsLocks.Value);

    /// <summary>Takes everything off the board.</summary>
    public void DeleteAllCurrentData() => GamePlayManager.Ins.ClearBoard();
}
