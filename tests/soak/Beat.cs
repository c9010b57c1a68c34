namespace Marrowick.Soak;

/// <summary>How hard a level should be. Losses should be narrow, and hardly ever end in a dead end.</summary>
/// <param name="Wins">Share of first tries that a typical player should win.</param>
/// <param name="Spare">For easy levels: moves beyond the median of the wins, as a share of it. Otherwise 0.</param>
sealed record Beat(TypeLevel Type, double Wins, double Spare = 0)
{
    /// <summary>Returns the number of moves with which the share of won tries comes nearest to the wanted one.</summary>
    public int Moves(Tries tries)
    {
        var moves = tries.MovesFor(Wins);
        if (Math.Abs(tries.Won(moves - 1) - Wins) < Math.Abs(tries.Won(moves) - Wins)) moves--;
        return Spare > 0 ? Math.Max(moves, (int)((1 + Spare) * tries.Median)) : moves;
    }

    /// <summary>Returns how far the tries are from what is wanted, or 0 for a level that is fine.</summary>
    public double Faults(Tries tries)
    {
        var moves = Moves(tries);
        var won = tries.Won(moves);
        if (Spare > 0) return Above(Wins, won);
        var saved = tries.Saved(moves, 10);
        return Above(Math.Abs(won - Wins), .03) + 3 * Above(tries.DeadEnds(moves), .06) + 2 * Above(tries.Left(moves), .3)
            + 1.5 * Above(.55, saved) + .5 * Above(saved, .75);
    }

    static double Above(double value, double most) => Math.Max(0, value - most);
}
