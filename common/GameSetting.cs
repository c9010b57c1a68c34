using System.Globalization;
using System.Reflection;

namespace Marrowick;

/// <summary>
/// Numbers that tune the game: prices, prizes and the levels at which features open.
/// They stand in content/tuning.json; what is missing there has the value given here.
/// </summary>
public sealed class GameSetting
{
    public static GameSetting Ins => World.Current.Get<Shipped>().Values;

    /// <summary>Number of the level, counted from 1, from which on a win leads home; before it the next one starts.</summary>
    [Least(-1)] public int LevelGoHome = 10;

    /// <summary>Price in coins of more moves, the first time in a level. After that it is <see cref="KeepPlayingPriceAfter"/>.</summary>
    public int KeepPlayingPrice = 100;
    public int KeepPlayingPriceAfter = 100;
    public int WinCoin = 100;
    public int OpendockPrice = 500;
    public int fullHeartPrice = 400;
    public int MaxCoinPiggyBank1 = 1500;
    public int MaxCoinPiggyBank2 = 3000;

    /// <summary>Number of the level, counted from 1, at which the piggy bank appears at home.</summary>
    [Least(-1)] public int LevelUnlockPiggyBank = -1;

    /// <summary>Seconds until a lost heart comes back.</summary>
    [Least(1)] public int regenIntervalSeconds = 300;

    /// <summary>Number of the level, counted from 1, that opens the ranking with the board of the month.</summary>
    [Least(-1)] public int LevelUnlockLeaderboard = 10;

    [Least(-1)] public int LevelUnlockDailyReward = -1;
    [Least(-1)] public int LevleUnlockDailyGift = 3;

    public int HourlyGiftCoins = 50;
    public int HourlyGiftsPerDay = 6;
    public float HourlyGiftCooldownHours = 4;

    [Least(-1)] public int LevelUnlockSpinning = -1;

    /// <summary>Indexes, counted from 0, of the levels that open with the tutorials of locks and of ice.</summary>
    [Least(-1)] public int LevelTutorialModeLockkey = 80;
    [Least(-1)] public int LevelTutorialModeLockice = 26;

    /// <summary>Level number, counted from 1, that opens with the tutorial of ordered topics.</summary>
    [Least(-1)] public int LevelTutorialModeLockOder = 16;

    public float AdsBreakTimeWaiting = 2;

    /// <summary>Time that the cover between home and a level stays shut.</summary>
    public float CoverSeconds = .1f;

    // How the items of an event's info panel come in, one after the other
    public float m_InfoPanelStartDelay = .18f;
    public float m_InfoPanelFadeDuration = .44f;
    public float m_InfoPanelStaggerDelay = .24f;
    public float m_InfoPanelSlideOffset = 36;
    public float m_InfoPanelScaleFrom = .9f;

    /// <summary>Reports values that can't be right, and resets them to those given above.</summary>
    internal GameSetting Settle(Action<string> complain)
    {
        var usual = new GameSetting();
        foreach (var field in typeof(GameSetting).GetFields())
        {
            var least = field.GetCustomAttribute<LeastAttribute>()?.Value ?? 0;
            if (Convert.ToDouble(field.GetValue(this), CultureInfo.InvariantCulture) >= least) continue;
            complain($"{field.Name} must be at least {least}");
            field.SetValue(this, field.GetValue(usual));
        }
        return this;
    }

    /// <summary>Least value of a setting, where that isn't 0. A level of -1 opens its feature at once.</summary>
    sealed class LeastAttribute(int value) : Attribute
    {
        public int Value => value;
    }

    sealed class Shipped
    {
        public readonly GameSetting Values =
            Content.Read<GameSetting>("tuning.json").Settle(static mistake => Log.Error($"content/tuning.json: {mistake}"));
    }
}
