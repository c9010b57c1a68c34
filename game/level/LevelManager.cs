namespace Marrowick;

/// <summary>Knows where the player stands and puts a level on the board.</summary>
public sealed partial class LevelManager : Singleton<LevelManager>
{
    /// <summary>Levels won, so the index of the next one.</summary>
    public int IndexLevel { get; set; }

    /// <summary>Index of the level on the board. Past the end of the list it differs from the progress.</summary>
    public int RealIndexLevel { get; set; }

    /// <summary>Number of the level in play, for reports.</summary>
    public string NumberText => $"{IndexLevel + 1}";

    public LevelDataBase? CurrenLevel { get; set; }

    /// <summary>Levels come from the editor's files where there are some.</summary>
    public bool BuildSave { get; set; }

    public AllLevelDataBase ListLevelBase { get; } = new();

    /// <summary>Clears the board and lays this level out, dealt anew. A replayed tutorial leaves the progress alone.</summary>
    public void ExportDataLevel(int index, bool isTutorial)
    {
        if (!isTutorial) RealIndexLevel = index;
        var level = CurrenLevel = ListLevelBase.AllLevelData[index];
        DeleteAllCurrentData();
        var play = GamePlayManager.Ins;
        play.maxStep = play.currentStep = level.NumberStep;
        play.NumberTopic = level.NumberTopic;
        TableManager.Ins.LayOut(level, level.ListDock.ConvertAll(dock => dock.ListDataInDock), level.ListCardInPack);
    }

    /// <summary>Takes everything off the board.</summary>
    public void DeleteAllCurrentData() => GamePlayManager.Ins.ClearBoard();
}
