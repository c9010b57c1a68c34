namespace Marrowick;

/// <summary>Draws the cards of one pack, no card twice.</summary>
sealed class PackRoll(CollectionDataConfig config, List<CollectionAlbumCard> season, Xorshift random)
{
    readonly List<CollectionAlbumCard> m_Drawn = [];

    /// <param name="barren">Number of black packs in a row that brought no new card.</param>
    public List<CollectionAlbumCard> Draw(CollectionPackType pack, int count, int barren)
    {
        var pity = pack == CollectionPackType.Black && Chance() < config.BlackPackPity.ChanceAfter(barren);
        while (m_Drawn.Count < count)
            m_Drawn.Add(pack switch
            {
                CollectionPackType.Royal when m_Drawn.Count == 0 => Pick(card => !card.IsCollected, card => card.IsGolden) ?? Any(),
                CollectionPackType.Black when m_Drawn.Count == 0 => AtLeast(config.BlackPackPity.MinimumGuaranteedRarity) ?? Any(),
                CollectionPackType.Black when pity && m_Drawn.Count == count - 1 && m_Drawn.TrueForAll(card => card.IsCollected) =>
                    Pick(card => !card.IsCollected) ?? Any(),
                _ => Any(),
            });
        return m_Drawn;
    }

    /// <summary>
    /// Keeps the vault's promise of a card of at least this rarity. Unless the pack holds a new one, the last card is replaced by such a
    /// card, if possible a new one.
    /// </summary>
    public void Guarantee(CollectionCardRarity rarity)
    {
        if (m_Drawn.Exists(card => !card.IsCollected && card.Rarity >= rarity)) return;
        m_Drawn.RemoveAt(m_Drawn.Count - 1);
        m_Drawn.Add(AtLeast(rarity, card => !card.IsCollected) ?? Any());
    }

    /// <summary>Returns a card of a random rarity, by their weights.</summary>
    CollectionAlbumCard Any()
    {
        var rarity = config.RollRarity(Chance());
        return Pick(card => card.Rarity == rarity) ?? Pick(_ => true) ?? random.Of(season)!;
    }

    /// <summary>Returns a random number from 0 to below 1, so that what is certain happens.</summary>
    double Chance() => random.Next() / (uint.MaxValue + 1.0);

    CollectionAlbumCard? AtLeast(CollectionCardRarity rarity, Predicate<CollectionAlbumCard>? rather = null) =>
        Pick(card => card.Rarity >= rarity, rather);

    /// <summary>Returns a random card that fits and isn't in the pack yet, if possible a preferred one. Null if none fits.</summary>
    CollectionAlbumCard? Pick(Predicate<CollectionAlbumCard> fits, Predicate<CollectionAlbumCard>? rather = null)
    {
        var cards = season.FindAll(card => fits(card) && !m_Drawn.Contains(card));
        var better = rather == null ? cards : cards.FindAll(rather);
        return random.Of(better.Count > 0 ? better : cards);
    }
}
