/*
 * Exercises the card album through a headless game world: seasons and rounds, packs, wild cards,
 * the vault and prizes. The constructor fixes the clock in December 2026 and opens the album's
 * level, and tests then move the clock or the level to reach the case they need. Start replaces
 * the running manager with one loaded from the same save, so calling it twice acts as a restart.
 * Collect fills chosen cards by wild cards, and Unpack grants packs and opens whatever is pending.
 * Both change the manager they are given, so a test's assertions depend on the order of these
 * calls.
 */
namespace Marrowick.Tests;

public class CollectionTests
{
    readonly World m_World = World.Headless();
    readonly CloudSaveManager m_Save;

    /// <summary>
    /// xUnit builds the class anew for each fact and each theory row, so this setup runs before
    /// every case. The clock is set before any manager exists, because a season is chosen from the
    /// date.
    /// </summary>
    public CollectionTests()
    {
        m_World.Clock.Set(new DateTime(2026, 12, 23, 9, 0, 0, DateTimeKind.Utc));
        m_Save = m_World.Root.Add(new CloudSaveManager());
        Rect[] others = [new GameSave(), new LevelManager(), new GamePlayManager(), new CurrencyManager(), new BoosterManager(), new UserProfileManager()];
        foreach (var needed in others)
            m_World.Root.Add(needed).SetActive(false);
        CurrencyManager.Ins.Load();
        LevelManager.Ins.IndexLevel = EventGame.AllOpen;
    }

    /// <summary>Packs that come with each season and round.</summary>
    static CollectionPackRewardEntry Gift => CollectionManager.Ins.Config.ResetFirstGiftPack;

    /// <summary>Returns the usual season, with three golden packs as its present.</summary>
    static CollectionDataConfig Season()
    {
        var season = Content.Read<CollectionDataConfig>("collection.json");
        // The list is indexed by month minus one, so 11 is December.
        season.AlbumPool = CollectionDataConfig.Shipped[11].AlbumPool;
        // Gold keeps the gift apart from the Bronze, Silver, Royal and Black packs that tests
        // grant and count.
        season.ResetFirstGiftPack = new CollectionPackRewardEntry { PackType = CollectionPackType.Gold, Amount = 3 };
        return season;
    }

    CollectionManager Start()
    {
        // The old manager goes first, so that the new one gets its state from the save and not
        // from memory. References to the old manager or its cards are stale after this.
        if (m_World.Find<CollectionManager>() is { } running) running.Destroy();
        // Repeat evaluates Season() once, so all twelve months share one config object. A test
        // that needs months to differ must replace Seasons itself, as the February test does.
        var album = m_World.Root.Add(new CollectionManager { Seasons = [.. Enumerable.Repeat(Season(), 12)] });
        album.Load();
        return album;
    }

    static void Collect(CollectionManager album, Func<CollectionAlbumCard, bool> which)
    {
        // ToList takes a snapshot. Without it the filter would run again after cards are collected
        // and give other results.
        var cards = album.Cards.Where(card => !card.IsCollected && which(card)).ToList();
        // Golden cards need the golden kind of wild card, so the two are counted apart. For 9
        // missing cards with 2 golden ones, 7 plain and 2 golden wild cards are granted and all
        // are used up.
        var golden = cards.Count(card => card.Rarity == CollectionCardRarity.Golden);
        album.TakePacks(
        [
            new Reward(RewardType.Collection_Pack_WildCard, cards.Count - golden),
            new Reward(RewardType.Collection_Pack_WildCardGold, golden),
        ]);
        Assert.All(cards, card => Assert.True(album.UseWildCard(card)));
    }

    /// <summary>
    /// The result also holds packs that were pending before the call, such as the season's gift.
    /// Tests that look only at their own packs therefore call this once without packs to clear the
    /// gift.
    /// </summary>
    static List<CollectionPackOpenResult> Unpack(CollectionManager album, params Reward[] packs)
    {
        album.TakePacks(packs);
        var results = new List<CollectionPackOpenResult>();
        while (album.TryOpenNextPendingPack(out var pack)) results.Add(pack);
        return results;
    }

