using System.Collections;

namespace Marrowick;

/// <summary>The lesson of the first level: the stall keeper explains, and the hand shows a move until the player makes one.</summary>
public sealed class TutorialAnim : Singleton<TutorialAnim>
{
    const int c_Moves = 10;

    Routine? m_Lesson;
    int m_Shown;
    int m_Topics;

    /// <summary>Only certain moves are allowed right now.</summary>
    public bool ToturialPlaying { get; set; }

    static GamePlayManager Board => GamePlayManager.Ins;
    static Keeper Keeper => UIManager.Ins.GetUI<GameplayUI>().Keeper;

    static bool IsWaitingForMove => Board is { CurrenStateGamePlay: StateGamePlay.Play, BlockAllClick: false, TriggerWin: false }
        && Board.CardSelect.Count == 0 && !Board.AnyCardTweening() && !UIManager.Ins.IsBlockRay;

    public void StartAnimTutorial()
    {
        m_Lesson?.Stop();
        m_Lesson = Run(Teach());
    }

    /// <summary>The player knows it all.</summary>
    public void SkipTutorial()
    {
        m_Lesson?.Stop();
        TutorialControl.Ins.StopHandLoop();
        Keeper.SetActive(false);
        m_Shown = m_Topics = 0;
    }

    IEnumerator Teach()
    {
        while (m_Shown < c_Moves)
        {
            while (!IsWaitingForMove) yield return null;
            if (MoveSuggestion.FindFirst() is not { } move) break;
            Show(move);
            var moves = Board.MoveUse;
            while (Board.MoveUse == moves && Board.CardSelect.Count == 0) yield return null;
            TutorialControl.Ins.StopHandLoop();
            while (Board.CardSelect.Count > 0) yield return null;
            if (Board.MoveUse > moves) m_Shown++;
        }
        Keeper.Say("Tutorial_State9");
        yield return 3f;
        SkipTutorial();
    }

    void Show(MoveSuggestion move)
    {
        Keeper.Say(TextOf(move.What));
        if (move.What == MoveSuggestion.Kind.Draw) TutorialControl.Ins.HandClickLoop(move.From, -1, 1.2f);
        else TutorialControl.Ins.HandDragLoop(move.From, move.To);
    }

    string TextOf(MoveSuggestion.Kind kind) => kind switch
    {
        MoveSuggestion.Kind.OpenTopic => m_Topics++ == 0 ? "Tutorial_State1" : "Tutorial_State2",
        MoveSuggestion.Kind.FillTopic => m_Shown < 3 ? "Tutorial_State3" : m_Shown % 2 == 0 ? "Tutorial_State4" : "Tutorial_State6",
        MoveSuggestion.Kind.Stack => "Tutorial_State7",
        _ => "Tutorial_State8",
    };
}
