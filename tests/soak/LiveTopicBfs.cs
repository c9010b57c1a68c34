using System.Diagnostics;

namespace Marrowick.Soak;

/// <summary>
/// Tells a designer which topic of the board can be opened next with the fewest moves: the first title card that becomes free, of a
/// topic that no topic dock has yet. It knows the plain rules only, and refuses a board that has others. The board stays as it is.
/// </summary>
public static partial class LiveTopicBfs
{
    public enum Status
    {
        Found = 0,
        DepthLimit = 1,
        StateLimit = 2,
        TimeLimit = 3,
        NoPath = 4,
        UnsupportedState = 5,
    }

    /// <param name="Card">The title card, or null if none was found.</param>
    /// <param name="Steps">The moves that lead to the title card.</param>
    public sealed record Result(Status SearchStatus, string Message, int VisitedStates = 0, DataImportLevel? Card = null, params string[] Steps)
    {
        public string? TopicName => Card?.SelectedTopic;
        public int AccessMoves => Steps.Length;
    }

    /// <param name="allowAnyStackOnEmptyDock">False looks for a way that leaves empty docks empty.</param>
    public static Result FindEasiestTopic(int maxDepth, int maxStates, int maxMilliseconds, bool allowAnyStackOnEmptyDock = true)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(maxDepth);
        ArgumentOutOfRangeException.ThrowIfLessThan(maxStates, 1);
        ArgumentOutOfRangeException.ThrowIfLessThan(maxMilliseconds, 1);
        var board = BoardSave.ReadBoard();
        if (WhyUnsupported(board) is { } reason) return new Result(Status.UnsupportedState, reason);
        var clock = Stopwatch.StartNew();
        var root = new Node(board);
        var queue = new Queue<Node>([root]);
        HashSet<string> visited = [root.Key()];
        var isCut = false;
        while (queue.TryDequeue(out var state))
        {
            if (clock.ElapsedMilliseconds >= maxMilliseconds) return End(Status.TimeLimit, "Time budget reached. No conclusion about the easiest Topic.");
            if (state.FindAccessibleTopic() is { } card)
                return new Result(Status.Found, "Shortest access path under the documented model; placement is not simulated.",
                    visited.Count, card.Clone(), [.. state.Steps()]);
            if (state.Depth >= maxDepth)
            {
                isCut = true;
                continue;
            }
            foreach (var next in state.Expand(allowAnyStackOnEmptyDock))
            {
                var key = next.Key();
                if (visited.Contains(key)) continue;
                if (visited.Count >= maxStates) return End(Status.StateLimit, "State budget reached; no conclusion about reachability.");
                visited.Add(key);
                queue.Enqueue(next);
            }
        }
        return isCut ? End(Status.DepthLimit, "Depth limit reached; increase maxDepth to search further.")
            : End(Status.NoPath, "No path under this model. This is not proof that the full game is unsolvable.");

        Result End(Status status, string message) => new(status, message, visited.Count);
    }

    static string? WhyUnsupported(CurrenStateGame board)
    {
        if (board.DataLockKey.Count > 0) return "Key/lock rules are not modeled.";
        if (board.ListStateCardInDock.Exists(dock => dock.ListCardInDock is [.., { Open: false }])) return "Nonempty dock has no exposed card.";
        var cards = SavedBoardCheck.AllCards(board);
        if (cards.Exists(card => card.StateCard == StateCard.Joker)) return "Jokers are not modeled.";
        return cards.Exists(card => card.TopicOder) ? "Ordered topics are not modeled." : null;
    }
}