    [Fact]
    public void EveryDeviceShowsTheSameFifteenAlbumsAndBeginsWithAPresent()
    {
        var album = Start();
        var ids = album.ActiveAlbums.ConvertAll(entry => entry.AlbumId);
        var again = Start();

        Assert.Equal(15, ids.Distinct().Count());
        Assert.Equal(ids, again.ActiveAlbums.ConvertAll(entry => entry.AlbumId));
        Assert.Equal(135, again.Cards.DistinctBy(card => card.CardId).Count());
        // The count is still one gift after two starts, so loading a season that has already begun
        // must not grant it again.
        Assert.Equal(Gift.Amount, again.GetPendingPackCount(Gift.PackType));
        Assert.True(again.ResetGiftSeasonStartPending);
        Assert.False(again.SeasonEndUiPending);
        again.MarkSeasonStartSeen();
        Assert.True(again.IsGiftNext);
        again.TakePacks([new Reward(RewardType.Collection_Pack_Bronze, 1)]);
        Assert.False(again.IsGiftNext); // a pack that was won lies on top of the gift
    }

    [Fact]
    public void NobodyHearsOfTheEndOfASeasonThatTheyHaveNeverSeen()
    {
        // No pack is opened here, so the December season leaves nothing to announce. The midnight
        // test opens one pack first and does expect the end to be shown.
        Start();
        m_World.Clock.Set(new DateTime(2027, 2, 3, 9, 0, 0, DateTimeKind.Utc));
        var album = Start();
        Assert.Equal((2, true, false), (album.SeasonMonth, album.ResetGiftSeasonStartPending, album.SeasonEndUiPending));
    }

    [Theory]
    [InlineData("2027-01-31T23:59:30Z", "202612", false)]
    [InlineData("2027-02-01T00:00:00Z", "202702", true)]
    public void ASeasonEndsAtMidnightUtcAndPacksStay(string now, string id, bool isOver)
    {
        var album = Start();
        album.TryOpenNextPendingPack(out _);
        var albums = album.ActiveAlbums.ConvertAll(static entry => entry.AlbumId);
        // RoundtripKind keeps the trailing Z as UTC. A plain Parse would convert to the machine's
        // local time and shift the boundary being tested.
        m_World.Clock.Set(DateTime.Parse(now, null, System.Globalization.DateTimeStyles.RoundtripKind));

        Assert.Equal(isOver, album.TryRolloverSeasonIfExpired());
        Assert.Equal(id, CollectionManager.GetCalendarSeasonId(m_World.Clock.UtcNow));
        Assert.Equal((isOver, isOver), (album.SeasonEndUiPending, album.CollectedCount == 0));
        Assert.Equal(isOver, !albums.SequenceEqual(album.ActiveAlbums.Select(static entry => entry.AlbumId)));
        // One of the 3 gift packs was opened above. Before midnight 3 - 1 = 2 remain; afterwards
        // the new season adds 3, giving 2 * 3 - 1 = 5.
        Assert.Equal((isOver ? 2 : 1) * Gift.Amount - 1, album.GetPendingPackCount(Gift.PackType));
    }

    [Theory]
    [InlineData(-90)]
    [InlineData(90)]
    public void AStartWithAWrongClockCostsNoCard(int days)
    {
        var now = m_World.Clock.Now;
        var album = Start();
        Unpack(album);
        var cards = album.CollectedCount;
        album.TakePacks([new Reward(RewardType.Collection_Pack_Royal, 2)]);
        // Ninety days either way lands in September 2026 or March 2027, both outside the season of
        // December and January. The start there shows no cards, yet must leave the December
        // progress in the save for the return.
        m_World.Clock.Set(now.AddDays(days));
        Assert.Equal(0, Start().CollectedCount);
        m_World.Clock.Set(now);
        album = Start();
        Assert.Equal((cards, 2, false), (album.CollectedCount, album.GetPendingPackCount(CollectionPackType.Royal), album.SeasonEndUiPending));
    }

