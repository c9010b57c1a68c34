using System.Collections;

namespace Marrowick;

/// <summary>
/// Undoes the move that <see cref="CommadBoosterUndo"/> recorded. The board's state changes at once, then the cards follow.
/// </summary>
public sealed partial class CommadGoBack : Singleton<CommadGoBack>
{
    const float c_Breath = .25f;
    const float c_FlipSpeed = 2;

    readonly SoundSource m_UndoAudio = new() { Clip = AudioControler.Undo };

    /// <summary>True from the tap on undo until the cards leave for where they were. From then on, they can be taken.</summary>
    public bool IsRunning { get; private set; }

    public static bool HasCommandToUndo() => CommadBoosterUndo.Ins.Last != null;

    bool CanGoBack() => HasCommandToUndo() && !GamePlayManager.Ins.BlockUndo;

    /// <summary>Undoes the last move. Returns false if that isn't possible now.</summary>
    public bool GoBack()
    {
        if (!CanGoBack())
        {
            Log.Info("[Undo] Chưa Undo được: không còn nước đi hoặc đang có anim chạy");
            return false;
        }
        var command = CommadBoosterUndo.Ins.Last!;
        CommadBoosterUndo.Ins.ClearHistory();
        if (!Fits(command)) return false;
        IsRunning = true;
        World.Current.Pointer.Renew(); // the second click of a double click does nothing
        Run(Replay(command));
        return true;
    }

    /// <summary>Undoes a move. Everything is booked before the first pause, because the board is saved at the end of this frame.</summary>
    IEnumerator Replay(DataActionDo command)
    {
        using var shield = GameManager.Ins.Block(this);
        try
        {
            var flips = new List<CardControler>();
            Action moveBack = () => { };
            foreach (var action in command.ListActionDo.Where(IsMove)) moveBack += TakeBack(action);
            foreach (var action in command.ListActionDo.Where(action => !IsMove(action))) Restore(action, flips);
            foreach (var card in flips) card.Mark?.SetActive(false); // a lock or key belongs to the card's back, and appears with it
            var screen = GamePlayManager.Bar;
            screen.GlowUndo(true);
            m_UndoAudio.Volume = 1;
            AudioControler.Ins.Play(m_UndoAudio);
            yield return c_Breath;
            if (flips.Count > 0)
            {
                foreach (var card in flips) card.Effect.ChangeFace(c_FlipSpeed);
                yield return DataGameManager.Ins.ScaleTimeChangeFace / c_FlipSpeed;
            }
            moveBack();
            screen.ChangeStep(GamePlayManager.Ins.Counts.currentStep);
        }
        finally
        {
            End();
        }
    }

    void End()
    {
        IsRunning = false;
        GamePlayManager.Bar.GlowUndo(false);
        m_UndoAudio.FadeOut(.5f).Delay(.9f);
    }
}
