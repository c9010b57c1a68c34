/*
 * Holds the levels in playing order, so index 0 is Level1.
 */
namespace Marrowick;

public sealed class AllLevelDataBase
{
    public List<LevelDataBase> AllLevelData = [];
}
