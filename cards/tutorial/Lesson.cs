using System.Collections;

namespace Marrowick;

/// <summary>
/// The stall keeper explains a move, and the hand shows it until the player does something. A lesson only advises: every
/// other move is allowed, and the level goes on with or without it.
/// </summary>
public abstract class Lesson : Node
{
    /// <summary>After so many more moves it goes on as well, though a quick player's board never comes to rest.</summary>
    const int c_QuickMoves = 2;

    Routine? m_Teaching;
    int m_MovesBefore;

    protected static GamePlayManager Board => GamePlayManager.Ins;

    /// <summary>Moves since it began, also those that it didn't show.</summary>
    protected int Moves => Board.Counts.MoveUse - m_MovesBefore;

    /// <summary>The move to show now and the text that goes with it; null when there is nothing left to teach.</summary>
    protected abstract (MoveSuggestion Move, string Text)? Next();

    /// <param name="then">Runs when all is taught, and not if the player leaves or wins before.</param>
    protected void Begin(Action? then)
    {
        End();
        m_MovesBefore = Board.Counts.MoveUse;
        m_Teaching = Run(Teach(UIManager.Ins.GetUI<GameplayUI>(), TutorialControl.Ins, then));
    }

    public void End() => m_Teaching?.Stop();

    IEnumerator Teach(GameplayUI bar, TutorialControl hand, Action? then)
    {
        try
        {
            bar.MakeRoomForKeeper(true);
            while (true)
            {
                var moves = Moves;
                while (Board.BlockUndo && Moves < moves + c_QuickMoves)
                {
                    if (Board.TriggerWin) yield break;
                    yield return null;
                }
                if (Next() is not var (move, text)) break;
                bar.Keeper.Say(text);
                hand.Show(move);
                while (!Board.BlockUndo) yield return null;
                hand.StopHandLoop();
            }
            bar.Keeper.Say("Tutorial_State9");
            yield return 2.5f;
        }
        finally
        {
            hand.StopHandLoop();
            bar.MakeRoomForKeeper(false);
        }
        then?.Invoke();
    }
}
