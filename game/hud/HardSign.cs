namespace Marrowick;

/// <summary>Sign on a result that tells how hard its level was. Ordinary levels have none.</summary>
public sealed class HardSign : Rect
{
    readonly Image m_Plate;
    readonly Label m_Text;

    public HardSign() : base(300, 58)
    {
        m_Plate = Add(new Image(null, 300, 58));
        m_Text = Add(new Label(Letters.On(Hue.Coral, 36), "", 270, 44) { Position = new Vector2(0, 3) });
    }

    public void Show()
    {
        var theme = LevelTheme.Of(LevelManager.Ins.CurrenType);
        SetActive(theme.Warning != null);
        if (theme.Warning == null) return;
        m_Plate.Look = new Slab(theme.Plaque) { Radius = 26, Lip = 6 };
        m_Text.Look = Letters.On(theme.Plaque, 36) with { Capitals = true };
        m_Text.Say(theme.Warning);
    }
}
