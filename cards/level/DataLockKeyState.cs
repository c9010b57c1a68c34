namespace Marrowick;

/// <summary>A key or lock of a saved board.</summary>
public sealed class DataLockKeyState
{
    public int IndexDock;
    public int IndexCard;
    public int MaxNumberLockKey;
    public int CurrenNumberLockKey;
    public TypeModeLockKey TypeModeLockKey;
    public TypeMode Mode;
}
