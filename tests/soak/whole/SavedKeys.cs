namespace Marrowick.Soak;

/// <summary>Checks that every saved key is registered, because other devices would never read any other.</summary>
sealed class SavedKeys
{
    readonly HashSet<string> m_Seen = [];

    static List<DataKeyList.Data> Keys => CloudSaveManager.Ins.DataPlayer.ListKeyPlayerKey;

    /// <summary>Counts all keys that are saved by now as checked.</summary>
    public void Pass() => m_Seen.UnionWith(Keys.Select(static entry => entry.key));

    public void Check()
    {
        foreach (var entry in Keys)
        {
            if (!m_Seen.Add(entry.key) || CloudSaveKeyConst.IsMetaOrLocalOnlyKey(entry.key)) continue;
            var isKnown = CloudSaveKeyConst.TryGetValueType(entry.key, out var type);
            if (isKnown && type == entry.type) continue;
            throw new Finding($"\"{entry.key}\" is saved as {entry.type}, but {(isKnown ? $"declared as {type}" : "no static field declares it")}");
        }
    }
}
