namespace Marrowick.Soak;

/// <summary>Plays like a sensible person: puts together what belongs together, digs where a dock is free, draws when nothing else helps.</summary>
sealed class Player(Table table)
{
    const float c_Never = -1;
    const float c_Draw = 0;
    const float c_TitleToFreeDock = 5;
    const float c_CardToFreeDock = 38;
    const float c_DigIntoFreeDock = 42;
    const float c_OpenLastTopicDock = 60;
    const float c_OpenTopicDock = 85;
    const float c_Belongs = 100;

    int m_Idle;

    /// <summary>Null when no move is left, or a whole round through the pile has helped nothing.</summary>
    public Move? Choose()
    {
        var moves = table.Moves();
        if (moves.Count == 0 || m_Idle > table.Pile.Count + table.Row.Count) return null;
        var move = moves.MaxBy(Worth);
        m_Idle = Worth(move) > c_Draw ? 0 : m_Idle + 1;
        return move;
    }

    float Worth(Move move)
    {
        if (move.IsDraw) return c_Draw;
        var below = move.IsFromRow ? null : move.Run![0].Dock!.ListCard.ElementAtOrDefault(move.Run[0].Dock!.ListCard.Count - move.Run.Count - 1);
        var uncovers = below is { Hidden: true };
        var title = move.Run![^1].StateCard == StateCard.Icon;
        if (move.Topic != null) return title ? Open(move.Run[^1], move.Run.Count) : c_Belongs + (uncovers ? 1 : 0);
        if (move.Dock!.TopCard != null) return move.IsFromRow || uncovers || below == null ? c_Belongs : c_Never;
        if (move.IsFromRow) return title ? c_TitleToFreeDock : c_CardToFreeDock;
        return uncovers ? c_DigIntoFreeDock : c_Never;
    }

    /// <summary>The last free topic dock is for the topic whose cards are at hand.</summary>
    float Open(CardControler title, int cards)
    {
        if (table.TopicDocks.Count(dock => !dock.HasTopic && !dock.LockGlass) > 1) return c_OpenTopicDock;
        var seen = cards - 1 + table.Docks.SelectMany(dock => dock.ListCard).Concat(table.Row).Count(card => !card.Hidden && card.SelectedTopic == title.SelectedTopic);
        return c_OpenLastTopicDock + 20f * seen / title.NumberCardTopic;
    }
}
