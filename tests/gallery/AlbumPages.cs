/*
 * Stages the collection album, its packs, vault and season screens, each page ending with the
 * world run to the moment to be shown. Nearly all pages go through Start, which sets the date,
 * starts the app and opens a stock of packs; Locked alone goes without it. Pages then build on one
 * another: Rules and Open on Shelf, Card on Open, Odds on Rules, Claimed on Pack. Find completes
 * chosen albums by way of wild cards, and Show opens the pack screen. State lives in the managers,
 * so packs must be taken before the screen that spends them opens.
 */
namespace Marrowick.Gallery;

/// <summary>The albums as a player sees them who has opened some dozens of packs.</summary>
static class AlbumPages
{
    /// <summary>
    /// Looked up at each use rather than kept in a field, so a page gets the manager that is
    /// current once the app has started.
    /// </summary>
    static CollectionManager Album => CollectionManager.Ins;

    /// <summary>
    /// The number is the month given to Start: 2 puts the clock at 18 February 2026.
    /// </summary>
    [Page("album", 8)]
    [Page("album-tall", 8, Height = 2400)]
    [Page("album-february", 2)]
    [Page("album-april", 4)]
    [Page("album-june", 6)]
    [Page("album-october", 10)]
    [Page("album-december", 1)]
    static void Shelf(World world, int month)
    {
        Start(world, month);
        MarketManager.Ins.ChangeTabWithoutAnim(TabPage.Collection);
        world.Run(.6f);
    }

    /// <summary>
    /// Starts the app without a level and without Start's packs, so the album tab appears as it is
    /// before any of that progress.
    /// </summary>
    [Page("album-locked")]
    static void Locked(World world)
    {
        App.StartAtHome(world);
        world.Run(.1f);
        MarketManager.Ins.ChangeTabWithoutAnim(TabPage.Collection);
        world.Run(.6f);
    }

    [Page("album-rules")]
    static void Rules(World world)
    {
        Shelf(world, 8);
        world.Tap(UIManager.Ins.GetUI<CollectionUI>().All<SlabButton>().First());
        world.Run(2.5f);
    }

    [Page("album-badge")]
    static void Badge(World world)
    {
        Shelf(world, 8);
        UIManager.Ins.OpenUI<CollectionBadgeUI>();
        world.Run(2);
    }

    /// <summary>
    /// The place is an index into ActiveAlbums, so 10 is the eleventh album and 0 the first.
    /// </summary>
    [Page("album-open", 10)]
    [Page("album-open-first", 0)]
    static void Open(World world, int place)
    {
        Shelf(world, 8);
        UIManager.Ins.OpenUI<CollectionAlbumPopupUI>().Configure(Album.ActiveAlbums[place]);
        world.Run(.6f);
    }

    /// <summary>
    /// Takes the last card in album 10 whose state matches. Last throws when there is none, so the
    /// packs opened in Start must leave that album with both found and missing cards.
    /// </summary>
    [Page("card", true)]
    [Page("card-missing", false)]
    static void Card(World world, bool isFound)
    {
        Open(world, 10);
        var place = UIManager.Ins.GetUI<CollectionAlbumPopupUI>().All<CollectionCardContainer>().Last(card => card.Card.IsCollected == isFound);
        UIManager.Ins.OpenUI<CollectionCardDisplayUI>().Configure(place);
        world.Run(.7f);
    }

    /// <summary>
    /// The seconds count from the back press that Show sends, after its own two seconds: .25 is
    /// 2.25 seconds after the screen opened. With 0 there is no press and the pack stays closed.
    /// </summary>
    [Page("pack-closed", 0)]
    [Page("pack-dark", .25f)]
    [Page("pack", .8f)]
    [Page("pack-spread", 1.2f)]
    [Page("pack-turning", 1.6f)]
    [Page("pack-cards", 3)]
    static void Pack(World world, float seconds)
    {
        Start(world, 8);
        Album.TakePacks([new Reward(RewardType.Collection_Pack_Gold, 1)]);
        Show(world, seconds);
    }

    [Page("pack-gift")]
    static void Gift(World world)
    {
        Start(world, 8);
        // All cards are found before the phase reward is claimed, so the claim is made on a
        // completed collection.
        Find(_ => true);
        Album.ClaimSeasonPhaseReward();
        Album.MarkSeasonStartSeen();
        Show(world, 3);
    }

    [Page("pack-stars")]
    static void Claimed(World world)
    {
        Pack(world, 3);
        // A second back press; the first was sent by Show to open the pack.
        world.Keys.PressBack();
        world.Run(.7f);
    }

    [Page("pack-royal")]
    static void Royal(World world)
    {
        Start(world, 8);
        Album.TakePacks([new Reward(RewardType.Collection_Pack_Royal, 1)]);
        Show(world, 3.5f);
    }

    /// <summary>
    /// Expects packs to have been taken already. Time must pass before the press, and the time
    /// after it decides how far the opening has come.
    /// </summary>
    static void Show(World world, float seconds)
    {
        UIManager.Ins.OpenUI<CollectionPackOpenUI>();
        world.Run(2);
        if (seconds == 0) return;
        world.Keys.PressBack();
        world.Run(seconds);
    }

    [Page("album-done")]
    static void Done(World world)
    {
        Start(world, 8);
        // Completes the ninth album after Start has done its claiming, so its reward is still
        // unclaimed when the news is shown.
        Find(album => album == Album.ActiveAlbums[8]);
        CollectionNews.Show();
        world.Run(2.3f);
    }

