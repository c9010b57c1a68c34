/*
 * GetBooster gives null for every type, so callers must handle that.
 */
namespace Marrowick;

/// <summary>The player's boosters.</summary>
public sealed class BoosterManager : Singleton<BoosterManager>
{
    public Booster? GetBooster(BoosterType type) => null;
}
