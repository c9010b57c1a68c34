namespace Marrowick;

/// <summary>
/// The lesson of a level that brings something new. Its level is dealt for it: each step names the docks of its move.
/// </summary>
public sealed class TutorialMode : Lesson
{
    /// <summary>Who makes so many moves of their own gets along without it.</summary>
    const int c_OwnMoves = 3;

    readonly record struct Step(string Text, Func<MoveSuggestion?> Move);

    static readonly Step[] s_Order =
    [
        new("Lesson_Order1", Draw),
        new("Lesson_Order2", () => ToTopic(ReadyCard, 1)),
        new("Lesson_Order3", () => ToDock(TopOf(2), 0)),
        new("Lesson_Order4", () => ToTopic(TopOf(0), 1)),
    ];

    static readonly Step[] s_Ice =
    [
        new("Lesson_Ice1", () => ToDock(TopOf(3), 1)),
        new("Lesson_Ice2", Draw),
        new("Lesson_Ice3", () => ToDock(ReadyCard, 1)),
        new("Lesson_Ice4", () => ToTopic(TopOf(1), 2)),
    ];

    static readonly Step[] s_KeyLock =
    [
        new("Lesson_Key1", () => ToDock(TopOf(3), 1)),
        new("Lesson_Key2", () => ToTopic(TopOf(1), 1)),
    ];

    Step[] m_Steps = [];
    int m_Step;
    Node? m_Shown;

    static List<CardControler> ReadyCard => DockPackManager.Ins.DockRealyClick?.CardReady is { } card ? [card] : [];

    public void Start(ModeLesson lesson, Action then)
    {
        m_Steps = lesson switch { ModeLesson.Order => s_Order, ModeLesson.Ice => s_Ice, _ => s_KeyLock };
        m_Step = 0;
        m_Shown = null;
        Begin(then);
    }

    /// <summary>A step is done when the card that it showed can't make its move any more.</summary>
    protected override (MoveSuggestion, string)? Next()
    {
        if (Moves >= m_Steps.Length + c_OwnMoves) return null;
        for (; m_Step < m_Steps.Length; m_Step++, m_Shown = null)
        {
            if (m_Steps[m_Step].Move() is not { } move || m_Shown != null && m_Shown != move.Source[^1]) continue;
            m_Shown = move.Source[^1];
            return (move, m_Steps[m_Step].Text);
        }
        return null;
    }

    /// <summary>A designer may have given the level fewer docks than the lesson names.</summary>
    static List<CardControler> TopOf(int index) =>
        TableManager.Ins.ListDockUnlock.ElementAtOrDefault(index) is { } dock ? DropRule.CollectPickRun(dock) : [];

    static MoveSuggestion? Draw() => ReadyCard.Count == 0 ? MoveSuggestion.FindDraw() : null;

    static MoveSuggestion? ToDock(List<CardControler> cards, int index) =>
        cards.Count > 0 && TableManager.Ins.ListDockUnlock.ElementAtOrDefault(index) is { } dock && DropRule.FitsDock(cards, dock)
            ? new MoveSuggestion(MoveSuggestion.Kind.Stack, cards, [dock.TopCard ?? (Node)dock]) : null;

    static MoveSuggestion? ToTopic(List<CardControler> cards, int index) =>
        cards.Count > 0 && TableManager.Ins.ListDockTopicUnlock.ElementAtOrDefault(index) is { } dock && DropRule.FitsTopicDock(cards, dock)
            ? new MoveSuggestion(MoveSuggestion.Kind.FillTopic, cards, [dock]) : null;
}
