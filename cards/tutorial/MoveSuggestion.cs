using System.Collections;

namespace Marrowick;

/// <summary>
/// Shows a move to a player who has done nothing for long, once in a level: a magnifying glass moves over the board, both places stand out,
/// and a hand shows the way. Any tap ends it, and has its usual effect as well.
/// </summary>
public sealed class MoveSuggestion : Node
{
    /// <summary>Seconds without a move, and without any tap, after which a move is shown.</summary>
    const float c_Patience = 40, c_Calm = 8;

    /// <summary>Seconds that the glass takes to the next place, and that it looks at each.</summary>
    const float c_Move = .45f, c_Look = .15f;

    Routine? m_Showing;
    LevelCounts? m_Level;
    int m_Moves;
    double m_LastMove, m_LastTap;
    bool m_HasShown;

    static GamePlayManager Board => GamePlayManager.Ins;

    /// <summary>Called before the player's hand acts in the same frame, so that a tap finds everything in its place.</summary>
    protected override void OnFrame()
    {
        var now = World.Current.Clock.Time;
        var isTouched = World.Current.Pointer is { Down: true } or { Held: true };
        if (isTouched) m_LastTap = now;
        if (isTouched || Board.BlockAllClick) Stop();

        var isNewLevel = !ReferenceEquals(m_Level, Board.Counts);
        var hasMoved = m_Moves != Board.Counts.MoveUse;
        var isBusy = Board.BlockUndo || GamePlayManager.Bar.Keeper.Active;
        m_Level = Board.Counts;
        m_Moves = Board.Counts.MoveUse;
        if (isNewLevel) m_HasShown = false;
        if (isNewLevel || hasMoved || isBusy) m_LastMove = now;

        if (m_HasShown || now <= m_LastMove + c_Patience || now <= m_LastTap + c_Calm) return;
        m_LastMove = now; // if there is no move to suggest, the next search comes after the full time again
        EventBoosterSuggest();
    }

    public void EventBoosterSuggest()
    {
        if (m_Showing is { Running: true } || Board.BlockUndo || SuggestedMove.Find() is not { } move) return;
        m_HasShown = true;
        m_Showing = Run(Show(move, BoosterControler.Ins.Stage));
    }

    public void Stop() => m_Showing?.Stop();

    static IEnumerator Show(ShownMove move, BoosterStage stage)
    {
        var docks = TableManager.Ins.ListDockUnlock;
        var up = new Vector2(0, TableManager.Unit);
        Image? glass = null;
        try
        {
            stage.Dimmer.Show();
            yield return .3f;
            glass = stage.PopIn(new Picture("magnifying-glass-tilted-left"), 230, docks[0].WorldPosition + up);
            yield return .3f;
            (Vector2, float)[] tour = [(docks[^1].WorldPosition - up, 70), (PackCardControl.Ins.WorldPosition, 35), (move.Start, 0)];
            foreach (var (place, turn) in tour)
            {
                yield return c_Look;
                glass.TurnTo(turn, c_Move).Ease(Ease.InOutSine);
                yield return glass.MoveWorld(place, c_Move).Ease(Ease.InOutSine);
            }
            AudioControler.Ins.PlayAudio(AudioControler.Suggest, .5f);
            BoosterStage.PopOut(glass);
            foreach (var node in move.Places) stage.Lift(node);
            EffectControler.Ins.RunEffect("Cloud", move.Start);
            EffectControler.Ins.RunEffect("Cloud", move.End);
            yield return .5f;
            TutorialControl.Ins.Show(move);
            yield return new Wait.Until(static () => false);
        }
        finally
        {
            TutorialControl.Ins.StopHandLoop();
            stage.LowerAll();
            stage.Dimmer.Hide();
            if (glass is { Alive: true }) BoosterStage.PopOut(glass);
        }
    }
}
