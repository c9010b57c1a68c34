namespace Marrowick.Soak;

/// <summary>Plays levels and tells how they went: first tries, then those after one and four lost ones, when the deal gets kinder.</summary>
sealed class Report(int cores, int deals)
{
    static readonly int[] s_Retries = [0, 1, 4];

    /// <summary>False when a rule was broken.</summary>
    public bool Run(int first, int last)
    {
        var levels = LevelRecipe.Load(Assets.Path("content/levels/levels.json"), TopicCatalogue.Shipped, Console.WriteLine);
        var lines = new string?[levels.Count + 1];
        var broken = 0;
        var next = first;
        Console.WriteLine("level kind         won  moves left  used   won after 1 and 4 lost tries");
        Board.ForEach(first, Math.Min(last, levels.Count), cores, (board, number) =>
        {
            var line = Line(board, levels[number - 1], number, ref broken);
            lock (lines)
            {
                lines[number] = line;
                for (; next < lines.Length && lines[next] != null; next++) Console.WriteLine(lines[next]);
            }
        });
        if (broken > 0) Console.WriteLine($"{broken} levels broke a rule");
        return broken == 0;
    }

    string Line(Board board, LevelDataBase level, int number, ref int broken)
    {
        try
        {
            DealCheck.Run(level);
            var all = Array.ConvertAll(s_Retries, retries =>
            {
                var tries = new Tries();
                tries.Play(board, level, number, deals, seed: 1000 * number, retries);
                return tries;
            });
            return $"{number,5} {level.Type,-10} {all[0].WonShare,5:0%} {level.NumberStep - all[0].Median,11} {all[0].Median,5}   {string.Join(' ', all.Skip(1).Select(tries => $"{tries.WonShare,5:0%}"))}";
        }
        catch (InvalidOperationException fault)
        {
            Interlocked.Increment(ref broken);
            return $"{number,5} BROKEN {fault.Message}";
        }
    }
}
