namespace Marrowick;

/// <summary>One move of a lesson. It names places instead of cards, because the level is dealt for it.</summary>
/// <param name="Text">Key of the text that the keeper says, or null if he only watches.</param>
/// <param name="To">Place that the cards go to, or null for a draw.</param>
public sealed record LessonStep(string? Text, Func<Node?> From, Func<Node?>? To = null)
{
    static readonly Func<Node?> s_Pile = () => PackCardControl.Ins, s_Row = () => DockPackManager.Ins;

    /// <summary>The whole first level but for its last cards.</summary>
    public static readonly LessonStep[] FirstLevel =
    [
        new("Tutorial_State1", Dock(2), Topic(2)),
        new("Tutorial_State2", Dock(1), Topic(1)),
        new("Tutorial_State3", Dock(1), Topic(1)),
        new("Tutorial_State4", Dock(2), Topic(1)),
        new("Tutorial_State5", Dock(2), Topic(2)),
        new("Tutorial_State6", Dock(1), Topic(2)),
        new("Tutorial_State7", Dock(0), Dock(1)),
        new("Tutorial_State7", Dock(0), Dock(1)),
        new("Tutorial_State7", Dock(1), Dock(0)),
        new("Tutorial_State8", s_Pile),
        new(null, s_Row, Topic(0)),
        new("Tutorial_State8", s_Pile),
        new(null, s_Row, Topic(2)),
        new(null, Dock(0), Topic(0)),
        new(null, Dock(0), Topic(0)),
        new("Tip_3", Dock(2), Dock(0)),
    ];

    static readonly LessonStep[] s_Order =
    [
        new("Lesson_Order1", s_Pile),
        new("Lesson_Order2", s_Row, Topic(1)),
        new("Lesson_Order3", Dock(2), Dock(0)),
        new("Lesson_Order4", Dock(0), Topic(1)),
    ];

    static readonly LessonStep[] s_Ice =
    [
        new("Lesson_Ice1", Dock(3), Dock(1)),
        new("Lesson_Ice2", s_Pile),
        new("Lesson_Ice3", s_Row, Dock(1)),
        new("Lesson_Ice4", Dock(1), Topic(2)),
    ];

    static readonly LessonStep[] s_KeyLock =
    [
        new("Lesson_Key1", Dock(3), Dock(1)),
        new("Lesson_Key2", Dock(1), Topic(1)),
    ];

    public static LessonStep[] Of(ModeLesson lesson) => lesson switch
    {
        ModeLesson.Order => s_Order,
        ModeLesson.Ice => s_Ice,
        ModeLesson.KeyLock => s_KeyLock,
        _ => [],
    };

    /// <summary>The move on the board as it lies now, or null if a designer gave the level fewer places.</summary>
    public ShownMove? Move => From() is { } from && (To == null || To() != null) ? new ShownMove(from, To?.Invoke()) : null;

    static Func<Node?> Dock(int index) => () => TableManager.Ins.ListDockUnlock.ElementAtOrDefault(index);

    static Func<Node?> Topic(int index) => () => TableManager.Ins.ListDockTopicUnlock.ElementAtOrDefault(index);
}
