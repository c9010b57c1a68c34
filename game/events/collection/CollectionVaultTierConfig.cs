namespace Marrowick;

/// <summary>A chest of the vault.</summary>
public sealed class CollectionVaultTierConfig
{
    /// <summary>In stars, and in doubles worth as much.</summary>
    public int StarCost = 100;

    public List<Reward> FixedRewards = [];
    public List<CollectionPackRewardEntry> FixedPacks = [];

    /// <summary>Its packs hold at least one card of this worth.</summary>
    public CollectionCardRarity GuaranteedMinRarity = CollectionCardRarity.Star3;
}
