using System.Diagnostics.CodeAnalysis;

namespace Marrowick;

/// <summary>Packs wait here until they are opened; what was in one is saved before anybody sees it.</summary>
public partial class CollectionManager
{
    /// <summary>Out of a chest of the vault: in the albums already, only to be shown.</summary>
    readonly Queue<CollectionPackOpenResult> m_Opened = [];

    /// <summary>The present of a new season or round has yet to be opened.</summary>
    bool m_HasGift;

    /// <summary>The player has yet to see what was in some packs.</summary>
    public bool HasOpenedPacks => m_Opened.Count > 0;

    /// <summary>Without those that lie in such packs.</summary>
    public int SeenStarPoints => StarPoints - m_Opened.Sum(static pack => pack.StarPointsGained);

    /// <summary>Something can be opened.</summary>
    public bool HasPacks => HasOpenedPacks || CanOpen && m_PendingPacks.Keys.Any(static pack => pack <= CollectionPackType.Royal);

    /// <summary>What lies on top in the bag.</summary>
    public CollectionPackType NextPack => m_Opened.TryPeek(out var opened) ? opened.PackType : m_PendingPacks.Keys.FirstOrDefault();

    /// <summary>It is the present with which a season or round begins.</summary>
    public bool IsGiftNext => m_HasGift && !HasOpenedPacks && NextPack == Config.ResetFirstGiftPack.PackType;

    public int GetPendingPackCount(CollectionPackType pack) => m_PendingPacks.GetValueOrDefault(pack);

    /// <summary>Into the bag, to be opened later: <see cref="Rewards"/> book theirs here.</summary>
    public void TakePacks(IEnumerable<Reward> packs)
    {
        foreach (var pack in packs)
        {
            AddPacks(pack.Type.AsPack(), pack.Amount);
            if (pack.Type.AsPack() > CollectionPackType.Royal) KeepsWildCards = false;
        }
        SaveData();
    }

    void AddPacks(CollectionPackType pack, int amount)
    {
        if (amount > 0) m_PendingPacks[pack] = GetPendingPackCount(pack) + amount;
    }

    bool TryTakeFromBag(CollectionPackType pack)
    {
        if (GetPendingPackCount(pack) == 0) return false;
        if (--m_PendingPacks[pack] == 0) m_PendingPacks.Remove(pack);
        return true;
    }

    /// <summary>The level that opens the album begins its first season, and may bring a pack itself.</summary>
    void OnWin(OnCompleteLevel win)
    {
        TryRolloverSeasonIfExpired();
        TryGrantLevelWinPack(win.Type);
    }

    public void TryGrantLevelWinPack(TypeLevel completedType)
    {
        if (PackOf(completedType) is { } pack) TakePacks([new Reward(pack, 1)]);
    }

    /// <summary>What a won level of this kind brings besides its coins.</summary>
    public RewardType? PackOf(TypeLevel type) => !IsFeatureUnlocked() ? null : type switch
    {
        TypeLevel.Hard => RewardType.Collection_Pack_Bronze,
        TypeLevel.SupperHard => RewardType.Collection_Pack_Silver,
        _ => null,
    };

    /// <summary>The next one that waits, bronze first.</summary>
    public bool TryOpenNextPendingPack([NotNullWhen(true)] out CollectionPackOpenResult? result)
    {
        if (m_Opened.TryDequeue(out result)) return true;
        if (!HasPacks) return false;
        var pack = NextPack;
        m_HasGift &= !IsGiftNext;
        TryTakeFromBag(pack);
        result = Open(pack);
        SaveAndSync();
        return true;
    }

    /// <summary>A hard level may open the album before its first season has begun: its pack waits for that.</summary>
    bool CanOpen => IsFeatureUnlocked() && ActiveAlbums.Count > 0;

    void SaveAndSync()
    {
        SaveData();
        CloudSaveManager.Ins.SyncCloud();
    }

    /// <param name="promised">One of its cards is worth at least this much.</param>
    CollectionPackOpenResult Open(CollectionPackType pack, CollectionCardRarity? promised = null)
    {
        var result = new CollectionPackOpenResult(pack);
        var roll = new PackRoll(Config, [.. Cards], World.Current.Random);
        var cards = roll.Draw(pack, Config.CardsPerPack[pack], m_Record.BlackPackNoNewStreak);
        if (promised is { } rarity) roll.Guarantee(rarity);
        foreach (var card in cards)
        {
            var stars = StarPoints;
            var isNew = Claim(card);
            result.Cards.Add(new CollectionPackOpenResult.Card(card, isNew, StarPoints - stars));
        }
        if (pack == CollectionPackType.Black) m_Record.BlackPackNoNewStreak = result.HasNewCard ? 0 : m_Record.BlackPackNoNewStreak + 1;
        return result;
    }

    /// <summary>Into its album, or among the doubles. True for the first of its kind.</summary>
    bool Claim(CollectionAlbumCard card)
    {
        card.CardAmount = m_CardAmounts[card.CardId] = card.CardAmount + 1;
        if (card.CardAmount > 1)
        {
            m_Record.StarPoints += Config.StarPointValues[card.Rarity];
            return false;
        }
        card.IsNew = m_NewCardIds.Add(card.CardId);
        if (card.Album.IsCompleted && m_CompletedAlbumIds.Add(card.Album.AlbumId))
        {
            UserProfileManager.Ins.PlusZeltoAlbuml();
            AnalyticManager.LogEvent("collection_album_completed", ("album_id", card.Album.AlbumId), ("level", LevelManager.Ins.NumberText));
        }
        MarkPhaseIfComplete();
        return true;
    }
}
