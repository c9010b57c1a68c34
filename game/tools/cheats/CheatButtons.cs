namespace Marrowick;

/// <summary>Buttons for testers on every screen: a pencil that opens the cheats, and arrows to the previous and next level.</summary>
public sealed class CheatButtons : Rect
{
    readonly SlabButton m_Pencil;
    readonly Rect m_Arrows;

    public CheatButtons() : base(186, 56)
    {
        m_Arrows = Add(new Rect(121, 56)).At(0, 0);
        m_Arrows.Add(new SlabButton(Hue.Plum, Glyph.Back, 56)).At(0, 0).SetListener(() => Cheats.OnBoard(GamePlayManager.Ins.PreLevelImmediate));
        m_Arrows.Add(new SlabButton(Hue.Plum, Glyph.Next, 56)).At(65, 0).SetListener(() => Cheats.OnBoard(GamePlayManager.Ins.NextLevelImmediate));
        m_Arrows.SetActive(false);
        m_Pencil = Add(new SlabButton(Hue.Plum, Glyph.Edit, 56)).At(130, 0);
        m_Pencil.SetListener(() =>
        {
            Alpha = 1;
            UIManager.Ins.GetUI<CheatUI>().OpenInHight();
        });
    }

    public void ToggleArrows() => m_Arrows.SetActive(!m_Arrows.ActiveSelf);

    /// <summary>Hides or shows the bars of a level, for pictures of its board. The hidden pencil still answers taps.</summary>
    public void ToggleBars()
    {
        var isShown = UIManager.Ins.IsOpened<GameplayUI>();
        if (isShown) UIManager.Ins.CloseUI<GameplayUI>();
        else UIManager.Ins.OpenUI<GameplayUI>();
        Alpha = isShown ? 0 : 1;
    }
}
