namespace Marrowick;

/// <summary>The daily race.</summary>
public class ArenaRaceManager : Singleton<ArenaRaceManager>
{
    public void Initialize() { }

    /// <summary>Reads again what another device saved.</summary>
    public void ReloadFromCloud() { }

    public void OnWin() { }
    public void OnLose() { }
}
