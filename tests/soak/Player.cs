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

    /// <summary>Until the level is won, the moves have run out, or a whole round through the pile has helped nothing.</summary>
    public void Play(int steps)
    {
        var idle = 0;
        while (table.TopicsLeft > 0 && table.Steps < steps && idle <= table.Pile.Count + table.Row.Count)
        {
            var moves = table.Moves();
            if (moves.Count == 0) return;
            var move = moves.MaxBy(Worth);
            idle = Worth(move) > c_Draw ? 0 : idle + 1;
            table.Do(move);
        }
    }

    float Worth(Move move)
    {
        if (move.Way == Way.Draw) return c_Draw;
        var fromRow = move.Way is Way.RowToDock or Way.RowToTopic;
        var dock = fromRow ? table.Row : table.Docks[move.From];
        var start = fromRow ? dock.Count - 1 : table.RunStart(move.From);
        var uncovers = !fromRow && start > 0 && dock[start - 1].Hidden;
        var title = dock[^1].IsIcon;
        if (move.Way is Way.RowToTopic or Way.DockToTopic) return title ? Open(dock[^1], dock.Count - start) : c_Belongs + (uncovers ? 1 : 0);
        if (table.Docks[move.To].Count > 0) return fromRow || uncovers || start == 0 ? c_Belongs : c_Never;
        if (fromRow) return title ? c_TitleToFreeDock : c_CardToFreeDock;
        return uncovers ? c_DigIntoFreeDock : c_Never;
    }

    /// <summary>The last free topic dock is for the topic whose cards are at hand.</summary>
    float Open(Card title, int cards)
    {
        if (table.Topics.Count(dock => dock.Topic == null && dock.Ice == 0) > 1) return c_OpenTopicDock;
        var seen = cards - 1 + table.Docks.Sum(dock => dock.Count(card => !card.Hidden && card.Topic == title.Topic)) + table.Row.Count(card => card.Topic == title.Topic);
        return c_OpenLastTopicDock + 20f * seen / title.Needed;
    }
}
