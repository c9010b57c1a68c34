/*
 * Groups the remote changes to single levels in one object.
 */
namespace Marrowick;

public sealed class RemoteConfigLevelContainer
{
    /// <summary>
    /// Null until something sets it.
    /// </summary>
    public List<RemoteConfigLevel>? cards;
}
