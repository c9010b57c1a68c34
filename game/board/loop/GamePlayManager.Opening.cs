using System.Collections;

namespace Marrowick;

/// <summary>How a level opens: what is new comes first, then the deal, then the lessons.</summary>
public sealed partial class GamePlayManager
{
    Routine? m_BoosterLesson;

    static readonly BoosterType[] s_Boosters = [BoosterType.Undo, BoosterType.Magnet, BoosterType.ChooseTopic, BoosterType.Joker];

    public TutorialAnim TutorialObject { get; }
    public TutorialMode TutorialModeObject { get; }

    /// <summary>The next use of a booster is a lesson and costs nothing.</summary>
    public bool IsTutorialBooster { get; set; }

    public bool IsRunBoosterTutorial { get; private set; }

    /// <summary>The lesson of the undo booster waits for a draw.</summary>
    bool IntrolUndo { get; set; }

    /// <summary>Takes the next step of the opening. Whatever it shows calls it again when it is done.</summary>
    public void SequenceOpenLevel()
    {
        if (IntroduceWhatIsNew() || OfferBooster()) return;
        if (OpenState)
        {
            OpenState = false;
            NextHardStateLevel(SequenceOpenLevel);
        }
        else if (OpenLevel)
        {
            OpenLevel = false;
            OpeningEvent(SequenceOpenLevel);
        }
        else if (currentStep < 1)
        {
            UIManager.Ins.OpenUI<OutOfMoveUI>().Configure();
        }
        else
        {
            UIManager.Ins.IsBlockRay = false;
            if (newLoadLevel && NewMode() is var mode and not ModeLesson.None) TutorialModeObject.Start(mode, ShowBanner);
            else ShowBanner();
            CheckForEnd();
        }
    }

    void ShowBanner()
    {
        AdsManager.Ins.ShowBanner(null);
        Bar.ShowsBanner = true;
    }

    bool IntroduceWhatIsNew()
    {
        var level = LevelManager.Ins.CurrenLevel!;
        if (StreakManager.Ins.LevelOpenStreak == LevelManager.Ins.IndexLevel + 1 && IsFirstTime("CardStreakUnlock"))
        {
            UIManager.Ins.CloseUI<PauseUI>();
            Introduce<CardStreakIntro>();
        }
        else if (level.NameModKeyLock != "NOMOD" && IsFirstTime("MOD_KEY_LOCK_UNLOCK")) Introduce<ModLockKeyIntrol>();
        else if (CheckModeLockIce() && IsFirstTime("LOCK_ICE_UNLOCK")) Introduce<LockIceIntrol>();
        else if (newLoadLevel && CheckModeOderInLevel() && IsFirstTime("ODER_UNLOCK")) Introduce<ModeOderIntrol>();
        else return false;
        return true;
    }

    void Introduce<T>() where T : IntrolUI, new()
    {
        var screen = UIManager.Ins.OpenUI<T>();
        screen.ActionClose = () =>
        {
            UIManager.Ins.IsBlockRay = false;
            SequenceOpenLevel();
        };
        screen.ConfigStart();
    }

    /// <summary>Remembered before it is shown: who leaves meanwhile doesn't see it again.</summary>
    static bool IsFirstTime(string key)
    {
        if (CloudSaveManager.Ins.LoadData<bool>(key)) return false;
        CloudSaveManager.Ins.SaveData(key, true);
        return true;
    }

    /// <summary>A booster opens with this level. Its claim goes on with the deal, and with the lesson.</summary>
    static bool OfferBooster()
    {
        var number = LevelManager.Ins.IndexLevel + 1;
        var booster = s_Boosters.Select(BoosterManager.Ins.GetBooster).FirstOrDefault(booster => booster?.BoosterLevelUnlock == number);
        if (booster is not { Unlock: false }) return false;
        UIManager.Ins.OpenUI<BoosterUnlockUI>().Configure(booster);
        return true;
    }

    static void NextHardStateLevel(Action ActionComplete)
    {
        if (LevelManager.Ins.CurrenLevel!.Type == TypeLevel.SupperHard) Bar.RunAnimSHard(ActionComplete);
        else Bar.RunAnimHard(ActionComplete);
    }

    /// <summary>Deals the level that lies ready on the board.</summary>
    public void OpeningEvent(Action? EventComplete)
    {
        Uncover();
        Openning.Ins.OpenningEvent(InThisLevel(() =>
        {
            BoosterControler.Ins.BlockAllBooster = false;
            EventComplete?.Invoke();
            TableManager.Ins.UpdateAllCollider();
        }));
        GameManager.Ins.ChangeState(GameState.Play);
        ChangeState(StateGamePlay.Play);
        EventManager.Trigger(new OnOpenLevel());
    }

    void Uncover() => Openning.Ins.ActiveTransition(InThisLevel(() =>
    {
        foreach (var dock in TableManager.Ins.ListDockTopicUnlock) dock.LockGlassAnim?.AnimLock();
        if (TableManager.Ins.Ladybugmod) LadybugModStart();
    }));

    static void LadybugModStart() =>
        TableManager.Ins.Ladybug?.RunIdel(Bar.StartMove.WorldPosition, Bar.EndMove.WorldPosition, Bar.EndFly.WorldPosition);

    /// <summary>Magnet and choose-topic are dark while no topic lies on the board.</summary>
    public void CheckOpenBooster() =>
        Bar.ActiveShowBooster(!TableManager.Ins.ListDockTopicUnlock.Exists(dock => dock.HasTopic));

    public bool CheckModeLockIce() => TableManager.Ins.ListDockTopicUnlock.Exists(dock => dock.LockGlass);

