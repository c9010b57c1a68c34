namespace Marrowick;

/// <summary>The daily race.</summary>
public class ArenaRaceManager : Singleton<ArenaRaceManager>
{
    public void Initialize() { }

    /// <summary>Reads again what another device saved.</summary>
    public void ReloadFromCloud() { }

    public void OnWin() { }
    public void OnLose() { }

    /// <summary>This evening, if the race still runs then, by the device's clock.</summary>
    public bool TryGetEndReminderNotificationTarget(out DateTime fireAt)
    {
        fireAt = default;
        return false;
    }
}
