namespace Marrowick;

/// <summary>The stage of missions that runs for four days.</summary>
public class MissionStageManager : Singleton<MissionStageManager>
{
    public void Initialize() { }

    /// <summary>Home shows its tutorial the next time.</summary>
    public bool NeedShowTutorial { get; private set; }

    public void OnWin() { }
}