    static bool CheckModeOderInLevel()
    {
        var level = LevelManager.Ins.CurrenLevel!;
        return level.ListCardInPack.Exists(card => card.TopicOder)
            || level.ListDock.Concat(level.ListDockTopic).Any(dock => dock.ListDataInDock.Exists(card => card.TopicOder));
    }

    // Lessons

    void EndLesson()
    {
        TutorialObject.End();
        TutorialModeObject.End();
        m_BoosterLesson?.Stop();
        IntrolUndo = IsTutorialBooster = false;
        if (IsRunBoosterTutorial) CloseTutorialBooster();
        TutorialControl.Ins.StopHandLoop();
    }

    /// <summary>What this level still has to teach.</summary>
    static ModeLesson NewMode()
    {
        var (index, setting) = (LevelManager.Ins.IndexLevel, GameSetting.Ins);
        if (index == setting.LevelTutorialModeLockkey && IsFirstTime("MOD_KEY_LOCK_UNLOCK_TUT")) return ModeLesson.KeyLock;
        if (index == setting.LevelTutorialModeLockice && IsFirstTime("MOD_LOCK_ICE_UNLOCK_TUT")) return ModeLesson.Ice;
        return index + 1 == setting.LevelTutorialModeLockOder && IsFirstTime("MOD_ODER_UNLOCK_TUT") ? ModeLesson.Order : ModeLesson.None;
    }

    /// <summary>The first level is a lesson from its deal on.</summary>
    void OpenFirstLevel()
    {
        BoosterControler.Ins.BlockAllBooster = BlockPauseUI = true;
        Openning.Ins.CloseAllCard();
        OpeningEvent(() => After(1, () =>
        {
            BlockPauseUI = false;
            Bar.OfferSkip();
        }));
        After(2, TutorialObject.StartAnimTutorial);
    }

    /// <summary>Plays the first level once more. Nothing of it counts.</summary>
    public void LoadTutorial()
    {
        TutorialRetry = true;
        HighCanvas.Ins.GameTransitionEvent(() =>
        {
            StreakManager.Ins.RemoveObsever();
            UIManager.Ins.CloseUI<PauseUI>();
            EnterBoard(LoadFirstLevelAgain);
        }, OpenFirstLevel);
    }

    void LoadFirstLevelAgain()
    {
        ForgetLastLevel();
        LevelManager.Ins.ExportDataLevel(0, true);
        TimmerGamePlay.Ins.ResetTimer();
        newLoadLevel = true;
        ShowBar(0);
        Bar.Combo.SetActive(false);
        TableManager.Ins.DockBonus.SetActive(false);
        CheckOpenBooster();
        Openning.Ins.CloseAllCard();
    }

    /// <summary>Deals the level of a new booster. It is tried out as soon as there is something to do for it.</summary>
    public void OpenWithLesson(BoosterType type)
    {
        OpenState = OpenLevel = false;
        OpeningEvent(null);
        if (type is BoosterType.Magnet or BoosterType.ChooseTopic) m_BoosterLesson = Run(TeachOnceUseful(type));
        else TutorialBooster(type);
    }

    /// <summary>Who finds the booster alone needs no lesson.</summary>
    IEnumerator TeachOnceUseful(BoosterType type)
    {
        var booster = BoosterManager.Ins.GetBooster(type)!;
        var amount = booster.Amount;
        while (BlockUndo || !BoosterControler.CanFetch())
        {
            if (booster.Amount < amount) yield break;
            yield return .2f;
        }
        SetLesson(true);
        yield return TeachBooster(Array.IndexOf(s_Boosters, type), .3f);
    }

    /// <summary>Only the booster's button works, and the hand points at it.</summary>
    public void TutorialBooster(BoosterType Type)
    {
        SetLesson(true);
        m_BoosterLesson = Run(Type == BoosterType.Undo ? TeachUndo() : TeachBooster(Array.IndexOf(s_Boosters, Type)));
    }

    /// <summary>The booster was used.</summary>
    public void CloseTutorialBooster()
    {
        SetLesson(false);
        TutorialControl.Ins.StopHandLoop();
        TutorialControl.Ins.SetActive(false);
    }

    void SetLesson(bool on)
    {
        IsRunBoosterTutorial = on;
        foreach (var dock in TableManager.Ins.ListDockUnlock)
            foreach (var card in dock.ListCard) card.CanClick = !on && !card.Hidden;
        PackCardControl.Ins.Collider.Enabled = !on;
        if (on) DockPackManager.Ins.CloseAllCollider();
        else DockPackManager.Ins.UpdateReadyCardCollider(null, true);
        TableManager.Ins.BlockBuyBonus(on);
        Bar.SettingButton.SetInteractable(!on);
        foreach (var button in Bar.boosterContainers) button.SetInteractable(!on);
    }

    IEnumerator TeachBooster(int index, float afterSeconds = 1.5f)
    {
        yield return afterSeconds;
        var button = Bar.boosterContainers[index];
        TutorialControl.Ins.SetActive(true);
        TutorialControl.Ins.HandClickLoop(button.WorldPosition, -1, 1.2f);
        TutorialControl.Ins.UpObjectUI(button);
        IsTutorialBooster = true;
        button.SetInteractable(true);
    }

    /// <summary>There must be a move to take back: first the player draws a card.</summary>
    IEnumerator TeachUndo()
    {
        yield return 1.5f;
        IntrolUndo = true;
        PackCardControl.Ins.Collider.Enabled = true;
        TutorialControl.Ins.SetActive(true);
        TutorialControl.Ins.HandClickLoop(PackCardControl.Ins.Pile.Top, -1, 1.2f);
        yield return new Wait.Until(() => !IntrolUndo);
        PackCardControl.Ins.Collider.Enabled = false;
        TutorialControl.Ins.SetActive(false);
        yield return TeachBooster(0, .7f);
    }
}
