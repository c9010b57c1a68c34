namespace Marrowick;

/// <summary>What the purse shows: the coins that the player has seen come. It counts when some land, and when something is paid.</summary>
public partial class HighCanvas
{
    Tween? m_Counting;
    int m_ShownCoins;

    bool IsCounting => m_Counting is { Alive: true };

    /// <summary>Shows everything that is booked. Coins that waited don't fly any more.</summary>
    public void LoadCointAndHeart()
    {
        CurrencyManager.Ins.CoinsToCome = 0;
        LoadHeart();
    }

    public void LoadHeart()
    {
        var hearts = CurrencyManager.Ins;
        var isUnlimited = hearts.GetSeenUnlimitedSeconds() > 0;
        HearDisplay.Icon.Look = isUnlimited ? new LivesIcon() : new HeartIcon();
        m_Hearts.Text = isUnlimited ? "" : hearts.Heart.ToString();
        HearDisplay.Label.Text = hearts.GetFormattedHeartTimer();
        HearDisplay.ShowPlus(CoinDisplay.HasPlus && !hearts.IsFullHeart);
    }

    void ShowCoins(int coins) => CoinDisplay.Label.Text = CurrencyManager.FormatCoinDisplay(m_ShownCoins = coins);

    public void CountCoins() => Count(.6f).OnDone(CoinDisplay.Bump);

    public void CountPayment(Action onDone)
    {
        m_Counting?.Kill(); // resets the label if it still counts for an earlier payment
        var label = CoinDisplay.Label;
        var look = label.Look;
        label.Look = look with { Fill = Hue.Coral.Light };
        label.Zoom = 1.15f;
        Count(1).OnDone(onDone).OnKill(() =>
        {
            label.Look = look;
            label.ScaleTo(1, .3f);
        });
    }

    Tween Count(float seconds)
    {
        m_Counting?.Kill();
        return m_Counting = Tween.To(() => m_ShownCoins, ShowCoins, CurrencyManager.Ins.SeenCoins, seconds).Link(this);
    }
}
