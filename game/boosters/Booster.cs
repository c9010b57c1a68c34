namespace Marrowick;

/// <summary>One kind of booster as the player has it.</summary>
public sealed class Booster
{
    public BoosterType Type;

    /// <summary>Level number at which it opens.</summary>
    public int BoosterLevelUnlock;

    public bool Unlock;
}
