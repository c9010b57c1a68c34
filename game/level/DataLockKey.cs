namespace Marrowick;

/// <summary>A key or lock on a card of a dock.</summary>
public sealed class DataLockKey
{
    public int IndexCard;
    public TypeMode Mode;
    public TypeModeLockKey TypeModeLockKey;
    public int NumberLockKey;
}