    /// <summary>February gets other albums and prizes here. December's must stay until all of its prizes are claimed.</summary>
    [Fact]
    public void ASeasonKeepsItsOwnAlbumsAndPrizesUntilAllAreTaken()
    {
        var album = Start();
        var (december, february) = (album.Config, Content.Read<CollectionDataConfig>("collection.json"));
        february.AlbumPool = [.. december.AlbumPool.TakeLast(15)];
        // One prize per album, from 985 up to 985 + 14 = 999 coins, so the last album's amount
        // shows whose prize list is in use.
        february.AlbumRewards = [.. Enumerable.Range(985, 15).Select(static coins => new List<Reward> { new(RewardType.Coin, coins) })];
        album.Seasons = [.. Enumerable.Range(1, 12).Select(month => month == 2 ? february : december)];
        var first = album.ActiveAlbums[0];
        Collect(album, card => card.Album == first);
        m_World.Clock.Set(new DateTime(2027, 2, 2, 9, 0, 0, DateTimeKind.Utc));
        // February has begun, but the full album's prize is unclaimed, so the season stays and the
        // claim below still pays December's prize.
        Assert.False(album.TryRolloverSeasonIfExpired());
        Assert.Equal(december.AlbumRewards[0], album.ClaimAlbumReward(first));

        Assert.True(album.TryRolloverSeasonIfExpired());
        Assert.Equal(february.AlbumPool.Select(own => own.AlbumId), album.ActiveAlbums.Select(own => own.AlbumId));
        Assert.Equal(999, album.GetAlbumReward(album.ActiveAlbums[^1])[0].Amount);
        // Start gives the new manager December's config for every month. February's albums can
        // then come only from the save.
        var before = Start(); // as if February's own file were gone
        Assert.Equal(album.ActiveAlbums.Select(own => own.AlbumId), before.ActiveAlbums.Select(own => own.AlbumId));
    }

    [Fact]
    public void WhatNobodyCanReadIsKeptAsideBeforeANewSeasonBegins()
    {
        m_Save.SaveData("Collection_PlayerSaveJson", "{\"SeasonId\":\"2026");
        var album = Start();

        Assert.Equal(15, album.ActiveAlbums.Count);
        Assert.Equal("{\"SeasonId\":\"2026", m_World.Prefs.GetString("Collection_Damaged"));
    }

    [Fact]
    public void ADamagedPackKeepsNoOtherFromBeingOpened()
    {
        Start().TakePacks([new(RewardType.Collection_Pack_Silver, 1), new(RewardType.Collection_Pack_Gold, 1)]);
        var key = "Collection_PlayerSaveJson";
        // The saved text is edited between two starts because a manager reads it when it loads.
        m_Save.SaveData(key, m_Save.LoadData<string>(key).Replace("\"PackType\":1", "\"PackType\":-1"));
        Assert.True(Start().TryOpenNextPendingPack(out var pack));
        Assert.Equal(CollectionPackType.Gold, pack.PackType);
    }

    [Fact]
    public void PacksHoldWhatTheyPromise()
    {
        var album = Start();
        var seen = new Dictionary<CollectionCardRarity, int>();
        Unpack(album);
        for (var i = 0; i < 3200; i++)
        {
            // Read before unpacking, since this round's packs may bring the last missing card.
            var isMissing = album.CollectedCount < CollectionDataConfig.TotalCardsPerSeason;
            var packs = Unpack(album,
                new(RewardType.Collection_Pack_Bronze, 2),
                new(RewardType.Collection_Pack_Royal, i % 5 == 0 ? 1 : 0),
                new(RewardType.Collection_Pack_Black, 1));
            foreach (var pack in packs)
            {
                Assert.Equal(CollectionManager.Ins.Config.CardsPerPack[pack.PackType], pack.Cards.DistinctBy(card => card.AlbumCard).Count());
                // The comparison relies on the rarity enum being declared in rising order.
                if (pack.PackType == CollectionPackType.Black) Assert.True(pack.Cards[0].AlbumCard.Rarity >= CollectionCardRarity.Star3);
                // Only Bronze packs feed the statistics; the guaranteed first card of a Black pack
                // would skew the shares.
                if (pack.PackType != CollectionPackType.Bronze) continue;
                foreach (var card in pack.Cards) seen[card.AlbumCard.Rarity] = seen.GetValueOrDefault(card.AlbumCard.Rarity) + 1;
            }
            if (isMissing && i % 5 == 0) Assert.Contains(packs, pack => pack.HasNewCard);
        }
        var weights = CollectionManager.Ins.Config.RarityDropWeights;
        // The tolerance is absolute: a weight of 30 in a total of 100 must give a share between
        // .28 and .32. The many rounds keep chance from breaking this.
        foreach (var (rarity, weight) in weights) Assert.Equal(weight / weights.Values.Sum(), (float)seen[rarity] / seen.Values.Sum(), .02f);
    }

