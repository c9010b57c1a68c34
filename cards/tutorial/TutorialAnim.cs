namespace Marrowick;

/// <summary>The lesson of the first level: it goes along for the first moves, whichever they are.</summary>
public sealed class TutorialAnim : Lesson
{
    const int c_Moves = 16;

    readonly HashSet<string> m_Said = [];
    string m_Text = "";
    int m_MovesBeforeText;

    public void StartAnimTutorial()
    {
        m_Text = "";
        m_Said.Clear();
        Begin(null);
    }

    protected override (MoveSuggestion, string)? Next()
    {
        if (Moves >= c_Moves || MoveSuggestion.Find() is not { } move) return null;
        if (m_Text != "" && Moves == m_MovesBeforeText) return (move, m_Text); // the cards went back: nothing to praise
        (m_Text, m_MovesBeforeText) = (TextOf(move), Moves);
        m_Said.Add(m_Text);
        return (move, m_Text);
    }

    string TextOf(MoveSuggestion move) => move.What switch
    {
        MoveSuggestion.Kind.OpenTopic => m_Said.Count == 0 ? "Tutorial_State1" : "Tutorial_State2",
        MoveSuggestion.Kind.FillTopic when IsBegun(move.Target[^1]) => New("Tutorial_State4") ?? "Tutorial_State6",
        MoveSuggestion.Kind.FillTopic => (HasFilled ? New("Tutorial_State5") : null) ?? "Tutorial_State3",
        MoveSuggestion.Kind.Stack => "Tutorial_State7",
        _ => "Tutorial_State8",
    };

    /// <summary>The player has laid a card onto a title card, told or not.</summary>
    static bool HasFilled => Board.Counts.NumberTopic < LevelManager.Ins.CurrenLevel!.NumberTopic
        || TableManager.Ins.ListDockTopicUnlock.Exists(IsBegun);

    static bool IsBegun(Node topic) => topic is DockTopicControler { CurrenNamberTopic: > 0 };

    /// <summary>What needs to be said only once.</summary>
    string? New(string text) => m_Said.Contains(text) ? null : text;
}
