namespace Marrowick;

/// <summary>
/// Sells more moves when none are left. Who declines sees what the loss costs, page by page, and loses only by giving up.
/// </summary>
public sealed class OutOfMoveUI : PopupUI
{
    const int c_MovesForCoins = 10;
    const float c_AbovePacks = 150;

    /// <summary>Seconds after which a press on the eye counts as held, so that the popup comes back when it ends.</summary>
    const float c_Click = .9f;

    readonly Rect m_Offer;
    readonly Label m_OfferText;
    readonly CoinOrAd m_Pay;
    readonly LossView m_Loss;
    readonly StreakBoxes m_Streaks;
    readonly TextButton m_GiveUp;
    readonly IAPScroll m_Packs;
    readonly OfferWindow m_SaveOffer, m_FailOffer, m_Beginner;
    readonly SeasonPassWindow m_Pass;

    /// <summary>Invisible button over the popup while that is hidden. A tap anywhere brings the popup back.</summary>
    readonly BaseButton m_Back;

    bool m_GivenUp, m_HasPacks;
    double m_PeekedAt;
    Tween? m_Peek;

    public override bool IsOutdated => IsOfOtherLanguage;

    public OutOfMoveUI() : base("OutOfMoves", 880, 830)
    {
        m_Offer = Sheet.Add(new Rect()).Box(0, 110, 880, 620);
        var window = m_Offer.Add(new Image(new OfferPanel(Hue.Plum), 760, 330)).At(60, 0);
        window.Add(new Image(new MoveTag(Hue.Plum.Lip), 230, 180)).Bob(8)
            .Add(new Label(Letters.Prize(110), $"+{c_MovesForCoins}") { Position = new Vector2(0, -8) });
        m_OfferText = m_Offer.Add(new Label(Letters.OnCream(), "", 740, 140) { Wrap = true }).At(70, 344);
        m_Pay = m_Offer.Add(new CoinOrAd("MovesForAd")).At(70, 506);
        m_Loss = Sheet.Add(new LossView()).At(70, 140);
        m_GiveUp = Sheet.Add(new TextButton(Hue.Coral, "GiveUp", 460) { Costs = true }).At(210, 580);
        var see = Sheet.Add(new BaseButton(new Slab(Hue.Lagoon), 112, 92)).At(692, 142);
        see.Face!.Add(new Image(new Picture("eye"), 70, 70) { Position = new Vector2(0, 5) });
        see.SetListenerOnPointerDown(() => Peek(true));
        see.SetListenerUp(() => Peek(World.Current.Clock.RealTime - m_PeekedAt < c_Click));
        m_SaveOffer = Pack("saveoffer", Hue.Leaf, new CoinHoard(2));
        m_FailOffer = Pack("failoffer", Hue.Plum, new CoinHoard(2));
        m_Beginner = Pack("beginnerpack", Hue.Lagoon, FullCrate.Of(Hue.Coral, IAPManager.Ins.GetRewards(IAPManager.BeginnerPack)));
        m_Pass = new SeasonPassWindow();
        // The beginner pack costs as much as the next one and holds more, but can be had only once
        m_Packs = Add(new IAPScroll(m_SaveOffer, m_Beginner, m_FailOffer, m_Pass,
            Pack("rarepack", Hue.Leaf, new CoinHoard(3)), Pack("masterpack", Hue.Coral, new CoinHoard(5))));
        m_Packs.Position = new Vector2(0, -580);
        m_Packs.Add(new NoChargeNote()).At(190, OfferWindow.Tall + 56);
        m_Streaks = Add(new StreakBoxes());
        m_Pay.Coins.SetListener(BuyWithCoins);
        m_Pay.Ad.SetListener(BuyWithAd);
        m_Back = Add(new BaseButton { clickSFX = "" });
        m_Back.Stretch();
        m_Back.SetListener(() => Peek(false));
    }

    static OfferWindow Pack(string product, Hue hue, Look goods) => new("marrowick." + product, hue, goods, "out_of_move", PlaceBuyIAP.OutOfMove);

    static GamePlayManager Board => GamePlayManager.Ins;

    static int Price => Board.BuyMove ? GameSetting.Ins.KeepPlayingPriceAfter : GameSetting.Ins.KeepPlayingPrice;

    public override TopBar? Bar => m_Back.ActiveSelf ? TopBar.Hidden : TopBar.Plain;

    public override void BackKey()
    {
        if (m_Back.ActiveSelf) Peek(false);
        else base.BackKey();
    }

    public void Configure()
    {
        m_GivenUp = false;
        m_Back.SetActive(false);
        Board.ChangeState(StateGamePlay.OutOffMove);
        AudioControler.Ins.PlayAudio(AudioControler.OutOfMove);
        AudioControler.Ins.PlayHaptic(HapticType.GameOver);
        var cards = TableManager.Ins.CardsLeft;
        m_OfferText.Say(!DropRule.IsAnyMoveLeft() ? "MovesAloneAreVain" : cards <= c_MovesForCoins ? "SoClose" : "CardsLeft", cards);
        var remote = FirebaseManager.Ins;
        m_Pay.Price = Price;
        m_Pay.Ad.Label.Say("MovesForAd", remote.CustomizeMoveAds);
        var left = MarketManager.Ins.RewardPerDay;
        m_Pay.OffersAd = left > 0;
        m_Pay.AdsLeft = left == DailyCap.Unlimited ? "" : $"{left}/{remote.RewardAOMInday}";
        ChoosePacks();
        m_Packs.SetActive(m_HasPacks);
        Sheet.Position = PlaceWith(m_HasPacks);
        m_Streaks.Hide();
        ShowOffer();
    }

