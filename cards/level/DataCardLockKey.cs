namespace Marrowick;

public sealed class DataCardLockKey
{
    public TypeMode Mode;
    public TypeModeLockKey TypeModeLockKey;
    public int NumberLockKey;
    public int IndexDock;
    public int IndexCard;
}
