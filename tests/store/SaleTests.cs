/*
 * Plays purchases through a whole game that runs without a display: the constructor starts the app
 * at home, and a test then opens a screen, taps a price or calls Buy, lets game time pass and
 * checks coins, moves and open screens. Services.Current stands for the device's store, and its
 * Trouble or Delay must be set before the purchase it is to affect. Nothing advances by itself, so
 * the seconds given to Run are part of what is tested. RunOutOfMoves brings a level to its end for
 * the tests about offers of moves, while TapPrice and TryToBuyNoAds buy as a player does.
 */
namespace Marrowick.Tests;

/// <summary>Tests purchases as players make them, by tapping a price.</summary>
public class SaleTests
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so coins, orders and settings of one case
    /// don't reach the next.
    /// </summary>
    readonly World m_World = World.Headless();

    public SaleTests()
    {
        m_World.Watched = false;
        App.StartAtHome(m_World, 22);
        m_World.Run(.5f);
    }

    /// <summary>Starts a level, and leaves the player this number of moves.</summary>
    void RunOutOfMoves(int left = 0)
    {
        GamePlayManager.Ins.EventStartGame();
        m_World.Run(8);
        // Both counts change together, so that they still add up to maxStep: with 30 steps and 3
        // left, MoveUse becomes 27. The save is asked for only afterwards and so finds the new
        // numbers.
        GamePlayManager.Ins.Counts.MoveUse = GamePlayManager.Ins.Counts.maxStep - left;
        GamePlayManager.Ins.Counts.currentStep = left;
        GamePlayManager.Ins.SaveSoon();
        m_World.Run(.1f);
        // Only a level without moves is lost here. With moves left it simply goes on, and no offer
        // of moves opens.
        if (left == 0)
        {
            UIManager.Ins.OpenUI<PauseUI>(); // while the last card still flies
            GamePlayManager.Ins.Lose();
        }
        m_World.Run(1);
        // The pause screen opened just before the loss must have gone within a second, or it would
        // lie in the way of the offers. With moves left it was never opened.
        Assert.False(UIManager.Ins.IsOpened<PauseUI>());
    }

    /// <summary>
    /// Takes the first price that is active, so on a screen with several offers the one in front is
    /// bought. First throws if there is none, which makes a test fail here instead of tapping
    /// nothing.
    /// </summary>
    void TapPrice<T>() where T : UICanvas => m_World.Tap(m_World.Find<T>()!.All<PriceButton>().First(button => button.Active));

    /// <summary>
    /// Back is refused while the store may still answer, but not for ever: it does nothing after 5
    /// seconds and closes the waiting screen after about 12 (5 + .1 + 7).
    /// </summary>
    [Fact]
    public void AStoreThatNeverAnswersHoldsNobody()
    {
        UIManager.Ins.OpenUI<RemoveAdsSingleUI>();
        m_World.Run(1);
        Services.Current.Trouble = Trouble.Silent;
        TapPrice<RemoveAdsSingleUI>();
        m_World.Run(5);
        m_World.Keys.PressBack();
        m_World.Run(.1f);
        Assert.True(UIManager.Ins.IsOpened<LoadIAPUI>());
        m_World.Run(7);
        m_World.Keys.PressBack();
        m_World.Run(.3f);
        Assert.False(UIManager.Ins.IsOpened<LoadIAPUI>());

        // The purchase that was given up must not block the next one, so the same offer is bought
        // again from a store that answers.
        Services.Current.Trouble = Trouble.None;
        TapPrice<RemoveAdsSingleUI>();
        m_World.Run(3);
        Assert.Equal((true, true, false), (GameManager.RemoveAds, UIManager.Ins.IsOpened<IAPClaim>(), UIManager.Ins.IsOpened<RemoveAdsSingleUI>()));
    }

    [Fact]
    public void WhoLosesPatienceSeesThePurchaseAllTheSame()
    {
        // The answer takes 15 seconds, longer than the 11 after which back is pressed, so it
        // arrives when the waiting screen has already gone.
        Services.Current.Delay = 15;
        UIManager.Ins.OpenUI<LoadIAPUI>().Sell("marrowick.coins1", "", PlaceBuyIAP.Shop);
        m_World.Run(11);
        m_World.Keys.PressBack();
        m_World.Run(1);
        // 12 seconds have passed, so the player still has the 500 coins of the start and nothing
        // holds the screen. The 8 seconds that follow lead past the answer at 15.
        Assert.Equal((500, ""), (CurrencyManager.Ins.Coin, Leaving.InTheWay()));
        m_World.Run(8);
        Assert.Equal((500 + Goods.Coins("marrowick.coins1", isFirst: true), true), (CurrencyManager.Ins.Coin, UIManager.Ins.IsOpened<IAPClaim>()));
    }

    /// <summary>
    /// The bank's price must follow the coins that are really in it, even if a sync replaces them
    /// while the screen is open.
    /// </summary>
    [Fact]
    public void ThePiggyBankSellsNoCoinsThatWentWithOtherProgress()
    {
        (GameSetting.Ins.MaxCoinPiggyBank1, GameSetting.Ins.MaxCoinPiggyBank2) = (1500, 3000);
        // 2800 lies between the two limits and can be bought. The 900 that come later lie below
        // the first limit of 1500 and can't.
        CloudSaveManager.Ins.SaveData("PiggyBankCoin", 2800);
        var bank = UIManager.Ins.OpenUI<PiggyBankUI>();
        m_World.Run(1);
        Assert.True(bank.Find<PriceButton>()!.Active);
        CloudSaveManager.Ins.SaveData("PiggyBankCoin", 900);
        // The screen isn't opened again and no time passes before the check, so applying the
        // synced data has to switch the price off by itself.
        CloudSaveManager.Ins.ApplySyncedDataToRuntime();
        Assert.False(bank.Find<PriceButton>()!.Active);
        bank.CloseDirectly();
        // 900 more make 1800, which is above the first limit again. The check below uses the
        // screen from the first opening, so OpenUI has to bring that same one back.
        IAPManager.Ins.AddPiggyBank(900);
        UIManager.Ins.OpenUI<PiggyBankUI>();
        Assert.True(bank.Find<PriceButton>()!.Active);
    }

    /// <summary>A store that couldn't be reached at first answers as soon as there is a network again.</summary>
    [Fact]
    public void PricesComeWithTheNetwork()
    {
        AdsManager.Ins.FirstShowInter = true;
        // The store is out of reach before any price has been asked for, so there is none to show
        // yet.
        Services.Current.Trouble = Trouble.Offline;
        UIManager.Ins.OpenUI<RemoveAdsSingleUI>();
        m_World.Run(2);
        Assert.Empty(Prices());
        UIManager.Ins.GetUI<RemoveAdsSingleUI>().CloseDirectly();
        Services.Current.Trouble = Trouble.None;
        // Both ways to a price are tried after the network is back, since each screen has to fill
        // in its own labels.
        foreach (var open in new Action[] { () => UIManager.Ins.OpenUI<RemoveAdsSingleUI>(), ShopUI.Enter })
        {
            open();
            m_World.Run(2);
            var buttons = m_World.Root.All<PriceButton>().Count(static button => button.Active);
            // Each active button needs one label with a price, so the counts must match. The check
            // for more than 0 keeps an empty screen from passing as 0 = 0.
            Assert.Equal((true, buttons), (buttons > 0, Prices().Count));
            UIManager.Ins.GetUI<RemoveAdsSingleUI>().CloseDirectly();
        }
        // This world gets the preferences of the first one and nothing else from it, and the app
        // isn't started in it. The price must therefore be found without a visit to the store.
        var later = World.Headless();
        later.Prefs = m_World.Prefs;
        Assert.StartsWith("$", IAPManager.PriceText(RemoveAdsSingleUI.Id)); // as known from the last time
    }

    /// <summary>The starter pack is there for three days, the season pass until its month is over.</summary>
    [Fact]
    public void AShopThatStandsOpenSellsNothingThatIsOver()
    {
        // The clock is set before the pack is activated, because its three days are counted from
        // then. The later date is 31 days on, past those three days and in another month.
        m_World.Clock.Set(new DateTime(2026, 3, 29, 9, 0, 0, DateTimeKind.Utc));
        // The season pass is on sale only to a player who has reached its level, so without this
        // line its card couldn't be expected.
        LevelManager.Ins.IndexLevel = SeasonPassManager.Ins.Config.LevelUnlock;
        SeasonPassManager.MarkTutorialSeen();
        IAPManager.Ins.ActivateStartedPack();
        MarketManager.Ins.ChangeTab(TabPage.Shop);
        m_World.Run(1);
        Assert.Equal((true, true), OnSale());
        m_World.Clock.Set(new DateTime(2026, 4, 29, 9, 0, 0, DateTimeKind.Utc));
        // The shop stays open while the date changes, so its cards have to look at the clock
        // themselves, and do so within about a second.
        m_World.Run(1.1f);
        Assert.Equal((false, false), OnSale());

        (bool, bool) OnSale() => (m_World.Find<PackCard>()!.Find<PriceButton>()!.IsInteractable, m_World.Find<SeasonPassCard>()!.Active);
    }

    /// <summary>
    /// A price is known by its dollar sign, so a label that still waits for the store isn't
    /// counted.
    /// </summary>
    List<Label> Prices() => [.. m_World.Root.All<Label>().Where(label => label.Active && label.Text.StartsWith('$'))];

    /// <summary>The store's question opens under the finger that still taps the price.</summary>
    [Fact]
    public void QuickTapsOnAPriceDontAnswerTheStore()
    {
        // The stage lets the store show its question as a dialog in this world, where taps can
        // reach it.
        Services.Current.Stage = m_World.Root.Add(new DeviceStage());
        var bought = 0;
        EventManager.AddListener<OnIAPPurchase>(_ => bought++);
        UIManager.Ins.OpenUI<LoadIAPUI>().Sell(RemoveAdsSingleUI.Id, "", PlaceBuyIAP.Shop);
        // This place has to lie on the first button of the store's dialog, which the check after
        // the loop makes sure of.
        var place = new Vector2(190, -230);
        // Nine taps with .17 seconds after each last about 1.5 seconds, so they go on while the
        // dialog opens and after it has come.
        for (var tap = 0; tap < 9; tap++)
        {
            m_World.Tap(place);
            m_World.Run(.17f);
        }
        // No purchase alone would prove little, as the taps might have missed. The second value
        // shows that the finger is on the dialog's button, which must ignore taps that follow each
        // other so quickly.
        Assert.Equal((0, m_World.Find<SystemDialog>()!.All<TextButton>().First()), (bought, m_World.TouchedAt(place)));
        // After half a second of quiet a tap is meant for the dialog, and this one must buy
        // exactly once.
        m_World.Run(.5f);
        m_World.Tap(place);
        m_World.Run(1);
        Assert.Equal(1, bought);
    }

    /// <summary>
    /// Leaves the game three seconds after the tap on the price, with the given trouble in force
    /// from before the offer opened. The callers check what the player sees then.
    /// </summary>
    void TryToBuyNoAds(Trouble trouble)
    {
        Services.Current.Trouble = trouble;
        UIManager.Ins.OpenUI<RemoveAdsSingleUI>();
        m_World.Run(1);
        TapPrice<RemoveAdsSingleUI>();
        m_World.Run(3);
    }

    /// <summary>The offer must close, or the player might pay a second time.</summary>
    [Fact]
    public void AnOfferClosesWhenItsProductComesLate()
    {
        TryToBuyNoAds(Trouble.PurchaseWaits);
        m_World.Keys.PressBack();
        m_World.Run(1);
        // The product isn't there yet, and back must not have closed the offer. Its arrival has to
        // do that, about a minute after the tap.
        Assert.True(UIManager.Ins.IsOpened<RemoveAdsSingleUI>());
        m_World.Run(63);
        Assert.Equal((true, false), (GameManager.RemoveAds, UIManager.Ins.IsOpened<RemoveAdsSingleUI>()));
        Assert.True(UIManager.Ins.IsOpened<IAPClaim>(), "the crate shows that there are no more ads");
    }

    /// <summary>
    /// A failed payment must replace the offer by a screen that says so, and must not leave the
    /// player in front of the same price.
    /// </summary>
    [Fact]
    public void AnOfferThatCouldNotBePaidForCloses()
    {
        TryToBuyNoAds(Trouble.PurchaseFails);
        Assert.Equal((false, true), (UIManager.Ins.IsOpened<RemoveAdsSingleUI>(), UIManager.Ins.IsOpened<IAPFailUI>()));
        Assert.Contains(UIManager.Ins.GetUI<IAPFailUI>().All<Label>(), static label => label.Text == Texts.Get("Purchase_Failed"));
    }

    /// <summary>The purchase must be shown on any page of home, as soon as an open screen has closed.</summary>
    [Theory]
    [InlineData(TabPage.Home)]
    [InlineData(TabPage.Shop)]
    public void WhatComesLateIsShownAsSoonAsThePlayerIsFree(TabPage page)
    {
        MarketManager.Ins.ChangeTab(page);
        m_World.Run(1);
        Services.Current.Trouble = Trouble.PurchaseWaits;
        // The order is placed without a screen and its callback does nothing, so whatever is shown
        // later comes from the arrival itself.
        IAPManager.Ins.Buy("marrowick.coins1", "test", PlaceBuyIAP.Shop, static _ => { });
        m_World.Run(50);
        // The bank is opened at 50 seconds, before the order arrives, and is still open at 65,
        // when it has arrived. The coins must count at once, but the crate has to wait.
        UIManager.Ins.OpenUI<PiggyBankUI>();
        m_World.Run(15);
        Assert.Equal((500 + Goods.Coins("marrowick.coins1", isFirst: true), false), (CurrencyManager.Ins.Coin, UIManager.Ins.IsOpened<IAPClaim>()));
        m_World.Keys.PressBack();
        m_World.Run(2);
        Assert.True(UIManager.Ins.IsOpened<IAPClaim>());
    }

    /// <summary>The crate must have room for all that a product brings, and show nothing of the last purchase.</summary>
    [Fact]
    public void TheCrateHoldsWhatEachProductBringsAndItsMoves()
    {
        // Assert.All goes through the whole catalogue and reports each product that fails, not
        // just the first.
        Assert.All(IapDataConfig.Products, static product =>
        {
            // The crate isn't closed between two products, so slots or icons left over from the
            // one before would show up in the comparisons below.
            var (crate, rewards) = (UIManager.Ins.OpenUI<IAPClaim>(), IAPManager.Ins.GetRewards(product.ProductId));
            crate.ShowReward(rewards, product.RemoveAds, product.Moves);
            var looks = crate.All<Image>().Select(static image => image.Look).ToList();
            // Comparing the texts in order finds a missing slot, one too many and a wrong amount
            // alike.
            Assert.Equal(rewards.Select(RewardSlot.AmountOf), crate.All<RewardSlot>().Select(static slot => slot.Label.Text));
            Assert.Equal((product.RemoveAds, product.Moves > 0), (looks.OfType<NoAdsIcon>().Any(), looks.OfType<MoveTag>().Any()));
        });
    }

    [Fact]
    public void PaidMovesComeAtOnceAndOutliveTheGame()
    {
        RunOutOfMoves();
        Assert.True(UIManager.Ins.IsOpened<OutOfMoveUI>());
        TapPrice<OutOfMoveUI>();
        // At .9 seconds the moves must already be in the game and in the save, before the crate is
        // looked at. A player who quits now keeps what was paid for.
        m_World.Run(.9f);
        var moves = Goods.Moves("marrowick.saveoffer");
        Assert.Equal((moves, moves), (GamePlayManager.Ins.Counts.currentStep, BoardSave.ReadBoard().CurrenStepMove));
        // This reads the stored text itself. The comma ends the number, so that 5 moves wouldn't
        // be found in 50.
        Assert.Contains($"\"CurrenStepMove\":{moves},", m_World.Prefs.GetString("STATE_GAME_JSON"));
        m_World.Run(3);
        Assert.Contains(UIManager.Ins.GetUI<IAPClaim>().All<Label>(), label => label.Text == $"+{moves}");
        m_World.Keys.PressBack();
        m_World.Run(1);
        // Closing the crate must lead straight back into play, with the offer gone and touches let
        // through.
        Assert.False(UIManager.Ins.IsOpened<OutOfMoveUI>());
        Assert.Equal((StateGamePlay.Play, false), (GamePlayManager.Ins.CurrenStateGamePlay, UIManager.Ins.IsBlockRay));
    }

    /// <summary>A player without moves may look for help in the shop, so its packs must bring as many moves as other offers.</summary>
    [Theory]
    [InlineData(SeasonPassManager.Product, 3, true)]
    [InlineData(RemoveAdsUI.Id, 0, true)]
    [InlineData("marrowick.rarepack", 0, true)]
    [InlineData("marrowick.rarepack", 3, false)]
    [InlineData("marrowick.coins1", 0, false)]
    public void TheShopSellsMovesToWhoHasRunOutOfThem(string product, int left, bool bringsMoves)
    {
        // A pack adds its moves only if none are left: the rare pack gives 0 + its moves at 0, but
        // leaves 3 at 3. Coins never bring moves, so the expected number stays 0 there.
        var moves = left + (bringsMoves ? Goods.Moves(product) : 0);
        RunOutOfMoves(left);
        ShopUI.Enter();
        Assert.Equal(left == 0, UIManager.Ins.GetUI<ShopUI>().All<MovesAlong>().Any(static tag => tag.Active));
        IAPManager.Ins.Buy(product, "shop", PlaceBuyIAP.Shop, static _ => { });
        m_World.Run(2);
        Assert.Equal((moves, moves == 0), (GamePlayManager.Ins.Counts.currentStep, UIManager.Ins.IsOpened<OutOfMoveUI>()));
        Assert.Contains(GamePlayManager.Bar.Moves.All<Label>(), label => label.Text == $"{moves}");
        // The shop closes only if the purchase ended the lack of moves. With 3 left there was no
        // lack, and after buying coins it is still there.
        Assert.Equal(left > 0 || moves == 0, UIManager.Ins.IsOpened<ShopUI>()); // else the level goes on at once
    }

    [Fact]
    public void WhoLacksCoinsCanReadThatOnTheWayToTheShop()
    {
        m_World.Run(1);
        ShopUI.OpenForCoins();
        // After 1.8 seconds the shop has taken the place of home, and the message must still be
        // fully visible.
        m_World.Run(1.8f);
        Assert.Equal((1, false), (m_World.Find<Toast>()!.Alpha, UIManager.Ins.IsOpened<HomeUI>()));
    }

    /// <summary>The list goes on behind the awning and the tabs, where players can't see what they would buy.</summary>
    [Fact]
    public void NothingIsSoldBehindTheAwningOfTheShopOrItsTab()
    {
        AdsManager.Ins.FirstShowInter = true; // shows more products, which makes the list longer
        ShopUI.Enter();
        m_World.Run(2);
        var list = UIManager.Ins.GetUI<ShopUI>().Find<ScrollView>()!;
        var price = list.Find<PriceButton>()!;
        // First shows that the price can be touched where it stands, or the later checks would
        // prove nothing.
        Assert.Same(price, m_World.TouchedAt(price.WorldMiddle));
        // The middle of the screen is zero and y grows upwards, so this moves the price to 75
        // below the upper edge. With a half height of 960 and a price at 100, the list moves by
        // 785 and the price ends at 885.
        list.Offset += m_World.Root.Height / 2 - 75 - price.WorldMiddle.Y;
        m_World.Run(.5f);
        // A list can't scroll past its end, so the place is checked before the touch is.
        Assert.InRange(m_World.Root.Height / 2 - price.WorldMiddle.Y, 50, 100);
        Assert.NotSame(price, m_World.TouchedAt(price.WorldMiddle));

        // The second price is picked by its column, so that it comes to lie behind a tab and not
        // beside it.
        price = list.All<PriceButton>().First(static button => button is { Active: true, WorldMiddle.X: < -300 and > -500 });
        // The same sum for the lower edge: with a half height of 960 and a price at -300, the list
        // moves back by 470 and the price ends at -770, which is 190 above the edge.
        list.Offset -= price.WorldMiddle.Y + m_World.Root.Height / 2 - 190;
        m_World.Run(.5f);
        Assert.InRange(price.WorldMiddle.Y + m_World.Root.Height / 2, 180, 200);
        Assert.NotSame(price, m_World.TouchedAt(price.WorldMiddle));
    }

    /// <summary>A player who lacks the coins for a magnet may buy a pack that holds one, and must not be asked to buy another.</summary>
    [Theory]
    [InlineData("marrowick.coins2", true)]
    [InlineData(IAPManager.BeginnerPack, false)]
    public void ABoosterThatCameWithAPackIsNoLongerForSale(string product, bool isForSale)
    {
        GamePlayManager.Ins.EventStartGame();
        m_World.Run(8);
        UIManager.Ins.OpenUI<BuyBoosterUI>().Configure(BoosterManager.Ins.GetBooster(BoosterType.Magnet)!);
        // The shop opens while the offer of the magnet waits, so the purchase has to reach a
        // screen that isn't in front.
        ShopUI.OpenForCoins();
        IAPManager.Ins.Buy(product, "shop", PlaceBuyIAP.Shop, static _ => { });
        m_World.Run(2);
        Assert.Equal(isForSale, UIManager.Ins.IsOpened<BuyBoosterUI>());
    }

    [Theory]
    [InlineData(20, false, "marrowick.saveoffer")]
    [InlineData(40, false, IAPManager.BeginnerPack)] // it costs as much as the next pack and holds more
    [InlineData(40, true, "marrowick.failoffer")]
    public void OutOfMovesTheBestOfferComesFirst(int level, bool hadBeginnerPack, string first)
    {
        // Level and earlier orders decide which offers are shown, so they are set before the level
        // is lost and the screen opens.
        LevelManager.Ins.IndexLevel = LevelManager.Ins.RealIndexLevel = level;
        PaidOrders.BeginnerPack.Value = hadBeginnerPack;
        RunOutOfMoves();
        // Offers that don't apply stay in the list but are inactive, so the first active one is
        // what the player sees first.
        var offer = UIManager.Ins.GetUI<OutOfMoveUI>().Find<IAPScroll>()!.Windows.First(static window => window.ActiveSelf);
        Assert.Equal(Texts.Get(IAPManager.TitleOf(first)), offer.Find<Label>()!.Text);
    }

    /// <summary>The pack may come from an earlier order, which brings no moves. Only its own offer must go then.</summary>
    [Fact]
    public void OutOfMovesThePackThatIsSoldOnceIsOfferedUntilItIsBought()
    {
        // The order is placed at home and arrives about a minute later, when the player already
        // looks at the offers.
        Services.Current.Trouble = Trouble.PurchaseWaits;
        IAPManager.Ins.Buy(IAPManager.BeginnerPack, "shop", PlaceBuyIAP.Shop, static _ => { });
        RunOutOfMoves();
        var offers = UIManager.Ins.GetUI<OutOfMoveUI>().Find<IAPScroll>()!;
        var before = offers.Windows.Count(static window => window.ActiveSelf);
        var said = "";
        EventManager.AddListener<OnNotice>(notice => said = notice.Content);
        m_World.Run(61);
        Assert.Equal(Texts.Get("Purchase_Arrived"), said);
        Assert.Equal(CurrencyManager.FormatCoinDisplay(CurrencyManager.Ins.Coin), HighCanvas.Ins.CoinDisplay.Label.Text);
        // The player still has no moves, so the screen must stay, with exactly one offer fewer.
        Assert.Equal((true, before - 1), (UIManager.Ins.IsOpened<OutOfMoveUI>(), offers.Windows.Count(static window => window.ActiveSelf)));
        Assert.Equal(before - 1, Dots(offers));
    }

    /// <summary>Returns the number of dots below the offers. Each offer has one.</summary>
    static int Dots(IAPScroll offers) => offers.Find<Row>()!.Children.Count(static dot => dot.Active);

    [Fact]
    public void OutOfMovesTheSeasonPassIsOfferedUntilItIsBought()
    {
        LevelManager.Ins.IndexLevel = LevelManager.Ins.RealIndexLevel = 40;
        RunOutOfMoves();
        var offers = UIManager.Ins.GetUI<OutOfMoveUI>().Find<IAPScroll>()!;
        var offer = offers.Find<SeasonPassWindow>()!;
        // MoveClick counts only visible offers. If one hidden offer stands before two visible
        // ones, the second of those has index 1, not 2.
        offers.MoveClick(offers.Windows.Where(static window => window.ActiveSelf).ToList().IndexOf(offer));
        m_World.Run(1);
        // This price only opens the season pass's own screen. The purchase is made there with the
        // second tap.
        m_World.Tap(offer.Find<PriceButton>()!);
        m_World.Run(2);
        TapPrice<SeasonPassPopupUI>();
        m_World.Run(3);
        Assert.Equal((true, Goods.Moves(SeasonPassManager.Product), false),
            (UIManager.Ins.IsOpened<SeasonPassPremiumPurchaseDoneUI>(), GamePlayManager.Ins.Counts.currentStep, UIManager.Ins.IsOpened<OutOfMoveUI>()));
        // The screen with the offers has closed, so the offer is refreshed by hand to show that it
        // hides once the pass is owned.
        offer.Refresh();
        Assert.False(offer.ActiveSelf);
    }

    [Fact]
    public void ArrowsLeadFromOfferToOffer()
    {
        ShopUI.Enter();
        m_World.Run(1);
        var offers = UIManager.Ins.GetUI<ShopUI>().Find<IAPScroll>()!;
        var last = offers.Windows.Count(static window => window.ActiveSelf) - 1;
        // Goes to the last offer with the right arrow, then back to the first with the left one.
        // With 3 offers that is two taps each way.
        foreach (var end in new[] { last, 0 })
        {
            // The arrows are looked up before each tap, because at either end only one is visible.
            // It is then both the first and the last in the list.
            for (var i = 0; i < last; i++) m_World.Tap(Arrows()[end > 0 ? ^1 : 0].WorldMiddle);
            Assert.Equal((end, 1, last + 1), (offers.MoveIndex, Arrows().Count, Dots(offers)));
        }
        foreach (var index in new[] { 1, 0 }) // a tap on the edge of a neighbour must open that offer
        {
            m_World.Tap(offers.WorldMiddle + new Vector2(index == 1 ? 525 : -525, 200));
            Assert.Equal(index, offers.MoveIndex);
        }

        List<SlabButton> Arrows() => [.. offers.Children.OfType<SlabButton>().Where(static arrow => arrow.Active)];
    }

    [Fact]
    public void OffersFollowTheFingerAndStayForWhoPullsThemBack()
    {
        ShopUI.Enter();
        m_World.Run(1);
        var offers = UIManager.Ins.GetUI<ShopUI>().Find<IAPScroll>()!;
        var (from, first) = (offers.WorldMiddle, offers.Windows[0]);
        var place = first.WorldPosition.X;
        m_World.Hold(from, from + new Vector2(300, 0), .3f);
        Assert.InRange(first.WorldPosition.X - place, 50, 150); // the first offer must give way only a little, because there is none before it
        m_World.Pointer.Release();
        m_World.Run(1);

        // To the left there is a next offer, so the row follows the finger almost all the way.
        m_World.Hold(from, from - new Vector2(400, 0), .3f);
        Assert.InRange(place - first.WorldPosition.X, 350, 400);
        // The finger is still 150 left of its start but last moved back, so the first offer stays.
        // The plain drag over the same 150 below does change the offer.
        m_World.Pointer.MoveTo(from - new Vector2(150, 0));
        m_World.Pointer.Release();
        m_World.Run(1);
        Assert.Equal((0, place), (offers.MoveIndex, first.WorldPosition.X));

        m_World.Drag(from, from - new Vector2(150, 0));
        Assert.Equal(1, offers.MoveIndex);

        m_World.Run(1);
        m_World.Drag(from, from + new Vector2(150, 0));
        // The finger catches the row in motion. From then on it must move exactly with the finger:
        // from 50 to 150 makes 100.
        m_World.Hold(from, from + new Vector2(50, 0), .05f); // while the offers glide to the first one
        var caught = first.WorldPosition.X;
        m_World.Pointer.MoveTo(from + new Vector2(150, 0));
        m_World.Step(1 / 60f);
        Assert.Equal(caught + 100, first.WorldPosition.X, .01f);
        // The page changes while the finger is still down. On return the row must stand in its
        // place and not where it was held.
        MarketManager.Ins.ChangeTab(TabPage.Home);
        m_World.Run(1);
        ShopUI.Enter();
        m_World.Run(1);
        Assert.Equal(place, first.WorldPosition.X, .01f);

        m_World.Pointer.Release();
        // The way is 100 across and 400 up, so the list takes the drag and the row must not move
        // sideways. Rounding allows for tiny differences in the position.
        m_World.Hold(from, from + new Vector2(100, 400), .3f); // a drag upwards moves the shop's list
        Assert.Equal((MathF.Round(place), true), (MathF.Round(first.WorldPosition.X), offers.WorldMiddle.Y > from.Y + 50));
    }

    [Fact]
    public void InALevelTheShopLiesOverEverything()
    {
        GamePlayManager.Ins.EventStartGame();
        m_World.Run(8);
        ShopUI.OpenForCoins();
        m_World.Run(1);
        Assert.IsType<ShopUI>(UIManager.Ins.GetTopUI());
        // Back must close the shop alone and leave the level in front.
        m_World.Keys.PressBack();
        m_World.Run(.3f);
        Assert.IsType<GameplayUI>(UIManager.Ins.GetTopUI());
    }

    [Fact]
    public void WhatIsBoughtInTheRepeatedLessonLeavesTheWaitingLevelAlone()
    {
        GamePlayManager.Ins.EventStartGame();
        m_World.Run(8);
        UIManager.Ins.OpenUI<PauseUI>();
        m_World.Run(.5f);
        GamePlayManager.Ins.LoadTutorial();
        // Read after the lesson has been loaded, so that it includes whatever was saved on leaving
        // the level.
        var waiting = m_World.Prefs.GetString("STATE_GAME_JSON");
        m_World.Run(6);
        // This product can bring moves, as the shop test above shows, so it could change a saved
        // level. Here it must remove the ads and leave the saved text exactly as it was.
        IAPManager.Ins.Buy(RemoveAdsUI.Id, "shop", PlaceBuyIAP.Shop, static _ => { });
        m_World.Run(2);
        Assert.Equal((true, waiting), (GameManager.RemoveAds, m_World.Prefs.GetString("STATE_GAME_JSON")));
    }
}