    [Fact]
    public void AfterFourBlackPacksWithoutANewCardTheNextBringsOne()
    {
        var album = Start();
        var last = album.Cards.First(card => card.Rarity == CollectionCardRarity.Star1);
        Collect(album, card => card != last);
        var barren = 0;
        // The gift may already hold the last card, in which case the loop below never runs and
        // barren stays 0. Emptying it also makes index 0 the Black pack.
        Unpack(album);
        while (!last.IsCollected && !Unpack(album, new Reward(RewardType.Collection_Pack_Black, 1))[0].HasNewCard) barren++;

        Assert.InRange(barren, 0, 4);
        // The argument is the number of barren packs so far. After 2 the chance is .33, after 4 it
        // is 1, so the fifth pack is certain and barren can't exceed 4.
        Assert.Equal([0, 0, .33f, .66f, 1, 1], Enumerable.Range(0, 6).Select(album.Config.BlackPackPity.ChanceAfter));
    }

    [Fact]
    public void APackIsTheBagsOrTheAlbumsNeverLost()
    {
        // One level short of the minimum, so Start loads an album that is still closed and begins
        // no season.
        LevelManager.Ins.IndexLevel = CollectionDataConfig.Shipped[11].MinLevel - 1;
        var album = Start();
        LevelManager.Ins.IndexLevel++; // a hard level that has just opened the album: its first season hasn't begun
        album.TryGrantLevelWinPack(TypeLevel.Hard);
        Assert.False(album.TryOpenNextPendingPack(out _));
        Assert.Equal(1, album.GetPendingPackCount(CollectionPackType.Bronze));
        // This call begins the first season, and only then can the waiting pack be opened.
        Assert.True(album.TryRolloverSeasonIfExpired());
        Assert.True(album.TryOpenNextPendingPack(out var pack));

        var again = Start();
        Assert.Equal(0, again.GetPendingPackCount(CollectionPackType.Bronze));
        // Cards are matched by id because the pack's cards belong to the manager that the restart
        // destroyed.
        Assert.All(pack.Cards, card => Assert.True(again.Cards.First(known => known.CardId == card.AlbumCard.CardId).IsCollected));
    }

    [Fact]
    public void TheVaultTakesTheRarestDoublesAndKeepsItsPromise()
    {
        var album = Start();
        Assert.Empty(album.OpenVault(CollectionVaultTier.Gold));
        while (!album.CanOpenVault(CollectionVaultTier.Gold)) Unpack(album, new Reward(RewardType.Collection_Pack_Silver, 1));
        var (stars, coins, chest) = (album.StarPoints, CurrencyManager.Ins.Coin, album.Config.VaultTiers[CollectionVaultTier.Gold]);
        // Only copies beyond the first count: a card held 3 times and worth 2 stars adds 4.
        var doubles = album.Cards.Sum(card => Math.Max(0, card.CardAmount - 1) * CollectionManager.Ins.Config.StarPointValues[card.Rarity]);
        var now = m_World.Clock.UtcNow;
        Assert.False(album.IsVaultClosing);
        m_World.Clock.Set(new DateTime(2027, 1, 31, 12, 0, 0, DateTimeKind.Utc));
        Assert.True(album.IsVaultClosing);
        var known = album.Cards.Where(card => card.CardAmount > 1).ToList();
        var given = album.OpenVault(CollectionVaultTier.Gold);

        Assert.DoesNotContain(known, card => card.IsNew);
        Assert.Equal(chest.FixedRewards, given);
        // Counted after the chest is bought but before its packs are opened, to prove below that
        // the purchase itself stores the cards.
        var found = album.CollectedCount;
        m_World.Clock.Set(new DateTime(2027, 2, 1, 0, 1, 0, DateTimeKind.Utc));
        Assert.False(album.TryRolloverSeasonIfExpired()); // the chest's packs are opened first
        m_World.Clock.Set(now);
        var packs = Unpack(album);
        var gained = packs.Sum(pack => pack.Cards.Sum(card => card.StarPointsGained));
        Assert.Equal((stars - chest.StarCost + gained, coins + Paid.CoinsOf(given)), (album.StarPoints, CurrencyManager.Ins.Coin));
        var worth = CollectionManager.Ins.Config.StarPointValues;
        // The doubles taken must be worth exactly the chest's cost. With doubles worth 520, a cost
        // of 500 and 12 gained from the packs, 32 remain.
        Assert.Equal(doubles - chest.StarCost + gained, album.Cards.Sum(card => Math.Max(0, card.CardAmount - 1) * worth[card.Rarity]));
        Assert.Contains(packs.SelectMany(pack => pack.Cards), card => card.IsNew && card.AlbumCard.Rarity >= chest.GuaranteedMinRarity);
        var amounts = album.Cards.Select(card => card.CardAmount).ToList();
        Assert.Equal(chest.FixedPacks.Sum(static pack => pack.Amount), packs.Count);
        Assert.Equal(found, Start().CollectedCount); // their cards are in the albums before anybody sees them
        // Ins is now the manager made by the restart one line above, so this compares saved
        // amounts with those noted before it.
        Assert.Equal(amounts, CollectionManager.Ins.Cards.Select(card => card.CardAmount));
    }

