using System.Collections;

namespace Marrowick;

/// <summary>What levels teach: the first one as a whole, later ones what is new in them, and each booster.</summary>
public sealed class Lessons : Node
{
    /// <summary>Seconds in which a word can be read, also by who plays on at once.</summary>
    const float c_Reading = 4;

    static readonly Saved<bool> s_KnowsPile = new("OPEN_PILE_TUT");

    /// <summary>The booster that came last, until it has helped: whoever loses or leaves before learns it in the next level.</summary>
    static readonly Saved<string> s_NewBooster = new("NEW_BOOSTER_TUT");

    readonly Lesson m_Lesson;
    Routine? m_BoosterLesson, m_Advice;
    BoosterType? m_Gift;

    public Lessons() => m_Lesson = Add(new Lesson());

    /// <summary>Also once it is used, until all is explained.</summary>
    public bool ExplainsBooster => m_BoosterLesson is { Running: true };

    /// <summary>The only move that the board takes now; null for any. With it settings, boosters and the extra place rest.</summary>
    public ShownMove? Only => m_Lesson.Only;

    static GamePlayManager Board => GamePlayManager.Ins;

    static GameplayUI Bar => GamePlayManager.Bar;

    public void End()
    {
        m_Lesson.End();
        m_BoosterLesson?.Stop();
        m_Advice?.Stop();
        m_Gift = null;
        UIManager.Ins.CloseUI<SpotlightUI>();
    }

    public void TeachFirstLevel() => m_Lesson.Begin(LessonStep.FirstLevel, () => { });

    /// <summary>False if this level brings nothing that is new to the player. A lesson that was left before its end goes on.</summary>
    /// <param name="then">Runs when all is taught.</param>
    public bool TeachNewMode(Action then)
    {
        var mode = LevelManager.Ins.Lesson;
        if (LevelManager.Ins.IsLessonAhead) m_Lesson.Begin(LessonStep.Of(mode), then + (() => mode.IsDone().Value = true));
        else if (!s_KnowsPile.Value && TableManager.Ins.ListDockUnlock.Exists(dock => dock.StackCard))
            m_Advice = Run(TellOfPile(then));
        else if (BoosterManager.Ins.Boosters.Find(static booster => IsNew(booster.BoosterType)) is { } untried)
            TeachNewBooster(untried.BoosterType);
        else return false;
        return true;
    }

    /// <summary>A word is enough for an open pile. The hand shows which column is meant.</summary>
    static IEnumerator TellOfPile(Action then)
    {
        yield return new Wait.Until(() => !Board.BlockUndo);
        var (moves, read) = (Board.Counts.MoveUse, World.Current.Clock.Time + c_Reading);
        yield return Advise("Lesson_Pile", TakeFromPile, () => World.Current.Clock.Time > (Board.Counts.MoveUse > moves ? read : read + c_Reading));
        s_KnowsPile.Value = true;
        then();
    }

    /// <summary>Its card goes where it fits; if that is nowhere, the hand only points there.</summary>
    static ShownMove? TakeFromPile()
    {
        var table = TableManager.Ins;
        if (table.ListDockUnlock.Find(static dock => dock.StackCard && DropRule.CollectPickRun(dock).Count > 0) is not { } pile) return null;
        Node[] places = [.. table.ListDockTopicUnlock, .. table.ListDockUnlock];
        return places.Select(place => new ShownMove(pile, place)).FirstOrDefault(static move => move.IsPossible) ?? new ShownMove(pile);
    }

    /// <summary>A joker lands on any column, maybe on the very card that was wanted: the player hears that it can be moved on.</summary>
    static IEnumerator TellOfJoker()
    {
        var (docks, moves, read) = (TableManager.Ins.ListDockUnlock, Board.Counts.MoveUse, World.Current.Clock.Time + c_Reading);
        if (docks.Find(HasJoker) is { } landed
            && docks.Find(dock => dock != landed && dock is { ModPossession: false, StackCard: false }) is { } other)
            yield return Advise("Lesson_Joker", () => new ShownMove(landed, other),
                () => !HasJoker(landed) || Board.Counts.MoveUse > moves && World.Current.Clock.Time > read);

        static bool HasJoker(DockControler dock) => dock.TopCard?.StateCard == StateCard.Joker;
    }

    /// <summary>Says something, and maybe shows a move to it. All others count as well.</summary>
    /// <param name="show">As the board lies now; it may give none.</param>
    static IEnumerator Advise(string text, Func<ShownMove?> show, Func<bool> isOver)
    {
        var hand = TutorialControl.Ins;
        try
        {
            Bar.MakeRoomForKeeper(true);
            while (!isOver())
            {
                Bar.Keeper.Say(text);
                if (show() is { } move) hand.Show(move);
                yield return new Wait.Until(() => isOver() || Board.BlockUndo);
                hand.StopHandLoop();
                yield return new Wait.Until(() => isOver() || !Board.BlockUndo);
            }
        }
        finally
        {
            hand.StopHandLoop();
            Bar.MakeRoomForKeeper(false);
        }
    }

    /// <summary>A new booster is tried out, for free, once there is something to do for it. Who finds it alone needs no lesson.</summary>
    public void TeachNewBooster(BoosterType type)
    {
        s_NewBooster.Value = $"{type}";
        m_BoosterLesson = Run(TeachBooster(BoosterManager.Ins.GetBooster(type)!));
    }

    static bool IsNew(BoosterType type) => s_NewBooster.Value == $"{type}";

    IEnumerator TeachBooster(Booster booster)
    {
        var type = booster.BoosterType;
        if (type == BoosterType.Undo) yield return AskForMove();
        while (Board.BlockUndo || !BoosterControler.CanHelp(booster))
        {
            if (!IsNew(type)) yield break;
            yield return null; // no later, or quick players are in the middle of their next move
        }
        m_Gift = type;
        var button = Bar.ButtonOf(type);
        var light = SpotlightUI.Show(button, "Lesson_Booster", button.Click);
        if (type != BoosterType.Joker) yield break;
        yield return new Wait.Until(() => !light.IsHere);
        yield return new Wait.Until(() => !BoosterControler.Ins.BoosterRun);
        yield return TellOfJoker();
    }

    /// <summary>There must be a move to take back: the hand asks for a card from the pile, but any other move will do.</summary>
    static IEnumerator AskForMove()
    {
        yield return new Wait.Until(() => !Board.BlockUndo || CommadGoBack.HasCommandToUndo());
        yield return Advise("Lesson_Undo", static () => new ShownMove(PackCardControl.Ins), CommadGoBack.HasCommandToUndo);
    }

    /// <summary>A booster is paid. True if that was a lesson: it costs nothing.</summary>
    public bool TakeGift(BoosterType type)
    {
        if (IsNew(type)) s_NewBooster.Forget();
        if (m_Gift != type) return false;
        m_Gift = null;
        return true;
    }
}
