namespace Marrowick;

/// <summary>The albums as they are saved. Names, types and order must stay as players already have them.</summary>
public sealed class CollectionPlayerSaveData
{
    /// <summary>Year and first month of the season: 202612 runs from December to January.</summary>
    public string SeasonId = "";
    public string SeasonStartUtc = "";
    public string[] ActiveAlbumIds = [];
    public int[] CollectedCardIds = [];
    public int[] NewCardIds = [];
    public string[] CompletedAlbumIds = [];
    public string[] ClaimedAlbumRewardIds = [];

    // Written by early versions instead of the phase
    public bool SeasonCompleted;
    public bool SeasonRewardClaimed;

    /// <summary>How often all cards of this season were found.</summary>
    public int SeasonPhaseIndex;
    public bool SeasonPhaseRewardPending;
    public bool ResetGiftSeasonStartPending;
    public bool SeasonEndUiPending;
    public bool LevelWinPackPresentationPending;
    public int StarPoints;
    public int BlackPackNoNewStreak;

    // Kept for devices that know them; nothing sets them any more
    public bool StarterPackPurchased;
    public bool WildCardOfferShown;
    public string WildCardOfferExpiryUtc = "";

    public List<CollectionPackInventoryEntry> PendingPacks = [];
    public List<CollectionCardAmountEntry> CardAmounts = [];

    /// <summary>The season before this one.</summary>
    public string EndedSeasonId = "";

    public sealed class CollectionPackInventoryEntry
    {
        public CollectionPackType PackType;
        public int Amount;
    }

    public sealed class CollectionCardAmountEntry
    {
        public int CardId;
        public int Amount;
    }
}
