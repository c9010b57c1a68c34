using System.Diagnostics;

namespace Marrowick.Soak;

/// <summary>Lets one player after the other live with the whole game, screens and all, until enough moves are made.</summary>
/// <param name="plan">With a number of days, each core plays one life. Without, new lives begin until enough moves are made.</param>
sealed class WholeRun(LifePlan plan, int cores, int moves)
{
    readonly List<Life> m_Lives = [];
    readonly List<Life> m_Troubled = [];

    /// <summary>Lets the players live, and prints what came of it. Returns false if anything went wrong.</summary>
    public bool Run(int seed)
    {
        var clock = Stopwatch.StartNew();
        Parallel.For(0, cores, new ParallelOptions { MaxDegreeOfParallelism = cores }, _ =>
        {
            Life life;
            do
            {
                life = Begin(seed);
                life.Live(() => Made < moves);
                Tell(life);
                life.End();
            } while (plan.Days == 0 && life.Moves > 0 && Made < moves);
        });
        foreach (var kind in m_Troubled.CountBy(life => life.Trouble!)) Console.WriteLine($"{kind.Value} times: {kind.Key.Split('\n')[0]}");
        foreach (var name in m_Lives.SelectMany(life => life.Locks.Longest.Keys).Distinct().Order())
            Console.WriteLine($"{name} was on for {m_Lives.Max(life => life.Locks.Longest.GetValueOrDefault(name)):0.0} s at most");
        Console.WriteLine($"{Made} moves, {m_Lives.Sum(life => life.Wins)} wins and {m_Lives.Sum(life => life.Losses)} losses "
            + $"in {m_Lives.Count} lives; {m_Troubled.Count} in trouble; {clock.Elapsed:hh\\:mm\\:ss}");
        return m_Troubled.Count == 0;
    }

    int Made
    {
        get
        {
            lock (m_Lives) return m_Lives.Sum(life => life.Moves);
        }
    }

    Life Begin(int seed)
    {
        lock (m_Lives)
        {
            var life = new Life(seed + m_Lives.Count, plan);
            m_Lives.Add(life);
            return life;
        }
    }

    void Tell(Life life)
    {
        lock (m_Lives)
        {
            if (plan.Days > 0 && m_Lives.Find(other => other.Pays == life.Pays) == life)
            {
                Console.WriteLine(life.Pays ? "\nSomebody who pays now and then" : "\nSomebody who never pays");
                life.Diary.Print(Console.Out);
            }
            if (life.Trouble == null) return;
            if (!m_Troubled.Exists(known => known.Trouble == life.Trouble)) Console.WriteLine($"--seed {life.Seed}: {life.Trouble}\n{life.Story}");
            m_Troubled.Add(life);
        }
    }
}
