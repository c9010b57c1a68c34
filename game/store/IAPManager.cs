namespace Marrowick;

/// <summary>Purchases: the connection to the store, what was bought, and what still has to be granted.</summary>
public class IAPManager : Singleton<IAPManager>
{
    public bool RemoveAds { get; private set; }

    /// <summary>The store has answered, or failed to.</summary>
    public bool DoneInitialize { get; private set; }

    public void InitializeIAP() => DoneInitialize = true;

    public void InitializedIAPValues() { }

    /// <summary>Product of a purchase that was granted while loading, once; empty without one.</summary>
    public string TryClaimOrder() => "";

    /// <summary>Answers with success and the store's error text.</summary>
    public void RestorePurchases(Action<bool, string> onComplete) => onComplete(false, "IAP not initialized");

    // The piggy bank fills with each win, to be bought when it is full

    const string c_PiggyBank = "PiggyBankCoin";

    public bool CHeckPiggyBankCoin() => PiggyBankCoin >= GameSetting.Ins.MaxCoinPiggyBank2;

    static int PiggyBankCoin => CloudSaveManager.Ins.LoadData<int>(c_PiggyBank);

    public void AddPiggyBank(int numberCoin) =>
        CloudSaveManager.Ins.SaveData(c_PiggyBank, Math.Min(PiggyBankCoin + numberCoin, GameSetting.Ins.MaxCoinPiggyBank2));
}
