namespace Marrowick;

/// <summary>Tells the player once per start that there is a newer version.</summary>
public sealed class AppUpdateNotice : Singleton<AppUpdateNotice>
{
    /// <summary>True if the player can't go on without the update.</summary>
    public bool isForceUpdate { get; set; }

    /// <summary>True if the store was asked for a newer version since the start.</summary>
    public bool HomeUpdateGateDone { get; private set; }

    static IAppStore Store => Services.Current.AppStore;

    /// <summary>Asks the store for a newer version, once per start. Nobody waits for the answer: its popup comes last at home.</summary>
    public void TryRunHomeUpdateGate()
    {
        if (HomeUpdateGateDone) return;
        HomeUpdateGateDone = true;
        if (!FirebaseManager.Ins.AllowCheckUpdate || !Store.IsAvailable) return;
        Store.CheckForUpdate(status =>
        {
            if (status == UpdateStatus.Available) ShowCustomUpdateNotice(isForceUpdate);
            else if (status == UpdateStatus.Downloaded) Store.PromptUpdate(Texts.Get("Update_Install"), Texts.Get("Update_Install_Note"), isForced: false);
        }, static _ => { });
    }

    /// <summary>Shows that there is an update. If the player is in a level already, only an urgent one is shown.</summary>
    public void ShowCustomUpdateNotice(bool forceUpdate)
    {
        var mayDisturb = forceUpdate || GameManager.Ins.CurrenGameState == GameState.Home;
        if (!mayDisturb || UIManager.Ins.IsOpened<AppUpdateNoticeUI>()) return;
        UIManager.Ins.OpenUI<AppUpdateNoticeUI>().Configure(forceUpdate, () => Tween.Call(.25f, () => ShowUpdatePrompt(forceUpdate)));
    }

    static void ShowUpdatePrompt(bool forceUpdate)
    {
        if (forceUpdate) Store.PromptUpdate(Texts.Get("Update_Required"), Texts.Get("Update_Required_Note"), true);
        else Store.PromptUpdate(Texts.Get("Update_Available"), Texts.Get("Update_Available_Note"), false);
    }
}
