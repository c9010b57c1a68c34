namespace Marrowick;

/// <summary>The stage of missions that runs for four days.</summary>
public class MissionStageManager : Singleton<MissionStageManager>
{
    public void Initialize() { }
}
