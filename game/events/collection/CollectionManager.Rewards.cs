namespace Marrowick;

/// <summary>Books the prizes for full albums, and for all cards of a season.</summary>
public partial class CollectionManager
{
    /// <summary>True if all cards are found and their prize waits.</summary>
    public bool SeasonPhaseRewardPending => m_Record.SeasonPhaseRewardPending;

    /// <summary>Number of the round through this season's albums, from 1.</summary>
    public int SeasonPhaseDisplayNumber => m_Record.SeasonPhaseIndex + 1;

    public CollectionSeasonRewardConfig SeasonPhaseReward => Config.GetSeasonPhaseReward(m_Record.SeasonPhaseIndex);

    /// <summary>Badge that comes with the prize for all cards.</summary>
    public string SeasonPhaseBadge => SeasonPhaseReward.TokenId is not "" and var badge ? badge : CollectionSeason.Of(SeasonMonth).Badge;

    /// <summary>True if the player hasn't been told yet that a season, or a new round through it, has begun.</summary>
    public bool ResetGiftSeasonStartPending => m_Record.ResetGiftSeasonStartPending;

    /// <summary>True if the player hasn't been told yet that the last season is over.</summary>
    public bool SeasonEndUiPending => m_Record.SeasonEndUiPending;

    /// <summary>Full albums whose prize waits, in the order of the shelf.</summary>
    public IEnumerable<CollectionAlbum> AlbumsToClaim =>
        ActiveAlbums.Where(album => m_CompletedAlbumIds.Contains(album.AlbumId) && !IsAlbumRewardClaimed(album));

    public bool IsAlbumRewardClaimed(CollectionAlbum album) => m_ClaimedAlbumRewardIds.Contains(album.AlbumId);

    public List<Reward> GetAlbumReward(CollectionAlbum album) => Config.AlbumRewards[album.TierIndex - 1];

    /// <summary>Books an album's prize, once, and returns it. The caller shows it.</summary>
    public IReadOnlyList<Reward> ClaimAlbumReward(CollectionAlbum album)
    {
        if (!AlbumsToClaim.Contains(album)) return [];
        m_ClaimedAlbumRewardIds.Add(album.AlbumId);
        SaveData();
        return Rewards.Grant(GetAlbumReward(album), "collection_album");
    }

    void MarkPhaseIfComplete()
    {
        if (m_Record.SeasonPhaseRewardPending || CollectedCount < CollectionDataConfig.TotalCardsPerSeason) return;
        m_Record.SeasonPhaseRewardPending = true;
        AnalyticManager.LogEvent("collection_phase_completed", ("phase_index", $"{SeasonPhaseDisplayNumber}"), ("level", LevelManager.Ins.NumberText));
    }

    /// <summary>Books and returns the prize for all cards. The albums begin again, empty and with a present. Closed packs stay.</summary>
    public IReadOnlyList<Reward> ClaimSeasonPhaseReward()
    {
        if (!SeasonPhaseRewardPending) return [];
        var (prize, badge) = (SeasonPhaseReward, SeasonPhaseBadge);
        m_Record.SeasonPhaseRewardPending = false;
        m_Record.SeasonPhaseIndex++;
        EmptyAlbums();
        GrantResetFirstGiftPack();
        SaveData();
        if (UserProfileManager.Ins.GrantToken(badge)) Log.Info("[CollectionManager] Season token granted: " + badge);
        return Rewards.Grant(prize.Rewards, "collection_season");
    }

    public void MarkSeasonEndSeen()
    {
        m_Record.SeasonEndUiPending = false;
        SaveData();
    }

    /// <summary>Notes that the player has been told of a new season or round. Its present is opened next.</summary>
    public void MarkSeasonStartSeen()
    {
        m_HasGift = m_Record.ResetGiftSeasonStartPending;
        m_Record.ResetGiftSeasonStartPending = false;
        SaveData();
    }

    void GrantResetFirstGiftPack()
    {
        AddPacks(Config.ResetFirstGiftPack.PackType, Config.ResetFirstGiftPack.Amount);
        m_Record.ResetGiftSeasonStartPending = true;
    }
}
