namespace Marrowick;

/// <summary>One dock of a level, bottom card first.</summary>
public sealed class ArrayCard
{
    /// <summary>A topic dock that starts under ice, with this many layers.</summary>
    public bool LockGlass;
    public int NumberLockGlass;

    /// <summary>All cards lie open, and only the top one can be taken.</summary>
    public bool StackCard;

    public List<DataImportLevel> ListDataInDock = [];
}
