namespace Marrowick;

/// <summary>The season pass with its two tracks.</summary>
public class SeasonPassManager : Singleton<SeasonPassManager>
{
    public void Initialized() { }

    public void OnWin(TypeLevel level) { }
}
