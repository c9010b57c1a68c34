using Microsoft.Data.Sqlite;

namespace Marrowick.Platform;

/// <summary>
/// Named values that all devices of one player share: texts, numbers of 32 and 64 bits, floats and booleans. All events and callbacks come
/// on the game's own thread.
/// </summary>
public interface ICloudStore
{
    /// <summary>Called with the account's state and user id, at once by <see cref="Connect"/> and whenever they change.</summary>
    event Action<CloudAccount, string>? UserChanged;

    /// <summary>
    /// Called with the changed keys: other devices wrote them, or this one sees the cloud for the first time since its start.
    /// </summary>
    event Action<CloudChange, string[]>? DataChanged;

    /// <summary>Called when a synchronisation has ended, with true if it succeeded.</summary>
    event Action<bool>? Synchronized;

    /// <summary>Id of the player whose values these are, or null without an account.</summary>
    string? User { get; }

    /// <summary>Values that this device wrote last, whatever became of them in the cloud.</summary>
    IReadOnlyDictionary<string, object> DeviceCopy { get; }

    void Connect();

    /// <summary>
    /// Returns all values as the cloud last held them, without those that weren't sent yet, or null if the cloud couldn't be read so far.
    /// </summary>
    IReadOnlyDictionary<string, object>? Snapshot();

    void Set(string key, object value);

    void Remove(string key);

    void Synchronize(Action<bool>? done = null);
}

/// <summary>State of a player's account. The numbers are those of the service.</summary>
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
    InitialSyncChange,
    QuotaViolation,
    AccountChange,
}

/// <summary>
/// Looks into the shared file every second. If another device wrote meanwhile, its values stay and those written here are dropped. The game
/// hears of it and decides whose progress counts.
/// </summary>
public sealed class LocalCloudStore(Services services, CloudFile file, Preferences device, string? user) : ICloudStore
{
    const float c_LookInterval = 1;
    const string c_Owner = "cloud user";
    const string c_CopyPrefix = "cloud ", c_LeftPrefix = "left by ";

    readonly Dictionary<string, object> m_Copy = [];
    readonly Dictionary<string, object?> m_Unsent = [];
    Dictionary<string, object>? m_Cloud;
    long m_Seen;
    bool m_IsConnected, m_IsSaving, m_IsLost;

    public event Action<CloudAccount, string>? UserChanged;
    public event Action<CloudChange, string[]>? DataChanged;
    public event Action<bool>? Synchronized;

    public string? User { get; private set; } = user;

    public IReadOnlyDictionary<string, object> DeviceCopy => m_Copy;

    public void Connect()
    {
        if (!m_IsConnected)
        {
            m_IsConnected = true;
            LoadCopy();
            World.Current.Paused += SendRest;
            LookSoon();
        }
        TellUser();
    }

    /// <summary>Signs in another player on this device, or nobody if null.</summary>
    public void SignIn(string? newUser)
    {
        SendRest();
        User = newUser;
        m_Cloud = null;
        m_Seen = 0;
        m_Unsent.Clear();
        LoadCopy();
        TellUser();
    }

    void TellUser() => UserChanged?.Invoke(User == null ? CloudAccount.NoAccount : CloudAccount.Available, User ?? "");

    /// <summary>
    /// Loads the player's copy from the device. That of the player before is put aside, as it may hold what the cloud never saw.
    /// </summary>
    void LoadCopy()
    {
        m_Copy.Clear();
        if (User == null) return;
        if (device.GetString(c_Owner) is var last && last != User)
        {
            using var saves = device.Batch();
            device.Set(c_Owner, User);
            Move(c_CopyPrefix, $"{c_LeftPrefix}{last} ");
            Move($"{c_LeftPrefix}{User} ", c_CopyPrefix);
        }
        foreach (var key in device.Keys)
            if (key.StartsWith(c_CopyPrefix, StringComparison.Ordinal) && key != c_Owner && CloudFile.Unpack(device.GetString(key)) is { } value)
                m_Copy[key[c_CopyPrefix.Length..]] = value;
    }

