namespace Marrowick;

/// <summary>When the device and the cloud are compared: at the start, after changes elsewhere, after important moments.</summary>
public partial class CloudSaveManager
{
    const string c_TookCloudData = "FirtSetSnapShotPlayerPrefs";

    /// <summary>The player's cloud took or gave data since the start.</summary>
    public bool IsUserLogin { get; private set; }

    /// <summary>There is an account, so what is saved goes to the cloud as well.</summary>
    public bool AccAvailable { get; private set; }

    public string AccId { get; private set; } = "";
    public string AccStatus { get; private set; } = nameof(CloudAccount.Available);

    /// <summary>The start is over: what the player owns elsewhere has arrived, or won't come now.</summary>
    public bool FirstInitialized { get; private set; }

    /// <summary>Runs the callback once, when the player's progress is ready to be read.</summary>
    public void Initialized(Action onDone)
    {
        FirstInitialized = true;
        onDone();
    }

    void ListenToCloud() { }

    void StopListeningToCloud() { }

    /// <summary>From the settings: connects with the cloud and starts again on what lies there.</summary>
    public void LoginCloud() { }

    /// <summary>Sends everything to the cloud soon, without hurry.</summary>
    public void SyncCloud() { }

    /// <summary>Sends everything to the cloud now, after something the player would hate to lose.</summary>
    public void SyncCloudImmediate() { }

    public void SyncAfterBuyIAP() { }
}
