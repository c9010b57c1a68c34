using System.Diagnostics;

namespace Marrowick.Soak;

/// <summary>Leaves out all deeds that a broken promise doesn't need, so that only the few steps are left that show it again.</summary>
/// <param name="live">Lives through the given deeds, and returns that life.</param>
sealed class Shrinker(Func<IReadOnlyList<Deed>, Regular> live)
{
    static readonly TimeSpan s_Longest = TimeSpan.FromMinutes(3);

    public Regular Shrink(Regular life, IReadOnlyList<Deed> deeds)
    {
        var clock = Stopwatch.StartNew();
        var left = deeds.Take(life.Done).ToList();
        for (var part = left.Count / 2; part > 0; part /= 2)
            for (var from = 0; from < left.Count && clock.Elapsed < s_Longest;)
            {
                var fewer = left.Take(from).Concat(left.Skip(from + part)).ToList();
                var other = live(fewer);
                if (other.Breach?.Message == life.Breach!.Message) (left, life) = ([.. fewer.Take(other.Done)], other);
                else from += part;
            }
        return life;
    }
}
