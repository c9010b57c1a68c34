namespace Marrowick;

/// <summary>The draw pile and the ready row, as the player's hand meets them.</summary>
public sealed partial class Hand
{
    /// <summary>Seconds from one draw to the next, and to a booster.</summary>
    const float c_DrawPause = .25f, c_BoosterPause = .5f;

    /// <summary>Enough for quick hands; more would still come when the player has long stopped.</summary>
    const int c_MostDrawsDue = 3;

    double m_LastDraw = -1;
    int m_DrawsDue;

    public bool HasJustDrawn => World.Current.Clock.Uptime - m_LastDraw < c_BoosterPause;

    /// <summary>
    /// The pile gives way to a press, and its next card is drawn. An early press waits for its turn, unless the player turns to something else.
    /// While the pile is filled up, impatient ones mean one card, and the rest of a double click none.
    /// </summary>
    bool CheckClickPack()
    {
        var pack = PackCardControl.Ins;
        if (!pack.Collider.Pressed) return false;
        if (MayTakeFrom(pack)) pack.Pile.Squash();
        if (!pack.IsShuffling) m_DrawsDue = Math.Min(m_DrawsDue + 1, c_MostDrawsDue);
        else if (!World.Current.Pointer.IsDouble) m_DrawsDue = 1;
        return true;
    }

    void DrawWhatIsDue()
    {
        if (CardSelect.Count > 0 || World.Current.Pointer.Down && !PackCardControl.Ins.Collider.Pressed) m_DrawsDue = 0; // meant is what has come
        var now = World.Current.Clock.Uptime;
        if (m_DrawsDue == 0 || now - m_LastDraw < c_DrawPause || PackCardControl.Ins.IsShuffling) return;
        if (!DrawCard())
        {
            m_DrawsDue = 0;
            return;
        }
        m_DrawsDue--;
        m_LastDraw = Math.Max(m_LastDraw + c_DrawPause, now - World.Current.Clock.RealDelta); // when it was due
    }

    /// <summary>Draws the pile's next card into the ready row, for one move.</summary>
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
        Board.After(.5f, Board.CheckForEnd);
        return true;
    }
}
