namespace Marrowick;

/// <summary>Builds the game scene behind the loading scene and has its pictures drawn on the other cores meanwhile.</summary>
public sealed class GameSceneLoad
{
    readonly List<Task> m_Pictures = [];
    GameScene? m_Scene;

    /// <summary>Share of the work that is done, from 0 to 1.</summary>
    public float Progress => m_Scene == null ? 0 : (m_Pictures.Count(task => task.IsCompleted) + 1f) / (m_Pictures.Count + 1);

    public bool IsReady => m_Scene != null && m_Pictures.TrueForAll(task => task.IsCompleted);

    public void Start()
    {
        m_Scene = new GameScene();
        ReadAhead();
        UIManager.Ins.GetUI<HomeUI>();
        UIManager.Ins.GetUI<GameplayUI>();
        UIManager.Ins.GetUI<ShopUI>();
        m_Pictures.AddRange(BoardGround.Prepare());
        m_Pictures.AddRange(Bakery.Prepare(m_Scene));
    }

    /// <summary>Reads the largest content files, because home would stutter if it had to wait for them.</summary>
    static void ReadAhead() => _ = (LevelManager.Ins.ListLevelBase, CollectionDataConfig.Shipped);

    public void Enter() => m_Scene!.SetActive(true);
}
