/*
 * Sells the unlocking of the dock in DockBonus, for coins or an ad. The constructor wires the
 * buttons once, while Open refreshes the price and the ad offer each time. Both ways to pay end in
 * OpenDock, which closes the popup and unlocks the dock. DockBonus must be set before a purchase,
 * since OpenDock skips the unlocking when it is null.
 */
namespace Marrowick;

/// <summary>Opens the extra topic dock for the rest of the level, for coins or, so often a day, for a film.</summary>
public sealed class BuySlotUI : PopupUI
{
    /// <summary>Films below this level index are free of the daily limit.</summary>
    const int c_EarlyLevels = 11;

    readonly CoinOrAd m_Pay;

    public BuySlotUI() : base("ExtraDock", 880, 900, Hue.Lagoon)
    {
        var well = Sheet.Add(new Image(new Well(48), 700, 360));
        well.Box(90, 130, 700, 360);
        well.Add(new Image(new EmptyDock(LevelTheme.Normal.Plate), 200, 258)).Add(new Image(new GlyphIcon(Glyph.Plus, Hue.Leaf), 110, 110));
        var text = Sheet.Add(new Label(Letters.OnCream(), "", 700, 150) { Wrap = true }.Say("ExtraDockText"));
        text.Box(90, 510, 700, 150);
        m_Pay = Sheet.Add(new CoinOrAd("Free"));
        m_Pay.Box(48, 690, 784, 144);
        m_Pay.Coins.AddListener(() => BuySlotClick(ClaimType.Coin));
        m_Pay.Ad.AddListener(() => BuySlotClick(ClaimType.Ads));
        Frame.CloseButton.AddListener(OnCloseClick);
    }

    /// <summary>The dock that was tapped.</summary>
    public DockTopicControler? DockBonus { get; set; }

    static int Price => GameSetting.Ins.OpendockPrice;
    /// <summary>
    /// Index 10 still counts as early, 11 no longer.
    /// </summary>
    static bool IsEarlyLevel => LevelManager.Ins.IndexLevel < c_EarlyLevels;

    public override void Open()
    {
        base.Open();
        HighCanvas.Ins.CloseNotiGamePlay();
        m_Pay.Price = Price;
        m_Pay.SetInteractable(true);
        // Worked out anew at each opening, because the coins and the daily rest may have changed.
        m_Pay.OffersAd = OffersAd();
    }

    protected override void OnOpened() => HighCanvas.Ins.ChangeStateCoinAndHeartBuyBooster();

    public override void Close(float delayTime)
    {
        base.Close(delayTime);
        HighCanvas.Ins.SetActive(false, true, true);
    }

    public override void CloseDirectly()
    {
        // Clears the block on the tapped dock, which would otherwise outlast the popup.
        if (DockBonus != null) DockBonus.BlockBuyBonus = false;
        base.CloseDirectly();
    }

    static bool OffersAd()
    {
        var remote = FirebaseManager.Ins;
        // With BoolCheckCoinRewardDock the ad is for those who can't pay: at a price of 100, 100
        // coins rule it out and 99 don't. Otherwise BoolOffRewardAdsDock rules it out. An ad that
        // passes still needs an early level or some of the daily rest.
        if (remote.BoolCheckCoinRewardDock ? CurrencyManager.Ins.Coin >= Price : remote.BoolOffRewardAdsDock) return false;
        return IsEarlyLevel || GameManager.Ins.RewardPerDayBuySlot > 0;
    }

    void BuySlotClick(ClaimType claimType)
    {
        if (claimType == ClaimType.Ads) WatchAd();
        else if (CurrencyManager.Ins.Coin < Price)
        {
            Close(0);
            ShopUI.OpenForCoins(() => UIManager.Ins.OpenUI<BuySlotUI>());
        }
        else
        {
            CurrencyManager.Ins.Pay(Price);
            AnalyticManager.LogSpend("coin", Price, "popup_buyslot");
            OpenDock();
        }
    }

    void WatchAd()
    {
        EventManager.Trigger(new SendRewardData
        {
            levelReward = LevelManager.Ins.NumberText, button_name = "buy_card_dock_by_ads_button", reward_name = "card_dock",
            reward_type = "card_dock", value = 1, rewardPlacement = "popup_buyslot",
        });
        AdsManager.Ins.ShowRewardAds(() =>
        {
            // Early levels use up no daily film, just as OffersAd lets them pass without one left;
            // the two must change together.
            if (!IsEarlyLevel) DailyCap.Docks.Use();
            GamePlayManager.Ins.AdsCount++;
            OpenDock();
        });
    }

    void OpenDock()
    {
        // Stops further taps during the fade, so that the dock can't be paid for twice.
        m_Pay.SetInteractable(false);
        Close(c_FadeTime);
        DockBonus?.Unlock();
        UIManager.Ins.GetUI<GameplayUI>().UpdateBoosterDisplay();
    }

    void OnCloseClick()
    {
        Close(c_FadeTime);
        Tween.Call(c_FadeTime, () => UIManager.Ins.OpenUI<GameplayUI>(), real: true);
    }
}
