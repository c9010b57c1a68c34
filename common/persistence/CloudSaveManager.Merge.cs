using System.Globalization;

namespace Marrowick;

/// <summary>
/// Whose progress is the real one: the device's or the cloud's. Whoever reached the higher level wins, with everything they have, and
/// at the same level whoever did more; the device wins a tie. What was paid for on either side stays the player's.
/// </summary>
public partial class CloudSaveManager
{
    long m_Tie = -1;
    bool m_IsPushDue;

    void OnSavedDataChange(CloudChange reason, string[] changedKeys)
    {
        if (reason == CloudChange.QuotaViolation)
        {
            Log.Warn("Storage quota exceeded - consider data compression");
            return;
        }
        Log.Info($"[Marrowick] {reason}: {changedKeys.Length} keys");
        try
        {
            TryResolveProgressDatasetConflict(isAnswer: reason == CloudChange.ServerChange);
        }
        finally
        {
            OnSaveDataChangeDone = true;
        }
    }

    /// <param name="isAnswer">Another device wrote while this one runs.</param>
    void TryResolveProgressDatasetConflict(bool isAnswer)
    {
        if (Cloud.Snapshot() is not { } snapshot) return;
        using var saves = Prefs.Batch();
        m_CountedAt = World.Current.Clock.RealTime; // none of this is the player's doing
        m_IsPushDue = false;
        // What the player keeps, whichever progress wins
        var hasNews = ApplyKeyPrefer();
        var bought = PaidOrders.Note(snapshot, Cloud.DeviceCopy);
        hasNews |= WeekRecord.Note(snapshot);
        var best = MonthScore.Best(snapshot);
        hasNews |= TakeBetterProgress(snapshot, isAnswer);
        ChangeAccId = false;
        if (best is var (score, last)) MonthScore.Set(score, last);
        s_TookCloudData.Value = true;
        if (hasNews || PaidOrders.Missing.Count > 0) ReadAgain();
        foreach (var product in bought) EventManager.Trigger(new OnIAPPurchase(product)); // nobody sells it here any more
    }

    /// <summary>True when another one has taken the place of the device's; if not, the device's goes to the cloud.</summary>
    bool TakeBetterProgress(IReadOnlyDictionary<string, object> snapshot, bool isAnswer)
    {
        var saved = GameSave.CURREN_INDEX_LEVEL.Value;
        var here = Progress(GameSave.ExistsInScene() ? Math.Max(saved, GameSave.Ins.IndexLevel) : saved, s_Deeds.Value);
        var (cloud, copy) = (ProgressIn(snapshot), ProgressIn(Cloud.DeviceCopy));
        // A player who has just come may have begun here without a network
        if (ChangeAccId && snapshot.Count > 0 ? cloud >= Progress(saved, 0) : cloud > Math.Max(here, copy))
        {
            Log.Info("[Marrowick] ApplyCloudDatasetToLocal" + (ChangeAccId ? " Change AccId" : ""));
            MoveAllKeyCloudToLocalPrefs(snapshot);
            Log.Info($"[Marrowick] SaveData(CurrenIndexLevelKey, mergedCurrenIndex) : {GameSave.CURREN_INDEX_LEVEL.Value}");
            return true;
        }
        var isLost = copy > here; // the preferences were, but not what was sent to the cloud
        if (isLost) MoveAllKeyCloudToLocalPrefs(Cloud.DeviceCopy);
        m_IsPushDue = isAnswer && here == cloud && here == m_Tie; // two that have come equally far answer each other once, not for ever
        m_Tie = here;
        if (m_IsPushDue) return isLost;
        s_Deeds.LoadOrWrite(0);
        Log.Info("[Marrowick] ApplyLocalCacheDatasetToCloud");
        ApplyAllLocalPrefsToCloud();
        return isLost;
    }

    /// <summary>A game that is still loading reads it when it starts. With the level known before, its events would begin anew.</summary>
    void ReadAgain()
    {
        if (IsGameOn) GameSave.Ins.ExportData();
        ApplySyncedDataToRuntime();
    }

    /// <summary>Every manager reads its state again, then screens hear of it. While loading there is nothing to do.</summary>
    public void ApplySyncedDataToRuntime()
    {
        if (!IsGameOn) return;
        GameManager.Ins.ReadAgain();
        EventManager.Trigger(new OnCloudNews());
    }

    /// <summary>Past the loading scene.</summary>
    static bool IsGameOn => World.Current.Find<GameManager>() is { Active: true };

    /// <summary>The level decides, and what was done within it where that is the same.</summary>
    static long Progress(int level, int deeds) => ((long)level << 32) + deeds;

    static long ProgressIn(IReadOnlyDictionary<string, object> values) =>
        Progress(values.GetValueOrDefault(GameSave.CURREN_INDEX_LEVEL.Key) as int? ?? 0, values.GetValueOrDefault(s_Deeds.Key) as int? ?? 0);

    /// <summary>What was bought on the device, by its copy or in the cloud counts everywhere. True when that is new to the device.</summary>
    bool ApplyKeyPrefer()
    {
        var isNew = false;
        foreach (var bought in PaidOrders.ForEver)
        {
            var key = bought.Key;
            var isOnDevice = bought.Value;
            if (!isOnDevice && Cloud.DeviceCopy.GetValueOrDefault(key) is not true && Cloud.Snapshot()?.GetValueOrDefault(key) is not true) continue;
            isNew |= !isOnDevice;
            bought.Value = true;
        }
        return isNew;
    }

    /// <summary>The pull. Only keys of the registry are taken; what the device has besides them stays.</summary>
    void MoveAllKeyCloudToLocalPrefs(IReadOnlyDictionary<string, object> values)
    {
        m_TakenAt = World.Current.Clock.RealTime;
        foreach (var (key, value) in values.ToArray())
        {
            if (!CloudSaveKeyConst.TryGetValueType(key, out var kind) || Array.Exists(PaidOrders.ForEver, bought => bought.Key == key)) continue;
            Guard(key, () => Take(key, kind, Convert.ChangeType(value, TypeOf(kind), CultureInfo.InvariantCulture)));
        }
    }

    void Take(string key, typeData kind, object value)
    {
        WritePrefs(key, value);
        Cloud.Set(key, value);
        AddKey(key, kind);
    }

    /// <summary>The push: everything that was ever saved here.</summary>
    public void ApplyAllLocalPrefsToCloud()
    {
        foreach (var entry in DataPlayer.ListKeyPlayerKey)
            if (Prefs.Has(entry.key)) Guard(entry.key, () => Cloud.Set(entry.key, Load(entry.key, TypeOf(entry.type))!));
    }

    /// <summary>One bad value must not keep the others from arriving.</summary>
    static void Guard(string key, Action copy)
    {
        try
        {
            copy();
        }
        catch (Exception fault)
        {
            Log.Error($"[Marrowick] {key} could not be copied: {fault.Message}");
        }
    }

    static Type TypeOf(typeData kind) => kind switch
    {
        typeData.Int => typeof(int),
        typeData.Float => typeof(float),
        typeData.Bool => typeof(bool),
        typeData.Long => typeof(long),
        _ => typeof(string),
    };

    /// <summary>
    /// Another device of the same level had the last word; now this one goes on. A few new values among those of the other would be
    /// neither's progress.
    /// </summary>
    void PushWhatWaits()
    {
        if (!m_IsPushDue) return;
        m_IsPushDue = false;
        ApplyAllLocalPrefsToCloud();
    }
}
