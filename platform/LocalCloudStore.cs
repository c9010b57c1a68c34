/*
 * Acts as a cloud without an account: writes are dropped, Snapshot gives null, and none of the
 * events is ever raised.
 */
namespace Marrowick.Platform;

public sealed class LocalCloudStore : ICloudStore
{
    readonly Dictionary<string, object> m_Copy = [];

#pragma warning disable CS0067
    public event Action<CloudAccount, string>? UserChanged;
    public event Action<CloudChange, string[]>? DataChanged;
    public event Action<bool>? Synchronized;
#pragma warning restore CS0067

    public string? User => null;
    public IReadOnlyDictionary<string, object> DeviceCopy => m_Copy;

    public void Connect() { }
    public IReadOnlyDictionary<string, object>? Snapshot() => null;
    public void Set(string key, object value) { }
    public void Remove(string key) { }
    /// <summary>
    /// Calls back with false before it returns, and doesn't raise Synchronized, so only the
    /// callback tells of the end.
    /// </summary>
    public void Synchronize(Action<bool>? done = null) => done?.Invoke(false);
}
