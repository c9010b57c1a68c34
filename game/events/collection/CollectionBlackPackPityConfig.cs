namespace Marrowick;

/// <summary>Black packs without a new card make one more likely.</summary>
public sealed class CollectionBlackPackPityConfig
{
    public int StreakBeforePity = 2;
    public float PityChanceAtThirdPack = .33f;
    public float PityChanceAtFourthPack = .66f;
    public float PityChanceAtFifthPack = 1;

    /// <summary>Of the first card in every black pack.</summary>
    public CollectionCardRarity MinimumGuaranteedRarity = CollectionCardRarity.Star3;

    /// <summary>Chance that a pack holds a new card for certain, after so many that held none.</summary>
    public float ChanceAfter(int barren) => (barren - StreakBeforePity) switch
    {
        < 0 => 0,
        0 => PityChanceAtThirdPack,
        1 => PityChanceAtFourthPack,
        _ => PityChanceAtFifthPack,
    };
}
