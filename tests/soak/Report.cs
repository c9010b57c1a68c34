/*
 * Measures each level with simulated players and prints one line of percentages for it, followed
 * by averages for each type of level. Run hands the levels to several boards at once, and Line
 * plays one of them and formats its row. The text lines and m_Rows are shared between these calls,
 * so each is changed only under its own lock. A level that breaks a rule gets a BROKEN line, is
 * counted, and stays out of the averages.
 */
namespace Marrowick.Soak;

/// <summary>Plays levels as three kinds of people and prints how they went, above all how typical people lost their first tries.</summary>
/// <param name="more">Number of moves that are added to those of the level.</param>
sealed class Report(int cores, int deals, int more)
{
    /// <summary>
    /// The nine columns follow the order of the shares in Line, and their widths those in Row;
    /// change all three together.
    /// </summary>
    const string c_Head = """
                                                            won, first try        lost by the typical one:        won after lost
        level kind       moves topics docks      places careful typical   hasty    dead    left saved by moves:     tries:
                                                                                   ends  topics       5      10       1       4
        """;

    readonly List<(TypeLevel Type, double[] Shares)> m_Rows = [];

    /// <summary>Prints a line for each level. Returns false if a rule was broken.</summary>
    public bool Run(int first, int last)
    {
        var levels = LevelRecipe.Load(Assets.Path("content/levels/levels.json"), TopicCatalogue.Shipped, Console.WriteLine);
        // One longer than the number of levels, so that a level's number is its index.
        var lines = new string?[levels.Count + 1];
        var broken = 0;
        var next = first;
        Console.WriteLine(c_Head);
        Board.ForEach(first, Math.Min(last, levels.Count), cores, (board, number) =>
        {
            var line = Line(board, LevelManager.Ins.ListLevelBase.AllLevelData[number - 1], number, ref broken); // designers' levels, too
            lock (lines)
            {
                lines[number] = line;
                // Games end in any order, but lines come out by number: if level 3 is done before
                // level 2, it waits in the array, and the call that finishes level 2 prints both.
                for (; next < lines.Length && lines[next] != null; next++) Console.WriteLine(lines[next]);
            }
        });
        foreach (var type in m_Rows.GroupBy(row => row.Type))
            Console.WriteLine(Row($"{type.Count(),5} {type.Key}", [.. type.First().Shares.Select((_, i) => type.Average(row => row.Shares[i]))]));
        if (broken > 0) Console.WriteLine($"{broken} levels broke a rule");
        return broken == 0;
    }

    string Line(Board board, LevelDataBase level, int number, ref int broken)
    {
        try
        {
            DealCheck.Run(level);
            var moves = level.NumberStep + more;
            // Kept because five columns come from these same tries. They are played without a
            // limit and judged afterwards: a win in 34 moves counts as lost at a limit of 30, and
            // as saved by 5 more.
            var typical = Play(Habits.Typical);
            double[] shares =
            [
                Play(Habits.Careful).Won(moves), typical.Won(moves), Play(Habits.Hasty).Won(moves),
                typical.DeadEnds(moves), typical.Left(moves), typical.Saved(moves, 5), typical.Saved(moves, 10),
                Play(Habits.Typical, 1).Won(moves), Play(Habits.Typical, 4).Won(moves),
            ];
            lock (m_Rows) m_Rows.Add((level.Type, shares));
            var docks = string.Join(' ', level.ListDock.Select(dock => dock.ListDataInDock.Count));
            return Row($"{number,5} {level.Type,-10} {moves,5} {level.NumberTopic,6} {docks,-9} {level.numberDockTopic,7}", shares);

            // Seeds start at 1000 times the level number, so level 7 with 20 deals uses 7000 to
            // 7019. Each kind of player gets the same seeds, which keeps the columns comparable.
            Tries Play(Habits habits, int retries = 0) => new Tries(1000 * number).Play(board, level, number, habits, deals, retries);
        }
        catch (InvalidOperationException fault)
        {
            // This runs outside the lock on the lines, so the count needs an atomic step.
            // Tries.Play wraps whatever goes wrong in a game in this exception type, so such a
            // fault costs one level and not the whole report.
            Interlocked.Increment(ref broken);
            return $"{number,5} BROKEN {fault.Message}";
        }
    }

    static string Row(string start, double[] shares) => $"{start,-48}" + string.Concat(shares.Select(share => $"{share,8:0%}"));
}
