namespace Marrowick;

/// <summary>Another number of moves for one level.</summary>
public sealed class RemoteConfigLevel
{
    /// <summary>Number of the level, from 1.</summary>
    public int LevelName;

    public int Move;
    public int CardInDock;
}
