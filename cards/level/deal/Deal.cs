namespace Marrowick;

/// <summary>
/// Lays the cards of a level out anew: which lie in the docks and which in the pile. Knows records alone, no board.
/// Cards only change places: none is lost, doubled or left without one.
/// </summary>
public sealed partial class Deal
{
    readonly LevelDataBase m_Level;
    readonly StepFormMode? m_Form;

    /// <summary>Begins with the cards as the level has them, and leaves the level alone.</summary>
    public Deal(LevelDataBase level, StepFormMode? form)
    {
        m_Level = level;
        m_Form = form;
        Docks = [.. level.ListDock.Take(level.numberDockNomarl).Select(dock => dock.ListDataInDock.ConvertAll(card => card.Clone()))];
        Pack = level.ListCardInPack.ConvertAll(card => card.Clone());
    }

    /// <summary>The docks, bottom card first.</summary>
    public List<List<DataImportLevel>> Docks { get; }

    /// <summary>The draw pile, the next card first.</summary>
    public List<DataImportLevel> Pack { get; private set; }

    /// <summary>How often the player has lost this level: each time it gets kinder.</summary>
    public int Retries { get; init; }

    /// <summary>Cards in the first dock, where the level's own number shall not count; 0 for none.</summary>
    public int CardInDock { get; init; }

    /// <summary>This level teaches a mode.</summary>
    public ModeLesson Lesson { get; init; }

    /// <summary>The lesson is still to come: its cards must lie where it points.</summary>
    public bool LessonAhead { get; init; }

    /// <summary>The game's own chance. <see cref="ListExtensions.Shuffle"/>, as in <c>groups.Shuffle()</c>, draws from another generator.</summary>
    static Xorshift Random => World.Current.Random;

    public void Run()
    {
        if (m_Level.NewRuleShuffle) ShuffleNewRules();
        else ShuffleOldRule();
        NormalizeOderDeal(Retries switch { <= 0 => 1, <= 2 => 2, _ => 3 });
        if (Lesson == ModeLesson.None && !m_Level.NewRuleShuffle) EnforceTopicIconInPack(protectOder: true);
    }

    List<DataImportLevel> Pool() => [.. Docks.SelectMany(dock => dock), .. Pack];

    static void Swap<T>(List<T> listA, int indexA, List<T> listB, int indexB) =>
        (listA[indexA], listB[indexB]) = (listB[indexB], listA[indexA]);

    /// <summary>Cards of one topic each, in the order in which their topics come up.</summary>
    static List<List<DataImportLevel>> TopicGroups(List<DataImportLevel> cards) =>
        [.. cards.GroupBy(card => card.SelectedTopic).Select(group => group.ToList())];
}
