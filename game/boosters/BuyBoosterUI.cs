/*
 * Shows one booster with its price and sells it through BoosterSale. Configure must come before a
 * purchase, since it sets the booster that BuyBooster reads and wires both pay buttons. With too
 * few coins the popup gives way to the shop, with a callback that opens it again.
 */
namespace Marrowick;

/// <summary>Sells one booster in a level, for coins or a film, and starts it.</summary>
public sealed class BuyBoosterUI : PopupUI
{
    readonly Image m_Icon;
    readonly Label m_Description;
    readonly CoinOrAd m_Pay;
    Booster? m_Booster;

    public BuyBoosterUI() : base("", 880, 900, Hue.Lagoon)
    {
        var well = Sheet.Add(new Image(new Well(48), 700, 330));
        well.Box(90, 130, 700, 330);
        m_Icon = well.Add(new Image(null, 230, 230));
        m_Description = Sheet.Add(new Label(Letters.OnCream(), "", 700, 170) { Wrap = true });
        m_Description.Box(90, 480, 700, 170);
        m_Pay = Sheet.Add(new CoinOrAd("Free"));
        m_Pay.Box(48, 690, 784, 144);
        Frame.CloseButton.AddListener(OnCloseClick);
    }

    protected override void OnOpened()
    {
        HighCanvas.Ins.CloseNotiGamePlay();
        HighCanvas.Ins.ChangeStateCoinAndHeartBuyBooster();
    }

    public override void Close(float delayTime)
    {
        base.Close(delayTime);
        HighCanvas.Ins.SetActive(false, true, true);
    }

    public void Configure(Booster booster)
    {
        m_Booster = booster;
        var remote = FirebaseManager.Ins;
        // One remote switch ties the ad to the purse: at a price of 100, 99 coins offer it and 100
        // don't. Without that switch BoolOffRewardAdsBooster alone decides.
        m_Pay.OffersAd = remote.BoolCheckCoinRewardBooster ? CurrencyManager.Ins.Coin < booster.BoosterPrice : !remote.BoolOffRewardAdsBooster;
        m_Pay.Price = booster.BoosterPrice;
        m_Pay.SetInteractable(true);
        m_Pay.Coins.AddListener(() => BuyBooster(ClaimType.Coin));
        m_Pay.Ad.AddListener(() => BuyBooster(ClaimType.Ads));
        m_Icon.Look = booster.BoosterIcon;
        Frame.Ribbon.Label.Show(() => LocalizationManager.Ins.GetNameBooster(booster.BoosterType));
        m_Description.Show(() => LocalizationManager.Ins.GetDescriptionBooster(booster.BoosterType));
    }

    void BuyBooster(ClaimType claimType)
    {
        var booster = m_Booster!;
        // Leave goes along as the reward callback, so choosing the ad doesn't yet close the popup.
        if (claimType == ClaimType.Ads) BoosterSale.WatchAd(booster, Leave);
        else if (CurrencyManager.Ins.Coin < booster.BoosterPrice)
        {
            Close(0);
            ShopUI.OpenForCoins(() => UIManager.Ins.OpenUI<BuyBoosterUI>());
        }
        else
        {
            Leave();
            BoosterSale.PayCoins(booster);
        }
    }

    /// <summary>
    /// Disables the buttons first, so that no second purchase can be made while the popup fades.
    /// </summary>
    void Leave()
    {
        m_Pay.SetInteractable(false);
        Close(c_FadeTime);
    }

    void OnCloseClick()
    {
        Close(c_FadeTime);
        // Looks at the state only after the fade, as the game may have left Play by then.
        Tween.Call(c_FadeTime, () =>
        {
            if (GameManager.Ins.CurrenGameState == GameState.Play) UIManager.Ins.OpenUI<GameplayUI>();
        }, real: true);
    }
}
