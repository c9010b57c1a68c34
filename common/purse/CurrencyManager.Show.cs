namespace Marrowick;

public partial class CurrencyManager
{
    /// <summary>One coin of a burst stands for so many.</summary>
    const int c_CoinsPerPicture = 10;

    /// <summary>Null in a game without screens.</summary>
    static HighCanvas? Bar => HighCanvas.ExistsInScene() ? HighCanvas.Ins : null;

    static void ShowBalance() => Bar?.LoadCointAndHeart();

    static void ShowHearts() => Bar?.LoadHeart();

    static void BounceHeart() => Bar?.HearDisplay.Bump();

    /// <summary>When what flies to it arrives.</summary>
    void BounceHeartSoon() => Tween.Call(1.25f, BounceHeart, real: true).Link(this);

    static void ShowPayment(int before, int price) => Bar?.CountPayment(before, Ins.Coin, () => EventManager.Trigger(new OnCoinPay(price)));

    /// <summary>Coins that are booked already fly to the counter, which shows so many more then.</summary>
    public void FlyCoins(Vector2 position, int coins, float delay = 0)
    {
        if (Bar?.SetOut(coins) is { } before) PlayAddCoinAnim(position, before, before + coins, delay);
    }

    /// <summary>The same from one number to another.</summary>
    public void PlayAddCoinAnim(Vector2 position, int fromCoin, int toCoin, float delayAnim)
    {
        if (fromCoin >= toCoin || Bar is not { } bar) return;
        bar.PushPopupIconHudForFly();
        Tween.Call(delayAnim, () =>
        {
            AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
            AudioControler.Ins.PlayAudio(AudioControler.CoinSpawn);
            bar.Flights.Add(new CoinRewardAnimation(position, toCoin - fromCoin));
            var coins = (toCoin - fromCoin) / c_CoinsPerPicture;
            bar.Flights.Add(new PrizeFlight(new CoinIcon(), position, () => bar.CoinDisplay.Icon.WorldPosition, coins, Land));
        }, real: true).Link(bar);

        void Land(int number, int all)
        {
            bar.CoinDisplay.Bump();
            AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Light);
            AudioControler.Ins.PlayAudio(number < all - 1 ? AudioControler.Coin : AudioControler.EndClaimCoin);
            if (number == 0) bar.CountCoins(toCoin);
            if (number == all - 1) bar.PopPopupIconHudForFly();
        }
    }

    /// <summary>The same for time without loss of hearts.</summary>
    public void PlayActivateInfinityHeartAnim(Vector2 position, float delayTime)
    {
        Bar?.SetOutIn(delayTime, () =>
        {
            PopupIconManger.Ins.Work(position, HighCanvas.Ins.HearDisplay.Icon, new LivesIcon());
            BounceHeartSoon();
        });
    }
}
