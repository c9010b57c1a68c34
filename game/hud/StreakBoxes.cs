namespace Marrowick;

/// <summary>Room below a result's popup for the streak that it touches. Only one shows: the sky before the cards.</summary>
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

    /// <summary>What the level that was just won has brought. False if it counted for neither.</summary>
    public bool ShowWin()
    {
        Hide();
        ResultBox? box = SkyStreakManager.Ins.CountedLastWin ? m_Sky : CardStreakManager.Ins.CountedLastWin ? m_Cards : null;
        box?.ShowWin();
        return box != null;
    }

    /// <summary>What a loss costs. A loss of the climb has a show of its own.</summary>
    internal void ShowLoss(StreakLosses losses)
    {
        Hide();
        if (losses.Race) return;
        if (losses.Sky) m_Sky.ShowLoss();
        else if (losses.Card) m_Cards.ShowLoss();
    }

    /// <summary>The cards begin anew.</summary>
    public void ShowLost()
    {
        Hide();
        if (CardStreakManager.Ins.IsEventActive()) m_Cards.ShowLoss();
    }
}
