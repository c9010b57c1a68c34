using System.Globalization;

namespace Marrowick;

/// <summary>
/// Packs that are on sale for a time: the starter pack for the first three days from level 10 on; when that is over, the limited pack for
/// two days after lost levels. And the piggy bank, which fills with each win.
/// </summary>
public partial class IAPManager
{
    public const string StarterPack = "marrowick.basicpack";
    public const string BeginnerPack = "marrowick.beginnerpack";
    public const string LimitedPack = "marrowick.limitedtime";
    public const string PiggyBank = "marrowick.piggybank";

    const int c_StartedPackOpenLevel = 10;

    /// <summary>For every limited pack after the first, which needs one.</summary>
    const int c_LimitedPackConsecutiveLoseRequired = 2;

    const string c_StarterFinished = "startedPackFinished";
    const string c_LimitedCount = "limitedPackActivationCount";
    const string c_LimitedDay = "limitedPackLastActivationUtcDate";
    const string c_LossesInARow = "limitedPackConsecutiveLose";
    const string c_PiggyBankCoin = "PiggyBankCoin";

    /// <summary>Since when each is on sale; nothing is saved of one that isn't.</summary>
    readonly SavedMoment m_Starter = new("startedPackStartTime", () => UtcNow) { ComesBack = true };
    readonly SavedMoment m_Limited = new("limitedPackStartTime", () => UtcNow) { ComesBack = true };

    public IAPManager()
    {
        Effects[StarterPack] = () =>
        {
            Save.SaveData("BoughtBasicPack", BoughtBasicPack = true);
            MarkStartedPackFinished();
        };
        Effects[BeginnerPack] = () => Save.SaveData("BoughtBeginnerPack", BoughtBeginnerPack = true);
        Effects[LimitedPack] = m_Limited.Forget;
        Effects[PiggyBank] = () => Save.SaveData(c_PiggyBankCoin, 0);
    }

    public bool BoughtBasicPack { get; private set; }
    public bool BoughtBeginnerPack { get; private set; }

    /// <summary>Takes over what is saved now.</summary>
    public void InitializedIAPValues()
    {
        BoughtBasicPack = Save.LoadOrWrite("BoughtBasicPack", false);
        Save.LoadOrWrite(PaidOrders.Key, ""); // or those of another progress would stay beside this one
        BoughtBeginnerPack = Save.LoadOrWrite("BoughtBeginnerPack", false);
    }

    static DateTime UtcNow => World.Current.Clock.UtcNow;

    static bool IsLateEnough => LevelManager.Ins.Number >= c_StartedPackOpenLevel;

    // The starter pack, once

    /// <summary>It is time to open it.</summary>
    public bool IsStartedPackDue => IsLateEnough && !m_Starter.IsSet && !IsStartedPackFinished();

    public void ActivateStartedPack() => m_Starter.Value = UtcNow;

    public bool IsActiveStartedPack() => m_Starter.IsSet && !IsStartedPackFinished();

    public TimeSpan StartedPackLeft => m_Starter.Left(TimeSpan.FromDays(3));

    /// <summary>Bought or over; it never opens again.</summary>
    public bool IsStartedPackFinished()
    {
        if (BoughtBasicPack || Save.LoadData<bool>(c_StarterFinished)) return true;
        if (!m_Starter.IsSet || StartedPackLeft > TimeSpan.Zero) return false;
        MarkStartedPackFinished();
        return true;
    }

    void MarkStartedPackFinished()
    {
        Save.SaveData(c_StarterFinished, true);
        m_Starter.Forget();
    }

    // The limited pack, again and again, but once a day at most

    static string Today => UtcNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    static int LimitedPacksSoFar => Save.LoadData<int>(c_LimitedCount);

    /// <summary>Enough levels were lost to open it.</summary>
    public bool IsLimitedPackDue => IsLateEnough && IsStartedPackFinished() && !IsActiveLimitedPack() && Save.LoadData<string>(c_LimitedDay) != Today
        && Save.LoadData<int>(c_LossesInARow) >= (LimitedPacksSoFar == 0 ? 1 : c_LimitedPackConsecutiveLoseRequired);

    public void ActivateLimitedPack()
    {
        using var together = World.Current.Prefs.Batch();
        m_Limited.Value = UtcNow;
        Save.SaveData(c_LimitedDay, Today);
        Save.SaveData(c_LimitedCount, LimitedPacksSoFar + 1);
        ResetConsecutiveLevelLoss();
    }

    public bool IsActiveLimitedPack()
    {
        if (m_Limited.IsSet && LimitedPackLeft == TimeSpan.Zero) m_Limited.Forget();
        return m_Limited.IsSet;
    }

    public TimeSpan LimitedPackLeft => m_Limited.Left(TimeSpan.FromDays(2));

    public void RegisterLevelLoss() => Save.SaveData(c_LossesInARow, Save.LoadData<int>(c_LossesInARow) + 1);

    public void ResetConsecutiveLevelLoss() => Save.SaveData(c_LossesInARow, 0);

    // The piggy bank

    public int PiggyBankCoin => Save.LoadData<int>(c_PiggyBankCoin);

    public bool CHeckPiggyBankCoin() => PiggyBankCoin >= GameSetting.Ins.MaxCoinPiggyBank2;

    public void AddPiggyBank(int numberCoin) =>
        Save.SaveData(c_PiggyBankCoin, Math.Min(PiggyBankCoin + numberCoin, GameSetting.Ins.MaxCoinPiggyBank2));
}
