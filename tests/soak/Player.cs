using Marrowick;

namespace Marrowick.Soak;

/// <summary>Plays like a sensible person: puts together what belongs together, digs where a dock is free, draws when nothing else helps.</summary>
sealed class Player(Board board)
{
    const float c_Never = -1;
    const float c_Draw = 0;
    const float c_TitleToFreeDock = 5;
    const float c_CardToFreeDock = 38;
    const float c_DigIntoFreeDock = 42;
    const float c_OpenLastTopicDock = 60;
    const float c_OpenTopicDock = 85;
    const float c_Belongs = 100;

    /// <summary>Moves between two looks at the whole board.</summary>
    const int c_CheckEvery = 12;

    /// <summary>Until the level is won, the moves have run out, or a whole round through the pile has helped nothing.</summary>
    public bool Wins()
    {
        var idle = 0;
        while (board.Game.NumberTopic > 0 && board.Game.currentStep > 0 && idle <= board.Pile.Count + board.Row.Count)
        {
            if (board.Game.MoveUse % c_CheckEvery == 0) board.Check();
            var moves = board.Moves();
            if (moves.Count == 0) return false;
            var move = moves.MaxBy(Worth);
            idle = Worth(move) > c_Draw ? 0 : idle + 1;
            board.Do(move);
        }
        return board.Game.NumberTopic == 0;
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
        if (board.TopicDocks.Count(dock => !dock.HasTopic && !dock.LockGlass) > 1) return c_OpenTopicDock;
        var seen = cards - 1 + board.Docks.SelectMany(dock => dock.ListCard).Concat(board.Row).Count(card => !card.Hidden && card.SelectedTopic == title.SelectedTopic);
        return c_OpenLastTopicDock + 20f * seen / title.NumberCardTopic;
    }
}
