namespace Marrowick;

/// <summary>The weekly board against simulated players.</summary>
public class FakeLeadeboardManager : Singleton<FakeLeadeboardManager>
{
    public void Initialize() { }

    /// <summary>Reads again what another device saved.</summary>
    public void ReloadFromCloud() { }
}
