namespace Marrowick;

/// <summary>Saves and loads the simulated players of a leaderboard, on this device only.</summary>
public sealed class BotStore<T>(string board) where T : BotData, new()
{
    readonly Saved<string> m_Bots = BotData.Known[board];
    readonly Saved<bool> m_IsClean = new(board + "_BotsCloudCleanupDone") { StaysHere = true };

    static CloudSaveManager Cloud => CloudSaveManager.Ins;

    public void Save(List<T> bots) => m_Bots.Value = JsonText.Write(new Record { Entries = bots });

    /// <summary>Returns the saved players by id. The given ids are only needed to find players saved by earlier versions.</summary>
    public Dictionary<string, T> Load(IEnumerable<string> ids)
    {
        var bots = new Dictionary<string, T>();
        foreach (var bot in Read()) bots[bot.UserId] = bot;
        if (m_IsClean.Value) return bots;
        foreach (var id in ids)
            if (TakeOver(id) is { } old) bots.TryAdd(id, old);
        Save([.. bots.Values]);
        m_IsClean.Value = true;
        return bots;
    }

    List<T> Read() =>
        JsonText.Read<Record>(m_Bots.Value, fault => Log.Warn($"[BotLocal] {m_Bots.Key}: {fault}"))?.Entries.FindAll(bot => bot.UserId != "") ?? [];

    /// <summary>Loads a player from the separate keys of an earlier version and removes these. Returns null if there are none.</summary>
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

    sealed class Record
    {
        public int Version = 1;
        public List<T> Entries = [];
    }
}
