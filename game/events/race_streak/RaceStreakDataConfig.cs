namespace Marrowick;

/// <summary>Configuration of the climb. A round lasts its hours from the moment the player joins.</summary>
public sealed class RaceStreakDataConfig : EventConfig
{
    const int c_Hours = 24, c_Rest = 30;

    public bool EventEnabled = true;

    public int RoundDurationHours = c_Hours;

    /// <summary>Seed for all that chance decides in a race, together with the race's name.</summary>
    public string EventSeed = "";

    /// <summary>Pictures of the other teams.</summary>
    public List<string> Bots = ["fox"];

    /// <summary>Number of coins that all teams at the top share.</summary>
    public int PoolCoin;

    /// <summary>How long a team rests after its fall.</summary>
    public int RematchCooldownMinutes = c_Rest;

    public int SurvivorMin = 1;
    public int SurvivorMax = 1;

    /// <summary>Fewest teams that the screens name at each step below the top. <see cref="MostTeams"/> is the upper limit.</summary>
    public List<int> FewestTeams = [];
    public List<int> MostTeams = [];

    protected internal override void Settle(Action<string> complain)
    {
        if (!EventEnabled) LevelUnlock = Never;
        RoundDurationHours = Sound(RoundDurationHours, RoundDurationHours > 0, c_Hours, "must be above 0", complain);
        RematchCooldownMinutes = Sound(RematchCooldownMinutes, RematchCooldownMinutes >= 0, c_Rest, "must not be below 0", complain);
        KeepKnown(Bots, Pictures.Has, "picture", complain);
        Bots = Sound(Bots, Bots.Count > 0, ["fox"], "is empty", complain);
    }

    protected internal override string? Mistake()
    {
        if (SurvivorMin < 1 || SurvivorMax < SurvivorMin) return "SurvivorMin must be above 0, and SurvivorMax not below SurvivorMin";
        if (PoolCoin < SurvivorMax) return "PoolCoin: not a coin for each survivor";
        const int steps = RaceStreakManager.Top;
        return FewestTeams.Count != steps || MostTeams.Count != steps
            || FewestTeams.Zip(MostTeams).Any(range => range.First < 1 || range.Second < range.First)
            ? $"FewestTeams must be above 0 and MostTeams not below it, each with {steps} numbers" : null;
    }
}
