/*
 * Plays the card album in a simulated game and compares what its windows show with what the
 * album's manager holds and saves. All tests but the last, which looks at scenery, begin with
 * Game, which empties the album's record and starts anew. A test then usually hands over packs
 * with TakePacks, lets CollectionNews or UIManager open a window, and drives it with taps, keys
 * and waits. The waits belong to the test: they decide whether a tap meets a running animation or
 * a window at rest. The managers are shared through Ins, so each step builds on the state that the
 * steps before it have left.
 */
using System.Text.Json;

namespace Marrowick.Tests;

public class CollectionScreenTests
{
    static CollectionManager Album => CollectionManager.Ins;

    /// <summary>Starts a game for a player who has never seen a season. In its steps "H" wins a hard level, and "C" comes home.</summary>
    static EventGame Game(int level = EventGame.AllOpen)
    {
        var game = new EventGame(level, "2026-12-23 10:00",
            ('H', () => EventManager.Trigger(new OnCompleteLevel(3) { Type = TypeLevel.Hard })),
            ('C', () => UIManager.Ins.GetUI<HomeUI>().RewardAnimationSequence()));
        HomeUI.Only = ["album"];
        game.World.Prefs.Set("Collection_PlayerSaveJson", ""); // as for a player who has never seen a season
        // The record was emptied after the game had been set up, so a new start is needed to make
        // the album begin from the empty one.
        game.Play("R");
        return game;
    }

    /// <summary>Number of won levels after which the next win opens the album.</summary>
    static int BeforeTheAlbum => CollectionDataConfig.Shipped[11].MinLevel - 1;

    /// <summary>
    /// Turns a row of packs into cards: two packs of a type that holds 4 cards count as 8.
    /// </summary>
    static int CardsIn(CollectionPackRewardEntry packs) => packs.Amount * Album.Config.CardsPerPack[packs.PackType];

    /// <summary>Returns the number of saved cards, in albums and in unopened packs, as a new start would find them.</summary>
    static int Saved()
    {
        // Reads the saved text and not the manager, so a card that exists in memory but was not
        // saved yet counts as lost.
        using var record = JsonDocument.Parse(CloudSaveManager.Ins.LoadData<string>("Collection_PlayerSaveJson")!);
        // An opened card counts once and a pending pack counts as the cards it will give. Opening
        // a pack moves its cards from the second sum to the first, so the total must stay the same
        // at every moment.
        return Sum("CardAmounts", _ => 1)
            + Sum("PendingPacks", pack => Album.Config.CardsPerPack[(CollectionPackType)pack.GetProperty("PackType").GetInt32()]);

        // Multiplies the amount in each row by what one piece of that row is worth. The worth is
        // worked out from the row itself, because a pack's value depends on its type, which the
        // record stores as a number.
        int Sum(string list, Func<JsonElement, int> worth) =>
            record.RootElement.GetProperty(list).EnumerateArray().Sum(row => row.GetProperty("Amount").GetInt32() * worth(row));
    }

    /// <summary>
    /// The values are the pauses between taps. Short ones hit windows while they still move, and
    /// the long one lets them come to rest.
    /// </summary>
    [Theory]
    [InlineData(.1f)]
    [InlineData(.5f)]
    [InlineData(3)]
    public void TheFirstPacksOpenAtHomeAndNoMomentLosesACard(float every)
    {
        var game = Game(BeforeTheAlbum);
        game.World.Run(1);
        Assert.False(CollectionNews.IsDue);
        game.Play("W H C"); // a win has opened the album, and a hard level brought a pack
        // The expected number is fixed before any pack is opened: the gift for a new season and
        // the one bronze pack of the hard level.
        var cards = CardsIn(Album.Config.ResetFirstGiftPack) + Album.Config.CardsPerPack[CollectionPackType.Bronze];
        game.World.Run(4); // what the win has counted may fly first
        Assert.True(UIManager.Ins.IsOpened<CollectionSeasonStartUI>());
        // The check runs during the tapping and not just after it, so it also notices cards that
        // are missing from the record for a moment between the opening of a pack and the saving of
        // its content.
        game.TapThrough(every, () => Assert.Equal(cards, Saved()));

        // CardAmount includes doubles, so the sum must equal the cards of both packs even if the
        // same card was drawn twice.
        Assert.Equal((cards, false), (Album.Cards.Sum(card => card.CardAmount), CollectionNews.IsDue));
        Assert.False(GameManager.Ins.IsBlocked);
        Assert.Same(UIManager.Ins.GetUI<HomeUI>(), UIManager.Ins.BackTopUI);
    }

