namespace Marrowick;

/// <summary>Saves the level while it is played, and restores it however suddenly the game ended.</summary>
public sealed partial class GamePlayManager
{
    bool m_Unsaved;

    /// <summary>Asks for the changed board to be saved at the end of this frame, or as soon as the player holds no card.</summary>
    public void SaveSoon() => m_Unsaved = true;

    protected override void OnLate()
    {
        if (!m_Unsaved || !IsUnderWay || Hand.CardSelect.Count > 0) return;
        m_Unsaved = false;
        BoardSave.Ins.SaveMove();
    }

    /// <summary>True while a level is played that isn't won or lost yet. The first level, and its replay, are never saved.</summary>
    bool IsUnderWay =>
        GameManager.Ins.CurrenGameState == GameState.Play
        && CurrenStateGamePlay is StateGamePlay.Play or StateGamePlay.Pause or StateGamePlay.OutOffMove
        && Counts.NumberTopic > 0 && LevelManager.Ins.IndexLevel != 0 && !TutorialRetry;

    /// <summary>Builds the board from the save that has just been checked.</summary>
    void RestoreLevel(int index)
    {
        var save = BoardSave.Ins.NewStategame;
        LevelManager.Ins.RealIndexLevel = index;
        LevelManager.Ins.CurrenLevel = LevelManager.Ins.LevelAt(index);
        Counts = save.Counts;
        StreakManager.Ins.Restore(save.StreakLevel, save.CoinStreak, save.CurrenlevelStreak, save.CurrenStreak);
        RestoreTable(save);
        RestoreRow(save);
        CommadBoosterUndo.Ins.LoadData(save.UndoData);
        TimmerGamePlay.Ins.LoadTimers();
        AdBreaks.ResumeCountDownAds(save);
    }

    static void RestoreTable(CurrenStateGame save)
    {
        var table = TableManager.Ins;
        table.NumberDock = save.ListStateCardInDock.Count;
        table.NumberDockTopic = save.ListDataInDockTopic.Count;
        table.UpdateTable();
        for (var i = 0; i < table.ListDockUnlock.Count; i++) table.ListDockUnlock[i].Restore(save.ListStateCardInDock[i]);
        foreach (var mode in save.DataLockKey)
            table.ListDockUnlock[mode.IndexDock].ListCard[mode.IndexCard]
                .ConfigLockKey(mode.Mode, mode.TypeModeLockKey, mode.MaxNumberLockKey - mode.CurrenNumberLockKey, mode.MaxNumberLockKey);
        foreach (var dock in table.ListDockUnlock) dock.SetupDock(DockSetupMode.Normal, true);
        for (var i = 0; i < table.ListDockTopicUnlock.Count; i++) table.ListDockTopicUnlock[i].Restore(save.ListDataInDockTopic[i]);
        table.DockBonus.SetActive(true);
        if (!save.OpenBonus) return;
        table.DockBonus.OpenAtOnce();
        table.DockBonus.Restore(save.DockBonus);
    }

    static void RestoreRow(CurrenStateGame save)
    {
        var pack = PackCardControl.Ins;
        pack.ListData = [.. save.ListCardInPack];
        pack.CanShuffle = pack.ListData.Count == 0;
        pack.UpdateNumberCount();
        pack.DockPackManger.Restore([.. save.ListDataWait.Concat(save.ListDataInDockPack).Select(CardControler.Make)]);
    }
}
