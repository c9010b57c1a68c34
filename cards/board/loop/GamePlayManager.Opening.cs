namespace Marrowick;

/// <summary>How a level opens: introductions to what is new, then the deal, then the lessons.</summary>
public sealed partial class GamePlayManager
{
    static readonly Saved<bool> s_MetStreak = new("CardStreakUnlock"), s_MetLock = new("MOD_KEY_LOCK_UNLOCK");
    static readonly Saved<bool> s_MetIce = new("LOCK_ICE_UNLOCK"), s_MetOrder = new("ODER_UNLOCK");

    /// <summary>Takes the next step of the opening. Each screen that it opens calls it again when it closes.</summary>
    public void SequenceOpenLevel()
    {
        if (TriggerWin) return; // already won, before all cards had turned over
        if (IntroduceWhatIsNew() || OfferBooster()) return;
        if (OpenLevel)
        {
            OpenLevel = false;
            Bar.Warn(LevelManager.Ins.CurrenLevel!.Type);
            OpeningEvent(Lessons.TeachNewMode(ShowBanner) ? CheckForEnd : SequenceOpenLevel);
        }
        else
        {
            ShowBanner();
            CheckForEnd();
        }
    }

    void ShowBanner()
    {
        if (TriggerWin) return; // a lesson may end after the last card
        AdsManager.Ins.ShowBanner();
        Bar.ShowsBanner = true;
    }

    bool IntroduceWhatIsNew()
    {
        var level = LevelManager.Ins.CurrenLevel!;
        if (StreakManager.Ins.LevelOpenStreak == LevelManager.Ins.Number && !s_MetStreak.Value) Introduce<CardStreakIntro>(s_MetStreak);
        else if (level.NameModKeyLock != LevelDataBase.c_NoForm && !s_MetLock.Value) Introduce<ModLockKeyIntrol>(s_MetLock);
        else if (CheckModeLockIce() && !s_MetIce.Value) Introduce<LockIceIntrol>(s_MetIce);
        else if (newLoadLevel && CheckModeOderInLevel() && !s_MetOrder.Value) Introduce<ModeOderIntrol>(s_MetOrder);
        else return false;
        return true;
    }

    /// <summary>Shows an introduction. It counts as seen only when it is closed: after a sudden end of the game it comes again.</summary>
    void Introduce<T>(Saved<bool> met) where T : IntrolUI, new()
    {
        var screen = UIManager.Ins.OpenUI<T>();
        screen.Closed += InThisLevel(() =>
        {
            met.Value = true;
            SequenceOpenLevel();
        });
        screen.ConfigStart();
    }

    /// <summary>Shows the booster that unlocks with this level, or returns false. Its claim button then starts the deal.</summary>
    static bool OfferBooster()
    {
        var number = LevelManager.Ins.Number;
        if (BoosterManager.Ins.Boosters.Find(booster => !booster.Unlock && booster.BoosterLevelUnlock == number) is not { } booster) return false;
        UIManager.Ins.OpenUI<BoosterUnlockUI>().Configure(booster);
        return true;
    }

    /// <summary>Deals the level that lies ready on the board.</summary>
    public void OpeningEvent(Action? EventComplete)
    {
        Uncover();
        After(LevelManager.Ins.CurrenType == TypeLevel.Normal ? 2.2f : 1, Ground.StopFall);
        Openning.Ins.OpenningEvent(InThisLevel(() => EventComplete?.Invoke()));
        GameManager.Ins.ChangeState(GameState.Play);
        ChangeState(StateGamePlay.Play);
    }

    /// <summary>Deals the first level, which is a lesson from the start.</summary>
    void OpenFirstLevel()
    {
        BlockPauseUI = true;
        Openning.Ins.CloseAllCard();
        OpeningEvent(() => After(1, () =>
        {
            BlockPauseUI = false;
            Bar.OfferSkip();
        }));
        Lessons.TeachFirstLevel();
    }

    /// <summary>Plays the first level again as a tutorial. Nothing in it counts, and a paused level is saved for later.</summary>
    public void LoadTutorial()
    {
        if (CurrenStateGamePlay == StateGamePlay.Pause)
        {
            BoardSave.Ins.SaveStateGame(true, false);
            ChangeState(StateGamePlay.Transition);
            AdsManager.Ins.HindBanner();
        }
        TutorialRetry = true;
        Change(() => EnterBoard(LoadFirstLevelAgain), OpenFirstLevel);
    }

    void LoadFirstLevelAgain()
    {
        ClearBoard();
        LevelManager.Ins.ExportDataLevel(0, true);
        TimmerGamePlay.Ins.ResetTimer();
        newLoadLevel = true;
        ShowBar(0);
        StreakManager.Ins.CheckOpenStreak(0);
        TableManager.Ins.DockBonus.SetActive(false);
    }

    /// <summary>Deals the level that unlocks a new booster, and teaches that booster.</summary>
    public void OpenWithLesson(BoosterType type)
    {
        OpenLevel = false;
        OpeningEvent(null);
        foreach (var button in Bar.boosterContainers) button.SetInteractable(true);
        Lessons.TeachNewBooster(type);
    }

    /// <summary>Lets light run over the board, then sets its ice and its ladybug in motion.</summary>
    void Uncover() => Openning.Ins.ActiveTransition(InThisLevel(() =>
    {
        foreach (var dock in TableManager.Ins.ListDockTopicUnlock) dock.LockGlassAnim?.AnimLock();
        if (TableManager.Ins.Ladybugmod) LadybugModStart();
    }));

    static void LadybugModStart() =>
        TableManager.Ins.Ladybug?.RunIdel(Bar.StartMove.WorldPosition, Bar.EndMove.WorldPosition);

    /// <summary>Darkens the magnet and choose-topic boosters while no topic is on the board.</summary>
    public void CheckOpenBooster() =>
        Bar.ActiveShowBooster(!TableManager.Ins.ListDockTopicUnlock.Exists(dock => dock.HasTopic));

    public bool CheckModeLockIce() => TableManager.Ins.ListDockTopicUnlock.Exists(dock => dock.LockGlass);

    static bool CheckModeOderInLevel()
    {
        var level = LevelManager.Ins.CurrenLevel!;
        return level.ListCardInPack.Exists(card => card.TopicOder)
            || level.ListDock.Concat(level.ListDockTopic).Any(dock => dock.ListDataInDock.Exists(card => card.TopicOder));
    }
}
