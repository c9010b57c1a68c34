namespace Marrowick;

/// <summary>A chest of the vault.</summary>
public sealed class CollectionVaultTierConfig
{
    /// <summary>Price in stars. The player needs doubles that are worth as much.</summary>
    public int StarCost = 100;

    public List<Reward> FixedRewards = [];
    public List<CollectionPackRewardEntry> FixedPacks = [];

    /// <summary>Rarity that at least one card in the chest's packs has.</summary>
    public CollectionCardRarity GuaranteedMinRarity = CollectionCardRarity.Star3;
}
