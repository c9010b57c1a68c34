namespace Marrowick;

/// <summary>The race of three stages.</summary>
public class ZeltoRushManager : Singleton<ZeltoRushManager>
{
    public void Init() { }
}
