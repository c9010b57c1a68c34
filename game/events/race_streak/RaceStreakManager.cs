namespace Marrowick;

/// <summary>The climb of seven steps.</summary>
public class RaceStreakManager : Singleton<RaceStreakManager>
{
    public void Initialized() { }
}
