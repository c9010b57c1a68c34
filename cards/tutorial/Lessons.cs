using System.Collections;

namespace Marrowick;

/// <summary>What levels teach, one thing at a time: the first one as a whole, later ones what they bring that is new, and each booster.</summary>
public sealed class Lessons : Node
{
    static readonly Saved<bool> s_KnowsPile = new("OPEN_PILE_TUT");

    readonly Lesson m_Lesson;
    Routine? m_BoosterLesson, m_Advice;

    public Lessons() => m_Lesson = Add(new Lesson());

    /// <summary>The next use of a booster is a lesson.</summary>
    bool IsTutorialBooster { get; set; }

    public bool IsRunBoosterTutorial { get; private set; }

    /// <summary>Also once it is used, until all is explained.</summary>
    public bool ExplainsBooster => m_BoosterLesson is { Running: true };

    /// <summary>The lesson of the undo booster waits for a move.</summary>
    public bool IntrolUndo { get; private set; }

    /// <summary>The only move that the board takes now; null for any.</summary>
    public ShownMove? Only => m_Lesson.Only;

    /// <summary>The player is led by the hand: settings, boosters and the extra place rest.</summary>
    public bool Leads => Only != null || IsRunBoosterTutorial;

    static GamePlayManager Board => GamePlayManager.Ins;

    /// <summary>The bars over and under the board.</summary>
    static GameplayUI Bar => UIManager.Ins.GetUI<GameplayUI>();

    public void End()
    {
        m_Lesson.End();
        m_BoosterLesson?.Stop();
        m_Advice?.Stop();
        IntrolUndo = IsTutorialBooster = false;
        if (IsRunBoosterTutorial) CloseTutorialBooster();
        TutorialControl.Ins.StopHandLoop();
    }

    public void TeachFirstLevel() => m_Lesson.Begin(LessonStep.FirstLevel, () => { });

    /// <summary>False if this level brings nothing that is new to the player. A lesson that was left before its end goes on.</summary>
    /// <param name="then">Runs when all is taught.</param>
    public bool TeachNewMode(Action then)
    {
        var mode = LevelManager.Ins.Lesson;
        if (LevelManager.Ins.IsLessonAhead) m_Lesson.Begin(LessonStep.Of(mode), then + (() => mode.IsDone().Value = true));
        else if (Board.newLoadLevel && TableManager.Ins.ListDockUnlock.Exists(dock => dock.StackCard) && s_KnowsPile.Change(true))
            m_Advice = Run(TellOfPile(then));
        else return false;
        return true;
    }

    /// <summary>A word is enough for an open pile.</summary>
    static IEnumerator TellOfPile(Action then)
    {
        yield return new Wait.Until(() => !Openning.Ins.IsDealing);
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

    /// <summary>A joker lands on any column, maybe on the very card that was wanted: the player hears that it can be moved on.</summary>
    static IEnumerator TellOfJoker()
    {
        var (docks, moves) = (TableManager.Ins.ListDockUnlock, Board.Counts.MoveUse);
        if (docks.Find(HasJoker) is not { } landed || docks.Find(dock => dock != landed && dock is { ModPossession: false, StackCard: false }) is not { } other)
            yield break;
        try
        {
            Bar.MakeRoomForKeeper(true);
            while (HasJoker(landed) && Board.Counts.MoveUse == moves)
            {
                yield return new Wait.Until(() => !Board.BlockUndo);
                Bar.Keeper.Say("Lesson_Joker");
                TutorialControl.Ins.Show(new ShownMove(landed, other));
                yield return new Wait.Until(() => Board.BlockUndo);
                TutorialControl.Ins.StopHandLoop();
            }
        }
        finally
        {
            TutorialControl.Ins.StopHandLoop();
            Bar.MakeRoomForKeeper(false);
        }

        static bool HasJoker(DockControler dock) => dock.TopCard?.StateCard == StateCard.Joker;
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
        m_Advice = Run(TellOfJoker());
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
