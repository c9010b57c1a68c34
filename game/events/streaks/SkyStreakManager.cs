namespace Marrowick;

/// <summary>The seven days of the sky streak.</summary>
public class SkyStreakManager : Singleton<SkyStreakManager>
{
    public void Initialized() { }
}
