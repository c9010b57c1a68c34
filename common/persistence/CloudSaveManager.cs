namespace Marrowick;

/// <summary>
/// Keeps the player's progress: every feature saves and reads through it. Reads come from the device alone; writes go to the
/// player's cloud as well. What is saved within one frame lands together or not at all.
/// </summary>
public partial class CloudSaveManager : Singleton<CloudSaveManager>
{
    static readonly Saved<string> s_KeyList = new("ListDataPlayerCloud") { StaysHere = true };
    static readonly Saved<int> s_Deeds = new("PlayerDeeds");

    /// <summary>Seconds after a tap or a key during which the player counts as present. Rewarded ads last no longer.</summary>
    const double c_Present = 60;

    /// <summary>Real time since which this device has its progress, be it its own or that of another device.</summary>
    double m_TakenAt;

    double m_CountedAt = -1;

    public DataKeyList DataPlayer { get; private set; } = new();

    static Preferences Prefs => World.Current.Prefs;

    static ICloudStore Cloud => Services.Current.Cloud;

    protected override void OnEnabled()
    {
        m_TakenAt = World.Current.Clock.RealTime;
        using var saves = Prefs.Batch();
        LoadKeyList();
        RemoveDeprecatedKeysLocal();
        ListenToCloud();
    }

    protected override void OnDisabled() => StopListeningToCloud();

    /// <summary>
    /// Saves a text, a whole number of 32 or 64 bits, a float, a boolean, a date or an enumeration value, here and in the cloud.
    /// </summary>
    public void SaveData(string key, object value)
    {
        if (value == null) throw new ArgumentNullException(nameof(value), $"Cannot save null for key '{key}'.");
        using var saves = Prefs.Batch();
        var (kind, stored) = FormOf(value);
        WritePrefs(key, stored);
        if (AccAvailable)
        {
            PushWhatWaits();
            Cloud.Set(key, stored);
        }
        AddKey(key, kind);
        CountDeed();
    }

    static (typeData Kind, object Stored) FormOf(object value) => value switch
    {
        string text => (typeData.String, text),
        int number => (typeData.Int, number),
        float number => (typeData.Float, number),
        long number => (typeData.Long, number),
        bool on => (typeData.Bool, on),
        DateTime time => (typeData.Long, time.Ticks),
        Enum => (typeData.String, value.ToString()!),
        _ => throw new ArgumentException("Unsupported cloud save type: " + value.GetType().Name),
    };

    /// <summary>Saves a value in the same form as <see cref="SaveData"/>, but on this device alone.</summary>
    public static void SaveHere(string key, object value) => WritePrefs(key, FormOf(value).Stored);

    /// <summary>
    /// Counts one deed for each frame in which something is saved while the player is present. What a game does that was left alone doesn't
    /// count: another device may have the player's progress meanwhile.
    /// </summary>
    void CountDeed()
    {
        var (now, input) = (World.Current.Clock.RealTime, World.Current.LastInput);
        if (now == m_CountedAt || input <= m_TakenAt || input < now - c_Present) return;
        m_CountedAt = now;
        s_Deeds.Value++;
    }

    static void WritePrefs(string key, object value)
    {
        switch (value)
        {
            case int number: Prefs.Set(key, number); break;
            case float number: Prefs.Set(key, number); break;
            case bool on: Prefs.Set(key, on); break;
            case long number: Prefs.Set(key, number); break;
            default: Prefs.Set(key, (string)value); break;
        }
    }

    /// <summary>Returns the saved value, or 0, false, "" or the first moment of all if there is none. Never writes.</summary>
    public T LoadData<T>(string key) => Load<T>(key);

    /// <summary>Returns the saved value like <see cref="LoadData"/>, also while there is no manager yet.</summary>
    public static T Load<T>(string key) => Load(key, typeof(T)) is T value ? value : default!;

    static object? Load(string key, Type type)
    {
        if (type == typeof(int)) return Prefs.GetInt(key);
        if (type == typeof(bool)) return Prefs.GetBool(key);
        if (type == typeof(string)) return Prefs.GetString(key);
        if (type == typeof(float)) return Prefs.GetFloat(key);
        if (type == typeof(long)) return Prefs.GetLong(key) ?? 0;
        if (type == typeof(DateTime)) return Prefs.GetLong(key) is >= 0 and <= 3155378975999999999 and var ticks ? new DateTime(ticks) : default;
        return type.IsEnum && Enum.TryParse(type, Prefs.GetString(key), ignoreCase: true, out var member) ? member : null;
    }

    public bool HasKey(string key) => Prefs.Has(key);

    /// <summary>Deletes a value here and in the cloud.</summary>
    public void RemoveKey(string key)
    {
        using var saves = Prefs.Batch();
        Prefs.Delete(key);
        DataPlayer.ListKeyPlayerKey.RemoveAll(entry => entry.key == key);
        if (AccAvailable) Cloud.Remove(key);
        JsonToSave();
    }

    /// <summary>Notes that a key belongs to the player's progress. Its place in the list never changes.</summary>
    void AddKey(string key, typeData type)
    {
        if (string.IsNullOrEmpty(key)) return;
        var entry = DataPlayer.ListKeyPlayerKey.Find(entry => entry.key == key);
        if (entry?.type == type) return;
        if (entry != null) entry.type = type;
        else DataPlayer.ListKeyPlayerKey.Add(new DataKeyList.Data { type = type, key = key });
        Prefs.WriteLast(JsonToSave);
    }

    /// <summary>Saves the list of the keys, not their values.</summary>
    void JsonToSave() => s_KeyList.Value = JsonText.Write(DataPlayer);

    void LoadKeyList()
    {
        DataPlayer = JsonText.Read<DataKeyList>(s_KeyList.Value,
            static fault => Log.Error($"[Marrowick] the list of saved keys is begun anew: {fault}")) ?? new DataKeyList();
        JsonToSave();
    }

    void RemoveDeprecatedKeysLocal()
    {
        var removed = 0;
        foreach (var key in CloudSaveKeyConst.DeprecatedKeys)
        {
            if (Prefs.Has(key)) removed++;
            Prefs.Delete(key);
            removed += DataPlayer.ListKeyPlayerKey.RemoveAll(entry => entry.key == key);
        }
        if (removed == 0) return;
        Log.Info("[Marrowick] RemoveDeprecatedKeysLocal");
        JsonToSave();
    }

    static void RemoveDeprecatedKeysCloud()
    {
        foreach (var key in CloudSaveKeyConst.DeprecatedKeys)
        {
            if (Cloud.Snapshot()?.ContainsKey(key) != true) continue;
            Log.Info("[Marrowick] RemoveDeprecatedKeysCloud: " + key);
            Cloud.Remove(key);
        }
    }

    /// <summary>Deletes the player's progress on this device, so that the progress of another account can take its place.</summary>
    public void DeleteAllKeyPrefs()
    {
        using var saves = Prefs.Batch();
        var copies = Prefs.Keys.Where(CloudSaveKeyConst.LeavesWithPlayer);
        foreach (var key in DataPlayer.ListKeyPlayerKey.Select(entry => entry.key).Concat(copies).ToList()) Prefs.Delete(key);
        s_TookCloudData.Forget();
        DataPlayer = new DataKeyList();
        JsonToSave();
    }

    /// <summary>Empties the cloud. What is on the device stays.</summary>
    public void ClearAllData()
    {
        foreach (var key in Cloud.DeviceCopy.Keys.Union(Cloud.Snapshot()?.Keys ?? []).ToArray()) Cloud.Remove(key);
        if (AccAvailable) Cloud.Synchronize();
    }
}
