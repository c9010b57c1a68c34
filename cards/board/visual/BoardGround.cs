namespace Marrowick;

/// <summary>What lies behind the board: the coloured ground and the awning, and leaves that fall between them around Halloween.</summary>
public sealed class BoardGround : Rect
{
    const float c_Hem = 96;

    readonly Image m_Scene, m_Awning;
    readonly Particles m_Leaves;

    public BoardGround()
    {
        Stretch();
        m_Scene = Add(new Image());
        m_Scene.Stretch();
        m_Leaves = m_Scene.Add(new Rect().At(World.Width / 2, 0)).Add(new Particles(BoardEffects.Leaves));
        m_Awning = Add(new Image(null, World.Width, c_Hem)).At(0, 0);
    }

    /// <summary>Colours of the level that is on the board.</summary>
    public static LevelTheme Theme => LevelTheme.Of(LevelManager.Ins.CurrenType, VisualGamePlayManager.Ins.ThemeType);

    /// <summary>Grounds are the largest pictures of a level: all of today's are drawn ahead, while the game loads.</summary>
    public static IEnumerable<Task> Prepare() => Enum.GetValues<TypeLevel>()
        .Select(type => Bakery.Prepare(LevelTheme.Of(type, VisualGamePlayManager.ThemeOfToday).Scene, World.Width, World.Current.Root.Height));

    /// <summary>Until they are stopped, or the board is hidden.</summary>
    public void DropLeaves() => m_Leaves.Play();

    public void StopLeaves() => m_Leaves.Stop();

    protected override void OnFrame() => (m_Scene.Look, m_Awning.Look) = (Theme.Scene, Theme.Awning);
}
