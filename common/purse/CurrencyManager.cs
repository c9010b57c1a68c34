using System.Globalization;

namespace Marrowick;

/// <summary>
/// Owns coins and hearts; nobody else changes them. What is booked is saved at once, here;
/// how it is shown stands in CurrencyManager.Show.cs and may come much later.
/// </summary>
public partial class CurrencyManager : Singleton<CurrencyManager>
{
    /// <summary>With the season pass.</summary>
    public const int PremiumMaxHearts = 8;

    const int c_DefaultMaxHearts = 5;
    const int c_FirstCoins = 500;
    const float c_UnlimitedSeconds = 1200;
    const int c_CoinCompactThreshold = 100_000;

    static readonly Saved<int> s_Coin = new("PLAYER_COIN"), s_Heart = new("PLAYER_HEART"), s_MaxHearts = new("MAX_HEARTS");
    static readonly Saved<long> s_LastHeart = new("LAST_HEART_TIME");
    static readonly Saved<long> s_UnlimitedFrom = new("UNLIMITED_FROM_TICKS"), s_UnlimitedEnd = new("UNLIMITED_END_TICKS");

    /// <summary>Seconds of all prizes that the player hasn't claimed yet. Whoever closes the game before has them from the next start on.</summary>
    static readonly Saved<int> s_Unclaimed = new("UNLIMITED_UNCLAIMED_SECONDS");

    /// <summary>The player has the season pass, and with it more hearts.</summary>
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

    /// <summary>Enough to begin a level.</summary>
    public bool HasHeart => IsUnlimited || Heart > 0;

    /// <summary>By the device's clock: hearts also come back without a network.</summary>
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

    /// <summary>Books the coins and shows nothing; gives the balance before.</summary>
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

    /// <summary>Doesn't ask whether the coins suffice: callers do.</summary>
    public void Pay(int payPrice)
    {
        if (payPrice < 1) return;
        Coin = Math.Max(0, Coin - payPrice);
        CoinsToCome = Math.Min(CoinsToCome, Coin); // those that wait can be spent, too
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

    /// <summary>A moment that is still to come was stored while the clock was ahead; waiting for it could take years.</summary>
    void StartRegeneration()
    {
        if (!IsFullHeart && (LastHeartRegenTimeTicks == 0 || LastHeartRegenTimeTicks > Now)) LastHeartRegenTimeTicks = Now;
    }

    /// <summary>A time that was given while the clock stood ahead begins now, as long as it was.</summary>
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

    /// <summary>Takes nothing without limit, nor when there are too few.</summary>
    public void LoseHeart(int amount)
    {
        if (IsUnlimited) SetUnlimited(UnlimitedEndTicks); // what is over by now doesn't come back with a turned clock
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

    /// <summary>Who has the season pass holds more.</summary>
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

    /// <summary>Books a prize that the player claims next: hearts don't get lost for so long, and a time that already runs becomes longer.</summary>
    public void ActivateInfinityHeartReal(float durationSeconds)
    {
        var seconds = durationSeconds > 0 ? durationSeconds : c_UnlimitedSeconds;
        s_Unclaimed.Value += (int)seconds;
        CheckUnlimitedExpiration();
        SetUnlimited(Math.Max(Now, UnlimitedEndTicks) + TimeSpan.FromSeconds(seconds).Ticks);
        ShowHearts();
    }

    /// <summary>A prize of so many seconds has just been claimed. However long it hung there, all of them are still to come.</summary>
    public void BeginInfinityHeart(int seconds)
    {
        var end = Now + TimeSpan.FromSeconds(Math.Max(seconds, s_Unclaimed.Value)).Ticks; // as are those of other prizes that still hang there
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

    /// <summary>The same without prizes that the player has yet to claim, and may not even have seen, or that still fly to the purse.</summary>
    public int GetSeenUnlimitedSeconds() => Math.Max(0, GetUnlimitedRemainingSeconds() - s_Unclaimed.Value - m_SecondsInFlight);

    public string GetUnlimitedFormattedTime() => FormatHeartDurationDisplay(GetSeenUnlimitedSeconds());

    /// <summary>The end of the time without limit, or the next heart, or that all are there.</summary>
    public string GetFormattedHeartTimer() => GetSeenUnlimitedSeconds() > 0 ? GetUnlimitedFormattedTime()
        : Heart >= MaxHearts ? Texts.Get("FullHeart") : FormatHeartDurationDisplay(GetRemainingSecondsToNextHeart());

    /// <summary>59s, 2:05, 1h02m, 1d 1h.</summary>
    public static string FormatHeartDurationDisplay(int secs) => secs switch
    {
        < 1 => "0",
        < 60 => $"{secs}{Help.Seconds}",
        < 3600 => $"{secs / 60}:{secs % 60:00}",
        < 86400 => $"{secs / 3600}{Help.Hours}{secs % 3600 / 60:00}{Help.Minutes}",
        _ => $"{secs / 86400}{Help.Days} {secs % 86400 / 3600}{Help.Hours}",
    };

    /// <summary>From 100000 on in thousands: 123K.</summary>
    public static string FormatCoinDisplay(int amount) =>
        amount < c_CoinCompactThreshold ? amount.ToString(CultureInfo.InvariantCulture) : $"{amount / 1000}K";
}
