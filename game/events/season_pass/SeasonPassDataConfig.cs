namespace Marrowick;

/// <summary>Configuration of the season pass. A month may have its own, except for CycleMode and Days.</summary>
public sealed class SeasonPassDataConfig : EventConfig
{
    const int c_MostRewards = 6;

    public SeasonPassDataConfig() => Days = 30;

    /// <summary>Tells whether seasons are months, or last for the number of days in Days.</summary>
    public SeasonPassCycleMode CycleMode = SeasonPassCycleMode.CalendarMonth;

    // Coins of the month that a won level earns
    public int ResourcePerNormalLevel = 1;
    public int ResourcePerHardLevel = 3;
    public int ResourcePerSuperHardLevel = 5;

    // Behind the last step, the pass turns this many of them at a time into coins, until the bonus box is full
    public int resourceCountToConvertToCoin = 10;
    public int coinPerResource = 10;
    public int maxCoinInBonusBox = 6000;

    public List<SeasonPassTierConfig> Tiers = [new()];

    protected internal override string? Mistake()
    {
        if (resourceCountToConvertToCoin < 1 || coinPerResource < 1 || maxCoinInBonusBox < 1)
            return "the numbers of the bonus box must be above 0";
        if (ResourcePerNormalLevel < 0 || ResourcePerHardLevel < 0 || ResourcePerSuperHardLevel < 0)
            return "ResourcePerNormalLevel, ResourcePerHardLevel and ResourcePerSuperHardLevel must not be below 0";
        if (Tiers.Count == 0 || Tiers[0].requiredResource != 0) return "Tiers: the first one needs requiredResource 0";
        for (var i = 0; i < Tiers.Count; i++)
        {
            if (i > 0 && Tiers[i].requiredResource <= Tiers[i - 1].requiredResource)
                return $"Tiers, row {i + 1}: each requiredResource must be higher than the one before";
            foreach (var track in Enum.GetValues<SeasonPassType>())
                if (!IsPrize(Tiers[i][track]) || Tiers[i][track].Count > c_MostRewards)
                    return $"Tiers, row {i + 1}, {track}: needs one to {c_MostRewards} rewards, each with an Amount above 0";
        }
        return null;
    }
}
