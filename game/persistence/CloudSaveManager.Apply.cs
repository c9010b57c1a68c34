namespace Marrowick;

/// <summary>Brings the running game in line with what came from the cloud.</summary>
public partial class CloudSaveManager
{
    /// <summary>Skips the next <see cref="ApplySyncedDataToRuntime"/>, once.</summary>
    public bool BlockApplySyncedDataToRuntime { get; set; }

    /// <summary>Every manager reads its state again; some read what others have just set up. While loading there is nothing to do.</summary>
    public void ApplySyncedDataToRuntime()
    {
        if (World.Current.Find<GameScene>() is not { Active: true }) return;
        if (BlockApplySyncedDataToRuntime)
        {
            BlockApplySyncedDataToRuntime = false;
            return;
        }
        CurrencyManager.Ins.ReloadFromCloud();
        ApplyBoostersToRuntime();
        UserProfileManager.Ins.Init();
        CardStreakManager.Ins.Initialized();
        JourneyManager.Ins.Initialized();
        SkyStreakManager.Ins.Initialized();
        RaceStreakManager.Ins.Initialized();
        DailyLoginManger.Ins.init();
        SeasonPassManager.Ins.Initialized();
        IAPManager.Ins.InitializedIAPValues();
        GameManager.Ins.UpdateIAP();
        AdsManager.Ins.LoadSaveData();
        if (HasKey("CurrentLanguageIndex")) LocalizationManager.Ins.ChangeLocale(LoadData<int>("CurrentLanguageIndex"));
        GameManager.Ins.ConfigureSettings();
        MissionManager.Ins.ReloadSyncedDataFromCloud();
        ArenaRaceManager.Ins.ReloadFromCloud();
        FakeLeadeboardManager.Ins.ReloadFromCloud();
        LeaderboardManager.Ins.ReloadScoreFromCloudCache();
        CollectionManager.Ins.Initialized();
        ZeltoRushManager.Ins.Init();
        MissionStageManager.Ins.Initialize();
        CoinManiaManager.Ins.Initialized();
        IAP3SaleManager.Ins.Initialized();
        RefreshActiveUIsAfterCloudSync();
    }

    public void ApplyBoostersToRuntime() => BoosterManager.Ins.ReloadFromCloud();

    static void RefreshActiveUIsAfterCloudSync()
    {
        var screens = UIManager.Ins;
        if (screens.IsOpened<HomeUI>())
        {
            var home = screens.GetUI<HomeUI>();
            home.Configure();
            home.OpenDailyLoginUI = true;
            home.StartGameFlowHomeUISequence();
        }
        if (screens.IsOpened<ShopUI>()) screens.GetUI<ShopUI>().Configure();
        if (screens.IsOpened<JourneyUI>()) screens.GetUI<JourneyUI>().Configure();
        if (screens.IsOpened<GameplayUI>()) HighCanvas.Ins.SetActive(false, true, true);
    }
}
