namespace Marrowick.Soak;

/// <summary>
/// Plays like a person: puts together what belongs together, digs where a dock is free, draws when nothing else helps, and errs
/// as its habits are.
/// </summary>
sealed class Player(Table table, Habits habits, Random random)
{
    const float c_Never = -1;
    const float c_Draw = 0;
    const float c_TitleToFreeDock = 5;
    const float c_CardToFreeDock = 38;
    const float c_DigIntoFreeDock = 42;
    const float c_TitleOnItsCards = 50;
    const float c_OpenLastTopicDock = 60;
    const float c_OpenTopicDock = 85;
    const float c_Belongs = 100;

    /// <summary>Number of moves since the last useful one.</summary>
    public int Idle { get; private set; }

    /// <summary>Returns the next move, or null if none is left, or if a whole round through the pile was useless.</summary>
    public Move? Choose()
    {
        var isRash = Chance(habits.Rash);
        var moves = table.Moves().ConvertAll(move => (Move: move, Worth: Worth(move, isRash)));
        var useful = moves.FindAll(move => move.Worth > c_Draw);
        Idle = useful.Count > 0 ? 0 : Idle + 1;
        if (moves.Count == 0 || Idle > table.Pile.Count + table.Row.Count + 1) return null;
        var canDraw = moves[^1].Move.IsDraw;
        var idle = moves.FindAll(move => move.Worth < c_Draw);
        var fidgets = Chance(habits.Fidgets);
        if (fidgets && idle.Count > 0) return idle[random.Next(idle.Count)].Move;
        if (canDraw && (fidgets || Chance(habits.DrawsEarly))) return new Move();
        var seen = useful.FindAll(_ => !Chance(habits.Overlooks));
        if (seen.Count == 0) return canDraw ? new Move() : useful.Count > 0 ? useful[0].Move : null;
        return seen.MaxBy(move => move.Worth).Move;
    }

    bool Chance(double share) => share > 0 && random.NextDouble() < share;

    float Worth(Move move, bool isRash)
    {
        if (move.IsDraw) return c_Draw;
        var below = DropRule.CardBelow(move.Run!);
        var uncovers = below is { Hidden: true } or { Dock.StackCard: true };
        var title = move.Run![^1].StateCard == StateCard.Icon;
        if (move.Topic != null)
        {
            if (!title) return c_Belongs + (uncovers ? 1 : 0);
            return isRash ? c_OpenTopicDock : Open(move.Run[^1], move.Run.Count);
        }
        if (move.Dock!.TopCard != null)
        {
            if (title && !isRash && !uncovers && FreeTopicDocks > 0) return c_TitleOnItsCards;
            return move.IsFromRow || uncovers || below == null ? c_Belongs : c_Never;
        }
        if (move.IsFromRow) return title ? c_TitleToFreeDock : c_CardToFreeDock;
        return uncovers ? c_DigIntoFreeDock : c_Never;
    }

    int FreeTopicDocks => table.TopicDocks.Count(dock => !dock.HasTopic && !dock.LockGlass);

    /// <summary>Returns the worth of opening a topic. The last free topic dock is for the topic whose cards are at hand.</summary>
    float Open(CardControler title, int cards)
    {
        if (FreeTopicDocks > 1) return c_OpenTopicDock;
        var others = table.Docks.SelectMany(dock => dock.ListCard).Concat(table.Row);
        var seen = cards - 1 + others.Count(card => !card.Hidden && card.SelectedTopic == title.SelectedTopic);
        return c_OpenLastTopicDock + 20f * seen / title.NumberCardTopic;
    }
}
