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

    /// <summary>Books the coins and counts the label up; the show follows later.</summary>
    public void AddCoinSilent(int addCoin)
    {
        var before = AddCoinReal(addCoin);
        Bar?.CountCoins(before, Coin);
    }

    /// <summary>Books the coins and lets them fly to the counter, from the usual place, an element or a point of the tree.</summary>
    public void AddCoin(int addCoin, float DelayAnim = 0) => PlayAddCoinAnim(AddCoinReal(addCoin), Coin, DelayAnim);

    public void AddCoin(Rect fromElement, int addCoin, float DelayAnim = 0) => AddCoin(fromElement.WorldPosition, addCoin, DelayAnim);

    public void AddCoin(Vector2 position, int addCoin, float DelayAnim = 0) =>
        PlayAddCoinAnim(position, AddCoinReal(addCoin), Coin, DelayAnim);

    /// <summary>Only the show, for coins that are booked already: ends at the balance.</summary>
    public void AddCoinAnimation(int fromCoin, int toCoin, float DelayAnim = 0) =>
        PlayAddCoinAnim(Math.Max(0, Coin - (toCoin - fromCoin)), Coin, DelayAnim);

    /// <summary>Only the show; the point counts in the bar's own space, and none means the usual place.</summary>
    public void PlayAddCoinAnim(int fromCoin, int toCoin, float delayAnim = 0, Vector2 startPositionInHighCanvas = default)
    {
        if (Bar is not { } bar) return;
        var start = startPositionInHighCanvas == default ? new Vector2(0, 100) : startPositionInHighCanvas;
        PlayAddCoinAnim(bar.ToWorld(start), fromCoin, toCoin, delayAnim);
    }

    public void PlayAddCoinAnim(Rect fromElement, int fromCoin, int toCoin, float delayAnim = 0) =>
        PlayAddCoinAnim(fromElement.WorldPosition, fromCoin, toCoin, delayAnim);

    public void PlayAddCoinAnim(Vector2 position, int fromCoin, int toCoin, float delayAnim = 0)
    {
        if (fromCoin >= toCoin || Bar is not { } bar) return;
        Tween.Call(delayAnim, () =>
        {
            AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
            AudioControler.Ins.PlayAudio(AudioControler.CoinSpawn);
            bar.Flights.Add(new CoinRewardAnimation(position, toCoin - fromCoin));
            bar.PushPopupIconHudForFly();
            bar.Flights.Add(new PrizeFlight(new CoinIcon(), position, () => bar.CoinDisplay.Icon.WorldPosition, (toCoin - fromCoin) / c_CoinsPerPicture, Land));
        }, real: true).Link(bar);

        void Land(int number, int all)
        {
            bar.CoinDisplay.Bump();
            AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Light);
            AudioControler.Ins.PlayAudio(AudioControler.Coin);
            if (number == 0) bar.CountCoins(fromCoin, toCoin);
            if (number < all - 1) return;
            bar.PopPopupIconHudForFly();
            bar.SettleCoins();
        }
    }

    /// <summary>Books the time without loss of hearts, and shows it flying in if wanted.</summary>
    public void ActivateInfinityHeart(float durationSeconds, bool needAnimation = false, float DelayTime = 0)
    {
        ActivateInfinityHeartReal(durationSeconds);
        if (needAnimation) PlayActivateInfinityHeartAnim(DelayTime);
    }

    /// <summary>Only the show: the heart without end flies to the counter.</summary>
    public void PlayActivateInfinityHeartAnim(float delayTime, Vector2 startPosition = default, bool popupIconPopInFromZero = false)
    {
        if (Bar is not { } bar) return;
        var start = startPosition == default ? new Vector2(0, 100) : startPosition;
        Tween.Call(delayTime, () =>
        {
            PopupIconManger.Ins.Work(start, bar.HeartSectionPostion(), new LivesIcon(), popupIconPopInFromZero);
            BounceHeartSoon();
        }, real: true).Link(this);
    }
}
