namespace Marrowick;

/// <summary>How the player draws cards from the pile.</summary>
public sealed partial class Hand
{
    /// <summary>Least seconds between two draws, and between a draw and a booster.</summary>
    const float c_DrawPause = .25f, c_BoosterPause = .5f;

    /// <summary>Most presses on the pile that are remembered. With more, cards would go on coming after the player has stopped.</summary>
    const int c_MostDrawsDue = 3;

    double m_LastDraw = -1;
    int m_DrawsDue;

    public bool HasJustDrawn => World.Current.Clock.Uptime - m_LastDraw < c_BoosterPause;

    /// <summary>
    /// Handles a press on the pile, or returns false. A press that comes too early draws its card later, unless the player turns to
    /// something else. While the pile is filled up, all presses draw one card together, and the second half of a double click none.
    /// </summary>
    bool CheckClickPack()
    {
        var pack = PackCardControl.Ins;
        if (!World.Current.Pointer.Down || !pack.Collider.Contains(World.Current.Pointer.PressedAt)) return false;
        if (MayTakeFrom(pack)) pack.Pile.Squash();
        if (!pack.IsShuffling) m_DrawsDue = Math.Min(m_DrawsDue + 1, c_MostDrawsDue);
        else if (!World.Current.Pointer.IsDouble) m_DrawsDue = 1;
        return true;
    }

    void DrawWhatIsDue()
    {
        if (CardSelect.Count > 0 || World.Current.Pointer.Down && !PackCardControl.Ins.Collider.Pressed) m_DrawsDue = 0; // the player does something else
        var now = World.Current.Clock.Uptime;
        if (m_DrawsDue == 0 || now - m_LastDraw < c_DrawPause || PackCardControl.Ins.IsShuffling) return;
        if (!DrawCard())
        {
            m_DrawsDue = 0;
            PackCardControl.Ins.ShuffleDeckEvent(); // if the pile is empty
            return;
        }
        m_DrawsDue--;
        m_LastDraw = Math.Max(m_LastDraw + c_DrawPause, now - World.Current.Clock.RealDelta); // the moment when this draw was due
    }

    /// <summary>Draws the pile's next card into the ready row, for one move. Returns false if that isn't possible now.</summary>
    public bool DrawCard()
    {
        var pack = PackCardControl.Ins;
        if (Board.BlockAllClick || !Board.CanClickPackCard || pack.ListData.Count == 0 || !MayTakeFrom(pack)) return false;
        Board.BeginAnimCount(.25f);
        AudioControler.Ins.PlayAudio(AudioControler.SpawnCard);
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
        CommadBoosterUndo.Ins.RecordDraw();
        pack.SpawnBaseCard();
        Board.UseStep();
        Board.After(c_Seen, Board.CheckForEnd);
        return true;
    }
}
