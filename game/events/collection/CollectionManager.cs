namespace Marrowick;

/// <summary>The albums of a season, the cards that the player has, and the packs that are still closed.</summary>
public sealed partial class CollectionManager : Singleton<CollectionManager>
{
    static readonly Saved<string> s_Season = new("Collection_PlayerSaveJson");

    /// <summary>Season that the player was in before.</summary>
    static readonly Saved<string> s_LeftSeason = new("Collection_LeftSeasonJson");

    /// <summary>Copy of a saved season that couldn't be read.</summary>
    static readonly Saved<string> s_Damaged = new("Collection_Damaged") { StaysHere = true };

    CollectionPlayerSaveData m_Record = new();
    readonly Dictionary<int, int> m_CardAmounts = [];
    readonly HashSet<int> m_NewCardIds = [];
    readonly HashSet<string> m_CompletedAlbumIds = [];
    readonly HashSet<string> m_ClaimedAlbumRewardIds = [];
    readonly SortedDictionary<CollectionPackType, int> m_PendingPacks = [];

    /// <summary>Configurations by the month in which a season begins, January first.</summary>
    internal CollectionDataConfig[] Seasons { get; set; } = CollectionDataConfig.Shipped;

    /// <summary>Configuration for the season that the player is in, until they have taken all that waits in it.</summary>
    public CollectionDataConfig Config => Seasons[SeasonMonth - 1];

    /// <summary>Albums of the season in the order of the shelf. Empty while they are locked.</summary>
    public List<CollectionAlbum> ActiveAlbums { get; } = [];

    /// <summary>Number of stars that doubles have brought, to be spent in the vault.</summary>
    public int StarPoints => m_Record.StarPoints;

    public IEnumerable<CollectionAlbumCard> Cards => ActiveAlbums.SelectMany(album => album.Cards);

    public int CollectedCount => m_CardAmounts.Count;

    public override void Load()
    {
        LoadData();
        ActiveAlbums.Clear();
        if (!IsFeatureUnlocked()) return;
        BuildAlbums();
        TryRolloverSeasonIfExpired();
    }

    /// <summary>True once the player has the albums. To be asked before a pack is shown or given.</summary>
    public bool IsFeatureUnlocked() => LevelManager.Ins.IndexLevel >= Config.MinLevel;

    public void MarkSeen(IEnumerable<CollectionAlbumCard> cards)
    {
        var seen = cards.Where(card => m_NewCardIds.Remove(card.CardId)).ToList();
        if (seen.Count == 0) return;
        foreach (var card in seen) card.IsNew = false;
        SaveData();
    }

    protected override void OnEnabled() => this.Listen<OnCompleteLevel>(OnWin);

    // The saved record

    void LoadData()
    {
        m_Record = ReadRecord(s_Season);
        m_Record.SeasonPhaseRewardPending |= m_Record is { SeasonCompleted: true, SeasonRewardClaimed: false };
        ReadCards();
        m_Opened.Clear();
        m_PendingPacks.Clear();
        foreach (var pack in m_Record.PendingPacks.Where(static pack => pack.PackType >= 0)) AddPacks(pack.PackType, pack.Amount);
    }

    static CollectionPlayerSaveData ReadRecord(Saved<string> season) => JsonText.Read<CollectionPlayerSaveData>(season.Value, fault =>
    {
        Log.Warn("[CollectionManager] Failed to parse save json: " + fault);
        s_Damaged.Value = season.Value;
    }) ?? new CollectionPlayerSaveData();

    void ReadCards()
    {
        m_CardAmounts.Clear();
        foreach (var card in m_Record.CardAmounts)
            if (card.Amount > 0) m_CardAmounts[card.CardId] = card.Amount;
        foreach (var id in m_Record.CollectedCardIds) m_CardAmounts.TryAdd(id, 1);
        Refill(m_NewCardIds, m_Record.NewCardIds);
        Refill(m_CompletedAlbumIds, m_Record.CompletedAlbumIds);
        Refill(m_ClaimedAlbumRewardIds, m_Record.ClaimedAlbumRewardIds);
    }

    static void Refill<T>(HashSet<T> set, IEnumerable<T> items)
    {
        set.Clear();
        set.UnionWith(items);
    }

    /// <summary>Saves everything. Called after every change, so that closing the game loses nothing.</summary>
    void SaveData()
    {
        m_Record.SeasonCompleted = m_Record.SeasonRewardClaimed = false;
        m_Record.LevelWinPackPresentationPending = HasPacks;
        m_Record.CollectedCardIds = [.. m_CardAmounts.Keys];
        m_Record.CardAmounts = [.. m_CardAmounts.Select(card =>
            new CollectionPlayerSaveData.CollectionCardAmountEntry { CardId = card.Key, Amount = card.Value })];
        m_Record.NewCardIds = [.. m_NewCardIds];
        m_Record.CompletedAlbumIds = [.. m_CompletedAlbumIds];
        m_Record.ClaimedAlbumRewardIds = [.. m_ClaimedAlbumRewardIds];
        m_Record.PendingPacks = [.. m_PendingPacks.Select(pack =>
            new CollectionPlayerSaveData.CollectionPackInventoryEntry { PackType = pack.Key, Amount = pack.Value })];
        s_Season.Value = JsonText.Write(m_Record);
    }
}
