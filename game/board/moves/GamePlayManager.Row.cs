namespace Marrowick;

/// <summary>The draw pile and the ready row, as the player's hand meets them.</summary>
public sealed partial class GamePlayManager
{
    /// <summary>Seconds between two draws.</summary>
    const float c_DrawPause = .25f;

    double m_LastDraw = -1;
    Tween? m_OpensBoosters;

    /// <summary>A press on the pile draws its next card.</summary>
    bool CheckClickPack()
    {
        var now = World.Current.Clock.RealTime;
        if (now - m_LastDraw < c_DrawPause || !PackCardControl.Ins.Collider.Pressed || !DrawCard()) return false;
        m_LastDraw = now;
        return true;
    }

    /// <summary>Draws the pile's next card into the ready row, for one move.</summary>
    public bool DrawCard()
    {
        var pack = PackCardControl.Ins;
        if (!TakesInput || !CanClickPackCard || pack.ListData.Count == 0) return false;
        BeginAnimCount(.25f);
        AudioControler.Ins.PlayAudio("SpawnCard");
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
        CommadBoosterUndo.Ins.RecordDraw();
        pack.SpawnBaseCard();
        UseStep();
        After(.5f, CheckForEnd);
        return true;
    }

    /// <summary>Boosters wait a moment after a draw. In the lesson of the undo booster, the draw is what it waits for.</summary>
    void AnswerDraw()
    {
        if (IntrolUndo)
        {
            IntrolUndo = false;
            return;
        }
        BoosterControler.Ins.BlockAllBooster = true;
        m_OpensBoosters?.Kill();
        m_OpensBoosters = After(.5f, () => BoosterControler.Ins.BlockAllBooster = TriggerWin);
    }
}
