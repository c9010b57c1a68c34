namespace Marrowick.Engine;

public static class ListExtensions
{
    /// <summary>Shuffles with a random generator of its own, so that the numbers of <see cref="World.Random"/> don't change.</summary>
    public static void Shuffle<T>(this IList<T>? list)
    {
        if (list != null) World.Current.ShuffleRandom.Shuffle(list);
    }
}
