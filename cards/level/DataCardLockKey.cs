namespace Marrowick;

public sealed record DataCardLockKey
{
    public TypeMode Mode;
    public TypeModeLockKey TypeModeLockKey;
    public int NumberLockKey;
    public int IndexDock;
    public int IndexCard;

    /// <summary>What its dock must hold: a key works when it is uncovered, so a card lies on it.</summary>
    public int LeastCards() => IndexCard + (Mode == TypeMode.Key ? 2 : 1);
}
