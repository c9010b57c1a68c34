namespace Marrowick;

/// <summary>
/// Configuration of the albums: their cards, packs, prices and prizes from content/collection.json, with the thirty albums of
/// content/albums.json. A season may have its own.
/// </summary>
public sealed class CollectionDataConfig
{
    public const int TotalCardsPerSeason = AlbumsPerSeason * CardsPerAlbum;
    public const int AlbumsPerSeason = 15;
    public const int CardsPerAlbum = 9;

    const string c_File = "collection.json";

    static readonly Lazy<CollectionDataConfig[]> s_Shipped = new(LoadMonths);

    /// <summary>Configurations by the first month of a season, January first. Shared by all running games: never change them.</summary>
    public static CollectionDataConfig[] Shipped => s_Shipped.Value;

    /// <summary>Index of the first level that has the album.</summary>
    public int MinLevel = 1;

    /// <summary>Seed for the choice of a season's albums. Another text brings other albums.</summary>
    public string SeasonSelectionSeed = "collection_default";

    public Dictionary<CollectionPackType, int> CardsPerPack = [];

    /// <summary>Packs that come with each season and each new round through it.</summary>
    public CollectionPackRewardEntry ResetFirstGiftPack = new();

    public Dictionary<CollectionCardRarity, float> RarityDropWeights = [];

    /// <summary>Number of stars that a double is worth in the vault.</summary>
    public Dictionary<CollectionCardRarity, int> StarPointValues = [];

    /// <summary>Number of stars for a wild card when no card is missing that it could become.</summary>
    public int WildCardConvertStarPoints = 5;
    public int WildCardGoldConvertStarPoints = 10;

    public CollectionBlackPackPityConfig BlackPackPity = new();

    /// <summary>Number of cards with one to five stars, and of golden ones, for each place on the shelf.</summary>
    public List<int[]> AlbumTierLayouts = [];

    public List<CollectionAlbumDefinition> AlbumPool = [];

    public Dictionary<CollectionVaultTier, CollectionVaultTierConfig> VaultTiers = [];

    /// <summary>Prizes for a full album, for each place on the shelf.</summary>
    public List<List<Reward>> AlbumRewards = [];

    /// <summary>Prizes for finding all cards, for each round through a season. The last one also counts for all later rounds.</summary>
    public List<CollectionSeasonRewardConfig> SeasonPhaseRewards = [];

    /// <summary>
    /// Creates an album of the season. Returns null if no month has one of this name: a season in play may hold an album that its own file
    /// no longer names.
    /// </summary>
    public CollectionAlbum? CreateRuntimeAlbum(string albumId, int tierIndex)
    {
        if (AlbumPool.Concat(Shipped.SelectMany(static season => season.AlbumPool)).FirstOrDefault(known => known.AlbumId == albumId) is not { } definition)
            return null;
        var album = new CollectionAlbum(definition, tierIndex);
        var rarities = AlbumTierLayouts[tierIndex - 1].SelectMany((count, rank) => Enumerable.Repeat((CollectionCardRarity)(rank + 1), count));
        album.Cards.AddRange(definition.Cards.Zip(rarities, (card, rarity) => new CollectionAlbumCard(card, album, rarity)));
        return album;
    }

    /// <param name="draw">Random number from 0 to below 1.</param>
    public CollectionCardRarity RollRarity(double draw)
    {
        var weights = RarityDropWeights.Values.Select(static weight => (double)weight).ToList();
        return RarityDropWeights.Keys.ElementAt(weights.Pick(draw * weights.Sum()));
    }

    public CollectionSeasonRewardConfig GetSeasonPhaseReward(int phaseIndex) =>
        SeasonPhaseRewards[Math.Clamp(phaseIndex, 0, SeasonPhaseRewards.Count - 1)];

    /// <summary>Describes the first mistake, or returns "" if there is none.</summary>
    internal string Mistake()
    {
        if (AlbumTierLayouts.Count != AlbumsPerSeason) return "AlbumTierLayouts needs a row for each of the 15 places";
        if (AlbumTierLayouts.FindIndex(row => row.Sum() != CardsPerAlbum) is >= 0 and var place)
            return $"AlbumTierLayouts, place {place + 1}: not nine cards";
        if (AlbumRewards.Count != AlbumsPerSeason) return "AlbumRewards needs a row for each of the 15 places";
        if (AlbumRewards.FindIndex(static row => !EventConfig.IsPrize(row)) is >= 0 and var bare)
            return $"AlbumRewards, place {bare + 1}: needs rewards, each with an Amount above 0";
        if (AlbumPool.Count < AlbumsPerSeason) return $"only {AlbumPool.Count} albums";
        if (AlbumPool.Find(album => album.Cards.Count != CardsPerAlbum) is { } odd) return $"album {odd.AlbumId}: not nine cards";
        if (AlbumPool.SelectMany(album => album.Cards).GroupBy(card => card.CardId)
                .FirstOrDefault(same => same.Count() > 1 || same.Key < 1) is { } twice)
            return $"card {twice.Key} isn't the only one";
        if (CardsPerPack.Count(static pack => pack.Value is > 0 and <= CardsPerAlbum) < 5) return $"CardsPerPack needs all packs, with 1 to {CardsPerAlbum} cards";
        if (VaultTiers.Count != 3) return "VaultTiers needs bronze, silver and gold";
        if (Enum.GetValues<CollectionCardRarity>().Any(rarity => StarPointValues.GetValueOrDefault(rarity) < 1))
            return "StarPointValues needs a worth for each rarity";
        if (RarityDropWeights.Values.Any(static weight => weight < 0) || RarityDropWeights.Values.Sum() == 0)
            return "RarityDropWeights must be 0 or more, and not all of them 0";
        if (SeasonPhaseRewards.Exists(static prize => prize.Rewards.Count < 2 || !EventConfig.IsPrize(prize.Rewards)))
            return "each of SeasonPhaseRewards needs two Rewards, which the page of the albums shows, each with an Amount above 0";
        return SeasonPhaseRewards.Count == 0 ? "no SeasonPhaseRewards" : "";
    }

    static CollectionDataConfig[] LoadMonths()
    {
        var usual = Load();
        return Content.ReadMonths(c_File, usual, () => (CollectionDataConfig)usual.MemberwiseClone(), static (file, own) =>
        {
            if (own.Mistake() is "") return own;
            Log.Error($"content/{file}: {own.Mistake()}; the season uses the usual values");
            return null;
        });
    }

    static CollectionDataConfig Load()
    {
        var config = Content.Read<CollectionDataConfig>(c_File);
        config.AlbumPool = Content.Read<Pool>("albums.json").Albums;
        if (config.Mistake() is not "" and var mistake)
        {
            Log.Error($"content/{c_File}: {mistake}; the album stays closed");
            config.MinLevel = EventConfig.Never;
        }
        return config;
    }

    sealed class Pool
    {
        public List<CollectionAlbumDefinition> Albums = [];
    }
}
