using System.Globalization;

namespace Marrowick;

/// <summary>A season lasts two months in UTC and begins in an even one. Players with the same version get the same albums.</summary>
public partial class CollectionManager
{
    static DateTime UtcNow => SeverTime.UtcNow;

    /// <summary>Returns the start of the season that runs at this moment.</summary>
    public static DateTime GetBimonthlyPeriodStartUtc(DateTime utc) =>
        new DateTime(utc.Year, utc.Month, 1, 0, 0, 0, DateTimeKind.Utc).AddMonths(-(utc.Month % 2));

    public static string GetCalendarSeasonId(DateTime utc) => GetBimonthlyPeriodStartUtc(utc).ToString("yyyyMM", CultureInfo.InvariantCulture);

    /// <summary>Month in which the player's season begins, 1 to 12. Decides its place, name and light.</summary>
    public int SeasonMonth => MonthOf(m_Record.SeasonId) ?? GetBimonthlyPeriodStartUtc(UtcNow).Month;

    /// <summary>Month in which the player's previous season began, 1 to 12. That may be long ago.</summary>
    public int EndedSeasonMonth => MonthOf(m_Record.EndedSeasonId) ?? (SeasonMonth + 9) % 12 + 1;

    public TimeSpan GetSeasonRemainingTime() => GetBimonthlyPeriodStartUtc(UtcNow).AddMonths(2) - UtcNow;

    /// <summary>Returns the month in which a season begins, or null if the id names no season.</summary>
    static int? MonthOf(string seasonId) =>
        DateTime.TryParseExact(seasonId, "yyyyMM", CultureInfo.InvariantCulture, DateTimeStyles.None, out var start) && start.Month % 2 == 0
            ? start.Month : null;

    /// <summary>Starts the next season if its time has come. Returns true if it did.</summary>
    public bool TryRolloverSeasonIfExpired()
    {
        if (!IsFeatureUnlocked() || !ShouldStartNewSeason()) return false;
        StartNewSeason();
        return true;
    }

    /// <summary>True if the next season can start. All that was won in the old one must be taken first, however late.</summary>
    bool ShouldStartNewSeason()
    {
        if (m_Record.SeasonId == "" || m_Record.ActiveAlbumIds.Length == 0
            || SavedMoment.DayOf(m_Record.SeasonStartUtc) == null) return true;
        return !m_Record.SeasonPhaseRewardPending && !HasOpenedPacks && !AlbumsToClaim.Any()
            && m_Record.SeasonId != GetCalendarSeasonId(UtcNow);
    }

    void StartNewSeason()
    {
        var start = GetBimonthlyPeriodStartUtc(UtcNow);
        var id = GetCalendarSeasonId(start);
        if (MonthOf(m_Record.SeasonId) != null && m_Record.ActiveAlbumIds.Length > 0 && m_Record.SeasonId != id)
        {
            var left = ReadRecord(s_LeftSeason);
            s_LeftSeason.Value = JsonText.Write(m_Record);
            if (left.SeasonId == id)
            {
                GoOnWith(left);
                return;
            }
            if (CollectedCount > 0) // who has no card needn't hear that the season is over
            {
                m_Record.SeasonEndUiPending = true;
                m_Record.EndedSeasonId = m_Record.SeasonId;
            }
        }
        m_Record.SeasonId = id;
        m_Record.SeasonStartUtc = SavedMoment.Write(start);
        m_Record.ActiveAlbumIds = SelectAlbumIdsForSeason(id, Config);
        m_Record.SeasonPhaseIndex = 0;
        m_Record.SeasonPhaseRewardPending = false;
        EmptyAlbums();
        GrantResetFirstGiftPack();
        SaveData();
        Log.Info($"[CollectionManager] New season started: {id} with {ActiveAlbums.Count} albums.");
    }

    /// <summary>Returns to a season that only a wrong clock had ended. The bag stays as it is now.</summary>
    void GoOnWith(CollectionPlayerSaveData season)
    {
        m_Record = season;
        ReadCards();
        BuildAlbums();
        SaveData();
    }

    /// <summary>Saves a season that has begun, with empty albums, unless there is one.</summary>
    internal static void SkipSeasonStart()
    {
        if (s_Season.Exists) return;
        var start = GetBimonthlyPeriodStartUtc(UtcNow);
        var id = GetCalendarSeasonId(start);
        s_Season.Value = JsonText.Write(new CollectionPlayerSaveData
        {
            SeasonId = id,
            SeasonStartUtc = SavedMoment.Write(start),
            ActiveAlbumIds = SelectAlbumIdsForSeason(id, CollectionDataConfig.Shipped[start.Month - 1]),
        });
    }

    static string[] SelectAlbumIdsForSeason(string seasonId, CollectionDataConfig config)
    {
        var ids = config.AlbumPool.ConvertAll(album => album.AlbumId);
        if (ids.Count > CollectionDataConfig.AlbumsPerSeason)
            Shuffle(ids, unchecked(16337 + 31 * StableHash.Of(config.SeasonSelectionSeed) + StableHash.Of(seasonId)));
        return [.. ids.Take(CollectionDataConfig.AlbumsPerSeason)];
    }

    /// <summary>Shuffles the list, always the same way for a seed: the base library keeps its seeded numbers in all versions.</summary>
    static void Shuffle<T>(List<T> list, int seed)
    {
        var random = new Random(seed);
        for (var i = list.Count - 1; i > 0; i--)
        {
            var j = random.Next(i + 1);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    /// <summary>Takes all cards and stars out of the season's albums.</summary>
    void EmptyAlbums()
    {
        m_Record.StarPoints = m_Record.BlackPackNoNewStreak = 0;
        m_Record.StarterPackPurchased = m_Record.WildCardOfferShown = false;
        m_Record.WildCardOfferExpiryUtc = "";
        m_Opened.Clear();
        m_CardAmounts.Clear();
        m_NewCardIds.Clear();
        m_CompletedAlbumIds.Clear();
        m_ClaimedAlbumRewardIds.Clear();
        BuildAlbums();
    }

    void BuildAlbums()
    {
        ActiveAlbums.Clear();
        for (var i = 0; i < m_Record.ActiveAlbumIds.Length; i++)
        {
            if (Config.CreateRuntimeAlbum(m_Record.ActiveAlbumIds[i], i + 1) is { } album) ActiveAlbums.Add(album);
            else Log.Warn("[CollectionManager] Cannot rebuild album: " + m_Record.ActiveAlbumIds[i]);
        }
        foreach (var card in Cards)
        {
            card.CardAmount = m_CardAmounts.GetValueOrDefault(card.CardId);
            card.IsNew = m_NewCardIds.Contains(card.CardId);
        }
    }
}
