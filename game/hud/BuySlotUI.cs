namespace Marrowick;

/// <summary>Sells the extra topic dock for the rest of the level. Rewarded ads for it are counted by the day.</summary>
public sealed class BuySlotUI : SaleUI
{
    /// <summary>Index of the first level in which rewarded ads for the dock have a daily limit.</summary>
    const int c_EarlyLevels = 11;

    readonly Label m_Text;

    public BuySlotUI() : base("ExtraDock")
    {
        var window = Sheet.Add(new Image(new OfferPanel(Hue.Lagoon), 760, 380)).At(60, 110);
        var dock = window.Add(new Image(LevelTheme.Normal.DockWithoutMark, 200, 258)).Bob(8);
        dock.Add(new Image(new Slab(Hue.Leaf) { Radius = 42 }, 112, 112));
        dock.Add(new Image(new GlyphIcon(Glyph.Plus, Hue.Leaf), 74, 74) { Position = new Vector2(0, 5) });
        m_Text = Sheet.Add(new Label(Letters.OnCream(), "", 740, 150) { Wrap = true }).At(70, 510);
    }

    /// <summary>The dock that was tapped.</summary>
    public DockTopicControler? DockBonus { get; set; }

    protected override int Price => GameSetting.Ins.OpendockPrice;

    static bool IsEarlyLevel => LevelManager.Ins.IndexLevel < c_EarlyLevels;

    public override void Open()
    {
        base.Open();
        Pay.Price = Price;
        Pay.OffersAd = OffersAd;
        var hasHadAll = !IsEarlyLevel && FirebaseManager.Ins.RewardBSLInday > 0 && DailyCap.Docks.Left == 0;
        m_Text.Say(hasHadAll ? "ExtraDockTomorrow" : "ExtraDockText");
    }

    /// <summary>True if the dock can also be opened by a rewarded ad, not only for coins.</summary>
    public static bool OffersAd
    {
        get
        {
            var remote = FirebaseManager.Ins;
            if (remote.BoolCheckCoinRewardDock ? CurrencyManager.Ins.Coin >= GameSetting.Ins.OpendockPrice : remote.BoolOffRewardAdsDock) return false;
            return IsEarlyLevel || MarketManager.Ins.RewardPerDayBuySlot > 0;
        }
    }

    protected override void PayCoins()
    {
        CurrencyManager.Ins.Pay(Price);
        AnalyticManager.LogSpend("coin", Price, "popup_buyslot");
        OpenDock();
    }

    protected override void WatchAd()
    {
        AdsManager.Ins.ShowRewardAds(new SendRewardData
        {
            levelReward = LevelManager.Ins.NumberText, button_name = "buy_card_dock_by_ads_button", reward_name = "card_dock",
            reward_type = "card_dock", value = 1, rewardPlacement = "popup_buyslot",
        }, GamePlayManager.Ins.InThisLevel(() =>
        {
            if (DockBonus is not { DockBonus: true }) return; // bought for coins meanwhile
            if (!IsEarlyLevel) DailyCap.Docks.Use();
            GamePlayManager.Ins.Counts.AdsCount++;
            OpenDock();
        }));
    }

    void OpenDock()
    {
        if (Active) Close(c_FadeTime);
        DockBonus?.Unlock();
    }
}
