namespace Marrowick;

/// <summary>How coins come into the purse: they are booked, wait until their prize is claimed, fly, and show from the moment they land.</summary>
public partial class CurrencyManager
{
    /// <summary>Number of coins that one flying picture stands for.</summary>
    const int c_CoinsPerPicture = 10;

    int m_CoinsInFlight, m_SecondsInFlight;

    /// <summary>Coins that are booked but don't fly yet: those of a win, or of a prize that the player looks at.</summary>
    public int CoinsToCome { get; set; }

    /// <summary>Coins that the purse shows: all but those that wait or fly.</summary>
    public int SeenCoins => Math.Max(0, Coin - CoinsToCome - m_CoinsInFlight);

    /// <summary>The bar with the purse, or null in a game without screens.</summary>
    static HighCanvas? Bar => HighCanvas.ExistsInScene() ? HighCanvas.Ins : null;

    static void ShowBalance() => Bar?.LoadCointAndHeart();

    static void ShowHearts() => Bar?.LoadHeart();

    static void BounceHeart() => Bar?.HearDisplay.Bump();

    /// <summary>Lets the heart bounce when what flies to it arrives.</summary>
    void BounceHeartSoon() => Tween.Call(1.25f, BounceHeart, real: true).Link(this);

    static void ShowPayment(int price) => Bar?.CountPayment(() => EventManager.Trigger(new OnCoinPay(price)));

    /// <summary>
    /// Takes coins from those that wait. Returns how many of them the purse hasn't shown yet: it
    /// shows all that wait when the player leaves home.
    /// </summary>
    public int SetOut(int coins)
    {
        var unseen = Math.Min(coins, CoinsToCome);
        CoinsToCome -= unseen;
        return unseen;
    }

    /// <summary>Lets coins that are booked already fly to the purse, which counts up when the first one lands.</summary>
    public void PlayAddCoinAnim(Vector2 position, int coins, float delayAnim = 0)
    {
        if (coins < 1 || Bar is not { } bar) return;
        var unseen = SetOut(coins);
        m_CoinsInFlight += unseen;
        bar.PushPopupIconHudForFly();
        Tween.Call(delayAnim, () =>
        {
            AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
            AudioControler.Ins.PlayAudio(AudioControler.CoinSpawn);
            bar.Flights.Add(new CoinRewardAnimation(position, coins));
            bar.Flights.Add(new PrizeFlight(new CoinIcon(), position, () => bar.CoinDisplay.Icon.WorldPosition, coins / c_CoinsPerPicture, Land));
        }, real: true).Link(bar);

        void Land(int number, int all)
        {
            bar.CoinDisplay.Bump();
            AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Light);
            AudioControler.Ins.PlayAudio(number < all - 1 ? AudioControler.Coin : AudioControler.EndClaimCoin);
            if (number == 0)
            {
                m_CoinsInFlight -= unseen;
                bar.CountCoins();
            }
            if (number == all - 1) bar.PopPopupIconHudForFly();
        }
    }

    /// <summary>Lets booked time with unlimited hearts fly to the bar, which shows it when it lands.</summary>
    public void PlayActivateInfinityHeartAnim(Vector2 position, int seconds, float delayTime)
    {
        if (Bar is not { } bar) return;
        m_SecondsInFlight += seconds;
        bar.SetOut(() => PopupIconManger.Ins.Work(position, bar.HearDisplay.Icon, new LivesIcon(), () =>
        {
            m_SecondsInFlight -= seconds;
            ShowHearts();
            BounceHeart();
        }, delayTime));
    }
}
