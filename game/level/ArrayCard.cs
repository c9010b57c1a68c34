namespace Marrowick;

/// <summary>One dock of a level, bottom card first.</summary>
public sealed class ArrayCard
{
    public bool LockGlass;
    public int NumberLockGlass;
    public bool StackCard;
    public List<DataImportLevel> ListDataInDock = [];
}