    /// <summary>The window may stay open for days, and a season may end meanwhile.</summary>
    [Fact]
    public void WhoLooksAtTheAlbumsWhenTheSeasonEndsHearsSo()
    {
        var game = Game();
        game.Play("A");
        MarketManager.Ins.ChangeTab(TabPage.Collection);
        game.World.Run(2);
        // From 23 December this leads to 2 February, past the end of the season, while the album
        // tab stays open.
        game.Play("+41d");
        game.World.Run(2);
        Assert.True(UIManager.Ins.IsOpened<CollectionSeasonEndUI>());

        // The position is kept as a value because the button goes away with its window. The second
        // tap must land on the same place, where the next window puts its own button.
        var next = UIManager.Ins.GreenButton!.WorldPosition;
        game.World.Tap(next);
        game.World.Run(.15f);
        game.World.Tap(next); // a double click: the new season has its button in the same place
        game.World.Run(1);
        // If the second click had counted for the new window, it would be closed by now and the
        // player would not have read it.
        Assert.True(UIManager.Ins.IsOpened<CollectionSeasonStartUI>());
    }

    [Fact]
    public void EachPackWaitsForATapAndSoDoItsCards()
    {
        var game = Game();
        game.Play("A");
        Album.TakePacks([new Reward(RewardType.Collection_Pack_Silver, 2)]);
        var screen = UIManager.Ins.OpenUI<CollectionPackOpenUI>();
        // Packs left before each press. Both wait at first (2). The first press opens one (1), the
        // second takes its cards and leaves the other pack waiting (1), the third opens that one
        // (0), and the fourth takes its cards, after which the screen closes.
        foreach (var left in new[] { 2, 1, 1, 0 })
        {
            // Eight seconds are long enough for an opening to end, so a pack or a card that went
            // on without a tap would show in the next check.
            game.World.Run(8);
            Assert.Equal((true, left), (screen.Active, Album.GetPendingPackCount(CollectionPackType.Silver)));
            game.World.Keys.PressEnter();
        }
        game.World.Run(3); // doubles become stars first
        Assert.False(screen.Active);
    }

    /// <summary>A third click skips the opening, so that nobody has to wait for it.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void ADoubleClickOpensAPackAndSkipsNothing(int clicks, bool skips)
    {
        var game = Game();
        game.Play("A");
        Album.TakePacks([new Reward(RewardType.Collection_Pack_Silver, 1)]);
        var screen = UIManager.Ins.OpenUI<CollectionPackOpenUI>();
        game.World.Run(3);
        for (var click = 0; click < clicks; click++)
        {
            game.World.Tap(screen);
            game.World.Run(.1f);
        }
        game.World.Run(.3f);
        // The hint to claim appears when the opening is over. Here .4 seconds have passed since
        // the last click, too few for an opening to end by itself, so the hint means that a click
        // has skipped it.
        Assert.Equal(skips, screen.All<Label>().Any(static label => label.Text == Texts.Get("TapToClaim")));
    }

    /// <summary>The next pack comes while the player still clicks, and a click on it must count from the moment when it asks for one.</summary>
    [Fact]
    public void AQuickClickOpensTheNextPackToo()
    {
        var game = Game();
        game.Play("A");
        Album.TakePacks([new Reward(RewardType.Collection_Pack_Silver, 2)]);
        var screen = UIManager.Ins.OpenUI<CollectionPackOpenUI>();
        game.World.Run(3);
        game.World.Tap(screen);
        game.World.Run(8);
        game.World.Tap(screen); // takes the cards of the first pack
        // Steps single frames, for 3 seconds at most (180 / 60), to stop right when the next pack
        // asks for a tap. A longer run would pass that moment and leave the quick click untested.
        for (var frame = 0; frame < 180 && !screen.All<Label>().Any(static label => label.Text == Texts.Get("Album_TapToOpen")); frame++)
            game.World.Step(1 / 60f);
        game.World.Run(.2f);
        // Comes .2 seconds after the request. If the screen still ignored clicks because of the
        // earlier ones, the second pack would stay pending.
        game.World.Tap(screen);
        Assert.Equal(0, Album.GetPendingPackCount(CollectionPackType.Silver));
    }