    [Page("album-all-found")]
    static void AllFound(World world)
    {
        Start(world, 8);
        Find(_ => true);
        // ToList takes a snapshot, so that claiming may change AlbumsToClaim during the loop.
        foreach (var album in Album.AlbumsToClaim.ToList()) Album.ClaimAlbumReward(album);
        CollectionNews.Show();
        world.Run(1.9f);
    }

    [Page("album-odds")]
    static void Odds(World world)
    {
        Rules(world);
        // The info screen must be open by now; the tap in Rules brought it up.
        world.Tap(UIManager.Ins.GetUI<CollectionInfoUI>().Find<TextButton>()!);
        world.Run(.6f);
    }

    /// <summary>
    /// The button counts from 1, with 0 for no tap: 2 becomes ElementAt(1), the second button in
    /// the last vault row.
    /// </summary>
    [Page("vault", 0)]
    [Page("vault-tip", 1)]
    [Page("vault-missing", 2)]
    static void Vault(World world, int button)
    {
        Start(world, 8);
        var vault = UIManager.Ins.OpenUI<CollectionVaultUI>();
        world.Run(1.5f);
        if (button == 0) return;
        world.Tap(vault.All<CollectionVaultContainer>().Last().All<BaseButton>().ElementAt(button - 1));
        world.Run(.6f);
    }

    /// <summary>
    /// Opens 25 silver packs instead of the usual 40 before handing out the wild card. The card
    /// must be pending before its screen opens.
    /// </summary>
    [Page("wild-card", RewardType.Collection_Pack_WildCard, false)]
    [Page("wild-card-golden", RewardType.Collection_Pack_WildCardGold, false)]
    [Page("wild-card-taken", RewardType.Collection_Pack_WildCard, true)]
    static void Wild(World world, RewardType card, bool isTaken)
    {
        Start(world, 8, packs: 25);
        Album.TakePacks([new Reward(card, 1)]);
        var screen = UIManager.Ins.OpenUI<CollectionWildCardOpenUI>();
        world.Run(.5f);
        // Take(2).Last() is the second card shown, or the first if there is just one; an empty
        // screen would throw.
        world.Tap(screen.All<CollectionCardContainer>().Take(2).Last());
        world.Run(.5f);
        if (!isTaken) return;
        world.Tap(screen.All<TextButton>().First());
        world.Run(2.6f);
    }

    [Page("wild-card-stars")]
    static void Stars(World world)
    {
        Start(world, 8);
        Find(album => album.TierIndex > 6);
        // Given after Find has used up its own wild cards, so this one is left over for the screen
        // that turns it into stars.
        Album.TakePacks([new Reward(RewardType.Collection_Pack_WildCardGold, 1)]);
        UIManager.Ins.OpenUI<CollectionWildCardConvertStarUI>();
        world.Run(1);
    }

    [Page("album-season", 1)]
    [Page("album-round", 2)]
    static void Season(World world, int round)
    {
        Start(world, 10);
        // For the second round the whole collection is completed first, and the claim that follows
        // is made on that.
        if (round > 1) Find(_ => true);
        Album.ClaimSeasonPhaseReward();
        UIManager.Ins.OpenUI<CollectionSeasonStartUI>();
        world.Run(1);
    }

    [Page("album-season-over")]
    static void Over(World world)
    {
        Start(world, 10);
        UIManager.Ins.OpenUI<CollectionSeasonEndUI>();
        world.Run(1);
    }

    /// <summary>
    /// Hands out one wild card per missing card that matches, golden for golden, and spends it at
    /// once so that none pile up. The list is fixed before the loop because using a card changes
    /// the IsCollected that the filter reads.
    /// </summary>
    static void Find(Func<CollectionAlbum, bool> which)
    {
        foreach (var card in Album.Cards.Where(card => !card.IsCollected && which(card.Album)).ToList())
        {
            Album.TakePacks([new Reward(card.IsGolden ? RewardType.Collection_Pack_WildCardGold : RewardType.Collection_Pack_WildCard, 1)]);
            Album.UseWildCard(card);
        }
    }

    /// <summary>
    /// Brings the app to home with a partly filled album. The clock comes first, so that the app
    /// starts on the wanted date, and the single step lets it run a frame before the album is
    /// touched.
    /// </summary>
    static void Start(World world, int month, int packs = 40)
    {
        world.Clock.Set(new DateTime(2026, month, 18, 18, 0, 0, DateTimeKind.Local));
        App.StartAtHome(world, 23);
        world.Step(1 / 60f);
        Album.MarkSeasonStartSeen();
        Album.TakePacks([new Reward(RewardType.Collection_Pack_Silver, packs), new Reward(RewardType.Collection_Pack_Royal, 2)]);
        // The work is in the condition: it opens packs until none is pending, so later pages find
        // just the packs they add themselves.
        while (Album.TryOpenNextPendingPack(out _)) { }
        foreach (var album in Album.AlbumsToClaim.ToList()) Album.ClaimAlbumReward(album);
        // Albums with tier index 3, 7, 11 and so on are left out, so their new cards stay unseen;
        // 4 % 4 is 0, so that album is marked.
        foreach (var album in Album.ActiveAlbums.Where(album => album.TierIndex % 4 != 3)) Album.MarkSeen(album.Cards);
        world.Run(.1f);
    }
}
