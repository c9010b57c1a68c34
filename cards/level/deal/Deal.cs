namespace Marrowick;

/// <summary>
/// Lays the cards of a level out anew: which lie in the docks and which in the pile. Works on records alone, without a board. Cards only
/// change places, so that none is lost or doubled.
/// </summary>
public sealed partial class Deal
{
    readonly LevelDataBase m_Level;
    readonly StepFormMode? m_Form;

    /// <summary>Starts with copies of the level's cards, so that the level itself stays as it is.</summary>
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

    /// <summary>How often the player has lost this level. Each time the deal gets kinder.</summary>
    public int Retries { get; init; }

    /// <summary>Number of cards in the first dock, in place of the level's own number; 0 to keep that.</summary>
    public int CardInDock { get; init; }

    /// <summary>What this level teaches.</summary>
    public ModeLesson Lesson { get; init; }

    /// <summary>True if the lesson is still to come, so that its cards must lie where it points.</summary>
    public bool LessonAhead { get; init; }

    /// <summary>Random numbers of the game. <see cref="ListExtensions.Shuffle"/>, as in <c>groups.Shuffle()</c>, has its own.</summary>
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

    /// <summary>Groups cards by their topics, in the order in which these come up.</summary>
    static List<List<DataImportLevel>> TopicGroups(List<DataImportLevel> cards) =>
        [.. cards.GroupBy(card => card.SelectedTopic).Select(group => group.ToList())];
}
