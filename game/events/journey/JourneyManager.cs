namespace Marrowick;

/// <summary>Milestones of the journey, with their backgrounds.</summary>
public class JourneyManager : Singleton<JourneyManager>
{
    public void Initialized() { }
}
