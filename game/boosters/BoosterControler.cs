namespace Marrowick;

/// <summary>Runs a booster's effect on the board.</summary>
public sealed class BoosterControler : Singleton<BoosterControler>
{
    /// <summary>No booster may start.</summary>
    public bool BlockAllBooster { get; set; }

    public bool BoosterRun { get; set; }
    public BoosterType stateBooster { get; set; } = BoosterType.None;

    /// <summary>Game time before which taps don't end a shown hint.</summary>
    public float boosterClickableAt { get; set; }

    public void EndBoosterAfterDelay(float delay) => BoosterRun = false;
    public void RestoreAll() { }
}
