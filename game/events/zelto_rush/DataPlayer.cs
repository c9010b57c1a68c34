namespace Marrowick;

/// <summary>A racer of the rush, as they are saved.</summary>
public sealed class DataPlayer
{
    /// <summary>Lane; the player has 0.</summary>
    public int IndexPlayer;

    public Dataforfile Dataforfile = new();

    /// <summary>Levels won in this stage.</summary>
    public int CurrenScore;

    /// <summary>So many of them the player has seen.</summary>
    public int LastCoreShow;

    /// <summary>Further than that a simulated racer doesn't get.</summary>
    public int MaxScore;
}
