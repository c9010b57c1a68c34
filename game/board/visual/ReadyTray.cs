namespace Marrowick;

/// <summary>The hollow in which the ready row and the pile lie.</summary>
public sealed class ReadyTray : Node
{
    const float c_Width = 700, c_Height = 294;

    LevelTheme? m_Theme;
    Look? m_Look;

    public ReadyTray() => Zoom = 1 / TableManager.Unit;

    protected override void OnDraw(Painter painter)
    {
        if (m_Theme != BoardGround.Theme)
        {
            m_Theme = BoardGround.Theme;
            m_Look = new Plate(m_Theme.Plate, true);
        }
        painter.Draw(m_Look!, -c_Width / 2, -c_Height / 2, c_Width, c_Height);
    }
}
