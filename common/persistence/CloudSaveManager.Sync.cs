using System.Collections;

namespace Marrowick;

/// <summary>When the device and the cloud are compared: at the start, after changes elsewhere, after important moments.</summary>
public partial class CloudSaveManager
{
    const float c_InitSyncTimeout = 10;
    const float c_UserChangeGrace = 2;
    const float c_DataChangeWait = 5;
    const float c_SynchronizeTimeoutSeconds = 30;

    static readonly Saved<string> s_Account = new("AccCloudID") { StaysHere = true };
    static readonly Saved<bool> s_TookCloudData = new("FirtSetSnapShotPlayerPrefs") { StaysHere = true };
    static readonly Saved<bool> KeyFlatSyn = new("FlagSyncKey") { StaysHere = true };
    static readonly SavedFamily<string> s_Waiting = new("WaitsFor_*") { StaysHere = true };
    static readonly Saved<bool> s_Login = new("IsUserLogin"), s_Migrated = new("migrated");

    bool m_IsInitializing, m_UserChangeReceived;

    /// <summary>True once a synchronisation with the cloud has succeeded since the start.</summary>
    public bool IsUserLogin { get; private set; }

    /// <summary>True if there is an account, so that whatever is saved goes to the cloud as well.</summary>
    public bool AccAvailable { get; private set; }

    public string AccStatus { get; private set; } = nameof(CloudAccount.Available);

    /// <summary>True if another player has signed in, and their cloud hasn't been read yet.</summary>
    public bool ChangeAccId { get; private set; }

    /// <summary>True while a synchronisation runs that the game asked for.</summary>
    public bool IsSyncingCloud { get; private set; }

    /// <summary>True once the start is over: what the player owns elsewhere has arrived, or won't come now.</summary>
    public bool FirstInitialized { get; private set; }

    public bool OnUserChangeDone { get; private set; }
    public bool OnSaveDataChangeDone { get; private set; }

    void ListenToCloud()
    {
        OnUserChangeDone = OnSaveDataChangeDone = false;
        Cloud.DataChanged += OnSavedDataChange;
        Cloud.Synchronized += OnSynchronizeComplete;
        Cloud.UserChanged += OnUserChange;
        World.Current.Paused += SyncCloud;
        Cloud.Connect();
    }

    void StopListeningToCloud()
    {
        Cloud.DataChanged -= OnSavedDataChange;
        Cloud.Synchronized -= OnSynchronizeComplete;
        Cloud.UserChanged -= OnUserChange;
        World.Current.Paused -= SyncCloud;
    }

    /// <summary>
    /// Compares the device with the cloud, within limits of time, and runs the callback once, when the player's progress is
    /// ready to be read.
    /// </summary>
    public void Initialized(Action onDone) => Run(FirstSync(onDone));

    IEnumerator FirstSync(Action onDone)
    {
        m_IsInitializing = true;
        m_UserChangeReceived = false;
        try
        {
            if (!AccAvailable || Cloud.User == null) yield break;
            bool? isSynchronized = null;
            IsSyncingCloud = true;
            Cloud.Synchronize(isDone => isSynchronized = isDone);
            yield return new Wait.Until(() => isSynchronized != null, c_InitSyncTimeout, real: true);
            if (isSynchronized == null)
            {
                Log.Warn("[Marrowick] Init sync timeout → vào game bằng data local");
                IsSyncingCloud = false;
            }
            if (isSynchronized != true) yield break;
            RemoveDeprecatedKeysCloud();
            yield return new Wait.Until(() => m_UserChangeReceived, c_UserChangeGrace, real: true);
            yield return WaitForDataChange();
        }
        finally
        {
            FinishInit(onDone);
        }
    }

    /// <summary>Waits until the cloud tells what is new in it. If it stays silent, its values are compared anyway.</summary>
    IEnumerator WaitForDataChange()
    {
        yield return new Wait.Until(() => OnSaveDataChangeDone, c_DataChangeWait, real: true);
        if (!OnSaveDataChangeDone) TryResolveProgressDatasetConflict(isAnswer: false);
    }

    void FinishInit(Action onDone)
    {
        try
        {
            if (!s_TookCloudData.Value) TryResolveProgressDatasetConflict(isAnswer: false);
        }
        finally
        {
            OnUserChangeDone = true;
            FirstInitialized = true;
            m_IsInitializing = false;
            onDone();
        }
    }

