namespace Marrowick;

/// <summary>A racer of the rush, as they are saved.</summary>
public sealed class DataPlayer
{
    /// <summary>Lane of the racer. The player has lane 0.</summary>
    public int IndexPlayer;

    public Dataforfile Dataforfile = new();

    /// <summary>Number of levels won in this stage.</summary>
    public int CurrenScore;

    /// <summary>Score that the player has seen last.</summary>
    public int LastCoreShow;

    /// <summary>Highest score that a simulated racer reaches.</summary>
    public int MaxScore;
}
