using System.Collections;

namespace Marrowick;

/// <summary>
/// Leads by the hand: the keeper explains a move, the hand shows it, and the board takes only that one, until it is made. If the board
/// doesn't fit the lesson, every move is allowed.
/// </summary>
public sealed class Lesson : Node
{
    LessonStep[] m_Steps = [];
    Routine? m_Teaching;

    static GamePlayManager Board => GamePlayManager.Ins;

    /// <summary>The step that is taught now. It follows from the number of moves made, so a level that was left goes on there.</summary>
    LessonStep? Step => m_Steps.ElementAtOrDefault(Board.Counts.MoveUse);

    /// <summary>The only move that the board takes now, or null if it takes any.</summary>
    public ShownMove? Only => m_Teaching is { Running: true } ? Step?.Move : null;

    /// <summary>True if the player can see all cards at rest and holds none. The box of a full topic may still be closing.</summary>
    static bool CanLook => Board is { BlockAllClick: false, Hand.CardSelect.Count: 0 } && !Openning.Ins.IsDealing && !Board.AnyCardTweening();

    /// <summary>Begins a lesson. Called when the deal begins, so that nobody can play ahead of it.</summary>
    /// <param name="then">Called when all is taught, but not if the player leaves before.</param>
    public void Begin(LessonStep[] steps, Action then)
    {
        End();
        m_Steps = steps;
        m_Teaching = Run(Teach(GamePlayManager.Bar, TutorialControl.Ins, then));
    }

    public void End() => m_Teaching?.Stop();

    IEnumerator Teach(GameplayUI bar, TutorialControl hand, Action then)
    {
        try
        {
            bar.MakeRoomForKeeper(true);
            while (Step is { } step)
            {
                yield return new Wait.Until(() => Step != step || CanLook);
                if (Step != step) continue; // whoever knows the way needn't wait for the hand
                if (step.Move is not { IsPossible: true } move)
                {
                    Log.Warn($"[Tutorial] {step.Text} invalid board state (Step={Board.Counts.MoveUse}, "
                        + $"{string.Join(", ", TableManager.Ins.ListDock.Take(3).Select(static (dock, i) => $"dock{i}={dock.ListCard.Count}"))}) → SkipTutorial");
                    break;
                }
                bar.Keeper.Say(step.Text);
                hand.Show(move);
                yield return new Wait.Until(() => !CanLook);
                hand.StopHandLoop();
            }
            var isTaught = Step == null;
            m_Steps = [];
            if (isTaught)
            {
                bar.Keeper.Say("Tutorial_State9");
                yield return 2.5f;
            }
        }
        finally
        {
            hand.StopHandLoop();
            bar.MakeRoomForKeeper(false);
        }
        then();
    }

    /// <summary>Draws attention to the keeper when the player taps elsewhere.</summary>
    protected override void OnLate()
    {
        if (World.Current.Pointer.Down && Only != null && TutorialControl.Ins.PointsAt != null && CanLook)
            GamePlayManager.Bar.Keeper.Wave();
    }
}
