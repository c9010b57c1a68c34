namespace Marrowick;

/// <summary>Says on a result how hard its level was; ordinary levels have none.</summary>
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
        var type = LevelManager.Ins.CurrenType;
        SetActive(type != TypeLevel.Normal);
        var hue = LevelTheme.Of(type).Plaque;
        m_Plate.Look = new Slab(hue) { Radius = 26, Lip = 6 };
        m_Text.Look = Letters.On(hue, 36) with { Capitals = true };
        m_Text.Say(type == TypeLevel.Hard ? "Hard" : "Super_Hard");
    }
}
