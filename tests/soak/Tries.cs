namespace Marrowick.Soak;

/// <summary>Plays a level many times without a limit of moves, and tells then how any number of moves would have ended.</summary>
sealed class Tries(int firstDeal)
{
    /// <summary>Number of topics left at the start and after each move, for each try.</summary>
    readonly List<List<int>> m_Left = [];

    public int Count => m_Left.Count;

    IEnumerable<int> MovesOfWins => m_Left.Where(left => left[^1] == 0).Select(left => left.Count - 1).Order();

    /// <summary>Median number of moves that the wins needed.</summary>
    public int Median => MovesOfWins.ElementAtOrDefault(MovesOfWins.Count() / 2);

    /// <summary>Returns the moves with which this share of the tries is won, or the most that are played if too few are won.</summary>
    public int MovesFor(double share) =>
        MovesOfWins.Append(Board.MostMoves).ElementAt(Math.Min(MovesOfWins.Count(), (int)(share * Count)));

    public double Won(int moves) => 1 - Lost(moves).Count / (double)Count;

    /// <summary>Share of the losses in which nothing helped any more while moves were left.</summary>
    public double DeadEnds(int moves) => ShareOfLost(moves, left => left.Count <= moves);

    /// <summary>Share of the losses that this many more moves would have won.</summary>
    public double Saved(int moves, int more) => ShareOfLost(moves, left => After(left, moves + more) == 0);

    /// <summary>Share of the topics that the median loss leaves.</summary>
    public double Left(int moves) => Lost(moves).Select(left => After(left, moves) / (double)left[0]).Order().ElementAtOrDefault(Lost(moves).Count / 2);

    List<List<int>> Lost(int moves) => m_Left.FindAll(left => After(left, moves) > 0);

    double ShareOfLost(int moves, Func<List<int>, bool> isMeant) =>
        Lost(moves) is { Count: > 0 } lost ? lost.Count(isMeant) / (double)lost.Count : 0;

    static int After(List<int> left, int moves) => left[Math.Min(moves, left.Count - 1)];

    /// <summary>Plays the next deals of the level.</summary>
    public Tries Play(Board board, LevelDataBase level, int number, Habits habits, int deals, int retries = 0)
    {
        for (; deals > 0; deals--)
        {
            var seed = firstDeal + Count;
            try
            {
                board.Start(level, number, retries, seed);
                var random = new Random(seed);
                m_Left.Add(board.Play(new Player(board, habits.Today(random), random)));
            }
            catch (Exception fault)
            {
                throw new InvalidOperationException(
                    $"level {number}, deal {seed} after {retries} lost tries, {board.Game.Counts.MoveUse} moves in: {fault.Message}", fault);
            }
        }
        return this;
    }
}
