using System.Collections;

namespace Marrowick;

/// <summary>
/// Runs the game scene: starts every manager in its order and opens the first page.
/// The tabs stand in MarketManager.Tabs.cs, leaving and coming back in MarketManager.Leave.cs.
/// </summary>
public partial class MarketManager : GameManager
{
    public static new MarketManager Ins => (MarketManager)GameManager.Ins;

    /// <summary>Number of ads for more moves that can still be watched today.</summary>
    public int RewardPerDay => DailyCap.Moves.Left;

    /// <summary>Number of ads for the extra dock that can still be watched today.</summary>
    public int RewardPerDayBuySlot => DailyCap.Docks.Left;

    public bool DoneInitGameManger { get; private set; }

    /// <summary>Called once, when the game scene takes over from the loading scene.</summary>
    public void StartGame()
    {
        GamePlayManager.Ins.SetActive(false);
        GameSave.Ins.ExportData();
        Features.Load();
        World.Current.Guard(IAPManager.Ins.GrantEarlyOrders);
        World.Current.Guard(RedeemCodeManager.Ins.TakeLeftParcel);
        ConfigureSettings();
        DelayChangeTab = true;
        DoneInitGameManger = true;
        Uncover();
    }

    void Uncover()
    {
        if (World.Current.Find<LoadScence>() is { } loading)
        {
            loading.Uncover(OpenFirstPage, ShowWhatWaits);
            return;
        }
        OpenFirstPage();
        ShowWhatWaits();
    }

    /// <summary>Opens the first level for a new player, and home for everybody else.</summary>
    void OpenFirstPage()
    {
        DelayChangeTab = false;
        if (World.Current.Get<StartOptions>().Editor)
        {
            RuntimeJsonBootstrap.EnsureSeededFromStreamingAssets();
            OpenHome();
            LevelEditorUI.Enter();
            return;
        }
        if (LevelManager.Ins is { IndexLevel: 0, HasLevels: true })
        {
            GamePlayManager.Ins.EventStartGame();
            return;
        }
        OpenHome();
    }

    void ShowWhatWaits()
    {
        Run(TellWhenNothingIsSaved());
        if (LevelManager.Ins.IndexLevel <= 0) return;
        UIManager.Ins.GetUI<HomeUI>().StartGameFlowHomeUISequence();
    }

    /// <summary>Tells the player whenever the game can't be saved any more, and closes the notice when it can.</summary>
    static IEnumerator TellWhenNothingIsSaved()
    {
        while (true)
        {
            yield return new Wait.Until(() => World.Current.Prefs.IsFailing);
            UIManager.Ins.OpenUI<NotSavedUI>();
            yield return new Wait.Until(() => !World.Current.Prefs.IsFailing);
            UIManager.Ins.CloseUI<NotSavedUI>();
        }
    }

    /// <summary>Passes the saved switches to sound and music, which know of no saved game. All others read them themselves.</summary>
    public void ConfigureSettings()
    {
        AudioControler.Ins.IsPlaySFX = GameSave.Ins.SoundOn;
        AudioControler.Ins.IsHaptic = GameSave.Ins.HapticOn;
        AudioControler.Ins.SetMuteMusic(GameSave.Ins.MusicOn);
    }

    public override void ReadAgain()
    {
        Features.Load();
        IAPManager.Ins.ShowNoAds();
        IAPManager.Ins.TakePaidElsewhere();
        ConfigureSettings();
    }

    /// <summary>Leads from a level back to the home screen, or to the editor that it was tried from.</summary>
    public override void GoHome()
    {
        OpenHome();
        UIManager.Ins.CloseUI<GameplayUI>(0);
        GamePlayManager.Ins.ChangeState(StateGamePlay.Home);
        LevelManager.Ins.DeleteAllCurrentData();
        GamePlayManager.Ins.SetActive(false);
        TimmerGamePlay.Ins.ResetTimer();
        if (LevelManager.Ins.Draft != null) UIManager.Ins.OpenUI<LevelEditorUI>();
    }

    /// <summary>Leaves the level without a win. Nothing is saved here, because that was done before.</summary>
    public void SaveGameBackToHome()
    {
        GoHome();
        UIManager.Ins.GetUI<HomeUI>().TryActiveIAPBundle();
    }
}
