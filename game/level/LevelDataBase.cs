/*
 * Describes one level: LevelManager.ExportDataLevel copies its step and topic counts into the game
 * and lays out its docks and pack.
 */
namespace Marrowick;

public sealed class LevelDataBase
{
    public TypeLevel Type;
    public bool Haveladybug;
    public int NumberStep;
    public int NumberTopic;
    public List<ArrayCard> ListDock = [];
    public List<ArrayCard> ListDockTopic = [];
    public List<DataImportLevel> ListCardInPack = [];
    public int numberDockNomarl = 4;
    public int numberDockTopic = 4;
    public string NameModKeyLock = "NOMOD";
}
