namespace Marrowick;

public sealed partial class GamePlayManager
{
    /// <summary>Books the win, before anything of it is shown.</summary>
    public void WinLevelDataFirt() { }

    public void WinLevel() { }
    public void WinCheat() { }
    public void Lose() { }
    public void PlusMoveStep(int numberMove) { }
}
