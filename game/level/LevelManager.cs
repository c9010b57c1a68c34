namespace Marrowick;

public sealed class LevelManager : Singleton<LevelManager>
{
    public int IndexLevel { get; set; }
    public int RealIndexLevel { get; set; }
    public LevelDataBase? CurrenLevel { get; set; }
    public AllLevelDataBase ListLevelBase { get; } = new();

    public void ExportDataLevel(int index, bool isTutorial) { }
    public void DeleteAllCurrentData() { }
}
