namespace Marrowick;

/// <summary>One dock of a level, bottom card first.</summary>
public sealed class ArrayCard
{
    /// <summary>True for a topic dock that starts under ice. NumberLockGlass is its number of layers.</summary>
    public bool LockGlass;
    public int NumberLockGlass;

    /// <summary>True for an open pile: all cards lie face up, and only the top one can be taken.</summary>
    public bool StackCard;

    public List<DataImportLevel> ListDataInDock = [];
}
