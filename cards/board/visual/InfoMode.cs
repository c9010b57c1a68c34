namespace Marrowick;

/// <summary>The lock or key on a card.</summary>
public sealed class InfoMode
{
    public TypeMode Mode;
    public TypeModeLockKey TypeModeLockKey;

    /// <summary>Number of keys that a lock still needs.</summary>
    public int NumberLockKey;

    /// <summary>Number of keys that the lock needed at first.</summary>
    public int MaxNumberLockKey;
}
