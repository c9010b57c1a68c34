using System.Collections;

namespace Marrowick;

/// <summary>What levels teach: the first one as a whole, later ones what they bring that is new, and each booster.</summary>
public sealed partial class GamePlayManager
{
    Routine? m_BoosterLesson;

    public TutorialAnim TutorialObject { get; }
    public TutorialMode TutorialModeObject { get; }

    /// <summary>The next use of a booster is a lesson, and not reported as spending.</summary>
    public bool IsTutorialBooster { get; set; }

    public bool IsRunBoosterTutorial { get; private set; }

    /// <summary>The lesson of the undo booster waits for a move.</summary>
    bool IntrolUndo { get; set; }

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
        StreakManager.Ins.CheckOpenStreak(0);
        TableManager.Ins.DockBonus.SetActive(false);
        CheckOpenBooster();
        Openning.Ins.CloseAllCard();
    }

    /// <summary>Deals the level of a new booster. It is tried out as soon as there is something to do for it.</summary>
    public void OpenWithLesson(BoosterType type)
    {
        OpenLevel = false;
        OpeningEvent(null);
        foreach (var button in Bar.boosterContainers) button.SetInteractable(true);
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
        yield return TeachBooster(type, .3f);
    }

    /// <summary>Only the booster's button works, and the hand points at it.</summary>
    public void TutorialBooster(BoosterType Type)
    {
        SetLesson(true);
        m_BoosterLesson = Run(Type == BoosterType.Undo ? TeachUndo() : TeachBooster(Type));
    }

    /// <summary>The booster was used.</summary>
    public void CloseTutorialBooster()
    {
        SetLesson(false);
        TutorialControl.Ins.StopHandLoop();
        TutorialControl.Ins.SetActive(false);
        Bar.MakeRoomForKeeper(false);
    }

    void SetLesson(bool on)
    {
        IsRunBoosterTutorial = on;
        PackCardControl.Ins.Collider.Enabled = !on;
        TableManager.Ins.BlockBuyBonus(on);
        Bar.SettingButton.SetInteractable(!on);
        foreach (var button in Bar.boosterContainers) button.SetInteractable(!on);
    }

    IEnumerator TeachBooster(BoosterType type, float afterSeconds = 1.5f)
    {
        yield return afterSeconds;
        var button = Bar.ButtonOf(type);
        TutorialControl.Ins.SetActive(true);
        TutorialControl.Ins.HandClickLoop(button.WorldPosition, -1, 1.2f);
        TutorialControl.Ins.UpObjectUI(button);
        Bar.Explain($"Booster_{type}_Description");
        IsTutorialBooster = true;
        button.SetInteractable(true);
    }

    /// <summary>There must be a move to take back: the hand asks for a card from the pile, but any other move will do.</summary>
    IEnumerator TeachUndo()
    {
        yield return 1.5f;
        var moves = Counts.MoveUse;
        IntrolUndo = true;
        PackCardControl.Ins.Collider.Enabled = true;
        TutorialControl.Ins.SetActive(true);
        TutorialControl.Ins.HandClickLoop(PackCardControl.Ins.Pile.Top, -1, 1.2f);
        yield return new Wait.Until(() => Counts.MoveUse > moves);
        IntrolUndo = false;
        PackCardControl.Ins.Collider.Enabled = false;
        TutorialControl.Ins.SetActive(false);
        yield return TeachBooster(BoosterType.Undo, .7f);
    }
}
