namespace Marrowick;

/// <summary>A stone on the way of the sky streak, with its height, and the chest that stands there.</summary>
public sealed class SkyStreakStop : Rect
{
    const float c_Chest = 126;

    readonly Label m_Height;
    readonly Image m_Chest;

    /// <summary>Seal on a chest that was taken before the player fell back.</summary>
    readonly Image m_Taken;

    public SkyStreakStop()
    {
        m_Chest = Add(new Image(null, c_Chest, c_Chest) { Position = new Vector2(0, 100) });
        m_Taken = m_Chest.Add(new Image(new DoneSeal(), 70, 70) { Position = new Vector2(42, 4) });
        m_Height = Add(new Image(new Milestone(Hue.Gold), 84, 84)).Add(new Label(Letters.On(Hue.Gold, 40)));
    }

    /// <param name="chest">Index of the chest on the ladder. Null for a stone without one.</param>
    public void Show(float x, int height, int? chest = null)
    {
        Position = new Vector2(x, Position.Y);
        m_Height.Text = $"{height}";
        m_Chest.SetActive(chest != null);
        if (chest is not { } index) return;
        m_Taken.SetActive(SkyStreakManager.Ins.IsClaimed(index));
        m_Chest.Look = new ChestIcon(SkyStreakRung.MetalOf(index), Open: m_Taken.ActiveSelf);
    }

    /// <summary>Called when the balloon has arrived. The chest stirs if it can be claimed.</summary>
    public void Arrive()
    {
        if (!m_Taken.ActiveSelf) m_Chest.PunchScale(.2f, .5f, 5);
    }
}
