namespace Marrowick;

/// <summary>What lies behind the board: the coloured ground and the awning.</summary>
public sealed class BoardGround : Rect
{
    const float c_Hem = 96;

    LevelTheme? m_Theme;
    Look? m_Ground, m_Awning;

    public BoardGround() => Stretch();

    /// <summary>Colours of the level that is on the board.</summary>
    public static LevelTheme Theme => LevelTheme.Of(LevelManager.Ins.CurrenLevel?.Type ?? TypeLevel.Normal);

    protected override void OnDraw(Painter painter)
    {
        if (m_Theme != Theme)
        {
            m_Theme = Theme;
            m_Ground = new Ground(m_Theme);
            m_Awning = new Awning(m_Theme);
        }
        var box = Bounds;
        painter.Draw(m_Ground!, box.Left, box.Top, box.Width, box.Height);
        painter.Draw(m_Awning!, box.Left, box.Top, box.Width, c_Hem);
    }
}
