namespace Marrowick;

/// <summary>Purchases: the connection to the store, what was bought, and what still has to be granted. So far ads can be bought away.</summary>
public class IAPManager : Singleton<IAPManager>
{
    const string c_RemoveAds = "RemoveAds";
    const string c_FirstIAP = "FirstIAP";

    static readonly string[] s_AdFree = ["marrowick.removeads", "marrowick.removeads_single"];

    string m_Placement = "";
    Action<bool>? m_OnBought;

    public bool RemoveAds { get; private set; }

    /// <summary>The store has answered, or failed to.</summary>
    public bool DoneInitialize { get; private set; }

    static IStore Store => Services.Current.Store;
    static CloudSaveManager Save => CloudSaveManager.Ins;

    protected override void OnCreated()
    {
        Store.Connected += () =>
        {
            Store.FetchProducts();
            Store.FetchPurchases();
        };
        Store.Disconnected += _ => DoneInitialize = true;
        Store.PurchasesFailed += _ => DoneInitialize = true;
        Store.PurchasesFetched += TakePurchases;
        Store.PurchasePending += Grant;
        Store.PurchaseFailed += (_, why) => Report(false, why != PurchaseFailure.UserCancelled);
    }

    public void InitializeIAP() => Store.Connect();

    public void InitializedIAPValues() => RemoveAds = Save.LoadOrWrite(c_RemoveAds, false);

    /// <summary>What was paid for but not granted, and what this player owns for good since another installation.</summary>
    void TakePurchases(IReadOnlyList<Order> pending, IReadOnlyList<Order> confirmed)
    {
        foreach (var order in pending) Grant(order);
        if (confirmed.Any(IsAdFree)) SetAdFree();
        DoneInitialize = true;
    }

    static bool IsAdFree(Order order) => order.Cart.Any(s_AdFree.Contains);

    /// <summary>Opens the store's sheet; the answer is whether the product is the player's now.</summary>
    public void Buy(string productId, string placement, Action<bool> onBought)
    {
        (m_Placement, m_OnBought) = (placement, onBought);
        Store.Buy(productId);
    }

    /// <summary>An order that isn't confirmed comes back, so one that can't be granted yet is left alone.</summary>
    void Grant(Order order)
    {
        if (!IsAdFree(order)) return;
        SetAdFree();
        ReportPurchase(order.Cart[0]);
        Store.Confirm(order);
        Save.SyncAfterBuyIAP();
        Report(true, false);
    }

    void SetAdFree()
    {
        RemoveAds = true;
        Save.SaveData(c_RemoveAds, true);
        if (!GameManager.Exists() || !GameManager.Ins.DoneInitGameManger) return;
        GameManager.Ins.UpdateIAP();
        AdsManager.Ins.HindBanner();
        GamePlayManager.Ins.ResetCountDownAds();
        UIManager.Ins.GetUI<GameplayUI>().BottomPositionUpdate();
    }

    void ReportPurchase(string productId)
    {
        var isFirst = !Save.HasKey(c_FirstIAP) || Save.LoadData<bool>(c_FirstIAP);
        Save.SaveData(c_FirstIAP, false);
        AnalyticManager.LogEvent("iapPurchased_confirmed", ("level", LevelManager.Ins.NumberText), ("pack_id", productId), ("pack_name", productId),
            ("placement", m_Placement), ("isfirst", isFirst ? "true" : "false"));
        if (Find(productId) is { Price: > 0 } product) OrvLibsCustomEvent.TROASPurchaseEvent(productId, (float)product.Price, product.Currency);
    }

    void Report(bool isBought, bool isFault)
    {
        if (isFault) Toast.Say("NotiSysterm_Purchase_Fail");
        var onBought = m_OnBought;
        m_OnBought = null;
        onBought?.Invoke(isBought);
    }

    static Product? Find(string productId) => Store.Products.FirstOrDefault(product => product.Id == productId);

    public static string PriceText(string productId) => Find(productId)?.PriceText ?? "";

    /// <summary>Product of a purchase that was granted while loading, once; empty without one.</summary>
    public string TryClaimOrder() => "";

    /// <summary>Answers with success and the store's error text.</summary>
    public void RestorePurchases(Action<bool, string> onComplete) => Store.Restore(onComplete);

    // Who loses a level several times in a row is offered help

    const string c_LossesInARow = "limitedPackConsecutiveLose";

    public void RegisterLevelLoss() => Save.SaveData(c_LossesInARow, Save.LoadData<int>(c_LossesInARow) + 1);

    public void ResetConsecutiveLevelLoss() => Save.SaveData(c_LossesInARow, 0);

    // The piggy bank fills with each win, to be bought when it is full

    const string c_PiggyBank = "PiggyBankCoin";

    public bool CHeckPiggyBankCoin() => PiggyBankCoin >= GameSetting.Ins.MaxCoinPiggyBank2;

    static int PiggyBankCoin => Save.LoadData<int>(c_PiggyBank);

    public void AddPiggyBank(int numberCoin) =>
        Save.SaveData(c_PiggyBank, Math.Min(PiggyBankCoin + numberCoin, GameSetting.Ins.MaxCoinPiggyBank2));
}
