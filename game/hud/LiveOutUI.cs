using System.Collections;

namespace Marrowick;

/// <summary>Sells hearts: all of them for coins, or one for a rewarded ad. Counts down to the next free one.</summary>
public sealed class LiveOutUI : PopupUI
{
    readonly Label m_Amount;
    readonly CoinOrAd m_Pay;

    public LiveOutUI() : base("Hearts", 880, 960)
    {
        var window = Sheet.Add(new Image(new OfferPanel(Hue.Rose), 760, 390)).At(60, 110);
        var heart = window.Add(new Image(new HeartIcon(), 220, 220) { Position = new Vector2(0, 46) }).Breathe(.06f, .5f);
        m_Amount = heart.Add(new Label(Letters.On(Hue.Coral, 96), "", 140, 120) { Position = new Vector2(0, 8) });
        window.Add(new Countdown(Letters.On(Hue.Rose, Letters.Row), Tell, 600) { Position = new Vector2(0, -122) });
        Sheet.Add(new Label(Letters.OnCream(), "", 700, 130) { Wrap = true }.Say("OutOfLive")).At(90, 520);
        m_Pay = Sheet.Add(new CoinOrAd("OneForAd")).At(70, 700);
        m_Pay.Price = Price;
        m_Pay.Coins.SetListener(CoinBuyHeart);
        m_Pay.Ad.SetListener(AdsBuyHeart);
    }

    public override TopBar? Bar => TopBar.Plain;

    static CurrencyManager Hearts => CurrencyManager.Ins;

    static int Price => GameSetting.Ins.fullHeartPrice;

    /// <summary>Updates the hearts, as one may come while the player looks, and returns the text about the next one.</summary>
    string Tell()
    {
        m_Amount.Text = $"{Hearts.Heart}";
        return Hearts.IsFullHeart && !Hearts.IsUnlimited ? Texts.Get("NotiSysterm_Full_Hearts") : Hearts.GetFormattedHeartTimer();
    }

    public override void Open()
    {
        base.Open();
        var remote = FirebaseManager.Ins;
        m_Pay.OffersAd = remote.BoolCheckCoinRewardHeart ? Hearts.Coin < Price : !remote.BoolOffRewardAdsHeart;
        m_Pay.SetInteractable(true);
        m_Amount.Text = $"{Hearts.Heart}";
    }

    /// <summary>Closes the popup when the player needs no heart any more, as after a while away or with a pack from the shop.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (IsHere && Hearts.IsFullHeart && m_Pay.Coins.IsInteractable) Close(c_FadeTime);
    }

    void AdsBuyHeart()
    {
        WatchAd(new SendRewardData
        {
            levelReward = LevelManager.Ins.NumberText, button_name = "buyHeartByAds_button", reward_name = "life_1",
            reward_type = "life", value = 1, rewardPlacement = "popup_life",
        }, Hearts.PlusHeart, () =>
        {
            m_Pay.SetInteractable(false);
            FlyHeart(Vector2.Zero);
            Close(c_FadeTime);
        });
    }

    static void FlyHeart(Vector2 from) => PopupIconManger.Ins.Work(from, HighCanvas.Ins.HearDisplay.Icon, new HeartIcon());

    void CoinBuyHeart()
    {
        if (Hearts.Coin < Price)
        {
            ShopUI.OpenForCoins();
            return;
        }
        m_Pay.SetInteractable(false);
        Hearts.PlusMaxHeart();
        Hearts.Pay(Price);
        AnalyticManager.LogSpend("coin", Price, "full_heart");
        Run(ShowRefill());
    }

    /// <summary>Lets five hearts fly one by one.</summary>
    IEnumerator ShowRefill()
    {
        using var shield = GameManager.Ins.Block(this);
        for (var i = 0; i < 5; i++)
        {
            FlyHeart(Help.Random100());
            m_Amount.Text = $"{Hearts.Heart}";
            yield return .2f;
        }
        yield return .5f;
        Close(c_FadeTime);
    }
}
