namespace Marrowick;

/// <summary>What a stage of the rush asks of the player, as it is saved.</summary>
public sealed class DataConfigState
{
    /// <summary>Seconds in which the fastest of the others wins.</summary>
    public int TargetTimePlay;

    /// <summary>So often the player has tried again after a loss.</summary>
    public int NumberRetryState;

    /// <summary>So many levels win it.</summary>
    public int Step;

    /// <summary>So often the last stage has been won in this rush.</summary>
    public int NumberWinStage3;
}
