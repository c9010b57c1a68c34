namespace Marrowick.Engine;

public static class ListExtensions
{
    /// <summary>Draws from a generator of its own, so the global one goes on undisturbed.</summary>
    public static void Shuffle<T>(this IList<T>? list)
    {
        if (list != null) World.Current.ShuffleRandom.Shuffle(list);
    }
}
