namespace Marrowick;

/// <summary>The daily race.</summary>
public class ArenaRaceManager : Singleton<ArenaRaceManager>
{
    public void Initialize() { }

    public void OnWin() { }
    public void OnLose() { }
}
