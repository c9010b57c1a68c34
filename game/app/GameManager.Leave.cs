/*
 * Listens to pausing, quitting and resuming for as long as the manager is enabled. Pausing and
 * quitting both lead to SaveBeforeLeaving, which notes the time and then saves a level that is
 * still being played. Resuming fetches the network time, and sets it before the daily login looks
 * for a new day.
 */
namespace Marrowick;

public partial class GameManager
{
    protected override void OnEnabled()
    {
        World.Current.Paused += SaveBeforeLeaving;
        World.Current.Quitting += SaveBeforeLeaving;
        World.Current.Resumed += OnResumed;
    }

    protected override void OnDisabled()
    {
        World.Current.Paused -= SaveBeforeLeaving;
        World.Current.Quitting -= SaveBeforeLeaving;
        World.Current.Resumed -= OnResumed;
    }

    /// <summary>The player may never come back to this run of the game.</summary>
    void SaveBeforeLeaving()
    {
        NoteTheTime();
        var isOver = UIManager.Ins.IsOpened<WinUI>() || UIManager.Ins.IsOpened<LoseUI>()
            || GamePlayManager.Ins is { TriggerWin: true } or { CurrenStateGamePlay: StateGamePlay.Lose or StateGamePlay.Transition };
        // Checked only after NoteTheTime, which has to run at home too, where it clears the mark.
        if (CurrenGameState != GameState.Play || isOver) return;
        GamePlayManager.Ins.Hand.CancelSelectionForSave();
        GameSave.Ins.SaveStateGame(SaveHome: false, SaveQuit: true);
    }

    /// <summary>Whether a level was left after its first move, and when.</summary>
    void NoteTheTime()
    {
        var prefs = World.Current.Prefs;
        if (CurrenGameState == GameState.Home || UIManager.Ins.IsOpened<LoseUI>())
        {
            prefs.Set("PAUSE_TIME", false);
            return;
        }
        // On the first level, or before the first move, both values stay as they were saved
        // earlier.
        if (LevelManager.Ins.IndexLevel == 0 || GamePlayManager.Ins.Counts.MoveUse == 0) return;
        prefs.Set("PAUSE_TIME", true);
        prefs.Set("PAUSE_TIME_TICKS", World.Current.Clock.UtcNow.Ticks);
    }

    /// <summary>The device's clock may have been turned meanwhile.</summary>
    static void OnResumed() => NetworkTime.GetNetworkTimeAsync(time =>
    {
        SeverTime.SetServerTime(time);
        DailyLoginManger.Ins.RefreshIfNewDay();
    }, () => SeverTime.Initialized = false);
}
