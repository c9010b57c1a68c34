namespace Marrowick;

/// <summary>One stage of the rush.</summary>
public sealed class RushStageConfig
{
    /// <summary>Number of levels that win the stage: Min in the player's first rush, Max in all later ones.</summary>
    public int MinStep, MaxStep;

    /// <summary>Number of levels in the first rush once this stage has been won. 0 leaves it at <see cref="MinStep"/>.</summary>
    public int MaxStepAfterRetryFirt;

    /// <summary>Seconds that the fastest racer takes for a level: Min at first, Max after <see cref="MaxNumberRetryStep"/> tries.</summary>
    public int MinTargetTimePlayStep, MaxTargetTimePlayStep, MaxNumberRetryStep;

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
