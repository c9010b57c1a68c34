namespace Marrowick;

/// <summary>Makes a new card more likely after black packs that held none.</summary>
public sealed class CollectionBlackPackPityConfig
{
    public int StreakBeforePity = 2;
    public float PityChanceAtThirdPack = .33f;
    public float PityChanceAtFourthPack = .66f;
    public float PityChanceAtFifthPack = 1;

    /// <summary>Least rarity of the first card in every black pack.</summary>
    public CollectionCardRarity MinimumGuaranteedRarity = CollectionCardRarity.Star3;

    /// <summary>Returns the chance that a pack holds a new card for certain, after this number of packs without one.</summary>
    public float ChanceAfter(int barren) => (barren - StreakBeforePity) switch
    {
        < 0 => 0,
        0 => PityChanceAtThirdPack,
        1 => PityChanceAtFourthPack,
        _ => PityChanceAtFifthPack,
    };
}
