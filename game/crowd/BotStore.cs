namespace Marrowick;

/// <summary>Keeps the simulated players of a board as the player knows them, on this device alone.</summary>
public sealed class BotStore<T>(string board) where T : BotData, new()
{
    readonly string m_Key = board + "_BotsLocal";
    readonly string m_CleanedKey = board + "_BotsCloudCleanupDone";

    static CloudSaveManager Cloud => CloudSaveManager.Ins;
    static Preferences Prefs => World.Current.Prefs;

    public void Save(List<T> bots) => Prefs.Set(m_Key, JsonText.Write(new Saved { Entries = bots }));

    /// <summary>Those that are known among these, by their ids.</summary>
    public Dictionary<string, T> Load(IEnumerable<string> ids)
    {
        using var saves = Prefs.Batch();
        var bots = new Dictionary<string, T>();
        foreach (var bot in Read()) bots[bot.UserId] = bot;
        if (Prefs.GetBool(m_CleanedKey)) return bots;
        foreach (var id in ids)
            if (TakeOver(id) is { } old) bots.TryAdd(id, old);
        Save([.. bots.Values]);
        Prefs.Set(m_CleanedKey, true);
        return bots;
    }

    List<T> Read() =>
        JsonText.Read<Saved>(Prefs.GetString(m_Key), fault => Log.Warn($"[BotLocal] {m_Key}: {fault}"))?.Entries.FindAll(bot => bot.UserId != "") ?? [];

    /// <summary>Earlier versions kept each field under a key of its own, in the cloud too.</summary>
    T? TakeOver(string id)
    {
        T? bot = null;
        foreach (var field in typeof(T).GetFields())
        {
            var key = $"{board}_{id}_{field.Name}";
            if (!Cloud.HasKey(key)) continue;
            bot ??= new T { UserId = id };
            if (field.FieldType == typeof(int)) field.SetValue(bot, Cloud.LoadData<int>(key));
            else if (field.FieldType == typeof(string)) field.SetValue(bot, Cloud.LoadData<string>(key));
            Cloud.RemoveKey(key);
        }
        if (bot != null) bot.HasPersistedProfile = bot.Level > 0;
        return bot;
    }

    sealed class Saved
    {
        public int Version = 1;
        public List<T> Entries = [];
    }
}
