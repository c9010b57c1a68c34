namespace Marrowick;

/// <summary>What a stage of the rush asks of the player, as it is saved.</summary>
public sealed class DataConfigState
{
    /// <summary>Seconds after which the fastest of the simulated racers has won.</summary>
    public int TargetTimePlay;

    /// <summary>Number of times that the player has tried again after a loss.</summary>
    public int NumberRetryState;

    /// <summary>Number of levels that win the stage.</summary>
    public int Step;

    /// <summary>Number of times that the last stage has been won in this rush.</summary>
    public int NumberWinStage3;
}
