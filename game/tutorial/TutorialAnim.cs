namespace Marrowick;

/// <summary>The lesson of the first level: it goes along for the first moves, whichever they are.</summary>
public sealed class TutorialAnim : Lesson
{
    const int c_Moves = 10;

    public void StartAnimTutorial() => Begin(null);

    protected override (MoveSuggestion, string)? Next() =>
        Moves < c_Moves && MoveSuggestion.FindFirst() is { } move ? (move, TextOf(move.What)) : null;

    string TextOf(MoveSuggestion.Kind kind) => kind switch
    {
        MoveSuggestion.Kind.OpenTopic => Moves == 0 ? "Tutorial_State1" : "Tutorial_State2",
        MoveSuggestion.Kind.FillTopic => Moves < 3 ? "Tutorial_State3" : Moves % 2 == 0 ? "Tutorial_State4" : "Tutorial_State6",
        MoveSuggestion.Kind.Stack => "Tutorial_State7",
        _ => "Tutorial_State8",
    };
}