    void Move(string from, string to)
    {
        foreach (var key in device.Keys.Where(key => key.StartsWith(from, StringComparison.Ordinal) && key != c_Owner).ToArray())
            device.Move(key, to + key[from.Length..]);
    }

    public IReadOnlyDictionary<string, object>? Snapshot() => m_Cloud;

    public void Set(string key, object value)
    {
        if (User == null) return;
        SaveInThisFrame();
        m_Copy[key] = value;
        device.Set(c_CopyPrefix + key, CloudFile.Pack(value));
        if (m_Cloud != null && m_Cloud.TryGetValue(key, out var old) && old.Equals(value)) m_Unsent.Remove(key);
        else m_Unsent[key] = value;
    }

    public void Remove(string key)
    {
        if (User == null) return;
        SaveInThisFrame();
        m_Copy.Remove(key);
        device.Delete(c_CopyPrefix + key);
        m_Unsent[key] = null;
    }

    /// <summary>Saves everything that is written until the next frame in one transaction.</summary>
    void SaveInThisFrame()
    {
        if (m_IsSaving) return;
        m_IsSaving = true;
        var saves = device.Batch();
        World.Current.Post(() =>
        {
            m_IsSaving = false;
            saves.Dispose();
        });
    }

    public void Synchronize(Action<bool>? done = null) => services.Answer(isOnline =>
    {
        var isDone = isOnline && Exchange();
        Synchronized?.Invoke(isDone);
        done?.Invoke(isDone);
    });

    void LookSoon() => Tween.Call(c_LookInterval, Look, real: true);

    /// <summary>Exchanges values with the cloud if there are new ones, or if the game began without a network.</summary>
    void Look()
    {
        LookSoon();
        if (User == null || services.Has(Trouble.Offline | Trouble.Silent)) return;
        if (m_Cloud == null || m_Unsent.Count > 0 || Ask(() => file.LastChange(User), m_Seen) != m_Seen) Exchange();
    }

    /// <summary>Returns the answer of the shared file, or the fallback if the file can't be used. That is logged once.</summary>
    T Ask<T>(Func<T> ask, T fallback)
    {
        try
        {
            var answer = ask();
            m_IsLost = false;
            return answer;
        }
        catch (SqliteException fault)
        {
            if (!m_IsLost) Log.Warn($"the cloud can't be reached: {fault.Message}");
            m_IsLost = true;
            return fallback;
        }
    }

    /// <summary>
    /// Sends what the cloud lacks at once, because the game ends or sleeps. If another device
    /// wrote meanwhile, that is left to the next look.
    /// </summary>
    internal void SendRest()
    {
        if (User == null || m_Cloud == null || m_Unsent.Count == 0 || services.Has(Trouble.Offline | Trouble.Silent)) return;
        var seen = m_Seen;
        if (Ask(() => file.Exchange(User, ref seen, m_Unsent), null) is not { Count: 0 }) return;
        m_Seen = seen;
        TakeIn(m_Unsent);
    }

    void TakeIn(Dictionary<string, object?> changes)
    {
        m_Cloud ??= [];
        foreach (var (key, value) in changes)
        {
            if (value == null) m_Cloud.Remove(key);
            else m_Cloud[key] = value;
        }
        m_Unsent.Clear();
    }

    /// <summary>
    /// Exchanges values with the cloud. Returns true if it answered. The first time since the start, all its values count as new.
    /// </summary>
    bool Exchange()
    {
        if (User == null) return false;
        if (Ask(() => file.Exchange(User, ref m_Seen, m_Cloud == null ? [] : m_Unsent), null) is not { } news) return false;
        var isFirst = m_Cloud == null;
        TakeIn(isFirst || news.Count > 0 ? news : m_Unsent);
        if (isFirst) TellUser();
        if (isFirst || news.Count > 0) DataChanged?.Invoke(isFirst ? CloudChange.InitialSyncChange : CloudChange.ServerChange, [.. news.Keys]);
        return true;
    }
}
