using System.Collections;

namespace Marrowick;

/// <summary>
/// Leads by the hand: the keeper explains a move, the hand shows it, and the board takes only that one, until it is made. A board that
/// doesn't fit the lesson is free.
/// </summary>
public sealed class Lesson : Node
{
    LessonStep[] m_Steps = [];
    Routine? m_Teaching;

    static GamePlayManager Board => GamePlayManager.Ins;

    /// <summary>The moves made tell where it stands: a level that was left goes on there.</summary>
    LessonStep? Step => m_Steps.ElementAtOrDefault(Board.Counts.MoveUse);

    /// <summary>The only move that counts now; null when all do.</summary>
    public ShownMove? Only => m_Teaching is { Running: true } ? Step?.Move : null;

    /// <summary>The player sees what lies there, and holds nothing. A full topic may still be wrapped up.</summary>
    static bool CanLook => Board is { BlockAllClick: false, Hand.CardSelect.Count: 0 } && !Openning.Ins.IsDealing && !Board.AnyCardTweening();

    /// <summary>From the deal on, so that nobody is ahead of it.</summary>
    /// <param name="then">Runs when all is taught, and not if the player leaves before.</param>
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

    /// <summary>Whoever taps elsewhere is waved at.</summary>
    protected override void OnLate()
    {
        if (World.Current.Pointer.Down && Only != null && TutorialControl.Ins.PointsAt != null && CanLook)
            GamePlayManager.Bar.Keeper.Wave();
    }
}
