using System.Globalization;

namespace Marrowick;

/// <summary>
/// Part of the purchases: packs that are on sale for some time, and the piggy bank, which fills with each win. The starter pack is sold for
/// the first days from level 10 on. When that is over, the limited pack comes after lost levels.
/// </summary>
public partial class IAPManager
{
    public const string StarterPack = "marrowick.basicpack";
    public const string BeginnerPack = "marrowick.beginnerpack";
    public const string LimitedPack = "marrowick.limitedtime";
    public const string PiggyBank = "marrowick.piggybank";

    const int c_StartedPackOpenLevel = 10;

    /// <summary>Lost levels in a row after which the limited pack comes again. The first time, one is enough.</summary>
    const int c_LimitedPackConsecutiveLoseRequired = 2;

    /// <summary>Moment at which each pack went on sale. Not set while it isn't.</summary>
    static readonly SavedMoment s_Starter = new("startedPackStartTime", () => UtcNow) { ComesBack = true };
    static readonly SavedMoment s_Limited = new("limitedPackStartTime", () => UtcNow) { ComesBack = true };

    static readonly Saved<bool> s_StarterFinished = new("startedPackFinished");
    static readonly Saved<int> s_LimitedCount = new("limitedPackActivationCount"), s_LossesInARow = new("limitedPackConsecutiveLose");
    static readonly Saved<string> s_LimitedDay = new("limitedPackLastActivationUtcDate");
    static readonly Saved<int> s_PiggyBankCoin = new("PiggyBankCoin");

    public IAPManager()
    {
        Effects[StarterPack] = () =>
        {
            PaidOrders.BasicPack.Value = true;
            MarkStartedPackFinished();
        };
        Effects[BeginnerPack] = () => PaidOrders.BeginnerPack.Value = true;
        Effects[LimitedPack] = s_Limited.Forget;
        Effects[PiggyBank] = () => s_PiggyBankCoin.Value = 0;
    }

    public bool BoughtBasicPack => PaidOrders.BasicPack.Value;
    public bool BoughtBeginnerPack => PaidOrders.BeginnerPack.Value;

    public override void Load() => PaidOrders.Begin();

    static DateTime UtcNow => World.Current.Clock.UtcNow;

    static bool IsLateEnough => LevelManager.Ins.Number >= c_StartedPackOpenLevel;

    // The starter pack, which is sold once

    /// <summary>True if the starter pack should go on sale now.</summary>
    public bool IsStartedPackDue => IsLateEnough && !s_Starter.IsSet && !IsStartedPackFinished();

    public void ActivateStartedPack() => s_Starter.Value = UtcNow;

    public bool IsActiveStartedPack() => s_Starter.IsSet && !IsStartedPackFinished();

    public TimeSpan StartedPackLeft => s_Starter.Left(IapDataConfig.StartedPackTime);

    /// <summary>True if the starter pack was bought or its time is over. It is never sold again.</summary>
    public bool IsStartedPackFinished()
    {
        if (BoughtBasicPack || s_StarterFinished.Value) return true;
        if (!s_Starter.IsSet || StartedPackLeft > TimeSpan.Zero) return false;
        MarkStartedPackFinished();
        return true;
    }

    void MarkStartedPackFinished()
    {
        s_StarterFinished.Value = true;
        s_Starter.Forget();
    }

    // The limited pack, again and again, but once a day at most

    static string Today => UtcNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    /// <summary>True if the player has lost enough levels for the limited pack to go on sale.</summary>
    public bool IsLimitedPackDue => IsLateEnough && IsStartedPackFinished() && !IsActiveLimitedPack() && s_LimitedDay.Value != Today
        && s_LossesInARow.Value >= (s_LimitedCount.Value == 0 ? 1 : c_LimitedPackConsecutiveLoseRequired);

    public void ActivateLimitedPack()
    {
        s_Limited.Value = UtcNow;
        s_LimitedDay.Value = Today;
        s_LimitedCount.Value++;
        ResetConsecutiveLevelLoss();
    }

    public bool IsActiveLimitedPack()
    {
        if (s_Limited.IsSet && LimitedPackLeft == TimeSpan.Zero) s_Limited.Forget();
        return s_Limited.IsSet;
    }

    public TimeSpan LimitedPackLeft => s_Limited.Left(IapDataConfig.LimitedPackTime);

    public void RegisterLevelLoss() => s_LossesInARow.Value++;

    public void ResetConsecutiveLevelLoss() => s_LossesInARow.Value = 0;

    // The piggy bank

    public int PiggyBankCoin => s_PiggyBankCoin.Value;

    public bool CHeckPiggyBankCoin() => PiggyBankCoin >= GameSetting.Ins.MaxCoinPiggyBank2;

    public void AddPiggyBank(int numberCoin) =>
        s_PiggyBankCoin.Value = Math.Min(PiggyBankCoin + numberCoin, GameSetting.Ins.MaxCoinPiggyBank2);
}
