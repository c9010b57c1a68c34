/*
 * Configure readies the popup for one booster: it sets price, icon, texts and whether an ad is
 * offered. Paying or watching then goes through BoosterSale, which adds the booster to the
 * player's stock and starts it; this class only closes the popup.
 */
namespace Marrowick;

/// <summary>Sells one booster in a level, and starts it.</summary>
public sealed class BuyBoosterUI : SaleUI
{
    readonly Image m_Icon;
    readonly Label m_Description;
    Booster? m_Booster;

    public BuyBoosterUI() : base("")
    {
        var window = Sheet.Add(new Image(new OfferPanel(Hue.Lagoon), 760, 350)).At(60, 108);
        m_Icon = window.Add(new Image(null, 250, 250).Bob(8));
        m_Description = Sheet.Add(new Label(Letters.OnCream(), "", 700, 170) { Wrap = true }).At(90, 492);
    }

    protected override int Price => m_Booster!.BoosterPrice;

    public void Configure(Booster booster)
    {
        // Comes first, because Price reads the booster and there is none before the first call.
        m_Booster = booster;
        var remote = FirebaseManager.Ins;
        // With the first flag on, the ad is only for players who can't pay: at a price of 100, 99
        // coins bring it up and 100 hide it. Otherwise the second flag alone decides.
        Pay.OffersAd = remote.BoolCheckCoinRewardBooster ? CurrencyManager.Ins.Coin < Price : !remote.BoolOffRewardAdsBooster;
        Pay.Price = Price;
        m_Icon.Look = booster.BoosterIcon;
        Frame.Ribbon.Label.Show(() => LocalizationManager.Ins.GetNameBooster(booster.BoosterType));
        m_Description.Show(() => LocalizationManager.Ins.GetDescriptionBooster(booster.BoosterType));
    }

    /// <summary>Closes the popup if the player comes back from the shop with this booster: then nothing is sold here.</summary>
    protected override void OnEnabled() => this.Listen<OnIAPPurchase>(purchase =>
    {
        if (m_Booster!.Amount > 0) Close(c_FadeTime);
    });

    protected override void PayCoins()
    {
        Close(c_FadeTime);
        BoosterSale.PayCoins(m_Booster!);
    }

    protected override void WatchAd() => BoosterSale.WatchAd(m_Booster!, WhileOpen(() => Close(c_FadeTime)));
}
