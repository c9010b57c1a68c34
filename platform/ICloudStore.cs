namespace Marrowick.Platform;

/// <summary>
/// Named values that all devices of one player share: texts, numbers of 32 and 64 bits, floats and booleans. Everything is
/// told on the game's own thread.
/// </summary>
public interface ICloudStore
{
    /// <summary>The account's state and its user id, at once after <see cref="Connect"/> and whenever it changes.</summary>
    event Action<CloudAccount, string>? UserChanged;

    /// <summary>Other devices wrote these keys, or this one sees the cloud for the first time.</summary>
    event Action<CloudChange, string[]>? DataChanged;

    /// <summary>A synchronisation ended, well or not.</summary>
    event Action<bool>? Synchronized;

    /// <summary>Whose values these are; null without an account.</summary>
    string? User { get; }

    /// <summary>What this device wrote last, whatever became of it in the cloud.</summary>
    IReadOnlyDictionary<string, object> DeviceCopy { get; }

    void Connect();

    /// <summary>All values as this device knows them; null as long as it could not read them.</summary>
    IReadOnlyDictionary<string, object>? Snapshot();

    void Set(string key, object value);

    void Remove(string key);

    void Synchronize(Action<bool>? done = null);
}

public enum CloudAccount
{
    CouldNotDetermine,
    Available,
    Restricted,
    NoAccount,
}

public enum CloudChange
{
    ServerChange,
    InitialSync,
    QuotaViolation,
    AccountChange,
}
