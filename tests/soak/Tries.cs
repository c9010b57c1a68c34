namespace Marrowick.Soak;

/// <summary>What came of playing a level many times.</summary>
sealed class Tries
{
    readonly List<int> m_MovesOfWins = [];

    public int Count { get; private set; }
    public double WonShare => m_MovesOfWins.Count / (double)Math.Max(1, Count);

    /// <summary>Moves that half of the wins needed at most.</summary>
    public int Median => m_MovesOfWins.Order().ElementAtOrDefault(m_MovesOfWins.Count / 2);

    public double WonWith(int moves) => m_MovesOfWins.Count(used => used <= moves) / (double)Math.Max(1, Count);

    /// <summary>So many moves that this share of the tries is won; without end if there aren't as many wins.</summary>
    public int MovesFor(double share) => m_MovesOfWins.Order().Append(int.MaxValue).ElementAt(Math.Min(m_MovesOfWins.Count, (int)(share * Count)));

    public void Play(Board board, LevelDataBase level, int number, int deals, int seed, int retries = 0)
    {
        for (var i = 0; i < deals; i++)
        {
            try
            {
                board.Start(level, number, retries, seed + i);
                if (board.IsWonBy(new Player(board))) m_MovesOfWins.Add(board.Game.MoveUse);
                Count++;
            }
            catch (Exception fault)
            {
                throw new InvalidOperationException($"level {number}, deal {seed + i} after {retries} lost tries, {board.Game.MoveUse} moves in: {fault.Message}", fault);
            }
        }
    }
}
