namespace Marrowick;

public sealed record DataCardLockKey
{
    public TypeMode Mode;
    public TypeModeLockKey TypeModeLockKey;
    public int NumberLockKey;
    public int IndexDock;
    public int IndexCard;

    /// <summary>Returns how many cards the dock must have. A key works when it is uncovered, so another card must lie on it.</summary>
    public int LeastCards() => IndexCard + (Mode == TypeMode.Key ? 2 : 1);
}