    /// <summary>Chooses the packs that are sold. Later levels have another one for players who are stuck.</summary>
    void ChoosePacks()
    {
        var rules = FirebaseManager.Ins.RemoteConfigureIAP;
        var level = LevelManager.Ins.Number;
        var isLate = rules.LevelChangeIAPFailOffer > 0 && level >= rules.LevelChangeIAPFailOffer;
        m_HasPacks = level >= rules.LevelShowIAP;
        m_SaveOffer.SetActive(!isLate);
        m_FailOffer.SetActive(isLate);
        m_Beginner.SetActive(!IAPManager.Ins.BoughtBeginnerPack);
        m_Pass.Refresh();
        m_Packs.Layout();
    }

    static Vector2 PlaceWith(bool hasPacks) => new(0, hasPacks ? c_AbovePacks : 0);

    void ShowPage(string title, bool offer = false)
    {
        Frame.Ribbon.Label.Say(title);
        var hasPacks = offer && m_HasPacks;
        m_Packs.Fade(hasPacks, .2f);
        m_Streaks.Fade(false, .2f);
        m_Offer.SetActive(offer);
        m_Loss.SetActive(!offer);
        m_GiveUp.SetActive(!offer);
        Sheet.KillTweens();
        Sheet.MoveTo(PlaceWith(hasPacks), .25f).Ease(Ease.OutCubic);
        Sheet.Zoom = .9f;
        Sheet.ScaleTo(1, .25f).Ease(Ease.OutBack);
    }

    // More moves

    void ShowOffer()
    {
        ShowPage("OutOfMoves", offer: true);
        Frame.CloseButton.SetListener(ShowLostTry);
    }

    void BuyWithCoins()
    {
        var price = Price;
        if (CurrencyManager.Ins.Coin < price)
        {
            ShopUI.OpenForCoins();
            return;
        }
        CurrencyManager.Ins.Pay(price);
        AnalyticManager.LogSpend("coin", price, "out_of_move");
        GoOn(c_MovesForCoins, forCoins: true);
    }

    void BuyWithAd()
    {
        AdsManager.Ins.ShowRewardAds(new SendRewardData
        {
            levelReward = LevelManager.Ins.NumberText, button_name = "buy_move_by_ads_button", reward_name = "move_step",
            reward_type = "move", value = 1, rewardPlacement = "popup_lose_out_of_move",
        }, Board.InThisLevel(() =>
        {
            if (Board.CurrenStateGamePlay is not (StateGamePlay.OutOffMove or StateGamePlay.Play or StateGamePlay.Pause)) return; // given up meanwhile
            DailyCap.Moves.Use();
            GoOn(FirebaseManager.Ins.CustomizeMoveAds);
        }));
        Board.Counts.AdsCount++;
    }

    protected override void OnEnabled() => this.Listen<OnIAPPurchase>(TakePaidMoves);

    /// <summary>Goes on with moves that came with a purchase, here or in the shop. If none came, updates the packs on sale.</summary>
    void TakePaidMoves(OnIAPPurchase purchase)
    {
        if (Board.Counts.currentStep == 0)
        {
            ChoosePacks();
            return;
        }
        GoOn(0);
        if (UIManager.Ins.IsOpened<ShopUI>()) UIManager.Ins.GetUI<ShopUI>().Leave();
    }

    void GoOn(int moves, bool forCoins = false)
    {
        Board.PlusMoveStep(moves, forCoins);
        UIManager.Ins.GetUI<GameplayUI>().UpdateStepMove();
        if (!Active) return;
        Close(c_FadeTime);
        Board.ChangeState(StateGamePlay.Play);
    }

    // Giving up

    /// <summary>Shows what giving up costs. The cross leads back to the offer, from here and from the next page.</summary>
    void ShowLostTry()
    {
        ShowPage("GiveUpQuestion");
        m_Loss.ShowTry();
        Frame.CloseButton.SetListener(ShowOffer);
        m_GiveUp.SetListener(StreakLosses.Now().Any ? ShowLostStreak : OnCloseClick);
    }

    void ShowLostStreak()
    {
        var losses = StreakLosses.Now();
        ShowPage(losses.Words.Title);
        m_Loss.ShowStreak(losses);
        m_Streaks.Rest().SetActive(true);
        m_Streaks.ShowLoss(losses);
        m_GiveUp.SetListener(OnCloseClick);
    }

    /// <summary>Gives up, once for each opening: a second tap during the fade must not cost a second heart.</summary>
    void OnCloseClick()
    {
        if (m_GivenUp) return;
        m_GivenUp = true;
        Board.GiveUp();
    }

    /// <summary>Hides the popup to show the board behind, until the next tap or while the eye is held; or brings it back.</summary>
    void Peek(bool through)
    {
        if (through && !m_Back.ActiveSelf) m_PeekedAt = World.Current.Clock.RealTime;
        m_Back.SetActive(through);
        World.Current.Pointer.Renew(); // the second click of a double click doesn't bring the popup back
        m_Peek?.Kill();
        m_Peek = this.FadeTo(through ? 0 : 1, .25f);
    }
}
