namespace Marrowick;

/// <summary>Brings the running game in line with what came from the cloud.</summary>
public partial class CloudSaveManager
{
    /// <summary>Every manager reads its state again, then screens hear of it. While loading there is nothing to do.</summary>
    public void ApplySyncedDataToRuntime()
    {
        if (World.Current.Find<GameScene>() is not { Active: true }) return;
        Features.Reload();
        GameManager.Ins.UpdateIAP();
        GameManager.Ins.ConfigureSettings();
        EventManager.Trigger(new OnCloudNews());
    }
}
