using System.Diagnostics.CodeAnalysis;

namespace Marrowick;

/// <summary>Keeps packs until they are opened. What was in one is saved before anybody sees it.</summary>
public partial class CollectionManager
{
    /// <summary>Opened packs from a chest of the vault. Their cards are in the albums already, and only have to be shown.</summary>
    readonly Queue<CollectionPackOpenResult> m_Opened = [];

    /// <summary>True if the present of a new season or round has yet to be opened.</summary>
    bool m_HasGift;

    /// <summary>True if the player has yet to see what was in some packs.</summary>
    public bool HasOpenedPacks => m_Opened.Count > 0;

    /// <summary>Number of stars, without those from packs that the player hasn't seen yet.</summary>
    public int SeenStarPoints => StarPoints - m_Opened.Sum(static pack => pack.StarPointsGained);

    /// <summary>True if a pack can be opened or shown.</summary>
    public bool HasPacks => HasOpenedPacks || CanOpen && m_PendingPacks.Keys.Any(static pack => pack <= CollectionPackType.Royal);

    /// <summary>Kind of the pack that comes next.</summary>
    public CollectionPackType NextPack => m_Opened.TryPeek(out var opened) ? opened.PackType : m_PendingPacks.Keys.FirstOrDefault();

    /// <summary>True if the next pack is the present with which a season or round begins.</summary>
    public bool IsGiftNext => m_HasGift && !HasOpenedPacks && NextPack == Config.ResetFirstGiftPack.PackType;

    public int GetPendingPackCount(CollectionPackType pack) => m_PendingPacks.GetValueOrDefault(pack);

    /// <summary>Puts packs and wild cards into the bag, to be opened later. <see cref="Rewards"/> book theirs here.</summary>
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

    /// <summary>Begins a season if one is due, as when the level opens the albums, and adds the pack that the level may bring.</summary>
    void OnWin(OnCompleteLevel win)
    {
        TryRolloverSeasonIfExpired();
        TryGrantLevelWinPack(win.Type);
    }

    public void TryGrantLevelWinPack(TypeLevel completedType)
    {
        if (PackOf(completedType) is { } pack) TakePacks([new Reward(pack, 1)]);
    }

    /// <summary>Returns the pack that a won level of this kind brings besides its coins, or null.</summary>
    public RewardType? PackOf(TypeLevel type) => !IsFeatureUnlocked() ? null : type switch
    {
        TypeLevel.Hard => RewardType.Collection_Pack_Bronze,
        TypeLevel.SupperHard => RewardType.Collection_Pack_Silver,
        _ => null,
    };

    /// <summary>Opens the next pack that waits, bronze first. Returns false if there is none.</summary>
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

    /// <summary>True if packs can be opened. A hard level may bring one before the first season has begun: it waits for that.</summary>
    bool CanOpen => IsFeatureUnlocked() && ActiveAlbums.Count > 0;

    void SaveAndSync()
    {
        SaveData();
        CloudSaveManager.Ins.SyncCloud();
    }

    /// <param name="promised">Rarity that at least one of the cards must have.</param>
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

    /// <summary>Puts a card into its album, or among the doubles. Returns true for the first of its kind.</summary>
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
