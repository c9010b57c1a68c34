namespace Marrowick;

/// <summary>The weekly track of coin mania.</summary>
public class CoinManiaManager : Singleton<CoinManiaManager>
{
    public void Initialized() { }

    public void OnWin() { }
}
