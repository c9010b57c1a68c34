using System.Collections;

namespace Marrowick;

/// <summary>What levels teach: the first one as a whole, later ones what is new in them, and each booster.</summary>
public sealed class Lessons : Node
{
    /// <summary>Seconds in which a text can be read, also by players who go on at once.</summary>
    const float c_Reading = 4;

    static readonly Saved<bool> s_KnowsPile = new("OPEN_PILE_TUT");

    /// <summary>Type of the newest booster, until it was used: whoever loses or leaves before learns it in the next level.</summary>
    static readonly Saved<string> s_NewBooster = new("NEW_BOOSTER_TUT");

    readonly Lesson m_Lesson;
    Routine? m_BoosterLesson, m_Advice;
    BoosterType? m_Gift;

    public Lessons() => m_Lesson = Add(new Lesson());

    /// <summary>True while a booster is explained. That may go on after its use.</summary>
    public bool ExplainsBooster => m_BoosterLesson is { Running: true };

    /// <summary>The only move that the board takes now, or null for any. It also blocks settings, boosters and the extra place.</summary>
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

    /// <summary>Teaches what is new in this level, or goes on with a lesson that was left. Returns false if nothing is new.</summary>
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

    /// <summary>Explains an open pile in a few words. The hand shows which column is meant.</summary>
    static IEnumerator TellOfPile(Action then)
    {
        yield return new Wait.Until(() => !Board.BlockUndo);
        var (moves, read) = (Board.Counts.MoveUse, World.Current.Clock.Time + c_Reading);
        yield return Advise("Lesson_Pile", TakeFromPile, () => World.Current.Clock.Time > (Board.Counts.MoveUse > moves ? read : read + c_Reading));
        s_KnowsPile.Value = true;
        then();
    }

    /// <summary>Returns a move from the open pile to where its card fits. If that is nowhere, the hand only points at the pile.</summary>
    static ShownMove? TakeFromPile()
    {
        var table = TableManager.Ins;
        if (table.ListDockUnlock.Find(static dock => dock.StackCard && DropRule.CollectPickRun(dock).Count > 0) is not { } pile) return null;
        Node[] places = [.. table.ListDockTopicUnlock, .. table.ListDockUnlock];
        return places.Select(place => new ShownMove(pile, place)).FirstOrDefault(static move => move.IsPossible) ?? new ShownMove(pile);
    }

    /// <summary>Explains that a joker can be moved on, because it may have landed on the very card that the player wanted.</summary>
    static IEnumerator TellOfJoker()
    {
        var (docks, moves, read) = (TableManager.Ins.ListDockUnlock, Board.Counts.MoveUse, World.Current.Clock.Time + c_Reading);
        if (docks.Find(HasJoker) is { } landed
            && docks.Find(dock => dock != landed && dock is { ModPossession: false, StackCard: false }) is { } other)
            yield return Advise("Lesson_Joker", () => new ShownMove(landed, other),
                () => !HasJoker(landed) || Board.Counts.MoveUse > moves && World.Current.Clock.Time > read);

        static bool HasJoker(DockControler dock) => dock.TopCard?.StateCard == StateCard.Joker;
    }

    /// <summary>Lets the keeper say something, and the hand show a move. All other moves count as well.</summary>
    /// <param name="show">Returns the move on the board as it lies now, or null for none.</param>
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

    /// <summary>Lets the player try a new booster for free, once it has something to do. Who finds it alone needs no lesson.</summary>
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

    /// <summary>Asks for a move that can be taken back. The hand shows how to draw a card, but any other move will do.</summary>
    static IEnumerator AskForMove()
    {
        yield return new Wait.Until(() => !Board.BlockUndo || CommadGoBack.HasCommandToUndo());
        yield return Advise("Lesson_Undo", static () => new ShownMove(PackCardControl.Ins), CommadGoBack.HasCommandToUndo);
    }

    /// <summary>Called when a booster is paid. Returns true if its lesson makes it free.</summary>
    public bool TakeGift(BoosterType type)
    {
        if (IsNew(type)) s_NewBooster.Forget();
        if (m_Gift != type) return false;
        m_Gift = null;
        return true;
    }
}
