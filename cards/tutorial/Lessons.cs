using System.Collections;

namespace Marrowick;

/// <summary>What levels teach, one thing at a time: the first one as a whole, later ones what they bring that is new, and each booster.</summary>
public sealed class Lessons : Node
{
    static readonly Saved<bool> s_KnowsPile = new("OPEN_PILE_TUT");

    readonly TutorialAnim m_First;
    readonly TutorialMode m_Mode;
    readonly JokerLesson m_Joker;
    Routine? m_BoosterLesson, m_PileLesson;

    public Lessons()
    {
        m_First = Add(new TutorialAnim());
        m_Mode = Add(new TutorialMode());
        m_Joker = Add(new JokerLesson());
    }

    /// <summary>The next use of a booster is a lesson.</summary>
    bool IsTutorialBooster { get; set; }

    public bool IsRunBoosterTutorial { get; private set; }

    /// <summary>Also once it is used, until all is explained.</summary>
    public bool ExplainsBooster => m_BoosterLesson is { Running: true };

    /// <summary>The lesson of the undo booster waits for a move.</summary>
    public bool IntrolUndo { get; private set; }

    static GamePlayManager Board => GamePlayManager.Ins;

    /// <summary>The bars over and under the board.</summary>
    static GameplayUI Bar => UIManager.Ins.GetUI<GameplayUI>();

    public void End()
    {
        m_First.End();
        m_Mode.End();
        m_Joker.End();
        m_BoosterLesson?.Stop();
        m_PileLesson?.Stop();
        IntrolUndo = IsTutorialBooster = false;
        if (IsRunBoosterTutorial) CloseTutorialBooster();
        TutorialControl.Ins.StopHandLoop();
    }

    /// <summary>All moves of the first level.</summary>
    public void StartAnimTutorial() => m_First.StartAnimTutorial();

    /// <summary>False if this level brings nothing that is new to the player.</summary>
    /// <param name="then">Runs when all is taught.</param>
    public bool TeachNewMode(Action then)
    {
        var mode = LevelManager.Ins.Lesson;
        if (mode != ModeLesson.None && mode.IsDone().Change(true)) m_Mode.Start(mode, then);
        else if (TableManager.Ins.ListDockUnlock.Exists(dock => dock.StackCard) && s_KnowsPile.Change(true))
            m_PileLesson = Run(TellOfPile(then));
        else return false;
        return true;
    }

    /// <summary>A word is enough for an open pile.</summary>
    static IEnumerator TellOfPile(Action then)
    {
        var moves = Board.Counts.MoveUse;
        try
        {
            Bar.MakeRoomForKeeper(true);
            Bar.Keeper.Say("Lesson_Pile");
            yield return 4f;
            yield return new Wait.Until(() => Board.Counts.MoveUse > moves, 4);
        }
        finally
        {
            Bar.MakeRoomForKeeper(false);
        }
        then();
    }

    /// <summary>A new booster is tried out as soon as there is something to do for it.</summary>
    public void TeachNewBooster(BoosterType type)
    {
        if (BoosterManager.Ins.GetBooster(type)!.NeedsTopic) m_BoosterLesson = Run(TeachOnceUseful(type));
        else TutorialBooster(type);
    }

    /// <summary>Who finds the booster alone needs no lesson.</summary>
    IEnumerator TeachOnceUseful(BoosterType type)
    {
        var booster = BoosterManager.Ins.GetBooster(type)!;
        var amount = booster.Amount;
        while (Board.BlockUndo || !BoosterControler.CanFetch())
        {
            if (booster.Amount < amount) yield break;
            yield return null; // no later, or quick players are in the middle of their next move
        }
        SetLesson(true);
        yield return TeachBooster(type, 0);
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

    /// <summary>A booster is paid. True if that was a lesson, and isn't reported as spending.</summary>
    public bool EndTutorialBooster()
    {
        var wasLesson = IsTutorialBooster;
        IsTutorialBooster = false;
        return wasLesson;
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
        TutorialControl.Ins.HandClickLoop(button.WorldPosition);
        TutorialControl.Ins.UpObjectUI(button);
        Bar.Explain($"Booster_{type}_Description");
        IsTutorialBooster = true;
        button.SetInteractable(true);
        if (type != BoosterType.Joker) yield break;
        yield return new Wait.Until(() => !IsRunBoosterTutorial && !BoosterControler.Ins.BoosterRun);
        m_Joker.Start();
    }

    /// <summary>There must be a move to take back: the hand asks for a card from the pile, but any other move will do.</summary>
    IEnumerator TeachUndo()
    {
        yield return 1.5f;
        var moves = Board.Counts.MoveUse;
        IntrolUndo = true;
        PackCardControl.Ins.Collider.Enabled = true;
        TutorialControl.Ins.SetActive(true);
        TutorialControl.Ins.HandClickLoop(PackCardControl.Ins.Pile.Top);
        Bar.MakeRoomForKeeper(true);
        Bar.Keeper.Say("Lesson_Undo");
        yield return new Wait.Until(() => Board.Counts.MoveUse > moves);
        IntrolUndo = false;
        Bar.MakeRoomForKeeper(false);
        PackCardControl.Ins.Collider.Enabled = false;
        TutorialControl.Ins.SetActive(false);
        yield return TeachBooster(BoosterType.Undo, .7f);
    }
}
