namespace Marrowick;

/// <summary>Remote change to one level, such as another number of moves.</summary>
public sealed class RemoteConfigLevel
{
    /// <summary>Number of the level, from 1.</summary>
    public int LevelName;

    public int Move;
    public int CardInDock;
}
