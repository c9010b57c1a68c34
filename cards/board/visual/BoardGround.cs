namespace Marrowick;

/// <summary>What lies behind the board: the coloured ground and the awning.</summary>
public sealed class BoardGround : Rect
{
    const float c_Hem = 96;

    LevelTheme? m_Theme;
    Look? m_Ground, m_Awning;

    public BoardGround() => Stretch();

    /// <summary>Colours of the level that is on the board.</summary>
    public static LevelTheme Theme => LevelTheme.Of(LevelManager.Ins.CurrenType);

    /// <summary>Grounds are the largest pictures of a level: all are drawn ahead, while the game loads.</summary>
    public static IEnumerable<Task> Prepare() => Enum.GetValues<TypeLevel>()
        .Select(type => Bakery.Prepare(new Ground(LevelTheme.Of(type)), World.Width, World.Current.Root.Height));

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
