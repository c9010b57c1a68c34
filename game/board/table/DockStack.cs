namespace Marrowick;

/// <summary>On a dock whose cards all lie open in one pile: how many they are.</summary>
public sealed class DockStack : Node
{
    readonly CountBadge m_Count;

    public DockStack()
    {
        Zoom = 1 / TableManager.Unit;
        m_Count = Add(new CountBadge("", 60, Hue.Plum));
        SetActive(false);
    }

    /// <param name="top">Where the top card rests, in the space of the dock.</param>
    public void Show(int cards, Vector2 top)
    {
        SetActive(cards > 0);
        if (cards == 0 || !World.Current.Watched) return;
        Position = top - new Vector2(0, 113 / TableManager.Unit);
        m_Count.Count = cards;
    }
}