    [Fact]
    public void StarsOfAWildCardHaveNoDoublesBehindThemAndOpenNoChest()
    {
        var album = Start();
        album.TakePacks([new Reward(RewardType.Collection_Pack_WildCardGold, 6)]);
        Assert.Equal(0, album.ConvertWildCard(isGold: true)); // refused while there are cards that it could become
        // Collect grants as many wild cards as it uses, so the six golden ones are still there to
        // convert.
        Collect(album, _ => true);
        while (album.ConvertWildCard(isGold: true) > 0) { }
        var price = album.Config.VaultTiers[CollectionVaultTier.Bronze].StarCost;
        // The stars are credited, yet the full price is still missing, because the vault counts
        // only stars that have doubles behind them.
        Assert.Equal((6 * album.Config.WildCardGoldConvertStarPoints, price, false),
            (album.StarPoints, album.MissingFor(CollectionVaultTier.Bronze), album.CanOpenVault(CollectionVaultTier.Bronze)));
    }

    [Fact]
    public void FullAlbumsPayOnceAndASeasonBeginsAnewWhenAllCardsAreFound()
    {
        var album = Start();
        var first = album.ActiveAlbums[0];
        Collect(album, card => card.Album == first);
        var coins = CurrencyManager.Ins.Coin;
        Assert.Equal([first.AlbumId], Start().AlbumsToClaim.Select(waiting => waiting.AlbumId));
        // The restart above destroyed the manager held in album, so the running one is fetched
        // again.
        album = m_World.Find<CollectionManager>()!;
        Assert.NotEmpty(album.ClaimAlbumReward(album.ActiveAlbums[0]));
        Assert.Empty(album.ClaimAlbumReward(album.ActiveAlbums[0]));
        Assert.Equal(coins + Paid.CoinsOf(album.Config.AlbumRewards[0]), CurrencyManager.Ins.Coin);
        Assert.Equal(1, m_Save.LoadData<int>("ProfileZeltoAlbuml"));

        Assert.Empty(album.ClaimSeasonPhaseReward());
        Collect(album, _ => true);
        m_World.Clock.Set(new DateTime(2027, 2, 2, 9, 0, 0, DateTimeKind.Utc));
        Assert.False(album.TryRolloverSeasonIfExpired()); // the prize must be claimed first
        Assert.NotEmpty(album.ClaimSeasonPhaseReward());

        // The claim itself begins round 2 within the old season, though the clock says February.
        // The unopened gift stays and a second is added: 2 * 3 = 6 packs.
        Assert.Equal((0, 2, 2 * Gift.Amount), (album.CollectedCount, album.SeasonPhaseDisplayNumber, album.GetPendingPackCount(Gift.PackType)));
        Assert.Equal(album.Config.SeasonPhaseRewards[^1], album.Config.GetSeasonPhaseReward(99)); // rounds never end
        // Compares ids, since first comes from the manager before the restart and its object would
        // match no card here.
        Collect(album, card => card.Album.AlbumId == first.AlbumId);
        Assert.Equal(CollectionDataConfig.CardsPerAlbum, album.Cards.Count(static card => card.IsNew)); // cards must count as new again in this round
        // Single also proves that the other albums filled in round 1 no longer wait for a claim.
        Assert.NotEmpty(album.ClaimAlbumReward(album.AlbumsToClaim.Single()));
        Assert.True(album.TryRolloverSeasonIfExpired());
        Assert.Equal(1, album.SeasonPhaseDisplayNumber);
    }
}
