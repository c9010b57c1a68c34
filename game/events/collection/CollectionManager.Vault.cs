namespace Marrowick;

/// <summary>Doubles pay for the chests of the vault; a wild card becomes any card that is missing.</summary>
public partial class CollectionManager
{
    static readonly Saved<bool> s_KeepsWildCards = new("Collection_KeepsWildCards");

    public bool CanOpenVault(CollectionVaultTier tier) => IsFeatureUnlocked() && MissingFor(tier) == 0;

    /// <summary>True if the player could open a chest, but only today: tomorrow the stars are gone with the season.</summary>
    public bool IsVaultClosing => GetSeasonRemainingTime() < TimeSpan.FromDays(1) && Config.VaultTiers.Keys.Any(CanOpenVault);

    /// <summary>Returns how many stars are missing for a chest. Those from wild cards don't count, since they have no doubles.</summary>
    public int MissingFor(CollectionVaultTier tier)
    {
        var cost = Config.VaultTiers[tier].StarCost;
        return Math.Max(cost - StarPoints, cost - PickDoubles(cost).Sum(card => Config.StarPointValues[card.Rarity]));
    }

    /// <summary>Opens a chest for its price in doubles, and returns its rewards. Empty if the doubles don't suffice.</summary>
    /// <remarks>The packs are opened at once, so that their promise is kept whatever happens.</remarks>
    public IReadOnlyList<Reward> OpenVault(CollectionVaultTier tier)
    {
        var chest = Config.VaultTiers[tier];
        if (!CanOpenVault(tier)) return [];
        var doubles = PickDoubles(chest.StarCost);
        MarkSeen(doubles); // who has spent its doubles doesn't find a card new again
        foreach (var card in doubles) card.CardAmount = --m_CardAmounts[card.CardId];
        m_Record.StarPoints -= chest.StarCost;
        OpenPacksOf(chest);
        SaveAndSync();
        return Rewards.Grant(chest.FixedRewards, "collection_vault");
    }

    /// <summary>Opens the packs of a chest. If no card of the promised rarity came by itself, the last pack holds one.</summary>
    void OpenPacksOf(CollectionVaultTierConfig chest)
    {
        var packs = chest.FixedPacks.SelectMany(static row => Enumerable.Repeat(row.PackType, row.Amount)).ToList();
        var isKept = false;
        for (var i = 0; i < packs.Count; i++)
        {
            var result = Open(packs[i], i == packs.Count - 1 && !isKept ? chest.GuaranteedMinRarity : null);
            isKept |= result.Cards.Exists(card => card.IsNew && card.AlbumCard.Rarity >= chest.GuaranteedMinRarity);
            m_Opened.Enqueue(result);
        }
    }

    /// <summary>Returns doubles worth this many stars, the rarest first, or all if they don't suffice. They are only spent whole.</summary>
    List<CollectionAlbumCard> PickDoubles(int stars)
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
        return doubles;
    }

    // Wild cards

    /// <summary>True if the player wants to choose later. Wild cards then wait until the albums are opened, or another one comes.</summary>
    public bool KeepsWildCards { get => s_KeepsWildCards.Value; set => s_KeepsWildCards.Change(value); }

    /// <summary>True if the next wild card in the bag is a golden one, false for the other kind, null if there is none.</summary>
    /// <remarks>A kind that can only become stars comes last: the other kind may fill the albums, and the next round lacks every card.</remarks>
    public bool? NextWildCard
    {
        get
        {
            var hasPlain = GetPendingPackCount(CollectionPackType.WildCard) > 0;
            var hasGold = GetPendingPackCount(CollectionPackType.WildCardGold) > 0;
            if (!hasPlain && !hasGold) return null;
            if (!hasPlain || !hasGold) return hasGold;
            return GetWildCardChoice(isGold: false).Count == 0 && GetWildCardChoice(isGold: true).Count > 0;
        }
    }

    /// <summary>Returns the missing cards that a wild card may become: golden ones for a golden one, else all others.</summary>
    public List<CollectionAlbumCard> GetWildCardChoice(bool isGold) =>
        IsFeatureUnlocked() ? [.. Cards.Where(card => !card.IsCollected && card.IsGolden == isGold)] : [];

    static CollectionPackType WildCard(bool isGold) => isGold ? CollectionPackType.WildCardGold : CollectionPackType.WildCard;

    /// <summary>Turns a wild card from the bag into this card. Returns false if that isn't possible.</summary>
    public bool UseWildCard(CollectionAlbumCard card)
    {
        if (!GetWildCardChoice(card.IsGolden).Contains(card) || !TryTakeFromBag(WildCard(card.IsGolden))) return false;
        Claim(card);
        SaveAndSync();
        return true;
    }

    /// <summary>Turns a wild card from the bag into stars if no card is missing that it could become. Returns their number.</summary>
    public int ConvertWildCard(bool isGold)
    {
        if (GetWildCardChoice(isGold).Count > 0 || !TryTakeFromBag(WildCard(isGold))) return 0;
        var stars = isGold ? Config.WildCardGoldConvertStarPoints : Config.WildCardConvertStarPoints;
        m_Record.StarPoints += stars;
        SaveData();
        return stars;
    }
}
