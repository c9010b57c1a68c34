namespace Marrowick;

/// <summary>
/// Box below the popup of a result, for a streak that the result changes. If it changes both, only the sky streak shows, not the card
/// streak.
/// </summary>
public sealed class StreakBoxes : Rect
{
    readonly SkyStreakBox m_Sky;
    readonly CardStreakBox m_Cards;

    public StreakBoxes() : base(ResultBox.Wide, ResultBox.Tall)
    {
        Position = new Vector2(0, -753);
        m_Sky = Add(new SkyStreakBox());
        m_Cards = Add(new CardStreakBox());
    }

    public void Hide()
    {
        m_Sky.SetActive(false);
        m_Cards.SetActive(false);
    }

    /// <summary>Shows what the last win has brought for a streak. Returns false if it counted for none.</summary>
    public bool ShowWin()
    {
        Hide();
        ResultBox? box = SkyStreakManager.Ins.CountedLastWin ? m_Sky : CardStreakManager.Ins.CountedLastWin ? m_Cards : null;
        box?.ShowWin();
        return box != null;
    }

    /// <summary>Shows what a loss would cost. A loss of the climb has a show of its own.</summary>
    internal void ShowLoss(StreakLosses losses)
    {
        Hide();
        if (losses.Race) return;
        if (losses.Sky) m_Sky.ShowLoss();
        else if (losses.Card) m_Cards.ShowLoss();
    }

    /// <summary>Shows that the card streak begins anew.</summary>
    public void ShowLost()
    {
        Hide();
        if (CardStreakManager.Ins.IsEventActive()) m_Cards.ShowLoss();
    }
}
