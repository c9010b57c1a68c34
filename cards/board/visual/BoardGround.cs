namespace Marrowick;

/// <summary>What lies behind the board: the coloured ground and the awning, and what falls between them when a level with ice opens.</summary>
public sealed class BoardGround : Rect
{
    const float c_Hem = 96;

    readonly Image m_Scene, m_Awning;
    readonly Rect m_Sky;
    Particles? m_Falling;

    public BoardGround()
    {
        Stretch();
        m_Scene = Add(new Image());
        m_Scene.Stretch();
        m_Sky = m_Scene.Add(new Rect().At(World.Width / 2, 0));
        m_Awning = Add(new Image(null, World.Width, c_Hem)).At(0, 0);
    }

    /// <summary>Colours of the level that is on the board.</summary>
    public static LevelTheme Theme => LevelTheme.Of(LevelManager.Ins.CurrenType, VisualGamePlayManager.Ins.ThemeType);

    /// <summary>Draws the grounds of all of today's levels while the game loads, as they are the largest pictures of a level.</summary>
    public static IEnumerable<Task> Prepare() => Enum.GetValues<TypeLevel>()
        .Select(type => Bakery.Prepare(LevelTheme.Of(type, VisualGamePlayManager.ThemeOfToday).Scene, World.Width, World.Current.Root.Height));

    /// <summary>Lets snow fall, or leaves around Halloween, until it is stopped or the board is hidden.</summary>
    public void LetFall()
    {
        var falling = VisualGamePlayManager.Ins.ThemeType == ThemeType.Halloween ? BoardEffects.Leaves : BoardEffects.Flakes;
        m_Falling = m_Sky.Add(new Particles(falling) { DestroyWhenDone = true }).Play();
    }

    public void StopFall() => m_Falling?.Stop();

    protected override void OnFrame() => (m_Scene.Look, m_Awning.Look) = (Theme.Scene, Theme.Awning);
}
