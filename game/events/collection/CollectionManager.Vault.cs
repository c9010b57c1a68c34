namespace Marrowick;

/// <summary>Doubles pay for the chests of the vault; a wild card becomes any card that is missing.</summary>
public partial class CollectionManager
{
    Promise? m_Promise;

    /// <summary>Doubles and stars must both suffice: doubles are spent whole, and no star is given back.</summary>
    public bool CanOpenVault(CollectionVaultTier tier) =>
        IsFeatureUnlocked() && StarPoints >= Config.VaultTiers[tier].StarCost && PickDoubles(Config.VaultTiers[tier].StarCost) != null;

    /// <summary>Takes the doubles and gives all that the chest holds; its packs wait to be opened. Nothing if it can't be paid.</summary>
    public IReadOnlyList<Reward> OpenVault(CollectionVaultTier tier)
    {
        var chest = Config.VaultTiers[tier];
        if (!CanOpenVault(tier) || PickDoubles(chest.StarCost) is not { } doubles) return [];
        using var together = World.Current.Prefs.Batch();
        foreach (var card in doubles) card.CardAmount = --m_CardAmounts[card.CardId];
        m_Record.StarPoints -= chest.StarCost;
        foreach (var pack in chest.FixedPacks) AddPacks(pack.PackType, pack.Amount);
        m_Promise = new Promise(chest.GuaranteedMinRarity, chest.FixedPacks.Sum(pack => pack.Amount));
        SaveData();
        return Rewards.Grant(chest.FixedRewards, "collection_vault");
    }

    /// <summary>Doubles worth exactly this much, the rarest first. Nothing if they can't be had.</summary>
    List<CollectionAlbumCard>? PickDoubles(int stars)
    {
        var doubles = new List<CollectionAlbumCard>();
        foreach (var card in Cards.OrderByDescending(card => card.Rarity).ThenBy(card => card.CardId))
        {
            var worth = Config.StarPointValues[card.Rarity];
            var count = Math.Min(card.CardAmount - 1, stars / worth);
            if (count < 1) continue;
            doubles.AddRange(Enumerable.Repeat(card, count));
            stars -= count * worth;
        }
        return stars == 0 ? doubles : null;
    }

    // What a vault's packs promise

    void KeepPromise(CollectionPackOpenResult result)
    {
        if (m_Promise == null) return;
        m_Promise.Kept |= result.Cards.Exists(card => card.IsNew && card.AlbumCard.Rarity >= m_Promise.Rarity);
        if (--m_Promise.PacksLeft <= 0) m_Promise = null;
    }

    /// <summary>One card of at least this worth, in one of the next packs.</summary>
    sealed class Promise(CollectionCardRarity rarity, int packs)
    {
        public CollectionCardRarity Rarity => rarity;
        public int PacksLeft = packs;
        public bool Kept;
    }

    // Wild cards

    /// <summary>What a wild card may become: a golden one any golden card, the other any other.</summary>
    public List<CollectionAlbumCard> GetWildCardChoice(bool isGold) => IsFeatureUnlocked() ? [.. Cards.Where(card => !card.IsCollected && card.IsGolden == isGold)] : [];

    static CollectionPackType WildCard(bool isGold) => isGold ? CollectionPackType.WildCardGold : CollectionPackType.WildCard;

    /// <summary>A wild card out of the bag becomes this one. Albums that it completes are added to the list.</summary>
    public bool UseWildCard(CollectionAlbumCard card, List<string> completed)
    {
        if (!GetWildCardChoice(card.IsGolden).Contains(card) || !TryTakeFromBag(WildCard(card.IsGolden))) return false;
        Claim(card, completed);
        SaveAndSync();
        return true;
    }

    /// <summary>For a wild card out of the bag when nothing is missing that it could be. The stars it was worth.</summary>
    public int ConvertWildCard(bool isGold)
    {
        if (GetWildCardChoice(isGold).Count > 0 || !TryTakeFromBag(WildCard(isGold))) return 0;
        var stars = isGold ? Config.WildCardGoldConvertStarPoints : Config.WildCardConvertStarPoints;
        m_Record.StarPoints += stars;
        SaveData();
        return stars;
    }
}
