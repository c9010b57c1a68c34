namespace Marrowick;

/// <summary>Daily missions.</summary>
public class MissionManager : Singleton<MissionManager>
{
    public void Initialize() { }
}