    void OnUserChange(CloudAccount status, string userId)
    {
        m_UserChangeReceived = true;
        AccStatus = status.ToString();
        if (status == CloudAccount.Available) OnAccount(userId);
        else AccAvailable = false;
        OnUserChangeDone = true;
    }

    void OnAccount(string userId)
    {
        if (!s_Account.Exists) s_Account.Value = userId;
        else if (s_Account.Value != userId) ApplyAccountSwitch(userId);
        if (!OnUserChangeDone || m_IsInitializing)
        {
            AccAvailable = true;
            return;
        }
        OnSaveDataChangeDone = false;
        Cloud.Synchronize(isDone =>
        {
            if (isDone) Run(WaitForDataChange());
        });
    }

    void ApplyAccountSwitch(string newUserId)
    {
        Log.Info($"[Marrowick] UserId Change: {newUserId} Old: {s_Account.Value}");
        Log.Info("[Marrowick] DeleteAllKeyPrefs");
        using var saves = Prefs.Batch();
        DeleteAllKeyPrefs();
        ChangePlaces(s_Account.Value, newUserId);
        s_Account.Value = newUserId;
        ChangeAccId = Cloud.DeviceCopy.Count == 0;
        ApplyKeyPrefer();
        MoveAllKeyCloudToLocalPrefs(Cloud.DeviceCopy); // players go on where they left off here, also with what the cloud never saw
        ReadAgain(); // or the coins of the previous player would be saved as theirs
    }

    /// <summary>
    /// Puts away the level that the leaving player has begun, with all that was paid for on its
    /// board, and brings back that of the new player.
    /// </summary>
    static void ChangePlaces(string leaving, string coming)
    {
        var (left, found) = (s_Waiting[leaving + "_"].Key, s_Waiting[coming + "_"].Key);
        foreach (var key in Prefs.Keys.Where(CloudSaveKeyConst.WaitsForPlayer).ToList()) Prefs.Move(key, left + key);
        foreach (var key in Prefs.Keys.Where(key => key.StartsWith(found, StringComparison.Ordinal)).Select(key => key[found.Length..]).ToList())
            if (CloudSaveKeyConst.WaitsForPlayer(key)) Prefs.Move(found + key, key);
    }

    void OnSynchronizeComplete(bool isDone)
    {
        IsSyncingCloud = false;
        if (!isDone)
        {
            Log.Warn("Cloud sync failed - game will continue with local data");
            return;
        }
        IsUserLogin = true;
        s_Login.Value = true;
    }

    /// <summary>Sends everything to the cloud soon, without hurry.</summary>
    public void SyncCloud()
    {
        if (!s_Login.Value) return;
        KeyFlatSyn.Value = true;
        Synchronize("[CloudSave] Background save finished without confirmed cloud sync");
    }

    /// <summary>Sends everything to the cloud now, after something the player would hate to lose.</summary>
    public void SyncCloudImmediate()
    {
        if (s_Login.Value && AccAvailable) Synchronize("[CloudSave] Immediate sync failed after claim");
    }

    /// <summary>
    /// Synchronises unless that is under way already. A cloud that doesn't answer holds up the next try for half a minute at most.
    /// </summary>
    void Synchronize(string complaint)
    {
        if (IsSyncingCloud) return;
        IsSyncingCloud = true;
        var limit = Tween.Call(c_SynchronizeTimeoutSeconds, () =>
        {
            Log.Warn($"[CloudSave] Synchronize timeout ({c_SynchronizeTimeoutSeconds}s)");
            End(false);
        }, real: true);
        if (!AccAvailable) return;
        Cloud.Synchronize(isDone =>
        {
            if (isDone) KeyFlatSyn.Value = false;
            if (!limit.Alive) return;
            limit.Kill();
            End(isDone);
        });

        void End(bool isDone)
        {
            if (!isDone) Log.Warn(complaint);
            IsSyncingCloud = false;
        }
    }

    public void SyncAfterBuyIAP()
    {
        if (s_Login.Value && AccAvailable) Cloud.Synchronize();
    }

    /// <summary>
    /// Connects with the cloud, as asked for in the settings. If the answer is true, the game has
    /// to start again with the progress found there.
    /// </summary>
    public void LoginCloud(Action<bool> answered)
    {
        if (!AccAvailable) return;
        Cloud.Synchronize(isDone =>
        {
            if (isDone)
            {
                Cloud.Set(s_Login.Key, true);
                Cloud.Set(s_Migrated.Key, true);
            }
            answered(isDone);
        });
    }
}
