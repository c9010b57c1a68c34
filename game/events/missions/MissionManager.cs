namespace Marrowick;

/// <summary>Daily missions.</summary>
public class MissionManager : Singleton<MissionManager>
{
    public void Initialize() { }

    /// <summary>Reads again what another device saved.</summary>
    public void ReloadSyncedDataFromCloud() { }
}
