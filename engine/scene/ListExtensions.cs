namespace Marrowick.Engine;

public static class ListExtensions
{
    /// <summary>Shuffles with a random generator of its own, so that the numbers of <see cref="World.Random"/> don't change.</summary>
    public static void Shuffle<T>(this IList<T>? list)
    {
        if (list != null) World.Current.ShuffleRandom.Shuffle(list);
    }

    /// <summary>Returns the index of a random weight. Higher weights are picked more often.</summary>
    /// <param name="chance">Random number from 0 to the sum of all weights.</param>
    public static int Pick(this IReadOnlyList<double> weights, double chance)
    {
        for (var i = 0; i < weights.Count - 1; i++)
        {
            chance -= weights[i];
            if (chance <= 0) return i;
        }
        return weights.Count - 1;
    }
}
