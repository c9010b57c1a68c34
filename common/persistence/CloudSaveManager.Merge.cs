using System.Globalization;

namespace Marrowick;

/// <summary>
/// Decides whether the device's or the cloud's progress counts. The one with the higher level wins as a whole, at the same level the one
/// with more deeds, and the device wins a tie. What was paid for on either side stays the player's.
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

    /// <param name="isAnswer">True if another device has written while this one runs.</param>
    void TryResolveProgressDatasetConflict(bool isAnswer)
    {
        if (Cloud.Snapshot() is not { } snapshot) return;
        using var saves = Prefs.Batch();
        m_CountedAt = World.Current.Clock.RealTime; // what is saved from here on is no deed of the player
        m_IsPushDue = false;

        // First, note what the player keeps from both sides: the next step replaces the values of one of them
        var hasNewGoods = ApplyKeyPrefer();
        var bought = PaidOrders.Note(snapshot, Cloud.DeviceCopy);
        var hasNewWeek = WeekRecord.Note(snapshot);
        var bestMonth = MonthScore.Best(snapshot);

        // Then take the better progress. The month's score follows, or it would be replaced as well
        var hasNewProgress = TakeBetterProgress(snapshot, isAnswer);
        ChangeAccId = false;
        if (bestMonth is var (score, last)) MonthScore.Set(score, last);
        s_TookCloudData.Value = true;

        // Last, tell everybody who has read the old values
        if (hasNewGoods || hasNewWeek || hasNewProgress || PaidOrders.Missing.Count > 0) ReadAgain();
        foreach (var product in bought) EventManager.Trigger(new OnIAPPurchase(product)); // so that the shop no longer sells it here
    }

    /// <summary>
    /// Takes the better progress. Returns true if it replaces that of the device; if not, the device's goes to the cloud.
    /// </summary>
    bool TakeBetterProgress(IReadOnlyDictionary<string, object> snapshot, bool isAnswer)
    {
        var saved = GameSave.CURREN_INDEX_LEVEL.Value;
        var here = Progress(GameSave.ExistsInScene() ? Math.Max(saved, GameSave.Ins.IndexLevel) : saved, s_Deeds.Value);
        var (cloud, copy) = (ProgressIn(snapshot), ProgressIn(Cloud.DeviceCopy));
        // After another player has signed in, the cloud wins unless the level here is higher: they may have begun here without a network
        var cloudWins = ChangeAccId && snapshot.Count > 0 ? cloud >= Progress(saved, 0) : cloud > Math.Max(here, copy);
        if (cloudWins)
        {
            Log.Info("[Marrowick] ApplyCloudDatasetToLocal" + (ChangeAccId ? " Change AccId" : ""));
            MoveAllKeyCloudToLocalPrefs(snapshot);
            Log.Info($"[Marrowick] SaveData(CurrenIndexLevelKey, mergedCurrenIndex) : {GameSave.CURREN_INDEX_LEVEL.Value}");
            return true;
        }
        var isLost = copy > here; // the saved values were lost, but their copy for the cloud is still there
        if (isLost) MoveAllKeyCloudToLocalPrefs(Cloud.DeviceCopy);
        m_IsPushDue = isAnswer && here == cloud && here == m_Tie; // devices with equal progress would answer each other for ever
        m_Tie = here;
        if (m_IsPushDue) return isLost;
        s_Deeds.LoadOrWrite(0);
        Log.Info("[Marrowick] ApplyLocalCacheDatasetToCloud");
        ApplyAllLocalPrefsToCloud();
        return isLost;
    }

    /// <summary>
    /// Lets a running game read its level and all other state again. A game that is still loading does so later by itself: if it knew the
    /// level before, its events would begin anew.
    /// </summary>
    void ReadAgain()
    {
        if (IsGameOn) GameSave.Ins.ExportData();
        ApplySyncedDataToRuntime();
    }

    /// <summary>Lets every manager read its state again, then tells the screens. Does nothing while the game is loading.</summary>
    public void ApplySyncedDataToRuntime()
    {
        if (!IsGameOn) return;
        GameManager.Ins.ReadAgain();
        EventManager.Trigger(new OnCloudNews());
    }

    /// <summary>True once the loading scene is over.</summary>
    static bool IsGameOn => World.Current.Find<GameManager>() is { Active: true };

    /// <summary>Returns a number that compares progress: by the level, and at the same level by the deeds.</summary>
    static long Progress(int level, int deeds) => ((long)level << 32) + deeds;

    static long ProgressIn(IReadOnlyDictionary<string, object> values) =>
        Progress(values.GetValueOrDefault(GameSave.CURREN_INDEX_LEVEL.Key) as int? ?? 0, values.GetValueOrDefault(s_Deeds.Key) as int? ?? 0);

    /// <summary>
    /// Takes over what was bought for ever on the device, by its copy or in the cloud. Returns true if something is new to the device.
    /// </summary>
    bool ApplyKeyPrefer()
    {
        var isNew = false;
        foreach (var bought in PaidOrders.ForEver)
        {
            var isPaid = bought.Value || Cloud.DeviceCopy.GetValueOrDefault(bought.Key) is true
                || Cloud.Snapshot()?.GetValueOrDefault(bought.Key) is true;
            if (!isPaid) continue;
            isNew |= !bought.Value;
            bought.Value = true;
        }
        return isNew;
    }

    /// <summary>
    /// Copies values of the cloud to the device. Only registered keys are taken, and what the device has besides them stays.
    /// </summary>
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

    /// <summary>Copies everything that was ever saved here to the cloud.</summary>
    public void ApplyAllLocalPrefsToCloud()
    {
        foreach (var entry in DataPlayer.ListKeyPlayerKey)
            if (Prefs.Has(entry.key)) Guard(entry.key, () => Cloud.Set(entry.key, Load(entry.key, TypeOf(entry.type))!));
    }

    /// <summary>Copies one value, and logs a failure so that the others still arrive.</summary>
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
    /// Sends all progress to the cloud if that was put off because another device had come equally far. Sending only the new values would
    /// mix the progress of both devices.
    /// </summary>
    void PushWhatWaits()
    {
        if (!m_IsPushDue) return;
        m_IsPushDue = false;
        ApplyAllLocalPrefsToCloud();
    }
}
