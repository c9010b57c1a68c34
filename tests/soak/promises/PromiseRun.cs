/*
 * Lives one simulated life per seed in parallel and counts the breaches by message. Workers share
 * the tally under its lock, and only the first life with a given message is shrunk, since that
 * means living it again and again. The totals are read when all workers are done.
 */
using System.Diagnostics;

namespace Marrowick.Soak;

/// <summary>Lets many simulated players use the game for weeks, and reports each <see cref="Promise"/> that the game breaks.</summary>
sealed class PromiseRun(int cores, int lives, int days, int? level, DateTime? from)
{
    readonly Dictionary<string, int> m_Breaches = [];

    /// <summary>Runs all players and prints the broken promises. Returns false if there are any.</summary>
    public bool Run(int seed)
    {
        var clock = Stopwatch.StartNew();
        // The upper bound is exclusive: seed 100 with 50 lives runs 100 to 149.
        Parallel.For(seed, seed + lives, new ParallelOptions { MaxDegreeOfParallelism = cores }, Live);
        foreach (var (breach, times) in m_Breaches.OrderByDescending(static breach => breach.Value)) Console.WriteLine($"{times} times: {breach}");
        Console.WriteLine($"{m_Breaches.Values.Sum()} of {lives} lives met a breach; {clock.Elapsed:hh\\:mm\\:ss}");
        return m_Breaches.Count == 0;
    }

    void Live(int seed)
    {
        var random = new Random(seed);
        // A given level skips its draw, so the same seed may then start on another day.
        var (number, day) = (level ?? random.Next(12, 90), from ?? new DateTime(2026, 1, 1, 19, 0, 0).AddDays(random.Next(365)));
        var deeds = Character.Deeds(seed, days);
        var life = Of(deeds);
        if (life.Breach is not { } breach) return;
        lock (m_Breaches)
        {
            m_Breaches[breach.Message] = m_Breaches.GetValueOrDefault(breach.Message) + 1;
            if (m_Breaches[breach.Message] > 1) return;
            Console.WriteLine($"--seed {seed}: {breach.Message}; looking for the few steps that show it...");
        }
        // Runs outside the lock, or other lives with a breach would have to wait for it.
        var few = new Shrinker(Of).Shrink(life, deeds);
        // Shrinking keeps only lives with the same message, so there is a breach here.
        lock (m_Breaches) Console.WriteLine($"\n--seed {seed}: {breach.Message}: {few.Breach!.More}\n  from level {number} on\n  {string.Join("\n  ", few.Story)}");

        Regular Of(IReadOnlyList<Deed> deeds)
        {
            var life = new Regular(seed, number, day, deeds);
            life.Live();
            return life;
        }
    }
}