    [Fact]
    public void OnlyWhatWaitsThereCallsToTheAlbum()
    {
        var game = Game();
        game.Play("A");
        Album.TakePacks([new Reward(RewardType.Collection_Pack_Silver, 1)]);
        game.World.Run(1.1f);
        Assert.True(Calls());
        CollectionNews.Show();
        game.TapThrough(.5f);
        game.World.Run(2);
        Assert.False(Calls());

        // Looks at the tab that leads to the album, and a badge counts only while it is active,
        // since a hidden one may remain in the tree. Single makes the test fail if there is no
        // such tab or more than one.
        static bool Calls() =>
            HomeTab.Ins.All<TabContainer>().Single(static tab => tab.Page == TabPage.Collection).All<CountBadge>().Any(static badge => badge.Active);
    }

    [Fact]
    public void TheAlbumsKnowAtOnceWhatWasInAPackAndNoneOpensOverALevel()
    {
        var game = Game();
        game.Play("A");
        MarketManager.Ins.ChangeTab(TabPage.Collection);
        game.World.Run(2);
        Album.TakePacks([new Reward(RewardType.Collection_Pack_Gold, 1)]);
        CollectionNews.Show();
        Assert.True(UIManager.Ins.IsOpened<CollectionPackOpenUI>());
        // The limit of 20 presses ends the loop even if the screen never closes.
        for (var tap = 0; tap < 20 && UIManager.Ins.IsOpened<CollectionPackOpenUI>(); tap++)
        {
            game.World.Keys.PressBack();
            game.World.Run(1);
        }
        // The album tab lay open under the pack all the time, so its label must have been renewed
        // without the tab being opened again. The total is 15 albums of 9 cards, which makes 135.
        Assert.Contains(UIManager.Ins.GetUI<CollectionUI>().All<Label>(), static label => label.Text == $"{Album.CollectedCount}/135");

        // The same call that opened the screen at home must do nothing during a level, although a
        // pack is waiting again.
        GameManager.Ins.ChangeState(GameState.Play);
        Album.TakePacks([new Reward(RewardType.Collection_Pack_Gold, 1)]);
        CollectionNews.Show();
        Assert.False(UIManager.Ins.IsOpened<CollectionPackOpenUI>());
    }

    [Fact]
    public void ACoverPromisesAsManyNewCardsAsItsAlbumMarks()
    {
        var game = Game();
        game.Play("A");
        Album.TakePacks([new Reward(RewardType.Collection_Pack_Gold, 9)]);
        game.Play("A");
        foreach (var album in Album.ActiveAlbums)
        {
            // A cover without new cards has no badge at all, which counts as 0 here.
            var promised = new CollectionAlbumContainer(album).Find<CountBadge>()?.Text ?? "0";
            Assert.Equal(promised, $"{new CollectionAlbumPanel(album).All<CountBadge>().Count(badge => badge.Text == Texts.Get("Album_New"))}");
        }
    }

    [Fact]
    public void APackThatWasOpenedOnAnotherDeviceDoesNotWaitForATapHere()
    {
        var game = Game();
        game.Play("A");
        Album.TakePacks([new Reward(RewardType.Collection_Pack_Silver, 1)]);
        var screen = UIManager.Ins.OpenUI<CollectionPackOpenUI>();
        game.World.Run(2);
        // Opens the pack behind the screen's back, as a sync would. The event has to come after
        // this change, because it makes the screen look again at what is left.
        Album.TryOpenNextPendingPack(out _);
        EventManager.Trigger(new OnCloudNews());
        game.World.Run(1);
        Assert.False(screen.Active);
    }

