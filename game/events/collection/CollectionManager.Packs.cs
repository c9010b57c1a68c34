using System.Diagnostics.CodeAnalysis;

namespace Marrowick;

/// <summary>Packs wait here until they are opened; what was in one is saved before anybody sees it.</summary>
public partial class CollectionManager
{
    readonly Xorshift m_Random = new();

    /// <summary>Something in the bag hasn't been offered to the player yet.</summary>
    public bool LevelWinPackPresentationPending => m_Record.LevelWinPackPresentationPending;

    public int GetPendingPackCount(CollectionPackType pack) => m_PendingPacks.GetValueOrDefault(pack);

    /// <summary>Into the bag, to be opened later: <see cref="Rewards"/> book theirs here.</summary>
    public void TakePacks(IEnumerable<Reward> packs)
    {
        foreach (var pack in packs) AddPacks(pack.Type - RewardType.Collection_Pack_Bronze + CollectionPackType.Bronze, pack.Amount);
        m_Record.LevelWinPackPresentationPending = true;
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

    public void TryGrantLevelWinPack(TypeLevel completedType)
    {
        if (completedType == TypeLevel.Normal || !IsFeatureUnlocked()) return;
        TakePacks([new Reward(completedType == TypeLevel.Hard ? RewardType.Collection_Pack_Bronze : RewardType.Collection_Pack_Silver, 1)]);
    }

    /// <summary>The next one that waits, bronze first.</summary>
    public bool TryOpenNextPendingPack([NotNullWhen(true)] out CollectionPackOpenResult? result)
    {
        result = null;
        if (!CanOpen) return false;
        for (var pack = CollectionPackType.Bronze; pack <= CollectionPackType.Royal && result == null; pack++)
            if (TryTakeFromBag(pack)) result = Open(pack);
        if (result == null) return false;
        SaveAndSync();
        return true;
    }

    /// <summary>Opens packs that never were in the player's bag. Nothing while the album is locked.</summary>
    public List<CollectionPackOpenResult> TryCommitPackOpensDirect(IEnumerable<(CollectionPackType Pack, int Amount)> packs)
    {
        if (!CanOpen) return [];
        var results = packs.SelectMany(row => Enumerable.Repeat(row.Pack, Math.Max(0, row.Amount))).Select(Open).ToList();
        if (results.Count > 0) SaveAndSync();
        return results;
    }

    /// <summary>A hard level may open the album before its first season has begun: its pack waits for that.</summary>
    bool CanOpen => IsFeatureUnlocked() && ActiveAlbums.Count > 0;

    void SaveAndSync()
    {
        SaveData();
        CloudSaveManager.Ins.SyncCloud();
    }

    CollectionPackOpenResult Open(CollectionPackType pack)
    {
        var result = new CollectionPackOpenResult(pack);
        var roll = new PackRoll(Config, [.. Cards], m_Random);
        var cards = roll.Draw(pack, Config.CardsPerPack[pack], m_Record.BlackPackNoNewStreak);
        if (m_Promise is { PacksLeft: 1, Kept: false }) roll.Guarantee(m_Promise.Rarity);
        foreach (var card in cards)
        {
            var stars = StarPoints;
            var isNew = Claim(card, result.CompletedAlbumIds) == CollectionClaimCardResult.Success;
            result.Cards.Add(new CollectionPackOpenResult.Card(card, isNew, StarPoints - stars));
        }
        if (pack == CollectionPackType.Black) m_Record.BlackPackNoNewStreak = result.HasNewCard ? 0 : m_Record.BlackPackNoNewStreak + 1;
        KeepPromise(result);
        return result;
    }

    /// <summary>Into its album, or among the doubles.</summary>
    CollectionClaimCardResult Claim(CollectionAlbumCard card, List<string> completed)
    {
        card.CardAmount = m_CardAmounts[card.CardId] = card.CardAmount + 1;
        if (card.CardAmount > 1)
        {
            m_Record.StarPoints += Config.StarPointValues[card.Rarity];
            return CollectionClaimCardResult.Duplicate;
        }
        card.IsNew = m_NewCardIds.Add(card.CardId);
        if (card.Album.IsCompleted && m_CompletedAlbumIds.Add(card.Album.AlbumId))
        {
            completed.Add(card.Album.AlbumId);
            UserProfileManager.Ins.PlusZeltoAlbuml();
            AnalyticManager.LogEvent("collection_album_completed", ("album_id", card.Album.AlbumId), ("level", LevelManager.Ins.NumberText));
        }
        MarkPhaseIfComplete();
        return CollectionClaimCardResult.Success;
    }
}
