using System.Globalization;

namespace Marrowick;

/// <summary>
/// Owns coins and hearts; nobody else changes them. What is booked is saved at once, here;
/// how it is shown stands in CurrencyManager.Show.cs and may come much later.
/// </summary>
public partial class CurrencyManager : Singleton<CurrencyManager>
{
    /// <summary>Most hearts that a player with the season pass can hold.</summary>
    public const int PremiumMaxHearts = 8;

    const int c_DefaultMaxHearts = 5;
    const int c_FirstCoins = 500;
    const float c_UnlimitedSeconds = 1200;
    const int c_CoinCompactThreshold = 100_000;

    static readonly Saved<int> s_Coin = new("PLAYER_COIN"), s_Heart = new("PLAYER_HEART"), s_MaxHearts = new("MAX_HEARTS");
    static readonly Saved<long> s_LastHeart = new("LAST_HEART_TIME");
    static readonly Saved<long> s_UnlimitedFrom = new("UNLIMITED_FROM_TICKS"), s_UnlimitedEnd = new("UNLIMITED_END_TICKS");

    /// <summary>
    /// Seconds with unlimited hearts from all prizes that the player hasn't claimed yet. If the game
    /// ends before, they count from the next start on.
    /// </summary>
    static readonly Saved<int> s_Unclaimed = new("UNLIMITED_UNCLAIMED_SECONDS");

    /// <summary>True if the player has the season pass, and with it more hearts.</summary>
    public static readonly Saved<bool> HasPremium = new("SeasonPass_HasPremium");

    Routine? m_Watch;

    public int Coin { get => s_Coin.Value; set => s_Coin.Value = value; }
    public int Heart { get => s_Heart.Value; set => s_Heart.Value = Math.Clamp(value, 0, MaxHearts); }
    public int MaxHearts => s_MaxHearts.Exists ? s_MaxHearts.Value : c_DefaultMaxHearts;

    /// <summary>The moment (UTC) from which the next heart is counted; 0 while none is on its way.</summary>
    public long LastHeartRegenTimeTicks { get => s_LastHeart.Value; private set => s_LastHeart.Value = value; }

    /// <summary>End (UTC) of the time without loss of hearts; 0 without one.</summary>
    public long UnlimitedEndTicks { get => s_UnlimitedEnd.Value; private set => s_UnlimitedEnd.Value = value; }

    public bool IsUnlimited => Now < UnlimitedEndTicks;
    public bool IsFullHeart => IsUnlimited || Heart >= MaxHearts;

    /// <summary>True if there are hearts enough to begin a level.</summary>
    public bool HasHeart => IsUnlimited || Heart > 0;

    /// <summary>UTC ticks by the device's clock, because hearts also come back without a network.</summary>
    static long Now => World.Current.Clock.UtcNow.Ticks;

    static long RegenTicks => GameSetting.Ins.regenIntervalSeconds * TimeSpan.TicksPerSecond;

    public override void Load()
    {
        s_Coin.Change(Math.Max(0, s_Coin.LoadOrWrite(c_FirstCoins)));
        s_Heart.Change(Math.Max(0, s_Heart.LoadOrWrite(c_DefaultMaxHearts)));
        s_LastHeart.LoadOrWrite(0);
        s_UnlimitedEnd.LoadOrWrite(0);
        if (s_Unclaimed.LoadOrWrite(0) > 0) BeginInfinityHeart(s_Unclaimed.Value);
        ApplyPremiumMaxHearts();
        RegenerateHearts();
        CheckUnlimitedExpiration();
        ShowBalance();
        m_Watch ??= this.EverySecond(WatchHearts);
    }

    // Coins

    /// <summary>Books the coins without showing them. Returns the balance before.</summary>
    public int AddCoinReal(int addCoin, string placement = "")
    {
        var before = Coin;
        if (addCoin <= 0) return before;
        Coin = (int)Math.Min((long)before + addCoin, int.MaxValue);
        CoinsToCome += Coin - before;
        EventManager.Trigger(new OnCoinAdd(addCoin, placement));
        return before;
    }

    /// <summary>Books the coins and shows the new balance at once.</summary>
    public void Add(int addCoin)
    {
        AddCoinReal(addCoin);
        ShowBalance();
    }

    /// <summary>Takes coins from the balance. Callers must have checked that they suffice.</summary>
    public void Pay(int payPrice)
    {
        if (payPrice < 1) return;
        Coin = Math.Max(0, Coin - payPrice);
        CoinsToCome = Math.Min(CoinsToCome, Coin); // coins that wait can be spent, too
        EventManager.Trigger(new OnCoinSpent(payPrice));
        ShowPayment(payPrice);
    }

    // Hearts

    void WatchHearts()
    {
        RegenerateHearts();
        CheckUnlimitedExpiration();
        ShowHearts();
    }

    /// <summary>Grants all hearts that came back since the last look, however long ago that was.</summary>
    void RegenerateHearts()
    {
        if (IsFullHeart) return;
        StartRegeneration();
        var hearts = (Now - LastHeartRegenTimeTicks) / RegenTicks;
        if (hearts < 1) return;
        Heart = (int)Math.Min(Heart + hearts, MaxHearts);
        LastHeartRegenTimeTicks = Heart == MaxHearts ? 0 : LastHeartRegenTimeTicks + hearts * RegenTicks;
        if (LastHeartRegenTimeTicks == 0) Log.Info("[DEBUG] Hearts full, resetting LastHeartRegenTimeTicks to 0");
        ShowHearts();
        BounceHeart();
    }

