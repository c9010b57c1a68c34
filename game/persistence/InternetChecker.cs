namespace Marrowick;

/// <summary>Tells the player that there is no network while there is none.</summary>
public class InternetChecker : Singleton<InternetChecker>
{
    public void Initialize() { }
}
