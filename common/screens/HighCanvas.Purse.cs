namespace Marrowick;

/// <summary>What the purse shows. Coins are booked first: it leaves them out until they set out for it, and counts up as they land.</summary>
public partial class HighCanvas
{
    Tween? m_Counting;
    int m_ShownCoins;

    /// <summary>Coins that are booked already and have yet to set out: of a win, or of a prize that the player looks at. The purse leaves them out.</summary>
    public int CoinsToCome { get; set; }

    /// <summary>So many of them set out. Gives what the purse shows before they land, on top of all that flies already.</summary>
    public int SetOut(int coins)
    {
        var before = CurrencyManager.Ins.Coin - Math.Max(CoinsToCome, coins);
        CoinsToCome = Math.Max(0, CoinsToCome - coins);
        return before;
    }

    /// <summary>Nothing more sets out.</summary>
    public void ShowAllCoins()
    {
        CoinsToCome = 0;
        SettleCoins();
    }

    /// <summary>All but the coins that have yet to set out.</summary>
    public void ShowSeenCoins() => SetCoin(CurrencyManager.Ins.Coin - CoinsToCome);

    public void LoadCointAndHeart()
    {
        CoinsToCome = 0;
        SetCoin(CurrencyManager.Ins.Coin);
        LoadHeart();
    }

    /// <summary>Shows this many coins without changing the balance.</summary>
    public void SetCoin(int Coint)
    {
        m_Counting?.Kill();
        ShowCoins(Coint);
    }

    void ShowCoins(int coins) => CoinDisplay.Label.Text = CurrencyManager.FormatCoinDisplay(m_ShownCoins = coins);

    public void LoadHeart()
    {
        var hearts = CurrencyManager.Ins;
        var isUnlimited = hearts.GetSeenUnlimitedSeconds() > 0;
        HearDisplay.Icon.Look = isUnlimited ? new LivesIcon() : new HeartIcon();
        m_Hearts.Text = isUnlimited ? "" : hearts.Heart.ToString();
        HearDisplay.Label.Text = hearts.GetFormattedHeartTimer();
        HearDisplay.ShowPlus(CoinDisplay.Plus!.ActiveSelf && !hearts.IsFullHeart);
    }

    /// <summary>Counts the label up to coins that are booked already, and never back: some of them may have shown with others.</summary>
    public void CountCoins(int to) => Count(m_ShownCoins, Math.Max(m_ShownCoins, to), .6f).OnDone(CoinDisplay.Bump);

    /// <summary>What was paid or won while coins were still flying shows as well, once all have come to rest.</summary>
    void SettleCoins()
    {
        if (PopupIconHudPushCount > 0) return;
        if (m_Counting is { Alive: true }) m_Counting.OnDone(SettleCoins);
        else ShowSeenCoins();
    }

    public void CountPayment(int from, int to, Action onDone)
    {
        CoinsToCome = Math.Min(CoinsToCome, to);
        m_Counting?.Kill(); // an earlier payment gives the label its own look back
        var label = CoinDisplay.Label;
        var look = label.Look;
        label.Look = look with { Fill = Hue.Coral.Light };
        label.Zoom = 1.15f;
        Count(from - CoinsToCome, to - CoinsToCome, 1).OnDone(onDone).OnKill(() =>
        {
            label.Look = look;
            label.ScaleTo(1, .3f);
        });
    }

    Tween Count(int from, int to, float seconds)
    {
        m_Counting?.Kill();
        var shown = from;
        return m_Counting = Tween.To(() => shown, coins => ShowCoins(shown = coins), to, seconds).Link(this);
    }
}
