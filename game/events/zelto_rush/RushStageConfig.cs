namespace Marrowick;

/// <summary>One stage of the rush.</summary>
public sealed class RushStageConfig
{
    /// <summary>So many levels win it in the player's first rush, and in all later ones.</summary>
    public int MinStep, MaxStep;

    /// <summary>In the first rush, once this stage has been won. 0 leaves it as it was.</summary>
    public int MaxStepAfterRetryFirt;

    /// <summary>Seconds that the racers take for each level at first, and after so many lost tries.</summary>
    public int MinTargetTimePlayStep, MaxTargetTimePlayStep, MaxNumberRetryStep;

    /// <summary>What its chest holds.</summary>
    public List<Reward> Rewards = [];

    internal string? Mistake()
    {
        if (MinStep < 1 || MaxStep < 1) return "MinStep and MaxStep must be at least 1";
        if (MinTargetTimePlayStep < 1 || MaxTargetTimePlayStep < MinTargetTimePlayStep)
            return "MaxTargetTimePlayStep must not be below MinTargetTimePlayStep";
        if (MaxNumberRetryStep < 1) return "MaxNumberRetryStep must be at least 1";
        return EventConfig.IsPrize(Rewards) ? null : "needs Rewards, each with an Amount above 0";
    }
}
