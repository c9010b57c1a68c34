namespace Marrowick;

/// <summary>Base of the popups that sell something on the board, for coins or a rewarded ad.</summary>
public abstract class SaleUI : PopupUI
{
    protected SaleUI(string title) : base(title, 880, 900, Hue.Lagoon)
    {
        Pay = Sheet.Add(new CoinOrAd("Free")).At(70, 690);
        Pay.Coins.SetListener(BuyWithCoins);
        Pay.Ad.SetListener(WatchAd);
    }

    protected CoinOrAd Pay { get; }

    protected abstract int Price { get; }

    public override TopBar? Bar => TopBar.Coins;

    void BuyWithCoins()
    {
        if (CurrencyManager.Ins.Coin >= Price) PayCoins();
        else ShopUI.OpenForCoins();
    }

    /// <summary>Takes the price in coins. Called only if there are enough.</summary>
    protected abstract void PayCoins();

    protected abstract void WatchAd();
}
