namespace Marrowick;

/// <summary>Brings the running game in line with what came from the cloud.</summary>
public partial class CloudSaveManager
{
    /// <summary>Skips the next <see cref="ApplySyncedDataToRuntime"/>, once.</summary>
    public bool BlockApplySyncedDataToRuntime { get; set; }

    /// <summary>Every manager reads its state again. While loading there is nothing to do.</summary>
    public void ApplySyncedDataToRuntime()
    {
        if (World.Current.Find<GameScene>() is not { Active: true }) return;
        if (BlockApplySyncedDataToRuntime)
        {
            BlockApplySyncedDataToRuntime = false;
            return;
        }
        Features.Reload();
        GameManager.Ins.UpdateIAP();
        GameManager.Ins.ConfigureSettings();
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
            home.StartGameFlowHomeUISequence();
        }
        if (screens.IsOpened<ShopUI>()) screens.GetUI<ShopUI>().Configure();
        if (screens.IsOpened<JourneyUI>()) screens.GetUI<JourneyUI>().Configure();
    }
}
