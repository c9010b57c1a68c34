namespace Marrowick.Soak;

/// <summary>Looks whether all that is saved is registered: other devices would never read the rest.</summary>
sealed class SavedKeys
{
    int m_Known;

    public void Check()
    {
        var keys = CloudSaveManager.Ins.DataPlayer.ListKeyPlayerKey;
        if (keys.Count == m_Known) return;
        m_Known = keys.Count;
        foreach (var entry in keys)
        {
            if (CloudSaveKeyConst.IsMetaOrLocalOnlyKey(entry.key)) continue;
            var isKnown = CloudSaveKeyConst.TryGetValueType(entry.key, out var type);
            if (isKnown && type == entry.type) continue;
            throw new Finding($"\"{entry.key}\" is saved as {entry.type}, but {(isKnown ? $"declared as {type}" : "no static field declares it")}");
        }
    }
}
