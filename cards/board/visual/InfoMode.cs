namespace Marrowick;

/// <summary>The lock or key on a card.</summary>
public sealed class InfoMode
{
    public TypeMode Mode;
    public TypeModeLockKey TypeModeLockKey;

    /// <summary>Keys that a lock still needs.</summary>
    public int NumberLockKey;

    /// <summary>Keys that the lock needed at first.</summary>
    public int MaxNumberLockKey;
}
