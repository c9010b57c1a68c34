namespace Marrowick;

/// <summary>Badge on an open pile that shows its number of cards.</summary>
public sealed class DockStack : Node
{
    /// <summary>Offset of the badge from the middle of the top card, right of the count that a title card shows there.</summary>
    static readonly Vector2 s_Corner = new(80, -113);

    readonly CountBadge m_Count;

    public DockStack()
    {
        Zoom = 1 / TableManager.Unit;
        m_Count = Add(new CountBadge("", 60, Hue.Plum));
        SetActive(false);
    }

    /// <param name="top">Place of the top card, in the space of the dock.</param>
    public void Show(int cards, Vector2 top)
    {
        if (cards > 0 || ActiveSelf) this.Fade(cards > 0, .2f);
        if (cards == 0 || !World.Current.Watched) return;
        Position = top + s_Corner / TableManager.Unit;
        m_Count.Count = cards;
    }
}