    /// <summary>
    /// Starts the wait for the next heart if none runs. A wait that begins in the future was saved while the clock was ahead. It starts
    /// anew, because it could last for years.
    /// </summary>
    void StartRegeneration()
    {
        if (!IsFullHeart && (LastHeartRegenTimeTicks == 0 || LastHeartRegenTimeTicks > Now)) LastHeartRegenTimeTicks = Now;
    }

    /// <summary>
    /// Ends the time with unlimited hearts when it is over. A time that was given while the clock was ahead begins now, in its full length.
    /// </summary>
    void CheckUnlimitedExpiration()
    {
        if (UnlimitedEndTicks == 0) return;
        var given = s_UnlimitedFrom.Value;
        if (given > Now) SetUnlimited(Now + UnlimitedEndTicks - given);
        if (!IsUnlimited) UnlimitedEndTicks = 0;
    }

    void SetUnlimited(long end)
    {
        UnlimitedEndTicks = end;
        s_UnlimitedFrom.Value = Now;
    }

    /// <summary>Takes hearts, unless they are unlimited just now, or too few.</summary>
    public void LoseHeart(int amount)
    {
        if (IsUnlimited) SetUnlimited(UnlimitedEndTicks); // time that is over by now doesn't come back with a turned clock
        if (IsUnlimited || amount < 1 || Heart < amount) return;
        Heart -= amount;
        StartRegeneration();
        ShowHearts();
    }

    public void PlusHeart() => GiveHearts(Heart + 1);

    public void PlusMaxHeart() => GiveHearts(MaxHearts);

    void GiveHearts(int hearts)
    {
        Heart = hearts;
        if (Heart == MaxHearts) LastHeartRegenTimeTicks = 0;
        ShowHearts();
        BounceHeartSoon();
    }

    /// <summary>Sets how many hearts the player can hold. With the season pass it is more.</summary>
    public void ApplyPremiumMaxHearts() =>
        SetMaxHearts(HasPremium.Value ? PremiumMaxHearts : c_DefaultMaxHearts);

    public void SetMaxHearts(int newMaxHearts)
    {
        var max = Math.Max(1, newMaxHearts);
        if (max != MaxHearts) s_MaxHearts.Value = max;
        if (Heart > max) Heart = max;
        if (Heart == max) LastHeartRegenTimeTicks = 0;
        StartRegeneration();
        ShowHearts();
    }

    /// <summary>
    /// Books time with unlimited hearts for a prize that the player claims next. If such a time runs already, it becomes longer.
    /// </summary>
    public void ActivateInfinityHeartReal(float durationSeconds)
    {
        var seconds = durationSeconds > 0 ? durationSeconds : c_UnlimitedSeconds;
        s_Unclaimed.Value += (int)seconds;
        CheckUnlimitedExpiration();
        SetUnlimited(Math.Max(Now, UnlimitedEndTicks) + TimeSpan.FromSeconds(seconds).Ticks);
        ShowHearts();
    }

    /// <summary>
    /// Begins the time with unlimited hearts of a prize that was just claimed. However long it hung there, all of it is still to come.
    /// </summary>
    public void BeginInfinityHeart(int seconds)
    {
        var end = Now + TimeSpan.FromSeconds(Math.Max(seconds, s_Unclaimed.Value)).Ticks; // other prizes that aren't claimed yet count, too
        s_Unclaimed.Value = Math.Max(0, s_Unclaimed.Value - seconds);
        if (end > UnlimitedEndTicks) SetUnlimited(end);
    }

    // Times as text

    public int GetRemainingSecondsToNextHeart()
    {
        if (Heart >= MaxHearts) return 0;
        if (LastHeartRegenTimeTicks == 0) return (int)(RegenTicks / TimeSpan.TicksPerSecond);
        var passed = (Now - LastHeartRegenTimeTicks) % RegenTicks;
        return (int)((RegenTicks - passed) / TimeSpan.TicksPerSecond);
    }

    public int GetUnlimitedRemainingSeconds() => (int)(Math.Max(0, UnlimitedEndTicks - Now) / TimeSpan.TicksPerSecond);

    /// <summary>
    /// Returns the seconds left with unlimited hearts, without prizes that the player has yet to claim or that still fly to the purse.
    /// </summary>
    public int GetSeenUnlimitedSeconds() => Math.Max(0, GetUnlimitedRemainingSeconds() - s_Unclaimed.Value - m_SecondsInFlight);

    public string GetUnlimitedFormattedTime() => FormatHeartDurationDisplay(GetSeenUnlimitedSeconds());

    /// <summary>
    /// Returns the text beside the hearts: the time left with unlimited ones, or until the next one, or that all are there.
    /// </summary>
    public string GetFormattedHeartTimer() => GetSeenUnlimitedSeconds() > 0 ? GetUnlimitedFormattedTime()
        : Heart >= MaxHearts ? Texts.Get("FullHeart") : FormatHeartDurationDisplay(GetRemainingSecondsToNextHeart());

    /// <summary>Returns a time as text: 59s, 2:05, 1h02m, 1d 1h.</summary>
    public static string FormatHeartDurationDisplay(int secs) => secs switch
    {
        < 1 => "0",
        < 60 => $"{secs}{Help.Seconds}",
        < 3600 => $"{secs / 60}:{secs % 60:00}",
        < 86400 => $"{secs / 3600}{Help.Hours}{secs % 3600 / 60:00}{Help.Minutes}",
        _ => $"{secs / 86400}{Help.Days} {secs % 86400 / 3600}{Help.Hours}",
    };

    /// <summary>Returns an amount of coins as text, from 100000 on in thousands: 123K.</summary>
    public static string FormatCoinDisplay(int amount) =>
        amount < c_CoinCompactThreshold ? amount.ToString(CultureInfo.InvariantCulture) : $"{amount / 1000}K";
}
