namespace Marrowick;

/// <summary>A joker lands on any column, maybe on the very card that was wanted: the player learns to move it on.</summary>
public sealed class JokerLesson : Lesson
{
    DockControler? m_Landed;

    public void Start()
    {
        m_Landed = null;
        Begin(null);
    }

    protected override (MoveSuggestion, string)? Next()
    {
        var docks = TableManager.Ins.ListDockUnlock;
        if (Moves > 0 || docks.Find(dock => dock.TopCard?.StateCard == StateCard.Joker) is not { } dock || (m_Landed ??= dock) != dock) return null;
        return docks.Find(other => other.TopCard is { StateCard: StateCard.Nomarl, Hidden: false }) is { } other
            ? (new MoveSuggestion(MoveSuggestion.Kind.Stack, [dock.TopCard!], [other.TopCard!]), "Lesson_Joker") : null;
    }
}