    [Fact]
    public void ADoubleClickOpensAnAlbumAndNoCardInIt()
    {
        var game = Game();
        game.Play("A");
        game.TapThrough();
        var world = game.World;
        MarketManager.Ins.ChangeTab(TabPage.Collection);
        world.Run(2);
        // Both windows are tapped at this one point: it lies on a cover now and on a card once the
        // album is open.
        var cover = UIManager.Ins.GetUI<CollectionUI>().Find<CollectionAlbumContainer>()!.WorldMiddle;
        world.Tap(cover);
        world.Run(.1f);
        world.Tap(cover);
        world.Run(1);
        Assert.IsType<CollectionAlbumPopupUI>(UIManager.Ins.BackTopUI);
        // The same point does open a card when the album has come to rest. This proves that the
        // second click above was ignored, and did not merely miss.
        world.Tap(cover);
        world.Run(1);
        Assert.IsType<CollectionCardDisplayUI>(UIManager.Ins.BackTopUI);
    }

    [Fact]
    public void CardsThatWereFoundOnAnotherDeviceLieInTheOpenAlbumAndAWildCardKnowsThem()
    {
        var game = Game();
        game.Play("A");
        game.TapThrough();
        // One wild card is used up below as if on another device, and the other one is left for
        // the choice at the end.
        Album.TakePacks([new Reward(RewardType.Collection_Pack_WildCard, 2)]);
        var missing = Album.GetWildCardChoice(false)[^1];
        var album = UIManager.Ins.OpenUI<CollectionAlbumPopupUI>();
        album.Configure(missing.Album);
        Album.UseWildCard(missing);
        CloudSaveManager.Ins.ApplySyncedDataToRuntime();
        // Looks the card up again by its id instead of using the one from before the sync, so the
        // open album must hold what the manager holds now.
        Assert.Contains(Album.Cards.Single(card => card.CardId == missing.CardId), album.All<CollectionCardContainer>().Select(place => place.Card));
        album.CloseDirectly();

        CollectionNews.Show();
        game.World.Run(1);
        // Syncs while the choice is open. The taps that follow pick a card and confirm it, which
        // must still work and use up the wild card.
        CloudSaveManager.Ins.ApplySyncedDataToRuntime();
        game.World.Run(1);
        var choice = UIManager.Ins.GetUI<CollectionWildCardOpenUI>();
        game.World.Tap(choice.Find<CollectionCardContainer>()!);
        game.World.Tap(choice.Find<TextButton>()!);
        Assert.Equal(0, Album.GetPendingPackCount(CollectionPackType.WildCard));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheKeyThatPutsThePackAwayDoesNothingToWhatComesNext(bool isBack)
    {
        var game = Game();
        game.Play("A");
        Album.TakePacks([new Reward(RewardType.Collection_Pack_Silver, 1), new Reward(RewardType.Collection_Pack_WildCard, 1)]);
        var pack = UIManager.Ins.OpenUI<CollectionPackOpenUI>();
        for (var press = 0; press < 9 && !pack.Leaving; press++)
        {
            game.World.Run(.5f);
            if (isBack) game.World.Keys.PressBack();
            else game.World.Keys.PressEnter();
            // Lets the key take effect before the loop asks whether the pack is leaving. Without
            // this frame the loop would go round once more, and its next press would hit the wild
            // card's window, which is just what must not be tested here.
            game.World.Step(1 / 60f);
        }
        game.World.Run(1);
        Assert.IsType<CollectionWildCardOpenUI>(UIManager.Ins.BackTopUI);
    }

    [Fact]
    public void QuickHandsPayForOneChestAndItsPacksOpenNext()
    {
        var game = Game();
        game.Play("A");
        // Packs are added one by one until their doubles have brought enough stars for the golden
        // chest.
        while (!Album.CanOpenVault(CollectionVaultTier.Gold))
        {
            Album.TakePacks([new Reward(RewardType.Collection_Pack_Silver, 1)]);
            game.Play("A");
        }
        game.TapThrough();
        var (stars, coins) = (Album.StarPoints, CurrencyManager.Ins.Coin);
        var vault = UIManager.Ins.OpenUI<CollectionVaultUI>();
        game.World.Run(1.5f);
        var buy = vault.All<CollectionVaultContainer>().Last().Find<SlabButton>()!;
        // Three quick taps may buy one chest at most. The sums below subtract its price and add
        // its coins once, so a second purchase would break them.
        for (var tap = 0; tap < 3; tap++) game.World.Tap(buy);
        game.World.Run(4);
        game.World.Keys.PressBack();
        game.World.Run(3);

        var chest = Album.Config.VaultTiers[CollectionVaultTier.Gold];
        Assert.Equal((coins + Paid.CoinsOf(chest.FixedRewards), true), (CurrencyManager.Ins.Coin, UIManager.Ins.IsOpened<CollectionPackOpenUI>()));
        stars -= chest.StarCost;
        // The packs of the chest must bring at least one star. The upper limit is reached if all
        // their cards are doubles of the highest value: 2 packs of 4 cards at 5 stars would give
        // 40.
        Assert.InRange(Album.StarPoints, stars + 1, stars + chest.FixedPacks.Sum(CardsIn) * Album.Config.StarPointValues.Values.Max());
        // The stars from the new packs are saved already, but the vault must not show them before
        // the player has seen the cards they come from.
        Assert.Equal(stars, Shown(vault));
        var seen = 0;
        game.TapThrough(check: () =>
        {
            // Skips moments when another window is on top or when the counter holds no plain
            // number.
            if (UIManager.Ins.BackTopUI is not (CollectionPackOpenUI or CollectionVaultUI) || Shown(UIManager.Ins.BackTopUI) is not { } now) return;
            Assert.InRange(now, seen, Album.StarPoints); // the sum on the screen only grows, and never beyond the saved one
            seen = now;
        });
        Assert.Equal(Album.StarPoints, seen);
        Assert.False(GameManager.Ins.IsBlocked);

        static int? Shown(Node screen) => int.TryParse(screen.Find<Counter>()!.Label.Text, out var shown) ? shown : null;
    }

    /// <summary>Designers write 0 for what a chest no longer holds.</summary>
    [Fact]
    public void AChestOfTheVaultShowsOnlyWhatItHolds()
    {
        var game = Game();
        game.Play("A");
        var config = Content.Read<CollectionDataConfig>("collection.json");
        config.AlbumPool = Album.Config.AlbumPool;
        // The same object stands for all twelve seasons, so the changes made to it below apply
        // whatever the date is.
        Album.Seasons = [.. Enumerable.Repeat(config, 12)];
        var content = config.VaultTiers[CollectionVaultTier.Bronze];
        content.FixedRewards = [new Reward(RewardType.Coin, 70), new Reward(RewardType.Booster1, 0)];
        content.FixedPacks = [new() { PackType = CollectionPackType.Gold, Amount = 0 }];
        var vault = UIManager.Ins.OpenUI<CollectionVaultUI>();
        game.World.Run(1.5f);
        game.World.Tap(vault.Find<CollectionVaultContainer>()!.Find<BaseButton>()!);
        // Of three entries two have the amount 0, so a single slot with the 70 coins must be left.
        Assert.Equal("70", Assert.Single(vault.All<RewardSlot>()).Label.Text);
    }

    [Fact]
    public void AfterTheLastCardTheVaultShowsTheStarsOfTheNewRound()
    {
        var game = Game();
        game.Play("A");
        Album.TakePacks([new Reward(RewardType.Collection_Pack_Silver, 200)]);
        game.Play("A");
        var missing = Album.GetWildCardChoice(false).Concat(Album.GetWildCardChoice(true)).ToList();
        // Gives the fitting wild card for each missing card except the last, which leaves 134 of
        // 135.
        foreach (var card in missing.SkipLast(1))
        {
            Album.TakePacks([new Reward(card.IsGolden ? RewardType.Collection_Pack_WildCardGold : RewardType.Collection_Pack_WildCard, 1)]);
            Album.UseWildCard(card);
        }
        Assert.Equal(134, Album.CollectedCount);
        var vault = UIManager.Ins.OpenUI<CollectionVaultUI>();
        game.World.Run(1.5f);
        game.World.Tap(vault.All<CollectionVaultContainer>().First().Find<SlabButton>()!);
        // Puts away whatever lies over the vault, for 120 seconds at most, until no news is due
        // and the vault is on top again.
        for (var i = 0; i < 120 && (CollectionNews.IsDue || UIManager.Ins.BackTopUI != vault); i++)
        {
            game.World.Run(1);
            if (UIManager.Ins.BackTopUI != vault) game.World.Keys.PressBack();
        }
        // The vault was open during the change of rounds, so its counter must have followed the
        // reset and not kept the old stars.
        Assert.Equal((2, $"{Album.StarPoints}"), (Album.SeasonPhaseDisplayNumber, vault.Find<Counter>()!.Label.Text));
    }

    [Fact]
    public void AWildCardThatIsPutOffWaitsAtTheAlbum()
    {
        var game = Game();
        game.Play("A");
        Album.TakePacks([new Reward(RewardType.Collection_Pack_WildCard, 2)]);
        // The first return home asks. After the player has put it off, neither another return nor
        // a new start may ask again.
        foreach (var (then, asks) in new[] { ("C", true), ("C", false), ("R", false) })
        {
            game.Play(then);
            game.World.Run(2);
            Assert.Equal(asks, UIManager.Ins.IsOpened<CollectionWildCardOpenUI>());
            game.World.Keys.PressBack();
            game.World.Run(1);
        }
        MarketManager.Ins.ChangeTab(TabPage.Collection);
        game.World.Run(2);
        Assert.Equal((true, 2), (UIManager.Ins.IsOpened<CollectionWildCardOpenUI>(), Album.GetPendingPackCount(CollectionPackType.WildCard)));
    }

    /// <summary>The number must include cards that this wild card can't become, or the player expects a full album too early.</summary>
    [Fact]
    public void TheChoiceForAWildCardTellsAllThatAnAlbumLacks()
    {
        Game().Play("A");
        Album.TakePacks([new Reward(RewardType.Collection_Pack_WildCardGold, 1)]);
        // Several cards of one album may be on offer, but the album has one line in the window, so
        // each counts once.
        var choice = Album.GetWildCardChoice(true).Select(static card => card.Album).Distinct();
        Assert.Equal(choice.Select(static album => Texts.Get("Wild_Missing", album.Cards.Count(static card => !card.IsCollected), 9)),
            UIManager.Ins.OpenUI<CollectionWildCardOpenUI>().All<Label>().Select(static label => label.Text)
                .Where(static text => text.EndsWith("/9")));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASeasonIsFilledFromTheFirstWildCardToTheGreatPrize(bool isLastGolden)
    {
        var game = Game(BeforeTheAlbum);
        game.Play("W C");
        game.TapThrough(1);
        var paid = new Dictionary<RewardType, int>();
        EventManager.AddListener<OnCoinAdd>(coins => paid[RewardType.Coin] = paid.GetValueOrDefault(RewardType.Coin) + coins.CoinAmount);
        // Holds back one card, a plain or a golden one, so that the round can end with either kind
        // of wild card.
        var last = Album.GetWildCardChoice(isLastGolden)[0];
        // The list is made in advance because using a wild card changes which cards are collected.
        foreach (var card in Album.Cards.Where(card => !card.IsCollected && card != last).ToList())
        {
            Album.TakePacks([WildCard(card.IsGolden)]);
            Album.UseWildCard(card);
        }
        Album.TakePacks([WildCard(isLastGolden), WildCard(isGold: false)]); // one card more than is missing: it waits for the next round
        game.Play("C");
        var told = new HashSet<string>();
        game.TapThrough(1, () =>
        {
            told.UnionWith(UIManager.Ins.BackTopUI!.All<Label>().Select(static label => label.Text));
            // Rewards may fly over home, but not over another window that has fully arrived, where
            // they would cover what the player is to read.
            if (UIManager.Ins.BackTopUI is { IsHere: true } and not HomeUI) Assert.Empty(HighCanvas.Ins.Flights.Children);
        });

        Assert.Contains(Texts.Get("Album_RoundStart"), told); // the player must be told why all cards and stars are gone
        // The new round begins with the cards of the gift, and the spare wild card adds one.
        Assert.Equal((2, CardsIn(Album.Config.ResetFirstGiftPack) + 1), (Album.SeasonPhaseDisplayNumber, Album.Cards.Sum(card => card.CardAmount)));
        var full = Album.ActiveAlbums.Concat(Album.ActiveAlbums.Where(static album => album.IsCompleted)); // the gift may fill one again
        // Each album pays once for the first round and again if the gift has refilled it, and the
        // prize for the whole round comes on top. A prize paid twice or left out changes this sum.
        Assert.Equal(full.Select(Album.GetAlbumReward).Append(Album.Config.SeasonPhaseRewards[0].Rewards).Sum(Paid.CoinsOf), paid[RewardType.Coin]);
        Assert.True(UserProfileManager.Owns("Token6")); // the season's token, a cabin in the snow

        static Reward WildCard(bool isGold) => new(isGold ? RewardType.Collection_Pack_WildCardGold : RewardType.Collection_Pack_WildCard, 1);
    }

    [Fact]
    public void ThePrizeOfAFullAlbumOutlastsItsSeasonAndComesAfterThePackThatFilledIt()
    {
        var game = Game();
        game.Play("A");
        while (!Album.CanOpenVault(CollectionVaultTier.Gold)) Fill(RewardType.Collection_Pack_Silver);
        // Fills the plain cards of the first ten tiers, so that albums become full and their
        // prizes wait.
        foreach (var card in Album.GetWildCardChoice(false).Where(card => card.Album.TierIndex < 10).ToList())
            Fill(RewardType.Collection_Pack_WildCard, card);
        // Claims all prizes but one, which has to survive the end of the season.
        foreach (var album in Album.AlbumsToClaim.Skip(1).ToList()) Album.ClaimAlbumReward(album);
        Album.OpenVault(CollectionVaultTier.Gold);
        CollectionNews.Show();
        game.World.Run(.5f);
        // The prize is waiting already, yet the pack must come first, or the player would be paid
        // for an album before seeing its last cards.
        Assert.Equal((true, false), (UIManager.Ins.IsOpened<CollectionPackOpenUI>(), UIManager.Ins.IsOpened<CollectionAlbumCompletedUI>()));

        game.Play("+150d R"); // the game is closed while the pack opens
        Assert.Equal((true, false), (Album.AlbumsToClaim.Any(), Album.SeasonEndUiPending)); // by chance the packs fill a second album
        // Adds up the waiting prizes before the taps claim them, so the sum holds even if the
        // chest's packs have filled another album.
        var coins = CurrencyManager.Ins.Coin + Album.AlbumsToClaim.Select(Album.GetAlbumReward).Sum(Paid.CoinsOf);
        game.TapThrough();
        Assert.Equal(coins, CurrencyManager.Ins.Coin);
        Assert.Equal((4, 12), (Album.SeasonMonth, Album.EndedSeasonMonth));

        // With a card given, the pack is a wild card and becomes that card. Otherwise all pending
        // packs are opened through the manager, without a window.
        static void Fill(RewardType pack, CollectionAlbumCard? card = null)
        {
            Album.TakePacks([new Reward(pack, 1)]);
            if (card != null) Album.UseWildCard(card);
            else while (Album.TryOpenNextPendingPack(out _)) { }
        }
    }

    [Fact]
    public void ThingsOfASeasonStandWhereTheyStoodHoweverOftenThePlayerComes()
    {
        var world = World.Headless();
        var place = world.Root.Add(new SeasonPlace());
        place.Show(new SunflowerHill());
        // Leaves and returns twenty times, each time after 1.5 seconds, when a movement may be
        // under way.
        for (var visit = 0; visit < 20; visit++)
        {
            world.Run(1.5f);
            place.SetActive(false);
            place.SetActive(true);
        }
        // A flower that took its current tilt as the new middle at each return would drift: half a
        // degree per visit makes 10 after twenty, beyond the limit of 8.
        Assert.All(place.All<Image>().Where(part => part.Look is Sunflower), flower => Assert.InRange(flower.Rotation, -8, 8));
    }
}
